namespace Framework;

/// <summary>Blurs pictures in memory: each pixel becomes the mean of its neighbours. At the edge the last pixel counts on.</summary>
public static class BlurHelper
{
    const int Channels = 4;

    /// <summary>The result is opaque, whatever the picture was.</summary>
    /// <param name="radius">Neighbours on each side; the time does not grow with it.</param>
    public static Bitmap Blur(Bitmap picture, int radius, int iterations)
    {
        for (int i = 0; i < iterations; i++)
            picture = OneDimensialBlur(OneDimensialBlur(picture, radius, horizontal: true), radius, horizontal: false);
        return picture;
    }

    public static Bitmap OneDimensialBlur(Bitmap picture, int radius, bool horizontal)
    {
        var (width, height, pixels) = picture;
        var blurred = new byte[pixels.Length];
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
                    blurred[start + i * step] = (byte)((sum + radius) / (2 * radius + 1)); // to the nearest
                    sum += At(i + radius + 1) - At(i - radius);
                }

                int At(int index) => pixels[start + Math.Clamp(index, 0, length - 1) * step];
            }
            for (int i = 0; i < length; i++) blurred[line * lineStep + i * step + Channels - 1] = byte.MaxValue;
        }
        return new(width, height, blurred);
    }
}
