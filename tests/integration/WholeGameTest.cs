namespace Tests;

/// <summary>Starts the game as the program does, with everything that is in it, only without a window.</summary>
public abstract class WholeGameTest(bool hasTools = false)
    : GameTest(new RunOptions { HasTools = hasTools, Content = [GameStart.Assembly] })
{
    protected static GameMode Mode => GameMode.Current!;
    protected static IReadOnlyList<SlotController> Slots => Mode.SlotManager.Slots;
    protected static double Coins => Currency.Instance!.GetCurrency(CurrencyID.Coins);

    /// <summary>Until the player can begin. He has had all lessons.</summary>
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

    /// <summary>The first lesson comes where it is due.</summary>
    protected void StartForTheFirstTime()
    {
        GameStart.Begin();
        Until(() => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: true });
        Until(() => SceneObject.FindFirst<UnitorGameLoader>() == null);
        EventManager.RefreshEventSkin(Mine.Event); // so that it can be entered without waiting for its time
    }

    protected void Buy() => Tap(Mode.UnitInstantBuyController!.Button);

    /// <summary>Takes the next step towards the next place, if there is one that costs no video.</summary>
    protected bool Build()
    {
        if (Mode.NextSlotPlaceholder!.CurrentInstance is not { IsDue: true } next || !next.TryGetButtonTransform(out var button)) return false;
        Tap(button);
        return true;
    }

    /// <summary>As if the player had just made it, and had seen what opens with it.</summary>
    protected void Discover(int level)
    {
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = level;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(level, Mode.Definition));
        do Frame();
        while (TapInterruptionAway());
    }

    /// <summary>A celebration, a banner or a greeting has the screen until it is tapped away.</summary>
    /// <returns>False when there is none.</returns>
    protected bool TapInterruptionAway()
    {
        if (SceneObject.FindFirst<SoldierReportController>() is { } greeting)
        {
            if (greeting.ContinueButton.CanBePressed) Tap(greeting.ContinueButton);
            return true;
        }
        var banner = FeatureUnlockAnim.Instance!.Content;
        if (SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() is { } celebration)
        {
            if (celebration.CanBePressed) Tap(celebration);
        }
        else if (!banner.Active) return UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && HasMore;
        else if (banner.GetInChildren<CanvasGroup>()!.BlocksPointer) Tap(banner);
        return true;
    }

    /// <summary>Between two of them there are moments without any.</summary>
    static bool HasMore => AGame.Service<ISequencer>()!.ContainsTrackSequence(SequencerTracks.PopUps);

    /// <summary>The window in front, once it can be used.</summary>
    protected T Opened<T>() where T : BaseWindowController
    {
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened, WindowController: T });
        return SceneObject.FindFirst<T>()!;
    }

    /// <summary>A video, and how that ends.</summary>
    protected void Watch(Button button, Outcome outcome)
    {
        AdvertNetwork.Next = outcome;
        Until(() => AdvertNetwork.IsVideoAvailable && button.CanBePressed);
        Tap(button);
        Advance(ServiceSettings.Current.VideoSeconds + 1);
    }

    /// <summary>Changes the mode, and waits until it is played.</summary>
    protected void Change(GameModeDefinition mode)
    {
        MainScreenController.ChangeMode(mode);
        Frame();
        Until(() => SceneObject.FindFirst<MainScreenController>()!.Ready);
        Assert.Same(mode, Mode.Definition);
    }

    /// <summary>Places, save and road agree.</summary>
    protected static void AssertConsistent()
    {
        Assert.Equal(Mode.SaveData.Slots.Slots.Take(Slots.Count), Slots.Select(slot => slot.Data));
        foreach (var slot in Slots) Assert.Same(slot.Data.Content, slot.Content.OrNull()?.AData);
        int outside = Slots.Count(slot => slot.Content.OrNull() is SlotUnitController { IsEarning: true });
        Assert.Equal((outside, outside), (Mode.EarningArea.GetNumberOfUnitsOnRoad(), SceneObject.FindAll<EarningUnit>().Count()));
        if (!Mode.EarningArea.DisableTrackInteraction) Assert.InRange(outside, 0, Mode.Economy.RoadSlots); // else all earn where they are
    }
}
