namespace Framework;

/// <summary>A picture that lies over the screens, and below all windows, while they change. Presses go through it.</summary>
public sealed class ScreenCover
{
    RenderTarget? _screenshot;

    public ScreenCover(Sprite? sprite, Color color)
    {
        Image = new Image { Sprite = sprite, Color = color, CatchesPointer = false };
        AGame.Service<WindowManager>()!.BottomUI.Add(new SceneObject("ScreenCover", Rect.Fill()) { Image });
    }

    public Image Image { get; }

    /// <summary>The screen as it is at this moment.</summary>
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

/// <param name="Color">Tints the picture.</param>
/// <param name="DownSample">How often its sides are halved.</param>
/// <param name="ScreenshotIgnoresLayers">A bit for each layer of canvases that is not in it.</param>
public sealed record ScreenshotSettings(Color Color, int DownSample = 0, int ScreenshotIgnoresLayers = 0)
{
    public ScreenshotSettings() : this(Color.White) { }
}
