namespace Content;

/// <summary>What most windows have in common: the shade over the game, frame and sheet, and how they come and go.</summary>
public static class SharedWindow
{
    const float Small = 0.85f, CloseSeconds = 0.16f;

    static readonly Asset<TweenWindowAnimationPreset> Opening = new(() => new()
    {
        Content =
        [
            new TweenScaleAnimation { Duration = new(0, 0.28f), Ease = Eases.OutBack, StartState = new(Small), EndState = new(1) },
            new TweenCanvasGroupAnimation { Duration = new(0, 0.12f), Ease = Eases.OutQuad },
        ],
        Backdrop = [new TweenGraphicAlphaAnimation { Duration = new(0, 0.12f) }],
    });

    static readonly Asset<TweenWindowAnimationPreset> Closing = new(() => new()
    {
        Content =
        [
            new TweenScaleAnimation { Duration = new(0, CloseSeconds), Ease = Eases.InCubic, StartState = new(1), EndState = new(Small) },
            new TweenCanvasGroupAnimation { Duration = new(0, CloseSeconds), Ease = Eases.InCubic, StartAlpha = 1, EndAlpha = 0 },
        ],
        Backdrop = [new TweenGraphicAlphaAnimation { Duration = new(0, CloseSeconds), StartAlpha = 1, EndAlpha = 0 }],
    });

    /// <summary>Puts a window together. The back key closes it too, unless its controller decides otherwise.</summary>
    /// <param name="controller">Comes on the root.</param>
    /// <param name="frame">As it is drawn on the screen.</param>
    /// <param name="parts">Sign, close button and all that stands on the sheet, where they are drawn on the screen.</param>
    public static T Build<T>(T controller, Rect frame, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        var panel = Frame(frame);
        panel.Add(Ui.Decoration("Sheet", Rect.Fill(21, 21, 21, 33), Sprites.WindowSheet));
        return Build(controller, panel, parts);
    }

    /// <summary>Puts a window together that brings its own sheet, which leaves more of the frame to see.</summary>
    /// <param name="height">Of the part above that sheet.</param>
    public static T BuildWithTabs<T>(T controller, Rect frame, float height, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        const float wall = 21;
        var panel = Frame(frame);
        panel.Add(new SceneObject("Behind", Rect.FromTopLeft(wall, wall, frame.Size.X - 2 * wall, height))
        {
            new ClipArea(),
            Ui.Decoration("Middle", Rect.FromTopLeft(-wall, -wall, frame.Size.X, frame.Size.Y), Sprites.WindowFrame),
        });
        return Build(controller, panel, parts);
    }

    /// <summary>Without its middle, which a sheet covers.</summary>
    public static SceneObject Frame(Rect rect)
    {
        var frame = new SceneObject("Frame", rect)
        {
            Ui.Decoration("Shadow", Rect.Fill(-25, -3, -25, -35), Sprites.WindowShadow).Assign(out var shadow),
            Ui.Decoration("Edge", Rect.Fill(), Sprites.WindowFrame).Assign(out var edge),
        };
        shadow.FillsMiddle = edge.FillsMiddle = false;
        return frame;
    }

    /// <summary>Puts a window together with anything in the place of frame and sheet.</summary>
    public static T Build<T>(T controller, SceneObject panel, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        const float corners = 60;
        return Build(controller, Backdrop(Colors.Shade, (panel, corners)), [panel, .. parts]);
    }

    /// <summary>Puts a window without a frame together.</summary>
    public static T Build<T>(T controller, WindowBlurredBackground backdrop, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        var screen = new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Centre));
        foreach (var part in parts) screen.Add(part);

        var content = new SceneObject("Content", Rect.Fill()) { new CanvasGroup(), screen };
        (controller.CloseWindowOnBackPress, controller.BlurredBackground) = (true, backdrop);
        return new SceneObject(controller.GetType().Name, Rect.Fill())
        {
            new PointerArea(), // nobody presses anything below
            backdrop,
            content,
            new WindowAnimationPresetsController
            {
                Backdrop = backdrop.Object,
                Content = content,
                OpenAnimationPreset = Opening,
                CloseAnimationPreset = Closing,
            },
        }.Add(controller);
    }

    /// <summary>The game as it was, out of focus and in the shade.</summary>
    public static WindowBlurredBackground Backdrop(Color shade, (SceneObject Ground, float Inside)? cover = null) =>
        new SceneObject("Backdrop", Rect.Fill()) { new TextureImage { CatchesPointer = false } }
            .Add(new WindowBlurredBackground { Blur = new(Shade: shade), Cover = cover });
}
