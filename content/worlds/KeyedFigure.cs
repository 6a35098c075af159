using System.Numerics;

namespace Content;

/// <summary>
/// The movement of one part of a figure during a clip. Each array has one value for each keyframe of the clip, or a single value that never
/// changes.
/// </summary>
/// <param name="X">The horizontal positions of the picture's pivot at the keyframes, relative to the point on which the figure
/// stands.</param>
/// <param name="Y">The vertical positions of the picture's pivot, relative to the point on which the figure stands. Positive values are
/// below this point.</param>
/// <param name="Angle">The angles of the picture at the keyframes, in degrees clockwise.</param>
public sealed record KeyedPart(string Name, string Picture, double[] X, double[] Y, double[] Angle, double[]? Scale = null);

/// <param name="Times">The times of the keyframes in seconds, from 0 to the end of the clip.</param>
/// <param name="Parts">The parts of the figure, from back to front.</param>
public sealed record KeyedClip(double Seconds, double[] Times, KeyedPart[] Parts);

/// <summary>A figure of flat parts. Its clips say where each part is at certain times; in between, the parts move evenly.</summary>
public sealed class KeyedFigure
{
    const double BlendSeconds = 0.2;

    readonly record struct Pose(float X, float Y, float Angle, float Scale)
    {
        public Pose To(Pose other, float fraction) => new(
            float.Lerp(X, other.X, fraction), float.Lerp(Y, other.Y, fraction),
            float.Lerp(Angle, other.Angle, fraction), float.Lerp(Scale, other.Scale, fraction));
    }

    readonly Dictionary<string, SceneObject> _parts = [];
    readonly Dictionary<string, Pose> _currentPoses = [], _previousPoses = [];
    double _blendStart = double.MinValue;

    /// <param name="clip">The clip whose first pose the figure shows until a clip is played. It must contain all parts that other clips of
    /// the figure use.</param>
    public KeyedFigure(WorldArt art, string name, KeyedClip clip)
    {
        Object = new(name, Rect.FromTopLeft(0, 0, 0, 0));
        foreach (var part in clip.Parts)
        {
            var sprite = art[part.Picture];
            var rect = Rect.Centre(sprite.Size.X, sprite.Size.Y) with { Pivot = sprite.Pivot / sprite.Size };
            Object.Add(_parts[part.Name] = Ui.Decoration(part.Name, rect, sprite).Object);
        }
        Show(clip, 0);
    }

    public SceneObject Object { get; }

    public SceneObject this[string part] => _parts[part];

    /// <summary>
    /// Returns an animator state that plays a clip. When the state begins, the figure moves smoothly from its current pose to that of the
    /// clip.
    /// </summary>
    public State State(string name, KeyedClip clip) =>
        new State(name, new Clip((float)clip.Seconds, loop: true).Move(time => Show(clip, time), 0, (float)clip.Seconds)).OnEnter(StartBlend);

    void StartBlend()
    {
        foreach (var (part, pose) in _currentPoses) _previousPoses[part] = pose;
        _blendStart = Run.Clock.Now;
    }

    void Show(KeyedClip clip, float time)
    {
        int next = 1;
        while (next < clip.Times.Length - 1 && clip.Times[next] < time) next++;
        double from = clip.Times[next - 1], fraction = (time - from) / (clip.Times[next] - from);
        float blended = (float)Math.Clamp((Run.Clock.Now - _blendStart) / BlendSeconds, 0, 1);
        foreach (var part in clip.Parts)
        {
            var pose = new Pose(At(part.X), At(part.Y), At(part.Angle), part.Scale == null ? 1 : At(part.Scale));
            if (blended < 1 && _previousPoses.TryGetValue(part.Name, out var previous)) pose = previous.To(pose, blended);
            var sceneObject = _parts[part.Name];
            sceneObject.AnchoredPosition = new Vector3(pose.X, -pose.Y, 0);
            sceneObject.LocalAngles = new(0, 0, -pose.Angle);
            sceneObject.LocalScale = new(pose.Scale);
            _currentPoses[part.Name] = pose;
        }

        float At(double[] values) => (float)(values.Length == 1 ? values[0] : double.Lerp(values[next - 1], values[next], fraction));
    }
}
