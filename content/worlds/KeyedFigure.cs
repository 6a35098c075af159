using System.Numerics;

namespace Content;

/// <summary>A part of a figure through a clip. A single number holds for all of its times.</summary>
/// <param name="X">Of the picture's pivot, from the point on which the figure stands.</param>
/// <param name="Y">Downwards.</param>
/// <param name="Angle">Clockwise.</param>
public sealed record KeyedPart(string Name, string Picture, double[] X, double[] Y, double[] Angle, double[]? Scale = null);

/// <param name="Times">In seconds, from 0 to the end.</param>
/// <param name="Parts">From the back to the front.</param>
public sealed record KeyedClip(double Seconds, double[] Times, KeyedPart[] Parts);

/// <summary>A figure of flat parts, whose clips say where each of them is. Between their times lie straight lines.</summary>
public sealed class KeyedFigure
{
    const double Blend = 0.2;

    readonly record struct Pose(float X, float Y, float Angle, float Scale)
    {
        public Pose To(Pose other, float fraction) => new(
            float.Lerp(X, other.X, fraction), float.Lerp(Y, other.Y, fraction),
            float.Lerp(Angle, other.Angle, fraction), float.Lerp(Scale, other.Scale, fraction));
    }

    readonly Dictionary<string, SceneObject> _parts = [];
    readonly Dictionary<string, Pose> _shown = [], _left = [];
    double _changed = double.MinValue;

    /// <param name="clip">Has all the parts that the figure ever shows.</param>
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

    /// <summary>The clip for a state of an animator. The figure glides into it from where it was.</summary>
    public State State(string name, KeyedClip clip) =>
        new State(name, new Clip((float)clip.Seconds, loop: true).Move(time => Show(clip, time), 0, (float)clip.Seconds)).OnEnter(Leave);

    void Leave()
    {
        foreach (var (part, pose) in _shown) _left[part] = pose;
        _changed = Run.Clock.Now;
    }

    void Show(KeyedClip clip, float time)
    {
        int next = 1;
        while (next < clip.Times.Length - 1 && clip.Times[next] < time) next++;
        double from = clip.Times[next - 1], fraction = (time - from) / (clip.Times[next] - from);
        float blended = (float)Math.Clamp((Run.Clock.Now - _changed) / Blend, 0, 1);
        foreach (var part in clip.Parts)
        {
            var pose = new Pose(At(part.X), At(part.Y), At(part.Angle), part.Scale == null ? 1 : At(part.Scale));
            if (blended < 1 && _left.TryGetValue(part.Name, out var left)) pose = left.To(pose, blended);
            var sceneObject = _parts[part.Name];
            sceneObject.AnchoredPosition = new Vector3(pose.X, -pose.Y, 0);
            sceneObject.LocalAngles = new(0, 0, -pose.Angle);
            sceneObject.LocalScale = new(pose.Scale);
            _shown[part.Name] = pose;
        }

        float At(double[] values) => (float)(values.Length == 1 ? values[0] : double.Lerp(values[next - 1], values[next], fraction));
    }
}
