namespace Tests;

/// <summary>What the player got is shown in short pop-ups.</summary>
public class NoticeTests : ModeTest
{
    readonly SceneObject _popUps;

    public NoticeTests()
    {
        Play(Skins.Cars);
        _popUps = Scenes.Active.Add(RewardPopUps.Manager());
    }

    string Shown
    {
        get
        {
            var displays = new List<INotificationDisplay>();
            _popUps.GetComponentsWithChildren(displays);
            return string.Join(" ", displays.Select(display => display.Object.Name));
        }
    }

    void Win(AEventRewardReceived reward, string name) =>
        UnitorGame.EventAggregator!.Trigger(reward with { CallbackOnClaimed = () => Log.Add(name) });

    void Press()
    {
        Pointer.Feed(new(5, 5), isDown: true);
        Frame(seconds: 0.01f);
        Pointer.Feed(new(5, 5), isDown: false);
        Frame(2, 0.01f);
    }

    [Fact]
    public void Rewards_are_shown_one_after_another_and_can_be_pressed_away()
    {
        Win(new EventRewardCurrencyReceived(new(CurrencyID.Coins, 500), SpriteSize.RewardMinor), "coins");
        Win(new EventUnitRewardReceived(3), "unit");
        Win(new EventEarningMultiplierGained(), "multiplier");
        Advance(0.5);
        Assert.Equal("Currency", Shown);
        Assert.Equal("+500", _popUps.GetInChildren<CurrencyInfoPopUp>()!.GetInChildren<Label>()!.Text);
        Press();
        Assert.Equal(("coins", "Unit"), (TakeLog(), Shown));
        Advance(1.5);
        Assert.Equal("", TakeLog());
        Advance(0.3);
        Assert.Equal(("unit", "EarningMultiplier", true), (TakeLog(), Shown, NotificationQueueManager.DisplayingNotification));
        Advance(2);
        Assert.Equal(("multiplier", "", false), (TakeLog(), Shown, NotificationQueueManager.DisplayingNotification));
    }

    [Fact]
    public void Whoever_shows_rewards_himself_holds_the_others_back()
    {
        Win(new EventUnitRewardReceived(2), "unit");
        Advance(1);
        NotificationQueueManager.Suppress();
        NotificationQueueManager.Suppress();
        Advance(3);
        NotificationQueueManager.ResumeSuppression();
        Advance(3);
        Assert.Equal(("", "Unit"), (TakeLog(), Shown));
        NotificationQueueManager.ResumeSuppression();
        Advance(0.5);
        Assert.Equal("", TakeLog());
        Advance(0.2);
        Assert.Equal(("unit", ""), (TakeLog(), Shown));
    }

    [Fact]
    public void A_tutorial_keeps_the_presses_for_itself()
    {
        AGame.RegisterService<ITutorialsManager>(new RunningTutorial());
        Win(new EventUnitRewardReceived(2), "unit");
        Advance(0.5);
        Press();
        Assert.Equal(("", "Unit"), (TakeLog(), Shown));
    }

    sealed class BadNews : APopUpNotification
    {
        public override void ApplyTo(Localize message, TermParameters parameters) => throw new InvalidOperationException("no text");
    }

    [Fact]
    public void News_that_cannot_be_told_hold_back_no_others()
    {
        var news = TextBanner.Build(Screen);
        var text = Screen.Child(Screen.ChildCount - 1).GetInChildren<Label>()!;
        news.EnqueueNotification(new BadNews());
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.later"));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.slots", () => throw new InvalidOperationException("no date")));
        news.EnqueueNotification(new BadNews());
        Advance(1.6);
        Assert.Equal("Try again later", text.Text);
        Advance(3.2);
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.merge"));
        Assert.Equal("Nothing to merge", text.Text);
        ExpectFault("no text");
        ExpectFault("no date");
    }

    [Fact]
    public void News_slide_by_one_at_a_time_unless_they_have_grown_old()
    {
        bool isNews = true;
        var news = TextBanner.Build(Screen);
        var text = Screen.Child(Screen.ChildCount - 1).GetInChildren<Label>()!;
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.later"));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.slots", () => isNews));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.merge"));
        Advance(1.4);
        Assert.Equal("Try again later", text.Text);
        isNews = false;
        Advance(0.2);
        Assert.Equal("Nothing to merge", text.Text);
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.track"));
        Advance(1.6);
        Assert.Equal("The road is full", text.Text);
    }
}
