namespace Content;

/// <summary>
/// Creates the managers of screens and windows. They are created with the loading screen, and remain when that screen is removed.
/// </summary>
public static class Managers
{
    const int AboveScreens = 10;

    /// <summary>The sorting order of canvases that must be drawn above the dark layer of a tutorial.</summary>
    public const int AboveTutorials = 3;

    public static SceneObject Build()
    {
        SceneObject bottom = Layer("BottomUI", 0), main = Layer("MainUI", 1), top = Layer("TopUI", 2);
        var windows = new WindowManager
        {
            DestroyProtectionType = DestroyProtectionType.KeepAcrossScenes,
            BottomUI = bottom,
            MainUI = main,
            TopUI = top,
            WindowDefinitions = [.. Assets.All<WindowDefinition>()],
            BlurredBackgroundIgnoreLayers = 1 << AdvertTemplates.CoverLayer,
            PreloadWindowsOnStart = false, // the game loader preloads the windows behind the loading screen
        };
        var bar = MoneyTemplates.Bar();
        top.Add(new TopUIPositionTranslator());
        foreach (var layer in (SceneObject[])[main, top]) layer.Add(new UITransformScaleApplier()); // gives windows the same scale as the main screen
        top.Add(bar);
        top.Add(Toasts.Manager());
        top.Add(ToolButtons.Build());
        top.Add(LoadingOverlay());
        return new("Managers")
        {
            new GameModeFontSwitcher // created with the first scene, because it has to record the original font of each text
            {
                DefaultFonts = [new() { MainFontAsset = FontFace.Heavy }, new() { MainFontAsset = FontFace.Medium }],
            },
            bottom,
            main,
            top,
            windows,
            new WindowExtensions
            {
                DestroyProtectionType = DestroyProtectionType.None,
                CurrencyOverlay = bar,
                PopUpNotifications = TextBanner.Build(top),
            },
            new PlayClickSFXOnClick(),
            new GlobalCamera(),
            new TransitionManager
            {
                TransitionPresets = GalleryScene.Transitions,
                DefaultTransition = new() { Transition = static () => new ScreenshotFadeOut() },
            },
            new ScreenManager
            {
                DestroyProtectionType = DestroyProtectionType.None,
                WindowManager = windows,
                PreloadTime = ScreensPreloadTime.OnStart,
                ScreenPreloadSetting = [new(ScreenIDs.MAIN_SCREEN, ScreenPreloadType.Preload)],
            },
            new LowMemoryDetectionForPreload(),
        };
    }

    /// <summary>Creates the overlay that blocks clicks while the game changes to another screen.</summary>
    static SceneObject LoadingOverlay()
    {
        var group = new CanvasGroup();
        var waiting = Ui.Spinner(Rect.Centre(94, 91)).Object;
        return new("LoadingOverlay", Rect.Fill())
        {
            group, new Image { Color = Colors.Shade }, waiting, new LoadingOverlay { CanvasGroup = group, Waiting = waiting },
        };
    }

    static SceneObject Layer(string name, int order) =>
        new(name) { new Canvas { SortingLayer = AboveScreens, SortingOrder = order }, new GlobalCameraLinkToCanvas(), new UiRaycaster() };
}
