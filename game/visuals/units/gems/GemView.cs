namespace Game;

/// <summary>A single picture, the same from all sides.</summary>
public sealed class GemView : AUnitView
{
    public required Image MainImage { get; init; }

    /// <summary>The light round the gem, in its colour.</summary>
    public Image? Light { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not GemSkinDefinition gem) return;
        MainImage.Sprite = gem.SpriteFront;
        if (Light != null) Light.Color = gem.PrimaryColor with { A = Light.Color.A };
    }
}
