using Raylib_cs;

namespace Engine;

/// <summary>A texture of one pixel, for areas of one colour.</summary>
sealed unsafe class PixelTexture(uint color) : Texture
{
    protected override void Prepare()
    {
        if (IsOnCard) return;
        uint pixel = color;
        Load(&pixel, 1, 1, PixelFormat.UncompressedR8G8B8A8, Sampling.Smooth);
    }
}
