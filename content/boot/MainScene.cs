/*
 * Builds the main scene, most of it in Screen, which wires one GameMode to the objects it works
 * on. Screen creates switchers, canvases, hands and managers as locals first, because the same
 * instances are placed in the object tree and also assigned to properties of GameMode or of a
 * manager. The tree is put together last, in three canvases drawn by one camera: the game, the
 * hands above it, and the splash picture on top. BoostBoxes and Splash build the two parts that
 * need several linked components.
 */
namespace Content;

/// <summary>
/// The scene of the main screen: the managers of the game, and empty objects that each game mode fills with the templates of its skin.
/// </summary>
public static class MainScene
{
    /// <summary>
    /// Uses the same ID that the ScreenManager in Managers preloads, so a change of ID has to be
    /// made in both places.
    /// </summary>
    public static readonly SceneTemplate Main = new(ScreenIDs.MAIN_SCREEN, () =>
    [
        Screen(), FeatureTemplates.Banner(), RewardPopUps.Manager(), MoneyTemplates.FlyIns(),
        new("WorldMap") { new WorldMapTrigger { Towns = Landscapes.Towns } },
        new("Day") { new DayNightCyclePlayer { DayDurationSeconds = Sky.DaySeconds } },
        EventTemplates.Manager(), new("Banner") { new BannerDisplayManager() }, new("GoldBars") { new ConvertGoldBarsToTools() },
    ]);

    static SceneObject Screen()
    {
        // Nine of these ten switchers go to GameMode; nextSlot goes to NextSlotPlaceholder
        // instead. Each one also needs its SwitcherObject in the tree below, so a new switcher has
        // to be added in both places.
        TemplateSwitcher background = new(), area = new(), sign = new(), slots = new(), nextSlot = new(), buttons = new(), side = new(),
            money = new(), profile = new(), nextUnit = new();
        Camera camera = new();
        // The swipe transition receives this same cutout, so it acts on the camera that draws all
        // three canvases.
        CameraCutout cutout = new() { Camera = camera };
        // The sorting orders put the hands (1) above the game, which keeps the default order, and
        // the splash (2) above both.
        Canvas canvas = new() { WorldCamera = camera }, overlay = new() { WorldCamera = camera, SortingOrder = 1 },
            cover = new() { WorldCamera = camera, SortingOrder = 2 };
        UiRaycaster raycaster = new();
        // The cursor and the two hands are separate objects with separate owners:
        // SlotInteractionManager, HelpHandManager and AutoHandManager. All three are placed in the
        // overlay's Field, which has the same safe-area component as the game's field, so both
        // fields follow the same limits.
        var cursor = HandTemplates.Cursor();
        var hand = HandTemplates.Helper();
        var automaticHand = HandTemplates.Automatic();
        var splash = Splash(out var title);
        // Has to be built before GameMode, because clamp gets its value inside this initializer.
        var field = new SceneObject("Field", Rect.Fill())
        {
            new SafeAreaWithSmartBanner(),
            SwitcherObject("Background", background),
            SwitcherObject("EarningArea", area),
            SwitcherObject("RoadSign", sign),
            SwitcherObject("Board", slots),
            SwitcherObject("NextPlace", nextSlot),
            OfferTemplates.Place(),
            SwitcherObject("MainButtons", buttons),
            SwitcherObject("SideButtons", side),
            SwitcherObject("Money", money),
            SwitcherObject("NextUnit", nextUnit),
            new SceneObject("DragClampArea", Rect.Fill(16, 189, 16, 40)).Assign(out var clamp),
        };
        var managers = new SceneObject("Managers") { new DragThresholdUtil(), new BigSaleOfferManager { BigSaleWindowDefinition = BigSaleWindow.Definition } };
        managers.Add(new SoldierReportsManager { ReportTemplate = Greetings.Speech });
        // The returned manager is used twice: its object becomes a child of Managers, and the
        // component itself goes to GameMode.
        var boostBoxes = BoostBoxes();
        managers.Add(boostBoxes.Object);
        // Add returns the component it is given, so most of these assignments also place a manager
        // on the Managers object. Deleting such a line removes the manager from the scene as well
        // as the reference to it. Arguments are evaluated first, so the two timers of
        // AutoHandManager are added before the manager that uses them.
        var mode = new GameMode
        {
            Definition = GameModes.Main,
            MainCanvas = canvas,
            OverlayCanvas = overlay,
            DragClampArea = clamp,
            BackgroundSwitcher = background,
            EarningAreaSwitcher = area,
            SlotManagerSwitcher = slots,
            RoadSlotManagerSwitcher = sign,
            MainButtonsSwitcher = buttons,
            SideButtonsSwitcher = side,
            MainCurrencyDisplaySwitcher = money,
            PlayerProfileLevelUpSwitcher = profile,
            UnitProgressDisplaySwitcher = nextUnit,
            SlotContentManager = managers.Add(new SlotContentManager()),
            SlotInteractionManager = managers.Add(new SlotInteractionManager
            {
                DragCursor = cursor,
                NewUnitDiscoveredWindowDef = NewUnitWindow.Definition,
                ConfirmationWindowDef = ConfirmationWindows.Confirmation,
                AskAboutSale = ConfirmationWindows.SellBestUnit,
                DestroyBoxConfirmation = ConfirmationWindows.ThrowBoxAway,
            }),
            UnitBoxManager = managers.Add(new UnitBoxManager()),
            UnitStore = managers.Add(new UnitStore()),
            NextSlotPlaceholder = managers.Add(new NextSlotPlaceholder { VisualSwitcher = nextSlot }),
            FreeUnitOfferManager = managers.Add(new FreeUnitOfferManager()),
            HelpHandManager = managers.Add(new HelpHandManager { HelpHand = hand }),
            AutoHandManager = managers.Add(new AutoHandManager
            {
                HelpHand = automaticHand,
                AutoHandTimer = managers.Add(new TimerController { Timer = { TimerID = "autoMerge" } }),
                CooldownTimer = managers.Add(new TimerController { Timer = { TimerID = "autoMergeCooldown" } }),
            }),
            BoostBoxBonusManager = boostBoxes,
            QuestsManager = managers.Add(new QuestsManager
            {
                QuestDefinitions = [.. Assets.All<AQuestDefinition>()],
                FirstTimeQuests = QuestPool.FirstOnes,
            }),
            RateAppManager = managers.Add(new RateAppManager()),
            OfflineEarningsManager = managers.Add(new OfflineEarnings()),
            StatisticsManager = managers.Add(new StatisticsManager()),
        };
        // Joins the pieces into one tree. The splash lies in a centred room of 720 x 1280 with a
        // CoverParent, the same size and component as the picture on the loading screen.
        return new SceneObject("MainScreen")
        {
            new MainScreenController
            {
                // The mode is not added to the tree here; the controller's property is its only
                // link to this scene.
                GameMode = mode,
                GameModeSplashScreen = splash,
                SplashTitle = title,
                LeaveWindow = ConfirmationWindows.BeforeLeaving,
                LeaveQuestion = ConfirmationWindows.LeaveQuestion,
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                ShowBanner = true,
                OcclusionMode = ScreenOcclusionMode.Hide,
            },
            new ViewUniversalBehaviour { BehavioursToDisable = [canvas, raycaster, overlay, cover] },
            new ViewCameraBehaviour { Camera = camera },
            cutout,
            new CameraSwipeTransitionController { Cutout = cutout, RootCanvas = canvas },
            managers,
            new SceneObject("Game")
            {
                canvas,
                raycaster,
                new UITransformScaleApplier(),
                new AlertHintGroup(),
                field,
                BannerStrip(),
                SwitcherObject("Profile", profile), // covers the whole screen, including the strip for advertising, because it contains the level-up pop-up
            },
            new SceneObject("Overlay")
            {
                overlay,
                new UITransformScaleApplier(),
                new SceneObject("Field", Rect.Fill()) { new SafeAreaWithSmartBanner(), cursor, automaticHand, hand },
            },
            new SceneObject("Cover")
            {
                cover, new UiRaycaster(), new SceneObject("Room", Rect.Centre(720, 1280)) { new CoverParent(), splash },
            },
        };
    }

