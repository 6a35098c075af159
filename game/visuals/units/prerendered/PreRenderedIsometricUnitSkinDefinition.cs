using System.Numerics;

namespace Game;

public enum WheelSide { Near, Far }

/// <param name="ViewportPosition">The position of the wheel's hub on the unit's canvas: (0, 0) is the lower left corner, (1, 1) the upper
/// right one.</param>
/// <param name="Side">Whether the wheel is drawn in front of the unit (near) or behind it (far).</param>
public sealed record WheelAttachment(Template Template, Vector2 ViewportPosition, float Scale = 1, WheelSide Side = WheelSide.Near);

/// <summary>The skin of a unit that consists of several layers. They are rendered into a single sprite for the board.</summary>
public sealed class PreRenderedIsometricUnitSkinDefinition : AUnitSkinDefinition, IHasRelativeScale
{
    /// <summary>The main sprite, which shows the whole unit without the layers behind and in front of it.</summary>
    public required Sprite Picture { get; set; }
    public required Sprite SpriteBgLayer { get; set; }
    public required Sprite SpriteFgLayer { get; set; }
    public required Sprite CustomShadow { get; set; }

    /// <summary>
    /// Whether the layer behind the unit is a light, which pulsates. Otherwise, this layer is a wind-up key, which turns.
    /// </summary>
    public bool IsBgLayerLit { get; init; }

    public Color EffectsColor { get; init; } = Color.White;

    /// <summary>The view that shows this unit with all its layers; null to use the default view of the game mode skin.</summary>
    public Template? UnitTemplateOverride { get; init; }

    public IReadOnlyList<WheelAttachment> WheelAttachments { get; init; } = [];

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; set; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    /// <summary>
    /// The scale at which the unit is rendered into a sprite. The sprite is reused, so its scale must not depend on other visible units.
    /// </summary>
    public float ScaleOnCanvas => ScaleMultiplier * BaseScale;

    /// <summary>
    /// The sprite that shows the unit on the track: its main sprite, without the layers behind and in front of it. The setter has no
    /// effect.
    /// </summary>
    public override Sprite SpriteTop { get => Picture; set { } }

    public float GetAdjustedScale() => ScaleOnCanvas * UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight);

    /// <summary>Replaces all layers of the unit. Its sprite for the board will be rendered again when it is next requested.</summary>
    public void Override(Sprite sprite, Sprite bgLayer, Sprite fgLayer, Sprite shadow)
    {
        (Picture, SpriteBgLayer, SpriteFgLayer, CustomShadow) = (sprite, bgLayer, fgLayer, shadow);
        SpriteFront = Sprite.Empty;
    }

    /// <param name="weight">The new <see cref="ScaleWeight"/>, which is the size of the unit in comparison with other units.</param>
    /// <param name="resetOtherScales">Whether to reset <see cref="BaseScale"/> and <see cref="ScaleMultiplier"/> to 1.</param>
    public void OverrideScaleWeight(float weight, bool resetOtherScales)
    {
        ScaleWeight = weight;
        if (!resetOtherScales) return;
        BaseScale = ScaleMultiplier = 1;
        SpriteFront = Sprite.Empty;
    }
}
