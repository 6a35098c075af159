namespace Tests;

/// <summary>
/// Tests that windows, banners and tutorials do not open by themselves in quick succession. The announcements of new cars and new levels
/// are ignored.
/// </summary>
public class InterruptionTests : SteadyPlayerTest
{
    const double QuarterOfAnHour = 900, MinGap = 45;

    readonly List<(double Time, string What)> _opened = [];
    double _lastClick = double.NegativeInfinity;
    bool _wasShown;

    static ITutorialsManager Tutorials => AGame.Service<ITutorialsManager>()!;

    /// <param name="pause">The seconds between two moves of the player.</param>
    [Theory, InlineData(0.6), InlineData(2)]
    public void Windows_and_banners_that_open_by_themselves_are_about_45_seconds_or_more_apart(double pause)
    {
        StartForTheFirstTime();
        Until(() => Tutorials.IsTutorialActive); // the game begins with a tutorial
        NoteWindowsAndTutorials();
        for (double end = Run.Clock.UnscaledNow + QuarterOfAnHour; Run.Clock.UnscaledNow < end; Wait(pause))
        {
            NoteBannersAndGreetings();
            if (!Tutorials.IsTutorialActive || !FollowHand()) Move(); // a tutorial shows no hand while a reward window is open; Move closes this window
        }
        string all = string.Join(", ", _opened.Select(opened => $"{opened.Time:0}: {opened.What}"));
        Assert.True(_opened.Count > 4, all);
        Assert.True(_opened.Zip(_opened.Skip(1)).All(pair => pair.Second.Time - pair.First.Time >= MinGap - 1), all);
    }

    void NoteWindowsAndTutorials()
    {
        Button.AnyClicked += () => _lastClick = Run.Clock.UnscaledNow;
        // a window that opens right after the purchase of a car was not requested by the click on the buy button
        Mode.UnitStore.OnUnitPurchased.AddListener((_, _, _) => _lastClick = double.NegativeInfinity);
        Tutorials.TutorialInitialized.AddListener(() =>
        {
            bool belongsToBanner = _opened is [.., var (time, what)]
                && what.StartsWith("banner", StringComparison.Ordinal) && Run.Clock.UnscaledNow - time < 10;
            bool isInWindow = UnitorGame.WindowMgr!.WindowDetailInFocus is { WindowController: not NewUnitDiscoveredWindowController };
            if (!isInWindow && !belongsToBanner) Note("tutorial");
        });
        UnitorGame.WindowMgr!.OnWindowEventSignal.AddListener((kind, window) =>
        {
            if (kind != WindowEventType.Opening || window!.WindowController is NewUnitDiscoveredWindowController) return;
            bool isAskedFor = Run.Clock.UnscaledNow - _lastClick < 1 && window.WindowController is not WorldMapWindowController;
            if (!isAskedFor) Note(window.WindowDefinition.ID);
        });
    }

    void NoteBannersAndGreetings()
    {
        var banner = FeatureUnlockAnim.Instance!;
        bool isShown = banner.Content.Active || SceneObject.FindFirst<SoldierReportController>() != null;
        if (isShown && !_wasShown) Note(banner.Content.Active ? $"banner {banner.Title.Term}" : "greeting");
        _wasShown = isShown;
    }

    void Note(string what) => _opened.Add((Run.Clock.UnscaledNow, what));
}
