using Game.Visuals.Skins;

namespace Game.Visuals.Units.Gems;

/// <summary>A single picture, the same from all sides.</summary>
public sealed class GemView : AUnitView
{
    public required Image MainImage { private get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is GemSkinDefinition gem) MainImage.Sprite = gem.SpriteFront;
    }
}
