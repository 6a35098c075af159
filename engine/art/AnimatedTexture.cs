using System.Diagnostics.CodeAnalysis;
using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>The pictures of a file, one after the other; a still one has a single picture.</summary>
public sealed unsafe class AnimatedTexture : Texture
{
    const int MaxPixels = 4 << 20, MaxPictures = 120;

    /// <summary>Of all pictures together. They take four bytes each.</summary>
    const float MaxPixelsInAll = 16 << 20;

    readonly SKImageInfo _size;
    readonly List<(byte[] Pixels, double End)> _pictures = [];
    int _shown;

    AnimatedTexture(SKImageInfo size) => _size = size;

    /// <summary>One of a kind and size that can be shown. Whether it is whole only its decoding tells.</summary>
    public static bool IsPicture(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        return IsPicture(codec);
    }

    static bool IsPicture([NotNullWhen(true)] SKCodec? codec) => codec != null && (long)codec.Info.Width * codec.Info.Height <= MaxPixels;

    /// <summary>May run on any thread.</summary>
    /// <param name="file">Any usual kind of picture file.</param>
    /// <param name="width">In pixels. The picture is cut to this shape. Of many pictures each is smaller.</param>
    /// <param name="corner">Radius of its corners, in pixels.</param>
    /// <returns>None for what is no picture, or too large to be one for a game.</returns>
    public static AnimatedTexture? Decode(byte[] file, int width, int height, float corner)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        if (!IsPicture(codec) || width * height is <= 0 or > MaxPixels) return null;
        var frames = codec.FrameInfo;
        int count = Math.Clamp(frames.Length, 1, MaxPictures);
        float fraction = MathF.Min(1, MathF.Sqrt(MaxPixelsInAll / ((float)width * height * count)));
        (width, height, corner) = (Math.Max(1, (int)(width * fraction)), Math.Max(1, (int)(height * fraction)), corner * fraction);
        using var whole = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var paint = new SKPaint { IsAntialias = true };
        using var shape = new SKRoundRect(new SKRect(0, 0, width, height), corner);
        float scale = Math.Max((float)width / whole.Width, (float)height / whole.Height);
        var place = SKRect.Create((width - scale * whole.Width) / 2, (height - scale * whole.Height) / 2, scale * whole.Width, scale * whole.Height);

        var texture = new AnimatedTexture(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        double end = 0;
        for (int i = 0; i < count; i++)
        {
            // The picture before is still there: most only change a part of it.
            var options = i > 0 && frames[i].RequiredFrame == i - 1 ? new SKCodecOptions(i, i - 1) : new SKCodecOptions(i);
            if (codec.GetPixels(whole.Info, whole.GetPixels(), options) != SKCodecResult.Success) return null;
            var pixels = new byte[texture._size.BytesSize];
            fixed (byte* data = pixels)
            {
                using var surface = SKSurface.Create(texture._size, (nint)data);
                surface.Canvas.ClipRoundRect(shape, antialias: true);
                using var image = SKImage.FromBitmap(whole);
                surface.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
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
