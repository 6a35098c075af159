namespace Game;

/// <summary>An animal that shows its lap and its level in a colour of its own.</summary>
public sealed class AnimalSlotUnitController : AFigureSlotUnitController
{
    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is ACreatureSkinDefinition { EffectsColor.Color: var color }) EarningFillColor = EarningFillHighlightColor = Parts.LevelText.Color = color;
    }
}
