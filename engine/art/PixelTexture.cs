using Raylib_cs;

namespace Engine;

/// <summary>A texture whose pixels are calculated when it is first shown.</summary>
/// <param name="draw">Returns the pixels row by row from the upper left corner, with colours multiplied by their alpha.</param>
public sealed unsafe class PixelTexture(int width, int height, Sampling sampling, Func<Rgba[]> draw) : Texture
{
    /// <summary>Creates a texture that consists of a single pixel, for areas of one colour.</summary>
    internal PixelTexture(Rgba color) : this(1, 1, Sampling.Smooth, () => [color]) { }

    protected override void Prepare()
    {
        if (IsOnCard) return;
        fixed (Rgba* pixels = draw()) Load(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, sampling);
    }
}
