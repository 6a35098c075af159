/*
 * Builds the boot scene from two roots: the managers from Managers.Build and the loading screen.
 * Screen lays out the artwork, bar, spark, percentage and hint, then hands the moving pieces to
 * one LoaderDisplaySliced, which LoadingScreen receives in turn. UnitorGameLoader takes the scenes
 * to load from SceneList.Boot. Hints feeds both the hint label and the list of letters to load, so
 * the two stay in step.
 */
namespace Content;

/// <summary>The first scene: the loading screen with its progress bar, and the managers of screens and windows.</summary>
public static class LoaderScene
{
    /// <summary>
    /// Sits between the 10 of the layers in Managers and the 101 of ConsentScene, so consent
    /// dialogs can appear over the loading screen. Keep it inside that range.
    /// </summary>
    const int AboveAll = 100;

    /// <summary>
    /// A term added here also gets its letters loaded, because Loader joins the translations of
    /// this whole list.
    /// </summary>
    public static readonly Asset<LoadingHintDefinitions> Hints = new(() => new()
    {
        Hints = ["hint.merge", "hint.road", "hint.box", "hint.speed", "hint.level", "hint.bin", "hint.away", "hint.track"],
    });

    public static readonly SceneTemplate Loader = new("Loader", () => [Managers.Build(), Screen()])
    {
        WaitsForResources = false,
        Resources = () =>
        [
            .. Terms.Resources,
            .. Art.Pages("loading"),
            FontFace.Heavy.Letters("0123456789%"),
            FontFace.Medium.Letters(string.Concat(Hints.Value.Hints.Select(hint => hint.GetTranslation()))),
            .. Art.Pages(), // sprites for the scenes that follow this loading screen
        ],
    };

    /// <summary>
    /// The initializer runs from top to bottom, so fill, bar, spark and percentage must be assigned
    /// before LoaderDisplaySliced reads them, and display before LoadingScreen does. The bar is the
    /// track inset by 10 on each side: 104 + 10 = 114, 1160 + 10 = 1170, 512 - 20 = 492 and 58 - 20
    /// = 38. The spark's 1189 is the bar's middle, 1170 + 38 / 2, so move these rectangles
    /// together.
    /// </summary>
    static SceneObject Screen() => new("LoadingScreen", Rect.Fill())
    {
        new Canvas { SortingLayer = AboveAll },
        new UnitorGameLoader { SceneLoadListObject = SceneList.Boot, LaterPictures = ["interface/later"], LoadThreadPriority = ThreadPriority.AboveNormal },
        Splash(),
        new SceneObject("Top", Ui.ReferenceScreen(Anchor.Top)) { Ui.Picture("Emblem", Rect.FromTopLeft(71, 75, 578, 408), Sprites.Emblem) },
        new SceneObject("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
        {
            Ui.Picture("Track", Rect.FromTopLeft(104, 1160, 512, 58), Sprites.LoadingTrack),
            new SceneObject("Bar", Rect.FromTopLeft(114, 1170, 492, 38)) { Fill().Assign(out var fill) }.Assign(out var bar),
            new SceneObject("Spark", Rect.FromTopLeft(114, 1189, 0, 0))
            {
                Ui.Picture("Picture", Rect.Centre(80, 80, -4), Sprites.LoadingSpark), // the middle of the spark is 4 units left of the bar's filled end
            }.Assign(out var spark),
            Ui.Text("Percentage", Rect.FromTopLeft(114, 1170, 492, 38), TextStyles.Progress).Assign(out var percentage),
            Hint(),
            new LoaderDisplaySliced { ProgressBar = fill, LoadPercentageText = percentage, UiRectLoadingBar = bar, UiRectSpark = spark }
                .Assign(out var display),
        },
        new LoadingScreen { LoaderDisplay = display },
    };

    static Label Hint()
    {
        var hint = Ui.Text("Hint", Rect.FromTopLeft(40, 1213.25f, 640, 60), TextStyles.Hint with { Wraps = true }, "hint.merge");
        // Relies on Ui.Text having attached a Localize for the term "hint.merge"; without one,
        // Text would be null below.
        var (text, parameters) = (hint.Get<Localize>()!, hint.Object.Add(new TermParameters()));
        hint.Object.Add(new LoadingHintDisplay { Text = text, Definitions = Hints });
        // Shares the Localize with LoadingHintDisplay, so a failure message takes the place of the
        // hint instead of needing a label of its own.
        hint.Object.Add(new LoadingFailureText { Term = "loading.failed", Text = text, Parameters = parameters });
        return hint;
    }

    static SceneObject Splash() =>
        new("Splash", Rect.At(Anchor.Bottom, 0, 0, 720, 1280)) { new Image { Sprite = Sprites.Splash }, new CoverParent() };

    /// <summary>
    /// Returns the component rather than the picture, because LoaderDisplaySliced needs it as its
    /// ProgressBar.
    /// </summary>
    static AnchoredProgressBarFill Fill() => Ui.Picture("Fill", Rect.Fill(), Sprites.LoadingFill).Object.Add(new AnchoredProgressBarFill());
}
