using System.Diagnostics.CodeAnalysis;
using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>A texture from a picture file. It plays an animated picture, but at most <see cref="MaxPictures"/> of its frames.</summary>
public sealed unsafe class AnimatedTexture : Texture
{
    const int MaxPixels = 4 << 20, MaxPictures = 120;

    /// <summary>
    /// The largest number of pixels that all frames of an animation can have together. Larger animations are scaled down.
    /// </summary>
    const float MaxPixelsOfAllFrames = 16 << 20;

    readonly SKImageInfo _size;
    readonly List<(byte[] Pixels, double End)> _pictures = [];
    int _shown;

    AnimatedTexture(SKImageInfo size) => _size = size;

    /// <summary>Returns whether the file is a picture of a usable size. Its content can still be damaged.</summary>
    public static bool IsPicture(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        return IsPicture(codec);
    }

    static bool IsPicture([NotNullWhen(true)] SKCodec? codec) => codec != null && (long)codec.Info.Width * codec.Info.Height <= MaxPixels;

    /// <summary>Decodes a picture file. Can be called on any thread.</summary>
    /// <param name="file">The content of the file, which can have any common picture format.</param>
    /// <param name="width">The width of the texture, in pixels. The picture is cropped to the texture's shape. An animation with many
    /// frames may get a smaller texture.</param>
    /// <param name="corner">The radius of the texture's round corners, in pixels.</param>
    /// <returns>Null if the file is not a complete picture, if the picture is too large, or if the texture would be empty or too
    /// large.</returns>
    public static AnimatedTexture? Decode(byte[] file, int width, int height, float corner)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        if (!IsPicture(codec) || width * height is <= 0 or > MaxPixels) return null;
        var frames = codec.FrameInfo;
        int count = Math.Clamp(frames.Length, 1, MaxPictures);
        float fraction = MathF.Min(1, MathF.Sqrt(MaxPixelsOfAllFrames / ((float)width * height * count)));
        (width, height, corner) = (Math.Max(1, (int)(width * fraction)), Math.Max(1, (int)(height * fraction)), corner * fraction);
        using var whole = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var paint = new SKPaint { IsAntialias = true };
        using var shape = new SKRoundRect(new SKRect(0, 0, width, height), corner);
        float scale = Math.Max((float)width / whole.Width, (float)height / whole.Height);
        var target = SKRect.Create((width - scale * whole.Width) / 2, (height - scale * whole.Height) / 2, scale * whole.Width, scale * whole.Height);

        var texture = new AnimatedTexture(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        double end = 0;
        for (int i = 0; i < count; i++)
        {
            // A frame can consist of changes to the previous one, which is still in the bitmap.
            var options = i > 0 && frames[i].RequiredFrame == i - 1 ? new SKCodecOptions(i, i - 1) : new SKCodecOptions(i);
            if (codec.GetPixels(whole.Info, whole.GetPixels(), options) != SKCodecResult.Success) return null;
            var pixels = new byte[texture._size.BytesSize];
            fixed (byte* data = pixels)
            {
                using var surface = SKSurface.Create(texture._size, (nint)data);
                surface.Canvas.ClipRoundRect(shape, antialias: true);
                using var image = SKImage.FromBitmap(whole);
                surface.Canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            }
            end += frames.Length > 1 ? Math.Max(frames[i].Duration, 20) / 1000.0 : 1;
            texture._pictures.Add((pixels, end));
        }
        return texture;
    }

    protected override void Prepare()
    {
        int now = Find(Run.Clock.UnscaledNow % _pictures[^1].End);
        if (IsOnCard && now == _shown) return;
        _shown = now;
        fixed (byte* pixels = _pictures[now].Pixels)
        {
            if (!IsOnCard) Load(pixels, _size.Width, _size.Height, PixelFormat.UncompressedR8G8B8A8, Sampling.Smooth);
            else Rlgl.UpdateTexture(Id, 0, 0, _size.Width, _size.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
        }
    }

    int Find(double time)
    {
        int picture = 0;
        while (picture < _pictures.Count - 1 && _pictures[picture].End <= time) picture++;
        return picture;
    }
}
