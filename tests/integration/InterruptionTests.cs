namespace Tests;

/// <summary>Beside new cars and levels, at most one thing opens by itself in 45 seconds.</summary>
public class InterruptionTests : SteadyPlayerTest
{
    const double QuarterOfAnHour = 900, Distance = 45;

    readonly List<(double Time, string What)> _opened = [];
    double _asked = double.NegativeInfinity;
    bool _isTold;

    static ITutorialsManager Lessons => AGame.Service<ITutorialsManager>()!;

    /// <param name="pause">Between two moves.</param>
    [Theory, InlineData(0.6), InlineData(2)]
    public void What_opens_by_itself_leaves_time_to_play(double pause)
    {
        StartForTheFirstTime();
        Until(() => Lessons.IsTutorialActive); // with that the game begins
        Listen();
        for (double end = Run.Clock.UnscaledNow + QuarterOfAnHour; Run.Clock.UnscaledNow < end; Wait(pause))
        {
            NoteBannersAndGreetings();
            if (!Lessons.IsTutorialActive || !FollowHand()) Move(); // a prize of a lesson is taken without a hand
        }
        string all = string.Join(", ", _opened.Select(opened => $"{opened.Time:0}: {opened.What}"));
        Assert.True(_opened.Count > 4, all);
        Assert.True(_opened.Zip(_opened.Skip(1)).All(pair => pair.Second.Time - pair.First.Time >= Distance - 1), all);
    }

    void Listen()
    {
        Button.AnyClicked += () => _asked = Run.Clock.UnscaledNow;
        Mode.UnitStore.OnUnitPurchased.AddListener((_, _, _) => _asked = double.NegativeInfinity); // for no more than that
        Lessons.TutorialInitialized.AddListener(() =>
        {
            bool belongsToBanner = _opened is [.., var (time, what)]
                && what.StartsWith("banner", StringComparison.Ordinal) && Run.Clock.UnscaledNow - time < 10;
            bool isInWindow = UnitorGame.WindowMgr!.WindowDetailInFocus is { WindowController: not NewUnitDiscoveredWindowController };
            if (!isInWindow && !belongsToBanner) Note("lesson");
        });
        UnitorGame.WindowMgr!.OnWindowEventSignal.AddListener((kind, window) =>
        {
            if (kind != WindowEventType.Opening || window!.WindowController is NewUnitDiscoveredWindowController) return;
            bool isAskedFor = Run.Clock.UnscaledNow - _asked < 0.5 && window.WindowController is not WorldMapWindowController;
            if (!isAskedFor) Note(window.WindowDefinition.ID);
        });
    }

    void NoteBannersAndGreetings()
    {
        var banner = FeatureUnlockAnim.Instance!;
        bool isTold = banner.Content.Active || SceneObject.FindFirst<SoldierReportController>() != null;
        if (isTold && !_isTold) Note(banner.Content.Active ? $"banner {banner.Title.Term}" : "greeting");
        _isTold = isTold;
    }

    void Note(string what) => _opened.Add((Run.Clock.UnscaledNow, what));
}
