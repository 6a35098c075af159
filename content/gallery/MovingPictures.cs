/*
 * Builds an exhibit of five pictures, each set in motion by a component: a fire sheet, a drifting
 * mask, a turning clip line, a row of frames and an endless strip. Build creates the decorations,
 * attaches the components with their speeds and then groups the pictures into captioned fields.
 * Nothing here runs per frame; the components do the moving.
 */
namespace Content;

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
        var flame = Ui.Decoration("Flame", Rect.Centre(110, 170, 0, 26), Sprites.Flame);
        flame.Object.Add(new FireSpriteSheet { Value1 = 48 });

        // Has the same size and sprite as the still diamond it is paired with below, so its
        // additive light falls on that shape.
        var light = Ui.Decoration("Light", Rect.Centre(170, 170), Sprites.Diamond);
        light.Object.Add(new AlphaMaskBasic { Mask = FireSheet.Picture, OffsetXSpeed = 0.15f, OffsetYSpeed = 0.4f, BlendModeAdd = true });

        var wheel = Ui.Decoration("Half", Rect.Centre(190, 190), Sprites.Wheel);
        wheel.Object.Add(new ClipRotation { RotationSpeed = -1.5f, ClipY = 0.5f });
        // The same wheel, faint and unclipped, keeps the part visible that the turning line cuts
        // away from the other one.
        var pale = Ui.Decoration("Wheel", Rect.Centre(190, 190), Sprites.Wheel);
        pale.Color = Colors.White.Faded(0.3f);

        var coin = Ui.Decoration("Coin", Rect.Centre(170, 170), Sprites.Coin);
        // Range takes a start and a count, so this gives pictures 1 to 8. At 12 frames a second,
        // one turn lasts 8 / 12, or about 0.67 seconds.
        coin.Object.Add(new SpriteSheet { Frames = [.. Enumerable.Range(1, 8).Select(Sprites.TurningCoin)], Fps = 12, StartFrame = -1 });

        var road = Ui.Decoration("Road", Rect.Centre(560, 130), Sprites.WhiteFill);
        road.Color = Colors.DisabledInk;
        var marks = Ui.Decoration("Marks", Rect.Centre(560, 18), Sprites.SkidMark);
        marks.Object.Add(new InfiniteMove
        {
            Mask = Sprites.Glow,
            OffsetXSpeed = -4,
            ScaleX = 6,
            ZoneX = new(0, 1),
            Brightness = 6,
            BlendModeAdd = true,
        });
        // The car has no moving component. The marks pass it, which makes it seem to drive.
        var car = Ui.Decoration("Car", Rect.Centre(190, 190), Cars.FromAbove(7)).Object.SetAngle(-90);
        return new("Exhibit", Rect.Fill())
        {
            Field.Of("A flame", Rect.FromTopLeft(0, 0, 290, 260), flame.Object),
            Field.Of("A light that drifts", Rect.FromTopLeft(310, 0, 290, 260), Ui.Decoration("Diamond", Rect.Centre(170, 170), Sprites.Diamond).Object,
                light.Object),
            Field.Of("A line that turns", Rect.FromTopLeft(0, 280, 290, 260), pale.Object, wheel.Object),
            Field.Of("A coin in eight pictures", Rect.FromTopLeft(310, 280, 290, 260), coin.Object),
            Field.Of("A road without end", Rect.FromTopLeft(0, 560, 600, 260), road.Object, marks.Object, car),
        };
    }
}
