namespace Framework;

public enum BlurKernelSize { Small, Medium, Big }

/// <param name="Downsample">The picture is blurred at the size of the screen divided by 2 to this power.</param>
/// <param name="Interpolation">By how much each iteration reaches further than the one before.</param>
/// <param name="GammaCorrection">Takes the mean of the light.</param>
/// <param name="Shade">Lies over the picture. To draw it there once is cheaper than over the screen in every frame.</param>
public sealed record BlurSettings(
    int Downsample = 2, int Iterations = 2, BlurKernelSize KernelSize = BlurKernelSize.Medium, float Interpolation = 1,
    bool GammaCorrection = false, Color Shade = default);

/// <summary>Takes blurred pictures of the screen. Their textures are used again.</summary>
public static class CachedRenderTextures
{
    sealed class State
    {
        public readonly Material Blur = Material.Blur();
        public readonly List<RenderTarget> Spare = [];
        public readonly Signal WillRender = new(), Finished = new();
    }

    const int MaxSpare = 6;

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>For what must not be in the picture: the time to hide.</summary>
    public static Signal SignalWillRenderBlurredBackground => ThisRun.Value.WillRender;
    public static Signal SignalBlurredBackgroundRenderingFinished => ThisRun.Value.Finished;

    /// <param name="layers">A bit for each layer of canvases that is in the picture.</param>
    /// <returns>Give it back when it is no longer shown.</returns>
    public static RenderTarget CreateBackground(BlurSettings settings, int layers = Canvas.AllLayers)
    {
        int width = (int)Screen.Width, height = (int)Screen.Height;
        var background = GetRenderTexture(width >> settings.Downsample, height >> settings.Downsample);
        CreateBackground(background, settings, layers);
        return background;
    }

    /// <summary>As sharp as the player sees it, and without the signals for backgrounds.</summary>
    /// <param name="downSample">How often its sides are halved.</param>
    /// <inheritdoc cref="CreateBackground(BlurSettings, int)"/>
    public static RenderTarget CreateScreenshot(int downSample = 0, int layers = Canvas.AllLayers)
    {
        var screenshot = GetRenderTexture((int)Screen.Pixels.X >> downSample, (int)Screen.Pixels.Y >> downSample);
        CreateScreenshot(screenshot, layers);
        return screenshot;
    }

    /// <inheritdoc cref="CreateBackground(RenderTarget, BlurSettings, int)"/>
    public static void CreateScreenshot(RenderTarget screenshot, int layers = Canvas.AllLayers) => Canvas.Capture(screenshot, layers);

    /// <summary>Takes the picture into a texture that is there already.</summary>
    public static void CreateBackground(RenderTarget background, BlurSettings settings, int layers = Canvas.AllLayers)
    {
        var capture = GetRenderTexture((int)Screen.Width, (int)Screen.Height);
        SignalWillRenderBlurredBackground.Dispatch();
        Canvas.Capture(capture, layers);
        SignalBlurredBackgroundRenderingFinished.Dispatch();

        var blur = ThisRun.Value.Blur;
        blur["_Gamma"] = settings.GammaCorrection ? 2.2f : 1;

        // Between four texels lie two places whose samples are the means of a pair.
        (blur["_Radius"], blur["_Middle"], blur["_Near"], blur["_Far"]) = (1, 0, 0.5f, 0);
        var narrow = GetRenderTexture(background.Width, capture.Height);
        Blur(capture, narrow, background);
        ReleaseBackground(capture);
        ReleaseBackground(narrow);

        (blur["_Middle"], blur["_Near"], blur["_Far"]) = settings.KernelSize switch
        {
            BlurKernelSize.Small => (0.787f, 0.106f, 0f),
            BlurKernelSize.Medium => (0.570f, 0.205f, 0.010f),
            BlurKernelSize.Big => (0.403f, 0.244f, 0.055f),
        };
        var half = GetRenderTexture(background.Width, background.Height);
        for (int i = 1; i <= settings.Iterations; i++)
        {
            blur["_Radius"] = settings.Interpolation * i;
            Blur(background, half, background, i == settings.Iterations ? settings.Shade : default);
        }
        ReleaseBackground(half);

        void Blur(RenderTarget from, RenderTarget between, RenderTarget to, Color shade = default)
        {
            blur["_Vertical"] = 0;
            between.Copy(from, blur);
            blur["_Vertical"] = 1;
            to.Copy(between, blur, shade);
        }
    }

    public static void ReleaseScreenshot(RenderTarget screenshot) => ReleaseBackground(screenshot);

    public static void ReleaseBackground(RenderTarget background)
    {
        var spare = ThisRun.Value.Spare;
        if (spare.Contains(background)) return; // else two would get it
        spare.Add(background);
        if (spare.Count <= MaxSpare) return;
        spare[0].Dispose(); // of a size that the screen no longer has
        spare.RemoveAt(0);
    }

    /// <summary>For pictures of one's own. Give it back by <see cref="ReleaseBackground"/>.</summary>
    public static RenderTarget GetRenderTexture(int width, int height)
    {
        var spare = ThisRun.Value.Spare;
        int index = spare.FindIndex(texture => texture.Width == width && texture.Height == height);
        if (index < 0) return new RenderTarget(width, height);
        var texture = spare[index];
        spare.RemoveAt(index);
        return texture;
    }
}
