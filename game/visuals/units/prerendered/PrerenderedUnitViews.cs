/*
 * ApplySkin puts a single picture into SpriteView, and the subclasses decide through GetSprite
 * whether it is the skin's front or top sprite.
 */
namespace Game;

/// <summary>Shows a unit of any type as a single sprite.</summary>
public abstract class APrerenderedUnitView : AUnitView
{
    public required Image SpriteView { get; init; }

    public AUnitSkinDefinition? CurrentSkin { get; private set; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        // A null skin changes nothing, so the previous sprite and CurrentSkin stay in place
        // together.
        if (skin == null) return;
        SpriteView.Sprite = GetSprite(skin);
        CurrentSkin = skin;
    }

    protected abstract Sprite GetSprite(AUnitSkinDefinition skin);
}

public class PrerenderedUnitFrontView : APrerenderedUnitView
{
    protected override Sprite GetSprite(AUnitSkinDefinition skin) => skin.GetFrontSprite();
}

public sealed class PrerenderedUnitTopView : APrerenderedUnitView
{
    protected override Sprite GetSprite(AUnitSkinDefinition skin) => skin.GetTopSprite();
}
