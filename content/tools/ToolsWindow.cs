/*
 * Builds the developers' window from a frame, a sign, a close button and a scrolling list, and
 * gives it the definition by which ToolButtons opens and closes it. Rows fills the list from top
 * to bottom with rows from ToolParts and panels from ToolPanels. A click is handled either by
 * components of the game attached to the button or by a delegate. The rows are created along with
 * the window, so the presents and offers listed are those known at that moment.
 */
using static Content.ToolPanels;
using static Content.ToolParts;

namespace Content;

/// <summary>The window with the developers' tools.</summary>
public static class ToolsWindow
{
    public static readonly Template<WindowControllerExtended> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(640, 114, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var sign = Ui.Sign(Rect.FromTopLeft(220, 76, 280, 92), TextStyles.Sign, out var title);
        title.Text = "Tools";
        // The rectangles share one coordinate space. The list is inset by 32 on both sides of the
        // frame, which reaches from 30 to 690, and the sign's centre at 360 is also the centre of
        // the frame. Moving the frame means moving the others too.
        return SharedWindow.Build(
            new WindowControllerExtended { CurrenciesInOverlay = [GameModeCurrencyID.Rare] },
            Rect.FromTopLeft(30, 128, 660, 1120),
            Ui.ScrollingList(Rect.FromTopLeft(62, 188, 596, 1010), Rows()), sign, close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "Tools", Template = Window });

    /// <summary>
    /// The width comes from the parent and the height from the content, so added rows make the list
    /// longer. A row with an empty name continues the one above it. Where a Tool gets several
    /// components, their order counts: for the mode, the change comes before the window closes. The
    /// button for the free box does nothing while no game mode is ready.
    /// </summary>
    static SceneObject Rows() => new("Rows", Rect.Top(0))
    {
        new Column { ChildForceExpandHeight = false },
        new SizeFitter { FitsWidth = false },
        Money("Coins", GameModeCurrencyID.Primary, more: 1e9, Purse()),
        Money("Diamonds", GameModeCurrencyID.Rare, more: 10_000),
        Money("Experience", GameModeCurrencyID.Undefined, more: 1000),
        Money("Town tools", GameModeCurrencyID.Prestige, more: 1000),
        Money("Town keys", GameModeCurrencyID.PrestigeKeys, more: 100),
        Row("Places", Tool("−", new DebugRemoveSlot()), Tool("+", new DebugAddSlot())),
        Row("Free box", Tool("1 s sooner", static () => GameMode.CurrentIfReady?.UnitBoxManager.ReduceFreeBoxTime())),
        Row("Crowds", Tool("in the zoo", new DebugDensityMap { Map = DensityMap })),
        Row("Presents", [.. Assets.All<CurrencyMultiReward>().Select(present => Tool(present.RewardID, new GivePresent { RewardID = present.RewardID }))]),
        Offers(),
        Row("Offer", Tool("ends in 10 s", new SpecialOfferDebugHelper())),
        Timers(),
        Row("Events", Raise("tools", new EventTownToolsObtained(false, 0, 1)), Raise("keys", new EventTownKeysObtained(false, 1, 0)),
            Raise("workshop", new EventWorkshopUpgradePurchased(WorkshopUpgradeType.Speed, 1)),
            Raise("bonus", new EventPrestigeUpgradeLevelChanged(PrestigeUpgradeType.Speed, 1))),
        Row("", Raise("town", new EventOnCurrentlyOpenedTownIdChanged()), Raise("can build", new EventOnAnyTownActionAvailabilityChange(true)),
            Raise("built", new EventOnBuildingConstuctionFinished(InitialFirstLevelBuild: true)), Raise("highest", new BuildingReachedMaxLevel())),
        Row("Town bonus", Tool("faster, up to a half", new GiveTownBonus { Town = TownOfSpeed })),
        Row("Mode", Tool("to the event and back", new ChangeGameModeButton(), new CloseWindowButton())),
        Row("Names", Tool("chances", Names.Players.Value.ListChances),
            Tool("a hundred", static () => RandomHelper.RandomWeightedItem(Names.Players.Value.GeneratorRules)!.GenerateToConsole())),
        Row("Quests", Tool("begin anew", new DebugResetQuests())),
        Row("60 frames", FrameRate()),
        Row("Language", Tool("next", new LanguageSwitcher())),
        Row("Trouble", Tool("stall", new DebugStallButton()), Tool("crash", new DebugCrashButton()), Tool("report", new BugReportButton())),
        Row("Files", Tool("show", new OpenDataFolder())),
        Row("Log"),
        LatestLines(),
        Row("Gallery", EnterGallery()),
    };

    /// <summary>A town for testing the permanent bonuses that towns can give. The real towns of the game give no bonuses.</summary>
    static TownDefinition TownOfSpeed => new()
    {
        ID = 0,
        DefaultName = "Town of speed",
        UpgradeType = PrestigeUpgradeType.Speed,
        UpgradeValueToAdd = 0.1f,
        UpgradeAmountLimit = 0.5f,
        HasUpgradeLimit = true,
    };

    /// <summary>
    /// One AddCurrencyTest serves all three buttons. It is attached to the "+" button as a
    /// component, while "more" and "all" only call its methods, so it has to remain on an object in
    /// this row. The parts in before come between the name and the buttons: the coins show the
    /// purse there, and the other currencies pass nothing.
    /// </summary>
    static SceneObject Money(string name, GameModeCurrencyID id, double more, params ReadOnlySpan<SceneObject> before)
    {
        var test = new AddCurrencyTest { ID = id, FixedValueToAdd = more };
        return Row(name, [.. before, Tool("+", test), Tool("more", test.AddFixedValue), Tool("all", test.AddMaxDouble)]);
    }

    /// <summary>
    /// Creates the button that opens the developers' gallery. It closes all windows first, because the gallery takes a picture of the
    /// screen as its background.
    /// </summary>
    static SceneObject EnterGallery()
    {
        // The handler that closes the windows is attached before ChangeScreenButton is added. Keep
        // this order, since the picture of the screen must not show the windows.
        var enter = Button("enter");
        enter.Clicked += static () => UnitorGame.WindowMgr!.CloseAllWindowsImmediately();
        enter.Object.Add(new ChangeScreenButton { ScreenID = GalleryController.ID });
        return enter.Object;
    }

    /// <summary>Creates a button that raises an event which the game itself never raises.</summary>
    static SceneObject Raise(string caption, IEvent payload) => Tool(caption, new RaiseEvent(payload));
}
