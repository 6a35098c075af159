using System.Numerics;

namespace Tests;

/// <summary>
/// Measures how much two images differ. Both are blurred first, because the game and the artist's drawing program smooth edges differently.
/// The remaining differences are averaged in small squares, so that a small part in the wrong position is noticed.
/// </summary>
static class Likeness
{
    const int Field = 16;

    /// <summary>Loads an image by the artist that shows how a part of the game should look.</summary>
    public static Bitmap Target(string name) => Bitmap.Load(TargetFile(name));

    public static string TargetFile(string name) => Path.Combine(AppContext.BaseDirectory, "pictures", "targets", name + ".png");

    /// <summary>
    /// Finds the small square area in which two pictures differ most. Returns its difference, from 0 to 255, and its centre, in pixels from
    /// the upper left corner.
    /// </summary>
    public static (float Difference, Vector2 At) Compare(Bitmap a, Bitmap b)
    {
        Assert.Equal((a.Width, a.Height), (b.Width, b.Height));
        float[] first = Blur(a), second = Blur(b);
        var worst = (Difference: 0f, At: Vector2.Zero);
        for (int y = 0; y + Field <= a.Height; y += Field / 2)
        {
            for (int x = 0; x + Field <= a.Width; x += Field / 2)
            {
                float sum = 0;
                for (int row = y; row < y + Field; row++)
                    for (int i = (row * a.Width + x) * 3; i < (row * a.Width + x + Field) * 3; i++) sum += MathF.Abs(first[i] - second[i]);
                float mean = sum / (Field * Field * 3);
                if (mean > worst.Difference) worst = (mean, new(x + Field / 2, y + Field / 2));
            }
        }
        return worst;
    }

    /// <summary>Returns a part of a picture. Its position counts from the upper left corner.</summary>
    public static Bitmap Crop(this Bitmap picture, int left, int top, int width, int height)
    {
        var part = new Bitmap(width, height, new byte[width * height * 4]);
        for (int row = 0; row < height; row++)
            Array.Copy(picture.Pixels, ((top + row) * picture.Width + left) * 4, part.Pixels, row * width * 4, width * 4);
        return part;
    }

    /// <summary>
    /// Returns the red, green and blue of each pixel, averaged with the pixels around it. The outermost pixels become black.
    /// </summary>
    static float[] Blur(Bitmap picture)
    {
        var pixels = picture.Pixels;
        var blurred = new float[picture.Width * picture.Height * 3];
        for (int y = 1; y < picture.Height - 1; y++)
        {
            for (int x = 1; x < picture.Width - 1; x++)
            {
                for (int channel = 0; channel < 3; channel++)
                {
                    int sum = 0;
                    for (int row = y - 1; row <= y + 1; row++)
                        for (int column = x - 1; column <= x + 1; column++) sum += pixels[(row * picture.Width + column) * 4 + channel];
                    blurred[(y * picture.Width + x) * 3 + channel] = sum / 9f;
                }
            }
        }
        return blurred;
    }
}
