namespace Content;

/// <summary>Screens and windows. They outlive the loading picture with which they come.</summary>
public static class Managers
{
    const int AboveScreens = 10;

    /// <summary>The order of what shines through their shade, among the layers of windows.</summary>
    public const int AboveLessons = 3;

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
            PreloadWindowsOnStart = false, // the loader does that, behind its picture
        };
        var bar = MoneyTemplates.Bar();
        top.Add(new TopUIPositionTranslator());
        foreach (var layer in (SceneObject[])[main, top]) layer.Add(new UITransformScaleApplier()); // windows are as large as the screen's own things
        top.Add(bar);
        top.Add(Toasts.Manager());
        top.Add(ToolButtons.Build());
        top.Add(LoadingOverlay());
        return new("Managers")
        {
            new GameModeFontSwitcher // first, since it takes texts as they were made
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

    /// <summary>Nobody can press anything while screens change.</summary>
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
