using System.Numerics;

namespace Game;

public enum WheelSide { Near, Far }

/// <param name="Template">The wheel, on a canvas as large as the unit's.</param>
/// <param name="ViewportPosition">Of its hub on the unit's canvas, from 0 to 1, from the lower left corner.</param>
/// <param name="Side">The unit covers what is on its far side.</param>
public sealed record WheelAttachment(Template Template, Vector2 ViewportPosition, float Scale = 1, WheelSide Side = WheelSide.Near);

/// <summary>A unit drawn in layers. Its board picture is taken from all of them.</summary>
public sealed class PreRenderedIsometricUnitSkinDefinition : AUnitSkinDefinition, IHasRelativeScale
{
    /// <summary>The unit, which is whole without its layers.</summary>
    public required Sprite Picture { get; set; }
    public required Sprite SpriteBgLayer { get; set; }
    public required Sprite SpriteFgLayer { get; set; }
    public required Sprite CustomShadow { get; set; }

    /// <summary>The layer behind shines. Others turn like a key.</summary>
    public bool IsBgLayerLit { get; init; }

    public Color EffectsColor { get; init; } = Color.White;

    /// <summary>Shows it with its layers. None when the one of its look does.</summary>
    public Template? UnitTemplateOverride { get; init; }

    public IReadOnlyList<WheelAttachment> WheelAttachments { get; init; } = [];

    public float ScaleWeight { get; set; } = 1;
    public float BaseScale { get; set; } = 1;
    public float ScaleMultiplier { get; set; } = 1;

    /// <summary>How large it is drawn on its canvas. A picture that stays must not depend on what else is shown.</summary>
    public float ScaleOnCanvas => ScaleMultiplier * BaseScale;

    /// <summary>On the road the picture goes alone.</summary>
    public override Sprite SpriteTop { get => Picture; set { } }

    public float GetAdjustedScale() => ScaleOnCanvas * UnitRelativeSizeHelper.Instance.GetRelativeSize(ScaleWeight);

    /// <summary>Draws it anew, from other layers.</summary>
    public void Override(Sprite sprite, Sprite bgLayer, Sprite fgLayer, Sprite shadow)
    {
        (Picture, SpriteBgLayer, SpriteFgLayer, CustomShadow) = (sprite, bgLayer, fgLayer, shadow);
        SpriteFront = Sprite.Empty;
    }

    /// <param name="weight">Beside those of others.</param>
    /// <param name="resetOtherScales">Nothing but its weight makes it larger or smaller then.</param>
    public void OverrideScaleWeight(float weight, bool resetOtherScales)
    {
        ScaleWeight = weight;
        if (!resetOtherScales) return;
        BaseScale = ScaleMultiplier = 1;
        SpriteFront = Sprite.Empty;
    }
}
