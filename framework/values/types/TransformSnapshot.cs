using System.Numerics;

namespace Framework;

/// <summary>The position, rotation and scale of an object within its parent, to restore them or to copy them to another object.</summary>
public sealed record TransformSnapshot
{
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
    public Vector3 Scale { get; init; } = Vector3.One;

    public static TransformSnapshot FromTransform(SceneObject sceneObject) =>
        new() { Position = sceneObject.LocalPosition, Rotation = sceneObject.LocalRotation, Scale = sceneObject.LocalScale };

    public void ApplyTo(SceneObject sceneObject) =>
        (sceneObject.LocalPosition, sceneObject.LocalRotation, sceneObject.LocalScale) = (Position, Rotation, Scale);
}
