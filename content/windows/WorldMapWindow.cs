/*
 * Stacks one map piece for each landscape, the first at the bottom, and puts a pin with a cover of
 * clouds on each. The map is a child of a clipped view, while the balloon hangs beside it, so the
 * map can move without the balloon. Pins and clouds reach the controller as arrays in the order of
 * Landscape.All. The controller's animation trigger makes a pin pop, and the pin in turn makes its
 * clouds part if it shows the look of a reached landscape.
 */
namespace Content;

/// <summary>Shows the way from one landscape to the next. The map moves below a balloon that carries the player's best car.</summary>
public static class WorldMapWindow
{
    /// <summary>
    /// Each piece is drawn Overlap units taller than its share, half above and half below, so that
    /// no gap shows at the seams. With two landscapes of height 1000, the pieces reach from 998 to
    /// 2002 and from -2 to 1002.
    /// </summary>
    const float Width = 1040, Overlap = 4;

    public static readonly WorldArt Art = new("map");

    /// <param name="X">The horizontal distance of the cloud from the pin that marks its landscape on the map. Y is the vertical distance,
    /// downwards.</param>
    /// <param name="AwayX">How far the cloud moves to the right when the player reaches its landscape. AwayY is the movement
    /// downwards.</param>
    sealed record Cloud(string Picture, float X, float Y, float Scale, bool IsMirrored, float AwayX, float AwayY);

    /// <summary>
    /// AwayX has the same sign as X in each row, so the clouds move sideways away from the pin.
    /// IsMirrored flips the picture but not the movement.
    /// </summary>
    static readonly Cloud[] Cover =
    [
        new("cloud-1", -190, -96, 1.35f, false, -320, -30),
        new("cloud-1", 60, -120, 1.5f, true, 120, -170),
        new("cloud-1", 236, -70, 1.3f, false, 340, -30),
        new("cloud-2", -90, -40, 1.5f, false, -220, -60),
        new("cloud-1", 130, -20, 1.5f, false, 260, 10),
        new("cloud-1", -236, 10, 1.4f, true, -340, 30),
        new("cloud-2", 266, 36, 1.5f, true, 340, 60),
        new("cloud-1", -110, 66, 1.5f, false, -220, 130),
        new("cloud-1", 90, 84, 1.6f, true, 180, 150),
    ];

