namespace Game;

/// <summary>A shark in a bubble, which fills in its colour.</summary>
public sealed class SharkSlotUnitController : AFigureSlotUnitController
{
    /// <summary>Light sharks would not be seen before a lighter bubble.</summary>
    const float LightestGrey = 0.5f;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is not SharkSkinDefinition { EffectsColor.Color: var color }) return;
        float grey = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        if (grey > LightestGrey) color = color * Share(LightestGrey / grey);
        (EarningFillColor, EarningFillHighlightColor) = (color with { A = 0.8f }, color);

        static Color Share(float fraction) => new(fraction, fraction, fraction, fraction);
    }
}
