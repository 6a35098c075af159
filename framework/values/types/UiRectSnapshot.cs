using System.Numerics;

namespace Framework;

/// <summary>
/// The rectangle and scale of an object within its parent, and its rotation in the world, to restore them or to copy them.
/// </summary>
public sealed record UiRectSnapshot(Rect Rect)
{
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public Vector3 Scale { get; init; } = Vector3.One;

    public static UiRectSnapshot FromUiRect(SceneObject sceneObject) =>
        new(sceneObject.Rect) { Rotation = sceneObject.Rotation, Scale = sceneObject.LocalScale };

    public void ApplyTo(SceneObject sceneObject) => (sceneObject.Rect, sceneObject.Rotation, sceneObject.LocalScale) = (Rect, Rotation, Scale);
}