    public static readonly Template<WorldMapWindowController> Window = new(() =>
    {
        var lands = Landscape.All;
        float height = lands.Sum(land => land.MapHeight), top = height;
        var map = new SceneObject("Map", Rect.Centre(Width, height));
        var clouds = new SceneObject[lands.Count];
        var pins = new Animator[lands.Count];
        // The rectangle of the piece added in the previous round. It is unset in the first round,
        // so WayOnMap makes sense from the second landscape on.
        Rect below = default;
        for (int i = 0; i < lands.Count; i++)
        {
            var land = lands[i];
            top -= land.MapHeight;
            // The way lies on the previous piece, and is added before the new piece, which
            // therefore covers it where the two overlap.
            if (land.WayOnMap is { } way) map.Add(Ui.Decoration("Way", below, Art[way]));
            below = Rect.FromTopLeft(0, top - Overlap / 2, Width, land.MapHeight + Overlap);
            // The art needs a picture for each landscape, counted from map-1. The y of a pin
            // counts upwards from the bottom of the whole map, not of its piece: with a height of
            // 2000, Pin.Y = 300 gives -700 from the centre. Landscapes appended to the list
            // therefore leave earlier pins in place.
            map.Add(Ui.Decoration("Piece", below, Art[$"map-{i + 1}"]));
            (pins[i], clouds[i]) = Pin(land.Pin.X, land.Pin.Y - height / 2);
        }
        // Added after all pieces, so that no piece hides a pin; the clouds follow last and cover
        // the pins.
        foreach (var pin in pins) map.Add(pin.Object);
        foreach (var cover in clouds) map.Add(cover);

        var view = new SceneObject("View", Rect.Fill(22, 23, 22, 35)) { new ClipArea(), map, Balloon(out var traveller) };
        var panel = SharedWindow.Frame(Rect.FromTopLeft(27, 143, 666, 1036));
        panel.Add(view);
        panel.Add(Ui.Decoration("Rim", Rect.Fill(20, 21, 20, 32), Art["window-edge"]).Assign(out var rim));
        // The rim lies over the view, so a filled middle would hide the map.
        rim.FillsMiddle = false;
        var window = SharedWindow.Build(
            new WorldMapWindowController { WorldMapPins = pins, Clouds = clouds, MapObject = map, Traveller = traveller },
            panel, Ui.Sign(Rect.FromTopLeft(176, 92, 368, 104), TextStyles.Title with { Size = 48 }, out _, "map.title", postOffset: 0.33f));
        window.CloseWindowOnBackPress = false; // not needed, because the window closes by itself after its animation
        return window;
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = "WorldMap_Neon",
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    static (Animator Pin, SceneObject Clouds) Pin(float x, float y)
    {
        const float away = 0.5f;
        // The index is the value of StateParameter that selects the look; 1 is the one that lets
        // the clouds part.
        Sprite[] looks = [Sprites.PinAhead, Sprites.Pin, Sprites.PassedPin];
        // The pivot is 6/128 of the height above the lower edge, here 4.5 of 96 units, so the pin
        // stands on (x, y) and pops from its foot.
        var image = Ui.Decoration("Pin", Rect.Centre(96, 96, x, y) with { Pivot = new(0.5f, 6 / 128f) }, looks[0]);
        var cover = new SceneObject("Clouds", Rect.Centre(0, 0, x, y));
        var fade = new CanvasGroup();
        cover.Add(fade);
        var part = new Clip(away).Move(alpha => fade.Alpha = alpha, 1, 0);
        foreach (var cloud in Cover)
        {
            var sprite = Art[cloud.Picture];
            var rect = Rect.Centre(sprite.Size.X, sprite.Size.Y, cloud.X, -cloud.Y) with { Pivot = sprite.Pivot / sprite.Size };
            var puff = Ui.Decoration("Cloud", rect, sprite).Object;
            puff.LocalScale = new(cloud.IsMirrored ? -cloud.Scale : cloud.Scale, cloud.Scale, 1);
            // Cloud counts y downwards but SetY upwards, hence the signs. The first cloud moves
            // from (-190, 96) to (-510, 126).
            part.Move(puff.SetX, cloud.X, cloud.X + cloud.AwayX, ease: Eases.InQuad).Move(puff.SetY, -cloud.Y, -cloud.Y - cloud.AwayY, ease: Eases.InQuad);
            cover.Add(puff);
        }
        // No transition leads out of Parting, so the clouds do not close again.
        var leaving = new Animator("Part").With(new State("Closed", new Clip(0.1f)).On("Part", "Parting"), new State("Parting", part));
        cover.Add(leaving);
        var pin = image.Object.Add(new Animator(WorldMapWindowController.StateParameter, WorldMapWindowController.AnimateTrigger));
        // Builds one state for each look, with a transition to each other look. State 0, for
        // example, goes to 1 or 2 as soon as the parameter has that value.
        var states = looks.Select((look, number) => Enumerable.Range(0, looks.Length).Where(other => other != number).Aggregate(
            new State($"{number}", new Clip(0.1f)).OnEnter(() => image.Sprite = look),
            (state, other) => state.When(WorldMapWindowController.StateParameter, other, $"{other}")));
        pin.With([.. states]);
        // Runs beside the states of the looks. The sprite is checked when Change begins, so look 1
        // must be showing by then; otherwise the pin pops but the clouds stay.
        pin.With(
            new State("Still", new Clip(0.1f)).On(WorldMapWindowController.AnimateTrigger, "Change"),
            new State("Change", new Clip(0.35f).Pop(image.Object, 1.2f, 0, 0.35f)).OnEnter(() => Leave(image.Sprite == looks[1])).After("Still"));
        return (pin, cover);

        void Leave(bool isReached)
        {
            if (isReached && cover.Active) leaving.Trigger("Part");
        }
    }

    /// <summary>Creates the balloon that carries the player's car over the map. The car is drawn in front of the balloon's ropes.</summary>
    static SceneObject Balloon(out Image traveller)
    {
        var sprite = Art["marker"];
        // The pivot as a fraction of the picture's size. The balloon swings around this point, and
        // the car is anchored to it, 20 units higher.
        var board = sprite.Pivot / sprite.Size;
        var balloon = Ui.Decoration("Balloon", Rect.Centre(sprite.Size.X, sprite.Size.Y, 0, 150) with { Pivot = board }, sprite).Object;
        balloon.Add(Ui.Decoration("Car", new(board, board, Anchor.Centre, new(0, 20), new(108, 108)), Sprite.Empty).Assign(out traveller));
        balloon.Add(Motion.Play(new Clip(1.6f, loop: true).Swing(angle => balloon.LocalAngles = new(0, 0, angle), 3)));
        return balloon;
    }
}
