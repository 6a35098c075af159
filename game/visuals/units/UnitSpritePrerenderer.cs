using System.Numerics;
using Framework.Core.Singletons;
using Game.Model.Modes;
using Game.Visuals.Skins;

namespace Game.Visuals.Units;

/// <summary>
/// Takes the pictures of units that are put together from parts, so that board and road show a single sprite for each. Looks that
/// share their units share the pictures too.
/// </summary>
public sealed class UnitSpritePrerenderer : Singleton<UnitSpritePrerenderer>
{
    sealed record Picture(RenderTarget Target, Template Template, AUnitSkinDefinition Unit, Sprite? Number);

    const int ImageSizeInSlot = 512, ImageSizeOnTrack = 180;

    /// <summary>Of a unit's own canvas, whatever the pixels.</summary>
    static readonly Vector2 NativeSize = new(256);

    readonly List<Picture> _taken = [];
    readonly Queue<Picture> _waiting = [];

    /// <summary>
    /// Gives all units their sprites. Those that the player can see now are drawn at once, the others behind the running game, one a frame.
    /// </summary>
    public void RenderUnits(GameMode mode)
    {
        var skin = mode.GameModeSkin;
        if (!skin.IsRequiresPrerendering) return;
        int next = mode.Economy.CurrentLastUnitLevelDiscovered + 1;
        for (int i = 0; i < skin.UnitSkins.Count; i++)
        {
            foreach (var picture in Plan(skin.UnitSkins[i], skin))
            {
                _taken.Add(picture);
                if (i < next) Draw(picture);
                else _waiting.Enqueue(picture);
            }
        }
    }

    /// <summary>For a window that shows a unit of a mode that is not played.</summary>
    public void RenderUnit(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        if (!skin.IsRequiresPrerendering) return;
        foreach (var picture in Plan(unit, skin))
        {
            _taken.Add(picture);
            Draw(picture);
        }
    }

    /// <summary>The units of all other looks have no picture until somebody renders them again.</summary>
    public void KeepOnlyThoseOf(params AGameModeSkin[] looks)
    {
        var kept = looks.SelectMany(look => look.UnitSkins).ToHashSet();
        var gone = _taken.Where(picture => !kept.Contains(picture.Unit)).ToList();
        if (gone.Count == 0) return;
        _taken.RemoveAll(gone.Contains);
        var waiting = _waiting.Where(picture => kept.Contains(picture.Unit)).ToList();
        _waiting.Clear();
        foreach (var picture in waiting) _waiting.Enqueue(picture);
        foreach (var picture in gone)
        {
            picture.Unit.SpriteFront = picture.Unit.SpriteTop = Sprite.Empty;
            picture.Target.Dispose();
        }
    }

    static IEnumerable<Picture> Plan(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        if (unit.SpriteFront != Sprite.Empty || skin.GetUnitTemplateInSlot(unit) is not { } inSlot) yield break;
        var number = skin.GetRoofNumber(unit);
        var front = Target(ImageSizeInSlot);
        unit.SpriteFront = unit.SpriteTop = front.Sprite; // on the road too, unless it has a view from above
        yield return new(front, inSlot, unit, number);

        if (skin.GetUnitTemplateOnTrack(unit) is not { } onTrack || onTrack == inSlot) yield break;
        var top = Target(ImageSizeOnTrack);
        unit.SpriteTop = top.Sprite;
        yield return new(top, onTrack, unit, number);

        static RenderTarget Target(int pixels) => new(pixels, pixels, NativeSize, Sampling.Shrinking);
    }

    protected override void OnFrame()
    {
        if (_waiting.TryDequeue(out var picture)) Draw(picture);
    }

    void Draw(Picture picture)
    {
        var view = picture.Template.CopyObject(Object).Get<AUnitView>()!;
        view.ApplySkin(picture.Unit, picture.Number);
        view.SkipAllAnimations();
        picture.Target.Draw(view.Object);
        view.Object.Destroy();
    }
}
