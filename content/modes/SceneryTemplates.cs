using Content.Board;
using Content.Looks;
using Engine;
using Game.Visuals.Scenery;
using Game.Visuals.Skins;

namespace Content.Modes;

/// <summary>The land in its sea. In a higher screen both grow; what stands near an end stays there.</summary>
public static class SceneryTemplates
{
    /// <summary>That of the landscape in which the mode is played.</summary>
    public static readonly Template Background = new(() =>
    {
        var background = new SceneObject("Background", Rect.Fill());
        Follow(MultiTemplateType.Background, background);
        return background;
    });

    /// <summary>Shows a part of the present landscape in a place.</summary>
    public static MultiTemplateSwitcher Follow(MultiTemplateType part, SceneObject place)
    {
        var switcher = new TemplateSwitcher();
        place.Add(switcher);
        return place.Add(new MultiTemplateSwitcher { Type = part, TemplateSwitcher = switcher });
    }

    /// <summary>All that a landscape changes. Its places look as its folder has them.</summary>
    /// <param name="land">A landscape: <see cref="Landscape"/>.</param>
    public static MultiTemplateLevelPreset Preset(WorldArt art, Func<SceneObject> land) => new()
    {
        ID = art.World,
        Pictures = art.Set,
        Background = new(land),
        Slot = BoardTemplates.PlaceView(art),
        SlotArrival = BoardTemplates.PlaceArrival(art),
    };

    /// <summary>Ground, island, road and floor from the folder of a world. They lie alike in all of them.</summary>
    /// <param name="behind">On the ground, before the island covers it.</param>
    /// <param name="around">On the island, beside the road.</param>
    /// <param name="above">What units drive beneath.</param>
    public static SceneObject Landscape(WorldArt art, SceneObject[] behind, SceneObject[] around, SceneObject[] above)
    {
        var land = new SceneObject(art.World, Rect.Fill()) { Ui.Still("Ground", Rect.Fill(), art["ground"]) };
        foreach (var part in behind) land.Add(part);
        land.Add(Ui.Still("Island", Rect.Upright(736, 176, 192), art["island"]));
        foreach (var part in around) land.Add(part);
        land.Add(Ui.Still("Road", Rect.Upright(676, 188, 237), art["road"]));
        land.Add(Ui.Still("Floor", Rect.Upright(510, 271, 323), art["board-floor"]));
        var raised = new SceneObject("Above", Rect.Fill()) { Ui.Raised };
        foreach (var part in above) raised.Add(part);
        land.Add(raised);
        return land;
    }

    /// <summary>Swings round its pivot, as a ship does.</summary>
    public static Image Rocking(float degrees, float seconds, Image ship)
    {
        var place = ship.Object;
        place.Rect = place.Rect.Round(ship.Sprite!.Pivot / ship.Sprite.Size);
        place.Add(Motion.Always(new Clip(seconds, loop: true).Swing(angle => place.LocalAngles = new(0, 0, angle), degrees)));
        return ship;
    }

    /// <summary>Crosses the screen from beyond its left side to beyond its right one, then is away for a while.</summary>
    public static Image Passing(float start, float end, float seconds, Image thing)
    {
        const float left = -340, right = 1060;
        thing.Object.Add(Motion.Always(new Clip(seconds, loop: true).Move(thing.Object.SetX, left, right, start, end)));
        return thing;
    }
}
