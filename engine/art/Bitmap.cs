using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>An image in memory. Each pixel has four bytes: red, green, blue and alpha. The rows begin in the upper left corner.</summary>
public sealed unsafe record Bitmap(int Width, int Height, byte[] Pixels)
{
    /// <summary>Returns a copy of the frame that has been drawn, but is not shown in the window yet.</summary>
    internal static Bitmap OfScreen(int width, int height)
    {
        byte* pixels = Rlgl.ReadScreenPixels(width, height);
        var picture = new Bitmap(width, height, new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray());
        Raylib.MemFree(pixels);
        return picture;
    }

    public static Bitmap Load(string file)
    {
        using var bitmap = SKBitmap.Decode(file, SKBitmap.DecodeBounds(file) with { ColorType = SKColorType.Rgba8888 });
        return new Bitmap(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
    }

    /// <summary>Saves the image as a PNG file. An existing file is only replaced when the new one is complete.</summary>
    public void Save(string file)
    {
        fixed (byte* pixels = Pixels)
        {
            var pixmap = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)pixels);
            using var data = pixmap.Encode(SKPngEncoderOptions.Default)!;
            SafeFile.Write(file, stream => data.SaveTo(stream));
        }
    }
}
