namespace Framework;

/// <summary>An image above the screens and below all windows, to cover a change of screens. It does not block clicks.</summary>
public sealed class ScreenCover
{
    RenderTarget? _screenshot;

    public ScreenCover(Sprite? sprite, Color color)
    {
        Image = new Image { Sprite = sprite, Color = color, CatchesPointer = false };
        AGame.Service<WindowManager>()!.BottomUI.Add(new SceneObject("ScreenCover", Rect.Fill()) { Image });
    }

    public Image Image { get; }

    /// <summary>Covers the screen with a screenshot of its present state.</summary>
    public static ScreenCover OfScreenshot(ScreenshotSettings settings)
    {
        var screenshot = CachedRenderTextures.CreateScreenshot(settings.DownSample, Canvas.AllLayers & ~settings.ScreenshotIgnoresLayers);
        return new(screenshot.Sprite, settings.Color) { _screenshot = screenshot };
    }

    public void Remove()
    {
        Image.Object.Destroy();
        if (_screenshot != null) CachedRenderTextures.ReleaseScreenshot(_screenshot);
    }
}

/// <param name="Color">The tint of the screenshot.</param>
/// <param name="DownSample">How often to halve the width and height of the screenshot.</param>
/// <param name="ScreenshotIgnoresLayers">A bit mask of the canvas layers that the screenshot leaves out.</param>
public sealed record ScreenshotSettings(Color Color, int DownSample = 0, int ScreenshotIgnoresLayers = 0)
{
    public ScreenshotSettings() : this(Color.White) { }
}
