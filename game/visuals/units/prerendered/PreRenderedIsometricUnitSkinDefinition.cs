using System.Numerics;

namespace Game;

/// <param name="ViewportPosition">Of its hub on the unit's canvas, from 0 to 1, from the lower left corner.</param>
public sealed record WheelAttachment(Sprite Picture, Vector2 ViewportPosition, float Scale);

/// <summary>A unit drawn in layers. Its board picture is taken from all of them.</summary>
public sealed class PreRenderedIsometricUnitSkinDefinition : AUnitSkinDefinition
{
    /// <summary>The unit, which is whole without its layers.</summary>
    public required Sprite Picture { get; init; }
    public required Sprite SpriteBgLayer { get; init; }
    public required Sprite SpriteFgLayer { get; init; }
    public required Sprite CustomShadow { get; init; }

    /// <summary>The layer behind shines. Others turn like a key.</summary>
    public bool IsBgLayerLit { get; init; }

    /// <summary>How large it is drawn on its canvas, so that big units stand beside small ones.</summary>
    public float ScaleWeight { get; init; } = 1;

    public IReadOnlyList<WheelAttachment> WheelAttachments { get; init; } = [];

    /// <summary>On the road the picture goes alone.</summary>
    public override Sprite SpriteTop { get => Picture; set { } }
}
