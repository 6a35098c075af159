/*
 * Tests when feature hints show a new mark, a number of alerts or a recommendation. Each test
 * calls Play, then Add creates features with their own gate, badges and hint under one group,
 * whose summary badges stand for the whole flyout. Tests change the data first, then run a frame
 * or dispatch a refresh signal to update the badges, and read the outcome with Seen or
 * EvaluateState.
 */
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
        var flyout = new Flyout { Button = _more, Panel = panel };
        _group = new() { Flyout = flyout, Badges = _summary };
        // The tree stays detached here. Add attaches it along with the first feature, after the
        // test has called Play, and reaches it through _group.Object.
        _ = new SceneObject("features", Rect.Fill())
        {
            flyout, _group, new SceneObject("more", Rect.Centre(100, 100)) { _more, new Image() }, new SceneObject("panel") { panel },
        };
    }

    (Hint Hint, Lock Lock, AlertBadges Badges) Add(string feature, double? visitedHoursAgo = null, bool isOpen = true)
    {
        // Without an hour count no visit is recorded, and the feature counts as new. A visit 1
        // hour ago makes it neither new nor due for a recommendation.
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

    /// <summary>
    /// Joins the visible badges into one text: "new!" is marked as new and recommended, "3" is the
    /// number alone.
    /// </summary>
    static string Seen(AlertBadges badges) => string.Concat(
        badges.NewHint.Active ? "new" : "",
        badges.NumberHint.Active ? badges.NumberText.Text : "",
        badges.RecommendedHighlight!.Active ? "!" : "");

    [Fact]
    public void Of_two_new_features_only_the_one_with_the_lower_unlock_level_is_marked_as_new()
    {
        Play(Skins.Cars);
        var wheel = Add("LuckyWheel");
        var quests = Add("Quests", isOpen: false);
        // These 3 alerts stay hidden while Quests is locked and while it is marked as new. The
        // number appears only after the visit, when the new mark returns to LuckyWheel.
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

        // Only Quests sends the signal, yet the badges of LuckyWheel have to change with it.
        void Refresh() => quests.Hint.RefreshSignal.Dispatch();
    }

    [Theory]
    [InlineData(13, 20, "!", "")]
    [InlineData(11, 20, "", "!")]
    [InlineData(11, 2, "", "")]
    public void Of_the_features_that_the_player_has_not_visited_for_12_hours_the_most_recently_visited_one_is_recommended(
        double questsHours, double wheelHours, string questsBadge, string wheelBadge)
    {
        // With 13 and 20 hours both features qualify and Quests is the more recent. With 11 and 20
        // only LuckyWheel qualifies, and with 11 and 2 neither does.
        Play(Skins.Cars);
        var quests = Add("Quests", questsHours);
        var wheel = Add("LuckyWheel", wheelHours);
        Frame();
        Assert.Equal((questsBadge, wheelBadge), (Seen(quests.Badges), Seen(wheel.Badges)));
    }

    [Fact]
    public void New_alerts_of_a_feature_count_as_unseen_until_the_flyout_with_the_button_of_that_feature_is_opened()
    {
        Play(Skins.Cars);
        var hint = Add("Quests", 1).Hint;
        List<FeatureAlertState> states = [];
        // The drop from 2 to 1 also lowers the count taken as seen, so the rise back to 2 is
        // unseen again although 2 alerts had been seen before.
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
    public void A_flyout_button_shows_a_badge_for_new_alerts_in_the_flyout_until_the_flyout_is_opened()
    {
        Play(Skins.Cars);
        var quests = Add("Quests", 1).Hint;
        Add("LuckyWheel", 1);
        Frame();
        quests.Waiting = 3;
        quests.RefreshSignal.Dispatch();
        // The summary counts features with unseen alerts, not the alerts themselves: Quests has 3
        // and LuckyWheel none, which gives 1.
        Assert.Equal("1", Seen(_summary));
        Tap(_more);
        Assert.Equal("", Seen(_summary));
        Add("Shop");
        Frame();
        Assert.Equal("new", Seen(_summary));
    }
}
