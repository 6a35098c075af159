using Content.Looks;
using Engine;
using Game.Visuals.Skins;

namespace Content.Modes;

/// <summary>The island in the sea. In a higher screen both grow; what stands near an end stays there.</summary>
public static class SceneryTemplates
{
    public static readonly Template Background = new(() => new SceneObject("Background", Rect.Fill())
    {
        Part("Sea", Rect.Fill(), Sprites.Sea, ElementIds.Sea),
        Drifting(6, 7.4f, new SceneObject("UpperWaves", Ui.DrawnScreen(Corner.Top))
        {
            Wave(261, 38, 58, 0.13f),
            Wave(500.8f, 26.8f, 43.5f, 0.15f),
            Wave(300.1f, 140.3f, 55.8f, 0.19f),
            Wave(302.1f, 143.3f, 55.8f, 0.19f),
            // Beside the drawn screen: only wide ones show them.
            Wave(-92, 270, 46, 0.2f),
            Wave(-70, 610, 54, 0.16f),
            Wave(-104, 890, 42, 0.22f),
            Wave(762, 340, 50, 0.18f),
            Wave(741, 700, 44, 0.22f),
            Wave(770, 960, 56, 0.15f),
        }),
        Drifting(-8, 9.1f, new SceneObject("LowerWaves", Ui.DrawnScreen(Corner.Bottom))
        {
            Wave(259.5f, 1101.1f, 49.1f, 0.14f),
            Wave(585.8f, 1081.9f, 42.4f, 0.26f),
            Wave(411.3f, 1211.8f, 51.3f, 0.21f),
            Wave(489.6f, 1155.3f, 46.8f, 0.24f),
            Wave(551.3f, 1183, 33.5f, 0.14f),
            Wave(338.6f, 1135.3f, 46.8f, 0.16f),
            Wave(118.9f, 1260.9f, 59.1f, 0.19f),
            Wave(304.3f, 1174, 33.5f, 0.21f),
            Wave(112.4f, 1102.4f, 30.1f, 0.14f),
            Wave(420.8f, 1180.9f, 42.4f, 0.25f),
            Wave(401.9f, 1167, 41.3f, 0.25f),
        }),
        Part("Island", Rect.Upright(736, 176, 192), Sprites.Island, ElementIds.Ground),
        new SceneObject("Top", Ui.DrawnScreen(Corner.Top))
        {
            Part("Bush", Rect.Drawn(30.7f, 201.4f, 29.4f, 19.8f), Sprites.Bush, ElementIds.Ground),
            Part("Bush", Rect.Drawn(660.7f, 201.4f, 29.4f, 19.8f), Sprites.Bush, ElementIds.Ground),
        },
        new SceneObject("Bottom", Ui.DrawnScreen(Corner.Bottom))
        {
            Rocking(3, 4.2f, Part("Boat", Rect.Drawn(561.4f, 1072.6f, 55.8f, 48.4f), Sprites.Boat, ElementIds.Sea)),
            Passing(20, 31, 47, Part("Gull", Rect.Drawn(0, 1090, 50, 22), Sprites.Gull, ElementIds.Sea)),
        },
    });

    /// <summary>A picture that nobody can touch, in the colours of the mode.</summary>
    internal static Image Part(string name, Rect rect, Sprite sprite, GameModeColorID tint)
    {
        var image = Ui.Picture(name, rect, sprite);
        image.CatchesPointer = false;
        image.Object.Add(new GameModeColorSwitcher { ID = tint });
        return image;
    }

    static Image Wave(float x, float y, float width, float alpha)
    {
        var wave = Ui.Picture("Wave", Rect.Drawn(x, y, width, width * Sprites.Wave.Size.Y / Sprites.Wave.Size.X), Sprites.Wave);
        (wave.Color, wave.CatchesPointer) = (Colors.White.Faded(alpha), false);
        return wave;
    }

    static SceneObject Drifting(float reach, float seconds, SceneObject waves)
    {
        waves.Add(Motion.Always(new Clip(seconds, loop: true).Swing(SetX(waves), reach)));
        return waves;
    }

    static Image Rocking(float degrees, float seconds, Image ship)
    {
        var place = ship.Object;
        place.Rect = place.Rect.Round(ship.Sprite!.Pivot / ship.Sprite.Size);
        place.Add(Motion.Always(new Clip(seconds, loop: true).Swing(angle => place.LocalAngles = new(0, 0, angle), degrees)));
        return ship;
    }

    /// <summary>Crosses the screen from beyond its left side to beyond its right one, then is away for a while.</summary>
    internal static Image Passing(float start, float end, float seconds, Image thing)
    {
        const float left = -340, right = 1060;
        thing.Object.Add(Motion.Always(new Clip(seconds, loop: true).Move(SetX(thing.Object), left, right, start, end)));
        return thing;
    }

    static Action<float> SetX(SceneObject place) => x => place.AnchoredPosition = place.AnchoredPosition with { X = x };
}
