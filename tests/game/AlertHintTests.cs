namespace Tests;

public class AlertHintTests : ModeTest
{
    sealed class Lock : Component, IUnlockProvider
    {
        public bool IsOpen { get; set; }
        public bool IsReadyToUnlock() => IsOpen;
    }

    sealed class Hint : AAlertHint
    {
        public int Waiting { get; set; }
        public override int GetNumAlerts() => Waiting;
    }

    readonly Button _more = new();
    readonly AlertBadges _summary = Badges();
    readonly AlertHintGroup _group;

    public AlertHintTests()
    {
        var panel = new CanvasGroup();
        var rollOut = new Flyout { Button = _more, Panel = panel };
        _group = new() { Flyout = rollOut, Badges = _summary };
        _ = new SceneObject("features", Rect.Fill())
        {
            rollOut, _group, new SceneObject("more", Rect.Centre(100, 100)) { _more, new Image() }, new SceneObject("panel") { panel },
        };
    }

    (Hint Hint, Lock Lock, AlertBadges Badges) Add(string feature, double? visitedHoursAgo = null, bool isOpen = true)
    {
        if (visitedHoursAgo is { } hours)
            SaveData.AppData.GetFeatureVisitData(feature).LastVisitTime = Run.Clock.UtcNow - TimeSpan.FromHours(hours);
        var gate = new Lock { IsOpen = isOpen };
        var badges = Badges();
        var hint = new Hint { UniqueID = feature, UnlockLevelProvider = gate, Badges = badges };
        if (_group.Object.Parent == null) Screen.Add(_group.Object);
        _group.Object.Add(new SceneObject(feature) { gate, badges.NewHint, badges.NumberHint, badges.RecommendedHighlight!, hint });
        return (hint, gate, badges);
    }

    static AlertBadges Badges()
    {
        AlertBadges badges = new(Part(), Part(), new Label(), Part());
        badges.NumberHint.Add(badges.NumberText);
        return badges;

        static SceneObject Part() => new("badge", active: false);
    }

    static string Seen(AlertBadges badges) => string.Concat(
        badges.NewHint.Active ? "new" : "",
        badges.NumberHint.Active ? badges.NumberText.Text : "",
        badges.RecommendedHighlight!.Active ? "!" : "");

    [Fact]
    public void Of_two_new_features_the_one_that_opened_first_is_shown()
    {
        Play(Skins.Cars);
        var wheel = Add("LuckyWheel");
        var quests = Add("Quests", isOpen: false);
        quests.Hint.Waiting = 3;
        Frame();
        Refresh();
        Assert.Equal(("new!", ""), (Seen(wheel.Badges), Seen(quests.Badges)));
        quests.Lock.IsOpen = true;
        Refresh();
        Assert.Equal(("", "new!"), (Seen(wheel.Badges), Seen(quests.Badges)));
        SaveData.AppData.RecordFeatureVisit("Quests");
        Refresh();
        Assert.Equal(("new!", "3"), (Seen(wheel.Badges), Seen(quests.Badges)));

        void Refresh() => quests.Hint.RefreshSignal.Dispatch();
    }

    [Theory]
    [InlineData(13, 20, "!", "")]
    [InlineData(11, 20, "", "!")]
    [InlineData(11, 2, "", "")]
    public void Who_has_not_been_somewhere_for_long_is_reminded_of_what_he_knows_best(double first, double second, string seen, string beside)
    {
        Play(Skins.Cars);
        var quests = Add("Quests", first);
        var wheel = Add("LuckyWheel", second);
        Frame();
        Assert.Equal((seen, beside), (Seen(quests.Badges), Seen(wheel.Badges)));
    }

    [Fact]
    public void What_has_come_is_unseen_until_the_player_looks()
    {
        Play(Skins.Cars);
        var hint = Add("Quests", 1).Hint;
        List<FeatureAlertState> states = [];
        foreach (int waiting in (int[])[2, 1, 2])
        {
            Frame();
            hint.Waiting = waiting;
            hint.RefreshSignal.Dispatch();
            states.Add(hint.EvaluateState());
            hint.OnRolloutOpened();
            states.Add(hint.EvaluateState());
        }
        Assert.Equal(
            [
                FeatureAlertState.ActiveUnseen, FeatureAlertState.ActiveSeen,
                FeatureAlertState.ActiveSeen, FeatureAlertState.ActiveSeen,
                FeatureAlertState.ActiveUnseen, FeatureAlertState.ActiveSeen,
            ],
            states);
    }

    [Fact]
    public void The_button_of_a_roll_out_tells_what_has_come_in_it_until_it_is_opened()
    {
        Play(Skins.Cars);
        var quests = Add("Quests", 1).Hint;
        Add("LuckyWheel", 1);
        Frame();
        quests.Waiting = 3;
        quests.RefreshSignal.Dispatch();
        Assert.Equal("1", Seen(_summary));
        Tap(_more);
        Assert.Equal("", Seen(_summary));
        Add("Shop");
        Frame();
        Assert.Equal("new", Seen(_summary));
    }
}
