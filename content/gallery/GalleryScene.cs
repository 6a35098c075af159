/*
 * Builds the gallery's screen and the ways into and out of it. The Gallery template first creates
 * the parts that refer to each other, such as the camera, the canvases and the controller, and
 * only then nests them into one tree. A number button from Choice passes its exhibit to the
 * controller, which holds the frame, the title and the pause manager. The buttons at the top
 * change the screen instead, so Transitions lists each of those changes, including the one from
 * the gallery to itself.
 */
namespace Content;

/// <summary>The developers' gallery: a screen that shows parts of the game at work, one exhibit at a time.</summary>
public static class GalleryScene
{
    /// <summary>The sorting order of the pause message, which covers the demonstrated part of the game (the exhibit).</summary>
    const int AboveTheExhibit = 101;

    /// <summary>
    /// The canvas settings of the developers' gallery, which demonstrates parts of the game. The fixed aspect ratio makes screenshots
    /// comparable.
    /// </summary>
    public static readonly Asset<CanvasScalerSettings> Room = new(() => new()
    {
        RefrenceWidth = 720,
        RefrenceHeight = 1280,
        MinimumAspectRatio = 0.5625f,
        MaximumAspectRatio = 0.5625f,
    });

    /// <summary>The transitions from the main screen to the gallery and back, and for loading the gallery again.</summary>
    public static IReadOnlyList<TransitionPreset> Transitions =>
    [
        new() { FromScreen = ScreenIDs.MAIN_SCREEN, ToScreen = GalleryController.ID, Transition = static () => new SwipeTransition() },
        new()
        {
            FromScreen = GalleryController.ID,
            ToScreen = ScreenIDs.MAIN_SCREEN,
            Transition = static () => new ScreenshotSwipeTransition { Direction = SwipeDirection.Right },
        },
        new()
        {
            FromScreen = GalleryController.ID,
            ToScreen = GalleryController.ID,
            Transition = static () => new FadeOutTransition { Color = Colors.Ink },
        },
    ];

    public static readonly SceneTemplate Gallery = new(GalleryController.ID, () =>
    {
        Camera camera = new();
        CameraCutout cutout = new() { Camera = camera };
        // Both canvases use the same camera. The pause message has its own canvas, because its
        // sorting order must differ from that of the room.
        Canvas canvas = new() { WorldCamera = camera }, pause = new() { WorldCamera = camera, SortingOrder = AboveTheExhibit };
        Image ground = new();
        // The frame is 600 by 840 and lies 20 inside the card on all sides. The exhibits lay out
        // their contents for this size.
        SceneObject frame = new("Exhibit", Rect.FromTopLeft(60, 180, 600, 840));
        // The override starts disabled, so the camera keeps its normal settings until it is
        // switched on. The controller receives it for that.
        GlobalCameraOverride view = new() { TargetCamera = camera, Enabled = false };
        var manager = new PauseManager();
        // The call of Title also fills sign, which the tree below needs. The controller must
        // therefore be created before the tree.
        var controller = new GalleryController { View = view, Ground = ground, Frame = frame, Title = Title(out var sign), Pause = manager };
        var back = Ui.SquareButton("Back", Rect.FromTopLeft(16, 44, 78, 84), Buttons.No, Sprites.Arrow, 44, out var arrow);
        // The arrow is turned half round for the way back.
        arrow.Object.SetAngle(180);
        back.Object.Add(new ChangeScreenButton { ScreenID = ScreenIDs.MAIN_SCREEN });
        var pauseSign = Ui.Sign(Rect.Centre(420, 92), TextStyles.Sign, out var standing);
        standing.Text = "Time stands still";
        var anew = Ui.SquareButton("Anew", Rect.FromTopLeft(626, 44, 78, 84), Buttons.Neutral, Sprites.Refresh, 44);
        // This asks for the screen that is already open, which builds the gallery afresh. It
        // depends on the preset in Transitions that leads from the gallery to itself.
        anew.Object.Add(new ChangeScreenButton { ScreenID = GalleryController.ID });
        return
        [
            new("Gallery")
            {
                // The controller, the view and the cutout are the very objects that were linked
                // above. New ones here would leave those references pointing outside the tree.
                controller,
                view,
                new ViewCameraBehaviour { Camera = camera },
                cutout,
                new CameraSwipeTransitionController { Cutout = cutout, RootCanvas = canvas },
                new SceneObject("Screen")
                {
                    canvas,
                    new UiRaycaster(),
                    new SceneObject("Room")
                    {
                        new CanvasScalerCustom { Camera = camera, Settings = Room },
                        new SceneObject("Ground") { ground, new ScaleImageFullscreen() },
                        Ui.Decoration("Card", Rect.FromTopLeft(40, 160, 640, 880), Sprites.Card), frame, sign, back, anew, Choice(controller),
                    },
                },
                new SceneObject("Pause")
                {
                    pause,
                    manager,
                    Ui.Plain("Shade", Rect.Fill(), Colors.Shade with { A = 0.4f }),
                    pauseSign,
                },
            },
        ];

        // Two results are needed: the label, whose text the controller can change, and the whole
        // sign, which goes into the room.
        static Label Title(out SceneObject sign)
        {
            sign = Ui.Sign(Rect.FromTopLeft(110, 40, 500, 92), TextStyles.Button, out var title);
            return title;
        }
    });

    /// <summary>Creates a button for each <see cref="Exhibit"/> of the gallery.</summary>
    static SceneObject Choice(GalleryController gallery)
    {
        // Buttons of 62 by 58 with steps of 68 leave gaps of 6 and 10. A full row of nine is 8 *
        // 68 + 62 = 606 wide, which fits the room's 720.
        const float apart = 68;
        // The parent has no size and stands at 360, the middle of the room's width, so that
        // CenterX can centre each row on it.
        var buttons = new SceneObject("Choice", Rect.FromTopLeft(360, 1079, 0, 0));
        // Sorting makes the order independent of how the assets are found. Two exhibits with the
        // same number would get the same caption.
        foreach (var exhibit in Assets.All<Exhibit>().OrderBy(exhibit => exhibit.Number))
        {
            string number = RomanNumberConverter.ToRoman(exhibit.Number);
            var button = Ui.Button(number, Rect.Centre(62, 58), Buttons.Neutral.Small, new(20), out var label);
            label.Text = number;
            // The loop variable is new in each round, so every button keeps its own exhibit.
            button.Clicked += () => gallery.Show(exhibit);
            buttons.Add(button);
        }
        buttons.Add(new AlignHelper { ItemsWidth = 9, SpaceWidth = apart, SpaceHeight = -apart, CenterX = true });
        return buttons;
    }
}
