namespace Game;

/// <summary>A shark in a bubble that fills with the shark's colour during each lap.</summary>
public sealed class SharkSlotUnitController : AFigureSlotUnitController
{
    /// <summary>
    /// The maximum brightness, from 0 to 1, of the colour that fills the bubble around a shark. In front of a brighter colour, a bright
    /// shark would be hard to see.
    /// </summary>
    const float MaxBrightness = 0.5f;

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        if (skin is not SharkSkinDefinition { EffectsColor.Color: var color }) return;
        float brightness = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        if (brightness > MaxBrightness) color = color * Uniform(MaxBrightness / brightness);
        (EarningFillColor, EarningFillHighlightColor) = (color with { A = 0.8f }, color);

        static Color Uniform(float fraction) => new(fraction, fraction, fraction, fraction);
    }
}
