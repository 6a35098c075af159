namespace Framework;

/// <summary>A blurred picture of the game, which is shown behind a window.</summary>
public abstract class AWindowBlurredBackground : Component
{
    /// <summary>A bit mask of the canvas layers that appear in the blurred background.</summary>
    public int LayerMask { get; set; } = Canvas.AllLayers;

    public abstract void CreateBackground();

    public abstract void ReleaseBackground();
}
