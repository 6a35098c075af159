namespace Game;

/// <summary>An animal whose level and lap progress are displayed in the colour of its skin.</summary>
public sealed class AnimalSlotUnitController : AFigureSlotUnitController
{
    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is ACreatureSkinDefinition { EffectsColor.Color: var color }) EarningFillColor = EarningFillHighlightColor = Parts.LevelText.Color = color;
    }
}
