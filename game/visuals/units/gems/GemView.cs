namespace Game;

/// <summary>Shows a gem as a single image, which is the same from all sides.</summary>
public sealed class GemView : AUnitView
{
    public required Image MainImage { get; init; }

    /// <summary>The light around the gem, which takes the colour of the gem; null if this view shows no light.</summary>
    public Image? Light { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not GemSkinDefinition gem) return;
        MainImage.Sprite = gem.SpriteFront;
        if (Light != null) Light.Color = gem.PrimaryColor with { A = Light.Color.A };
    }
}
