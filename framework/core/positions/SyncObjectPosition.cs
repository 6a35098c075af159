namespace Framework;

/// <summary>Keeps its object where another one is, once that has moved. Turn and scale stay its own.</summary>
public sealed class SyncObjectPosition : Component
{
    public required SceneObject TargetTransform { get; init; }

    protected override void OnLateFrame()
    {
        if (TargetTransform.Moved) SyncNow();
    }

    public void SyncNow() => Object.Position = TargetTransform.Position;
}
