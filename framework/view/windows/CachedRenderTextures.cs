namespace Framework;

public enum BlurKernelSize { Small, Medium, Big }

/// <summary>Settings of a blurred picture of the screen.</summary>
/// <param name="Downsample">How often to halve the width and height of the picture before it is blurred.</param>
/// <param name="Interpolation">The increase of the blur radius from each iteration to the next.</param>
/// <param name="GammaCorrection">Whether to average the brightness of the pixels instead of their colour values.</param>
/// <param name="Shade">A colour to draw over the picture. Drawing it once is cheaper than covering the screen with it in each
/// frame.</param>
public sealed record BlurSettings(
    int Downsample = 2, int Iterations = 2, BlurKernelSize KernelSize = BlurKernelSize.Medium, float Interpolation = 1,
    bool GammaCorrection = false, Color Shade = default);

/// <summary>Takes pictures of the screen, blurred or sharp. Released textures are reused.</summary>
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

    /// <summary>Dispatched before a blurred picture is taken, so that objects which must not appear in it can hide.</summary>
    public static Signal SignalWillRenderBlurredBackground => ThisRun.Value.WillRender;
    public static Signal SignalBlurredBackgroundRenderingFinished => ThisRun.Value.Finished;

    /// <summary>Takes a blurred picture of the screen.</summary>
    /// <param name="layers">A bit mask of the canvas layers to include.</param>
    /// <returns>The picture, which the caller must release with <see cref="ReleaseBackground"/>.</returns>
    public static RenderTarget CreateBackground(BlurSettings settings, int layers = Canvas.AllLayers)
    {
        int width = (int)Screen.Width, height = (int)Screen.Height;
        var background = GetRenderTexture(width >> settings.Downsample, height >> settings.Downsample);
        CreateBackground(background, settings, layers);
        return background;
    }

    /// <summary>
    /// Takes a sharp picture of the screen. If <paramref name="downSample"/> is 0, the picture has the full resolution of the game's
    /// window. The signals for blurred pictures, such as <see cref="SignalWillRenderBlurredBackground"/>, are not dispatched.
    /// </summary>
    /// <param name="downSample">How often to halve the width and height of the picture.</param>
    /// <inheritdoc cref="CreateBackground(BlurSettings, int)"/>
    public static RenderTarget CreateScreenshot(int downSample = 0, int layers = Canvas.AllLayers)
    {
        var screenshot = GetRenderTexture((int)Screen.Pixels.X >> downSample, (int)Screen.Pixels.Y >> downSample);
        CreateScreenshot(screenshot, layers);
        return screenshot;
    }

    /// <inheritdoc cref="CreateBackground(RenderTarget, BlurSettings, int)"/>
    public static void CreateScreenshot(RenderTarget screenshot, int layers = Canvas.AllLayers) => Canvas.Capture(screenshot, layers);

    /// <summary>Draws a picture of the screen into an existing texture.</summary>
    public static void CreateBackground(RenderTarget background, BlurSettings settings, int layers = Canvas.AllLayers)
    {
        var capture = GetRenderTexture((int)Screen.Width, (int)Screen.Height);
        SignalWillRenderBlurredBackground.Dispatch();
        Canvas.Capture(capture, layers);
        SignalBlurredBackgroundRenderingFinished.Dispatch();

        var blur = ThisRun.Value.Blur;
        blur["_Gamma"] = settings.GammaCorrection ? 2.2f : 1;

        // These shader values shrink the screenshot by averaging neighbouring pixels. The blur itself uses other values.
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
        if (spare.Contains(background)) return; // without this check, a texture that is released twice could later be given to two callers
        spare.Add(background);
        if (spare.Count <= MaxSpare) return;
        spare[0].Dispose(); // the texture that was released first, because its size is probably no longer needed
        spare.RemoveAt(0);
    }

    /// <summary>Returns a texture of this size. The caller must release it with <see cref="ReleaseBackground"/>.</summary>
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
