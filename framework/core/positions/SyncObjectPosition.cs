namespace Framework;

/// <summary>Moves its object to the position of another one whenever that moves. Does not change rotation and scale.</summary>
public sealed class SyncObjectPosition : Component
{
    public required SceneObject TargetTransform { get; init; }

    protected override void OnLateFrame()
    {
        if (TargetTransform.Moved) SyncNow();
    }

    public void SyncNow() => Object.Position = TargetTransform.Position;
}
