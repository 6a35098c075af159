using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>Pixels in memory: red, green, blue and alpha of each, from the upper left corner on, row by row.</summary>
public sealed unsafe record Bitmap(int Width, int Height, byte[] Pixels)
{
    /// <summary>What has been drawn and not yet been shown.</summary>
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

    /// <summary>As PNG. Whoever reads the file meanwhile finds the last one whole.</summary>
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
