namespace Framework;

/// <summary>A picture of everything under a window, for behind it.</summary>
public abstract class AWindowBlurredBackground : Component
{
    /// <summary>A bit for each layer of canvases that is in the picture.</summary>
    public int LayerMask { get; set; } = Canvas.AllLayers;

    public abstract void CreateBackground();

    public abstract void ReleaseBackground();
}
