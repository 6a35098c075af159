namespace Content;

/// <summary>The jump with which a new slot comes out of the ground.</summary>
/// <param name="Lands">The moment at which the slot lands, as a fraction of the whole time.</param>
/// <param name="Poses">The poses during the jump. Their times are fractions of the whole time. Before the first pose, the slot grows from
/// nothing; after the last one, it returns to its normal size.</param>
public sealed record Hop(float Seconds, float Lands, params (float Time, float Width, float Height, float Up)[] Poses)
{
    public static Hop Usual { get; } = new(0.45f, Lands: 0.53f, (0.22f, 1, 1, 90), (0.53f, 1.14f, 0.86f, 0), (0.76f, 0.95f, 1.06f, 0));

    /// <summary>The number of dust clouds that fly up when the slot lands.</summary>
    public int Puffs { get; init; } = 6;

    public Clip Play(SceneObject sceneObject)
    {
        float ground = sceneObject.AnchoredPosition.Y;
        Action<float> width = x => sceneObject.LocalScale = sceneObject.LocalScale with { X = x };
        Action<float> height = y => sceneObject.LocalScale = sceneObject.LocalScale with { Y = y };
        var clip = new Clip(Seconds);
        var last = (Time: 0f, Width: 0f, Height: 0f, Up: 0f);
        foreach (var pose in Poses.Append((1, 1, 1, 0)))
        {
            bool isFalling = pose.Up < last.Up;
            var (start, end) = (last.Time * Seconds, pose.Time * Seconds);
            clip.Move(width, last.Width, pose.Width, start, end, isFalling ? Eases.InCubic : Eases.OutQuad)
                .Move(height, last.Height, pose.Height, start, end, isFalling ? Eases.InCubic : Eases.OutQuad)
                .Move(sceneObject.SetY, ground + last.Up, ground + pose.Up, start, end, isFalling ? Eases.InQuad : Eases.OutQuad);
            last = pose;
        }
        return clip;
    }
}
