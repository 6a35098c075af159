namespace Framework;

/// <summary>A field of small pictures that rise and sink in waves, round the middle of its object.</summary>
public sealed class ParticleSea : Graphic
{
    /// <summary>How far the waves move on in a frame.</summary>
    const float Step = 0.01f;

    readonly Noise _noise = new();

    public ParticleSea() => CatchesPointer = false;

    public required Sprite Sprite { get; set; }

    /// <summary>From the deepest point to the highest one.</summary>
    public required Gradient ColorGradient { get; set; }

    /// <summary>Of the longer side: at the far end, and at the near one.</summary>
    public (float Far, float Near) Size { get; set; } = (10, 10);

    /// <summary>Pictures on each side, and the distance between two.</summary>
    public int SeaResolution { get; set; } = 25;
    public float Spacing { get; set; } = 24;

    /// <summary>How narrow the waves are.</summary>
    public float NoiseScale { get; set; } = 0.2f;
    public float HeightScale { get; set; } = 72;

    /// <summary>Where in the noise the waves are by now.</summary>
    public float PerlinNoiseAnimX { get; set; } = Step;
    public float PerlinNoiseAnimY { get; set; } = Step;

    /// <summary>0 to look along the water, 90 to look down on it.</summary>
    public float Tilt { get; set; }

    /// <summary>Raises waves, or lets the water become still.</summary>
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
        for (int row = SeaResolution - 1; row >= 0; row--) // the near ones cover the others
        {
            float size = float.Lerp(Size.Near, Size.Far, row / (2 * middle));
            for (int column = 0; column < SeaResolution; column++)
            {
                float height = (_noise.Evaluate(PerlinNoiseAnimX + column * NoiseScale, PerlinNoiseAnimY + row * NoiseScale, 0) + 1) / 2;
                float x = (column - middle) * Spacing, y = (row - middle) * Spacing * up + height * HeightScale * deep;
                mesh.AddSimple(Sprite, Area.At(x - size / 2, y - size / 2, size, size), ColorGradient.At(height) * Color);
            }
        }
    }
}
