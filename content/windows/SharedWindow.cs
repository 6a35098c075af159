namespace Content;

/// <summary>
/// Builds what most windows share: a blurred background, a frame, a plain area for the content, and the animations of opening and closing.
/// </summary>
public static class SharedWindow
{
    /// <summary>The duration of the closing animation.</summary>
    public const float CloseSeconds = 0.16f;

    const float Small = 0.85f;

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

    /// <summary>Builds a window with the usual frame. By default, the back key closes the window.</summary>
    /// <param name="controller">The window's controller, which is added to the root object.</param>
    /// <param name="frame">The position and size of the window's frame in the 720 × 1280 layout.</param>
    /// <param name="parts">The contents of the window, such as its title and its close button, positioned in the 720 × 1280 layout.</param>
    public static T Build<T>(T controller, Rect frame, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        var panel = Frame(frame);
        panel.Add(Ui.Decoration("Sheet", Rect.Fill(21, 21, 21, 33), Sprites.WindowSheet));
        return Build(controller, panel, parts);
    }

    /// <summary>
    /// Builds a window that has tabs below its title. The caller creates the tabs, and the background of the content below them.
    /// </summary>
    /// <param name="height">The height of the background behind the row of tab buttons.</param>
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

    /// <summary>Creates a window's frame without its middle, because other pictures cover the middle.</summary>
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

    /// <summary>Builds a window with the given panel instead of the usual frame.</summary>
    public static T Build<T>(T controller, SceneObject panel, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        const float corners = 60;
        return Build(controller, Backdrop(Colors.Shade, (panel, corners)), [panel, .. parts]);
    }

    /// <summary>Builds a window without a frame.</summary>
    public static T Build<T>(T controller, WindowBlurredBackground backdrop, params ReadOnlySpan<SceneObject> parts) where T : BaseWindowController
    {
        var screen = new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Centre));
        foreach (var part in parts) screen.Add(part);

        var content = new SceneObject("Content", Rect.Fill()) { new CanvasGroup(), screen };
        (controller.CloseWindowOnBackPress, controller.BlurredBackground) = (true, backdrop);
        return new SceneObject(controller.GetType().Name, Rect.Fill())
        {
            new PointerArea(), // blocks clicks on everything below the window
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

    /// <summary>Creates a window's background: a blurred and shaded picture of the game as it was when the window opened.</summary>
    public static WindowBlurredBackground Backdrop(Color shade, (SceneObject Ground, float Inside)? cover = null) =>
        new SceneObject("Backdrop", Rect.Fill()) { new TextureImage { CatchesPointer = false } }
            .Add(new WindowBlurredBackground { Blur = new(Shade: shade), Cover = cover });
}
