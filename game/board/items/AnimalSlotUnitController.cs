namespace Game;

/// <summary>
/// An animal unit. Its level number and its lap progress have the colour <see cref="ACreatureSkinDefinition.EffectsColor"/>.
/// </summary>
public sealed class AnimalSlotUnitController : AFigureSlotUnitController
{
    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is ACreatureSkinDefinition { EffectsColor.Color: var color }) EarningFillColor = EarningFillHighlightColor = Parts.LevelText.Color = color;
    }
}
