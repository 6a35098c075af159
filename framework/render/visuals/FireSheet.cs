namespace Framework;

/// <summary>A noise texture without a visible seam between its upper and lower edge, for effects such as flames.</summary>
public static class FireSheet
{
    const int Size = 64;

    /// <summary>
    /// The size of a cylinder that is cut out of 3D noise. The texture is its unrolled surface, so that the upper and lower edges match.
    /// </summary>
    const float Radius = 0.55f, Length = 0.9f;

    public static Sprite Picture { get; } = new(new PixelTexture(Size, Size, Sampling.Repeating, Draw), new(0, 1, 1, 0), new(Size));

    static Rgba[] Draw()
    {
        var (noise, pixels) = (new Noise(), new Rgba[Size * Size]);
        for (int i = 0; i < pixels.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i / Size * MathF.Tau / Size);
            float shade = (noise.Evaluate(Radius * cos, Radius * sin, i % Size * Length / Size) + 1) / 2;
            pixels[i] = new Color(shade, shade, shade);
        }
        return pixels;
    }
}