    /// <summary>
    /// Creates the strip at the lower edge of the screen that is reserved for the advertising banner. While no banner is shown, the
    /// background is visible there.
    /// </summary>
    static SceneObject BannerStrip() => new("BannerStrip", Rect.Bottom(0)) { new PointerArea(), new BannerReservedSpace() };

    /// <summary>
    /// Creates the manager of the boost boxes. <see cref="HideUntilUnitDiscovered"/> notifies it when the player has unlocked these boxes.
    /// </summary>
    static BoostBoxBonusManager BoostBoxes()
    {
        // One group serves both as a component of the object and as the target of
        // HideUntilUnitDiscovered, so the boxes are hidden or shown as a whole.
        CanvasGroup group = new();
        // The nested braces set TimerID on the Timer that the controller already has; they don't
        // create a new one. The same form is used for the timers of the automatic hand.
        var cooldown = new TimerController { Timer = { TimerID = "boostBoxCooldown" } };
        // The final Add makes the expression yield the manager instead of the object, so callers
        // reach the object through the manager's Object property.
        return new SceneObject("BoostBoxes")
        {
            group,
            cooldown,
            new HideUntilUnitDiscovered { FeatureID = FeatureIDs.BoostBox, UnlockMode = UnlockType.EachGameModeSeparately, CanvasGroup = group },
        }.Add(new BoostBoxBonusManager { CooldownTimer = cooldown });
    }

    /// <summary>
    /// Wraps a switcher in an object of its own that fills its parent, so templates placed there
    /// can use the parent's full area.
    /// </summary>
    static SceneObject SwitcherObject(string name, TemplateSwitcher switcher) => new(name, Rect.Fill()) { switcher };

    /// <summary>Creates the picture that covers the game while it changes to another mode.</summary>
    static Image Splash(out Image title)
    {
        var splash = Ui.Picture("Splash", Rect.Fill(), Sprites.Splash);
        // Starts inactive, so the cover canvas doesn't hide the game until the splash is switched
        // on.
        splash.Object.Active = false;
        // The title is a child of the splash and therefore appears and disappears with it. The out
        // parameter lets MainScreenController reach it separately; the emblem is its first
        // picture.
        title = Ui.Decoration("Title", Rect.Centre(320, 320), Sprites.Emblem);
        // Keeps the sprite's proportions inside the square of 320 units instead of stretching it.
        title.PreserveAspect = true;
        splash.Object.Add(title);
        return splash;
    }
}
