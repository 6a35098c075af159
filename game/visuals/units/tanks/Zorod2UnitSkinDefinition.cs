using System.Numerics;

namespace Game;

/// <summary>
/// The skin of a tank that is a single sprite. Its <see cref="ScaleWeight"/> determines how large it is drawn next to other tanks.
/// </summary>
public sealed class Zorod2UnitSkinDefinition : AUnitSkinDefinition, IHasRelativeScale
{
    /// <summary>The minimum size of a tank relative to the largest visible unit.</summary>
    const float MinRelativeSize = 0.66f;

    /// <summary>
    /// The view that shows this tank, with the effects of its kind of shot; null to use the default view of the game mode skin.
    /// </summary>
    public Template<Tank2View>? TemplateOverride { get; init; }

    public Color TrailColor { get; init; } = Color.White;

    /// <summary>The position of the gun's muzzle in the sprite, from the upper left corner (0, 0) to the lower right (1, 1).</summary>
    public Vector2 MuzzleFlashPosition { get; init; } = new(0.5f);

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; init; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    protected override TopPicture Top => TopPicture.Fixed;

    public override Color GetTurboTrailColor() => TrailColor;

    public float GetAdjustedScale() =>
        ScaleMultiplier * BaseScale * MathF.Max(MinRelativeSize, UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight));
}
