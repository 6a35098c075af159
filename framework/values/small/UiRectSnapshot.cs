using System.Numerics;

namespace Framework;

/// <summary>How a rectangle lies in its parent, as <see cref="TransformSnapshot"/>, but turned as in the world.</summary>
public sealed record UiRectSnapshot(Rect Rect)
{
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public Vector3 Scale { get; init; } = Vector3.One;

    public static UiRectSnapshot FromUiRect(SceneObject place) =>
        new(place.Rect) { Rotation = place.Rotation, Scale = place.LocalScale };

    public void ApplyTo(SceneObject place) => (place.Rect, place.Rotation, place.LocalScale) = (Rect, Rotation, Scale);
}
