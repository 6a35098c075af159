using Content.Looks;
using Engine;
using Framework.Render.Visuals;
using Game.Tools;

namespace Content.Gallery;

public static class MovingPictures
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 4,
        Title = "Five pictures that move",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build()
    {
        var flame = Ui.Still("Flame", Rect.Centre(110, 170, 0, 26), Sprites.Flame);
        flame.Object.Add(new FireSpriteSheet { Value1 = 48 });

        var light = Ui.Still("Light", Rect.Centre(170, 170), Sprites.Diamond);
        light.Object.Add(new AlphaMaskBasic { Mask = FireSheet.Picture, OffsetXSpeed = 0.15f, OffsetYSpeed = 0.4f, BlendModeAdd = true });

        var wheel = Ui.Still("Half", Rect.Centre(190, 190), Sprites.Wheel);
        wheel.Object.Add(new ClipRotation { RotationSpeed = -1.5f, ClipY = 0.5f });
        var pale = Ui.Still("Wheel", Rect.Centre(190, 190), Sprites.Wheel);
        pale.Color = Colors.White.Faded(0.3f);

        var coin = Ui.Still("Coin", Rect.Centre(170, 170), Sprites.Coin);
        coin.Object.Add(new SpriteSheet { Frames = [.. Enumerable.Range(1, 8).Select(Sprites.TurningCoin)], Fps = 12, StartFrame = -1 });

        var road = Ui.Still("Road", Rect.Centre(560, 130), Sprites.WhiteFill);
        road.Color = Colors.DisabledInk;
        var marks = Ui.Still("Marks", Rect.Centre(560, 18), Sprites.SkidMark);
        marks.Object.Add(new InfiniteMove
        {
            Mask = Sprites.Glow,
            OffsetXSpeed = -4,
            ScaleX = 6,
            ZoneX = new(0, 1),
            Brightness = 6,
            BlendModeAdd = true,
        });
        var car = Ui.Still("Car", Rect.Centre(190, 190), Cars.FromAbove(7)).Object.Turned(-90);
        return new("Exhibit", Rect.Fill())
        {
            Field("A flame", 0, 0, 290, flame.Object),
            Field("A light that drifts", 310, 0, 290, Ui.Still("Diamond", Rect.Centre(170, 170), Sprites.Diamond).Object, light.Object),
            Field("A line that turns", 0, 280, 290, pale.Object, wheel.Object),
            Field("A coin in eight pictures", 310, 280, 290, coin.Object),
            Field("A road without end", 0, 560, 600, road.Object, marks.Object, car),
        };
    }

    static SceneObject Field(string name, float x, float y, float width, params ReadOnlySpan<SceneObject> pictures)
    {
        const float height = 260, foot = 246;
        var caption = Ui.Text("Name", Ui.OnFoot(Texts.Caption, width / 2, foot, width - 30), Texts.Caption);
        caption.Text = name;
        var room = new SceneObject("Room", Rect.Fill(0, 0, 0, 36));
        foreach (var picture in pictures) room.Add(picture);
        return new("Field", Rect.Drawn(x, y, width, height)) { Ui.Still("Panel", Rect.Fill(), Sprites.Inset), room, caption };
    }
}
