namespace Framework;

/// <summary>A camera that is on only while its view is shown.</summary>
public sealed class ViewCameraBehaviour : AViewAdapter
{
    public required Camera Camera { get; init; }

    protected override void Follow(bool shown) => Camera.Enabled = shown;
}
