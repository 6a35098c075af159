using System.Runtime.InteropServices;

namespace Framework;

public static class ScreenshotHelper
{
    /// <summary>Takes a blurred screenshot. The caller must dispose of the sprite's texture.</summary>
    /// <param name="widthSize">The width of the screenshot in pixels. The height results from the aspect ratio of the screen.</param>
    /// <param name="blurRadius">The radius of the blur, in pixels of the screenshot.</param>
    /// <param name="blurIterations">The number of times to blur the screenshot; 0 for a sharp one.</param>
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
