using System.Numerics;

namespace Game;

/// <summary>Moves and scales a part of a car relative to its usual position and size.</summary>
public sealed record CarPartOffset
{
    public Vector2 Scale { get; init; } = Vector2.One;
    public Vector2 InSlot { get; init; }
    public Vector2 OnTrack { get; init; }

    public void ApplyInSlot(SceneObject part) => Apply(part, InSlot);

    public void ApplyOnTrack(SceneObject part) => Apply(part, OnTrack);

    void Apply(SceneObject part, Vector2 offset)
    {
        part.LocalScale *= new Vector3(Scale, 1);
        part.LocalPosition += new Vector3(offset, 0);
    }
}
