namespace Framework;

/// <summary>
/// Moves its object to the position of <see cref="TargetTransform"/> in each frame in which <see cref="SceneObject.Moved"/> of the target
/// is true. Does not change the rotation or scale.
/// </summary>
public sealed class SyncObjectPosition : Component
{
    public required SceneObject TargetTransform { get; init; }

    protected override void OnLateFrame()
    {
        if (TargetTransform.Moved) SyncNow();
    }

    public void SyncNow() => Object.Position = TargetTransform.Position;
}
