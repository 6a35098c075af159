using System.Numerics;

namespace Game;

/// <summary>A finished picture of a tank, with its weight beside the others.</summary>
public sealed class Zorod2UnitSkinDefinition : AUnitSkinDefinition, IHasRelativeScale
{
    /// <summary>Beside the heaviest one a tank is drawn no smaller than this.</summary>
    const float Smallest = 0.66f;

    /// <summary>For a tank that fires something else.</summary>
    public Template<Tank2View>? TemplateOverride { get; init; }

    public Color TrailColor { get; init; } = Color.White;

    /// <summary>In shares of the picture, from its upper left corner.</summary>
    public Vector2 MuzzleFlashPosition { get; init; } = new(0.5f);

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; init; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    protected override TopPicture Top => TopPicture.Fixed;

    public override Color GetTurboTrailColor() => TrailColor;

    public float GetAdjustedScale() =>
        ScaleMultiplier * BaseScale * MathF.Max(Smallest, UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight));
}
