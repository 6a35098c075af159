namespace Framework;

/// <summary>
/// Draws a square of sprites around the centre of the component's object. The sprites move up and down in waves, like a sea.
/// </summary>
public sealed class ParticleSea : Graphic
{
    /// <summary>How far the waves of the sea move in each frame, in coordinates of the noise function that creates the waves.</summary>
    const float Step = 0.01f;

    readonly Noise _noise = new();

    public ParticleSea() => CatchesPointer = false;

    public required Sprite Sprite { get; set; }

    /// <summary>The colours of the sprites in a wave, from its lowest to its highest point.</summary>
    public required Gradient ColorGradient { get; set; }

    /// <summary>The sizes of the sprites in the farthest and in the nearest row.</summary>
    public (float Far, float Near) Size { get; set; } = (10, 10);

    /// <summary>The number of rows, and the number of sprites in each row.</summary>
    public int SeaResolution { get; set; } = 25;
    public float Spacing { get; set; } = 24;

    /// <summary>The frequency of the waves that the sprites form: higher values make the waves narrower.</summary>
    public float NoiseScale { get; set; } = 0.2f;
    public float HeightScale { get; set; } = 72;

    /// <summary>The x offset in the noise function that shapes the waves of the sea. It grows with time, so that the waves move.</summary>
    public float PerlinNoiseAnimX { get; set; } = Step;
    public float PerlinNoiseAnimY { get; set; } = Step;

    /// <summary>The angle in degrees from which the player sees the waves: 0 is from the side, 90 from above.</summary>
    public float Tilt { get; set; }

    /// <summary>Animates the waves that the sprites form: they either rise or become flat.</summary>
    public Tween TweenPlay(bool rises, float noiseScale, float height, float duration)
    {
        Tween.To(() => HeightScale, value => HeightScale = value, rises ? height : 0, duration).WithTarget(this);
        return Tween.To(() => NoiseScale, value => NoiseScale = value, rises ? noiseScale : 0, duration).WithTarget(this);
    }

    protected override void OnFrame()
    {
        if (Run.Clock.Delta == 0) return;
        PerlinNoiseAnimX += Step;
        PerlinNoiseAnimY += Step;
        Rebuild();
    }

    protected override void Build(Mesh mesh, Area area)
    {
        var (up, deep) = MathF.SinCos(Tilt * MathF.PI / 180);
        float middle = (SeaResolution - 1) / 2f;
        for (int row = SeaResolution - 1; row >= 0; row--) // from the farthest to the nearest row, so that near sprites cover far ones
        {
            float size = float.Lerp(Size.Near, Size.Far, row / MathF.Max(2 * middle, 1));
            for (int column = 0; column < SeaResolution; column++)
            {
                float height = (_noise.Evaluate(PerlinNoiseAnimX + column * NoiseScale, PerlinNoiseAnimY + row * NoiseScale, 0) + 1) / 2;
                float x = (column - middle) * Spacing, y = (row - middle) * Spacing * up + height * HeightScale * deep;
                mesh.AddSimple(Sprite, Area.At(x - size / 2, y - size / 2, size, size), ColorGradient.At(height) * Color);
            }
        }
    }
}
