using System.Runtime.InteropServices;

namespace Framework;

/// <summary>
/// Blurs bitmaps: each pixel becomes the mean of itself and its neighbours. Beyond an edge, the pixel at that edge is repeated.
/// </summary>
public static class BlurHelper
{
    const int Channels = 4;

    /// <summary>Returns a blurred, opaque copy. The transparency of the original is lost.</summary>
    /// <param name="radius">The number of neighbouring pixels on each side that affect a pixel in one iteration. A larger radius hardly
    /// takes longer.</param>
    /// <param name="iterations">How often the bitmap is blurred; 0 for an exact copy.</param>
    public static Bitmap Blur(Bitmap bitmap, int radius, int iterations)
    {
        var blurred = bitmap with { Pixels = [.. bitmap.Pixels] };
        for (int i = 0; i < iterations; i++)
            OneDimensialBlur(OneDimensialBlur(blurred, radius, horizontal: true), blurred, radius, horizontal: false);
        return blurred;
    }

    public static Bitmap OneDimensialBlur(Bitmap bitmap, int radius, bool horizontal)
    {
        var blurred = bitmap with { Pixels = new byte[bitmap.Pixels.Length] };
        OneDimensialBlur(bitmap, blurred, radius, horizontal);
        return blurred;
    }

    /// <summary>Writes the blurred image to an existing bitmap, which must be another one of the same size.</summary>
    public static void OneDimensialBlur(Bitmap source, Bitmap destination, int radius, bool horizontal)
    {
        var (width, height, pixels) = source;
        byte[] blurred = destination.Pixels;
        if (blurred == pixels || (destination.Width, destination.Height) != (width, height))
            throw new ArgumentException("The bitmap must be another one of the same size.", nameof(destination));
        var (lines, length) = horizontal ? (height, width) : (width, height);
        var (lineStep, step) = horizontal ? (width * Channels, Channels) : (Channels, width * Channels);
        for (int line = 0; line < lines; line++)
        {
            for (int channel = 0; channel < Channels - 1; channel++)
            {
                int start = line * lineStep + channel, sum = 0;
                for (int i = -radius; i <= radius; i++) sum += At(i);
                for (int i = 0; i < length; i++)
                {
                    blurred[start + i * step] = (byte)((sum + radius) / (2 * radius + 1)); // rounds the mean to the nearest integer
                    sum += At(i + radius + 1) - At(i - radius);
                }

                int At(int index) => pixels[start + Math.Clamp(index, 0, length - 1) * step];
            }
            for (int i = 0; i < length; i++) blurred[line * lineStep + i * step + Channels - 1] = byte.MaxValue;
        }
    }

    /// <summary>Returns the colour of a pixel. Beyond the left or right edge, that is the colour of the pixel at that edge.</summary>
    public static Color GetPixelWithXCheck(Bitmap bitmap, int x, int y) => GetRow(bitmap, y)[Math.Clamp(x, 0, bitmap.Width - 1)];

    /// <summary>Returns the colour of a pixel. Beyond the upper or lower edge, that is the colour of the pixel at that edge.</summary>
    public static Color GetPixelWithYCheck(Bitmap bitmap, int x, int y) => GetRow(bitmap, Math.Clamp(y, 0, bitmap.Height - 1))[x];

    static ReadOnlySpan<Rgba> GetRow(Bitmap bitmap, int y) =>
        MemoryMarshal.Cast<byte, Rgba>(bitmap.Pixels).Slice(y * bitmap.Width, bitmap.Width);
}
