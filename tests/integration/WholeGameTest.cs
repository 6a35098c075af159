namespace Tests;

/// <summary>
/// The base class of tests that run the complete game. The game has no window, unless a test creates a <see cref="GameWindow"/>.
/// </summary>
public abstract class WholeGameTest(bool hasTools = false)
    : GameTest(new RunOptions { HasTools = hasTools, Content = [GameStart.Assembly] })
{
    protected static GameMode Mode => GameMode.Current!;
    protected static IReadOnlyList<SlotController> Slots => Mode.SlotManager.Slots;
    protected static double Coins => Currency.Instance!.GetCurrency(CurrencyID.Coins);
    protected static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    /// <summary>The button that covers the screen while the level-up pop-up is open, and closes the pop-up.</summary>
    protected static Button LevelUpButton => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!;

    /// <summary>Starts the game, and waits until the player can begin. All tutorials count as completed.</summary>
    protected void Start()
    {
        StartForTheFirstTime();
        Frame(seconds: 0);
        if (SceneObject.FindFirst<IntroTutorial>() is { SkipButton.Object.ActiveInHierarchy: true } tutorial) Tap(tutorial.SkipButton);
        LearnEverything();
    }

    public static void LearnEverything()
    {
        foreach (var flag in Assets.All<TutorialFlag>())
            if (flag.Name.EndsWith("TutorialFlag", StringComparison.Ordinal)) AGame.Service<ITutorialsManager>()!.SetTutorialFlagCompleted(flag, true);
        SaveData.AppData.NumTimesSlotUnlockTutorialShown = 2;
    }

    /// <summary>Starts the game with its tutorials, and waits until the player can begin.</summary>
    protected void StartForTheFirstTime()
    {
        GameStart.Begin();
        Until(() => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: true });
        Until(() => SceneObject.FindFirst<UnitorGameLoader>() == null);
        EventManager.RefreshEventSkin(Mine.Event); // gives the event mode its skin, because tests can enter this mode while no event is open
    }

    protected void Buy() => Tap(Mode.UnitInstantBuyController!.Button);

    /// <summary>
    /// Takes the next step to build a new slot, if the player can do so now without a video. Returns whether a step was taken.
    /// </summary>
    protected bool Build()
    {
        if (Mode.NextSlotPlaceholder!.CurrentInstance is not { IsDue: true } next || !next.TryGetButtonTransform(out var button)) return false;
        Tap(button);
        return true;
    }

    /// <summary>Makes a unit of this level the best unit that the player has discovered, and closes the pop-ups that follow.</summary>
    protected void Discover(int level)
    {
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = level;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(level, Mode.Definition));
        do Frame();
        while (TapInterruptionAway());
    }

    /// <summary>Taps on a greeting, a level-up pop-up or a banner for a new feature, which would otherwise cover the game.</summary>
    /// <returns>False if no greeting, pop-up or banner is visible or about to appear.</returns>
    protected bool TapInterruptionAway()
    {
        if (SceneObject.FindFirst<SoldierReportController>() is { } greeting)
        {
            if (greeting.ContinueButton.CanBePressed) Tap(greeting.ContinueButton);
            return true;
        }
        var banner = FeatureUnlockAnim.Instance!.Content;
        if (SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() is { } levelUp)
        {
            if (levelUp.CanBePressed) Tap(levelUp);
        }
        else if (!banner.Active) return UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && HasMorePopUps;
        else if (banner.GetInChildren<CanvasGroup>()!.BlocksPointer) Tap(banner);
        return true;
    }

    /// <summary>Whether more pop-ups are queued, even if none is visible at the moment.</summary>
    static bool HasMorePopUps => AGame.Service<ISequencer>()!.ContainsTrackSequence(SequencerTracks.PopUps);

    /// <summary>Waits until a window of this type is fully open and in front, and returns it.</summary>
    protected T Opened<T>() where T : BaseWindowController
    {
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened, WindowController: T });
        return SceneObject.FindFirst<T>()!;
    }

    /// <summary>Presses a button that shows a video, and waits for the end of the video.</summary>
    /// <param name="outcome">The result of showing the video, such as a failure.</param>
    protected void Watch(Button button, Outcome outcome)
    {
        AdvertNetwork.Next = outcome;
        Until(() => AdvertNetwork.IsVideoAvailable && button.CanBePressed);
        Tap(button);
        Advance(ServiceSettings.Current.VideoSeconds + 1);
    }

    /// <summary>Changes the game mode, and waits until the player can play it.</summary>
    protected void Change(GameModeDefinition mode)
    {
        MainScreenController.ChangeMode(mode);
        Frame();
        Until(() => SceneObject.FindFirst<MainScreenController>()!.Ready);
        Assert.Same(mode, Mode.Definition);
    }

    /// <summary>Asserts that the slots, the save data and the units on the road match.</summary>
    protected static void AssertConsistent()
    {
        Assert.Equal(Mode.SaveData.Slots.Slots.Take(Slots.Count), Slots.Select(slot => slot.Data));
        foreach (var slot in Slots) Assert.Same(slot.Data.Content, slot.Content.OrNull()?.AData);
        int outside = Slots.Count(slot => slot.Content.OrNull() is SlotUnitController { IsEarning: true });
        Assert.Equal((outside, outside), (Mode.EarningArea.GetNumberOfUnitsOnRoad(), SceneObject.FindAll<EarningUnit>().Count()));
        // without a road, the number of earning units is not limited
        if (!Mode.EarningArea.DisableTrackInteraction) Assert.InRange(outside, 0, Mode.Economy.RoadSlots);
    }
}
