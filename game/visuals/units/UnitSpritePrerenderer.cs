using System.Collections;
using System.Numerics;
using Framework.Core.Singletons;
using Game.Model.Modes;
using Game.Visuals.Skins;

namespace Game.Visuals.Units;

/// <summary>
/// Takes the pictures of units that are put together from parts, so that board and road show a single sprite for each. Records that
/// several looks share have them already.
/// </summary>
public sealed class UnitSpritePrerenderer : Singleton<UnitSpritePrerenderer>
{
    const int ImageSizeInSlot = 512, ImageSizeOnTrack = 180;

    /// <summary>Of a unit's own canvas, whatever the pixels.</summary>
    static readonly Vector2 NativeSize = new(256);

    /// <summary>What the player can see now is ready afterwards; the rest follows behind the running game, a level a frame.</summary>
    public void RenderUnits(GameMode mode)
    {
        var skin = mode.GameModeSkin;
        if (!skin.IsRequiresPrerendering) return;
        int next = mode.Economy.CurrentLastUnitLevelDiscovered + 1;
        foreach (var unit in skin.UnitSkins.Take(next)) RenderUnit(unit, skin);
        StartRoutine(RenderRest(skin, next));
    }

    IEnumerator RenderRest(AGameModeSkin skin, int first)
    {
        for (int i = first; i < skin.UnitSkins.Count; i++)
        {
            yield return null;
            RenderUnit(skin.UnitSkins[i], skin);
        }
    }

    void RenderUnit(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        if (unit.SpriteFront != Sprite.Empty || skin.GetUnitTemplateInSlot(unit) is not { } inSlot) return;
        unit.SpriteFront = Render(inSlot, unit, skin, ImageSizeInSlot);
        if (skin.GetUnitTemplateOnTrack(unit) is { } onTrack && onTrack != inSlot)
            unit.SpriteTop = Render(onTrack, unit, skin, ImageSizeOnTrack);
    }

    Sprite Render(Template template, AUnitSkinDefinition unit, AGameModeSkin skin, int pixels)
    {
        var view = template.CopyObject(Object).Get<AUnitView>()!;
        view.ApplySkin(unit, skin.GetRoofNumber(unit));
        view.SkipAllAnimations();
        var picture = new RenderTarget(pixels, pixels, NativeSize, Sampling.Shrinking);
        picture.Draw(view.Object);
        view.Object.Destroy();
        return picture.Sprite;
    }
}
