using System.Runtime.InteropServices;

namespace Framework;

public static class ScreenshotHelper
{
    /// <summary>The screen as it is now, blurred, in its own shape. Dispose of its texture when it is no longer shown.</summary>
    /// <param name="widthSize">In pixels.</param>
    /// <param name="blurRadius">In those pixels.</param>
    /// <param name="blurIterations">0 leaves it sharp.</param>
    public static Sprite TakeScreenshot(int widthSize, int blurRadius, int blurIterations)
    {
        int height = (int)(Screen.Height / Screen.Width * widthSize);
        using var screen = new RenderTarget(widthSize, height);
        Canvas.Capture(screen);
        byte[] pixels = BlurHelper.Blur(screen.ToReadable(), blurRadius, blurIterations).Pixels;
        var texture = new PixelTexture(widthSize, height, Sampling.Smooth, () => MemoryMarshal.Cast<byte, Rgba>(pixels).ToArray());
        return new(texture, new(0, 1, 1, 0), new(widthSize, height));
    }
}
