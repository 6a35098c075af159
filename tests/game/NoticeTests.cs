/*
 * Rewards are triggered on the game's event aggregator, and the pop-ups that the constructor adds
 * to the active scene respond to them. Each reward carries a callback that writes a name to the
 * log, so a test advances the clock and compares the log of claimed rewards with the names of the
 * pop-ups still open. The banner tests instead build a banner on the screen, queue messages and
 * read its label. The checks depend on elapsed time, so changing how long a pop-up or message
 * stays means changing the numbers passed to Advance.
 */
namespace Tests;

/// <summary>Tests the pop-ups that show received rewards, and the banner for short messages.</summary>
public class NoticeTests : ModeTest
{
    readonly SceneObject _popUps;

    public NoticeTests()
    {
        Play(Skins.Cars);
        _popUps = Scenes.Active.Add(RewardPopUps.Manager());
    }

    /// <summary>
    /// Joins the object names of the displays found below the manager. Hidden ones are left out, so
    /// an empty string means that no pop-up is open.
    /// </summary>
    string Shown
    {
        get
        {
            var displays = new List<INotificationDisplay>();
            _popUps.GetComponentsWithChildren(displays);
            return string.Join(" ", displays.Select(display => display.Object.Name));
        }
    }

    /// <summary>
    /// Copies the event with its claim callback replaced, so that the name enters the log at the
    /// moment the reward is claimed and not when it is received.
    /// </summary>
    void Receive(AEventRewardReceived reward, string name) =>
        UnitorGame.EventAggregator!.Trigger(reward with { CallbackOnClaimed = () => Log.Add(name) });

    /// <summary>
    /// Press and release are fed in separate frames so that the game sees both states. The frames
    /// last 0.01 s each, which hardly moves the timers that the tests measure.
    /// </summary>
    void Press()
    {
        Pointer.Feed(new(5, 5), isDown: true);
        Frame(seconds: 0.01f);
        Pointer.Feed(new(5, 5), isDown: false);
        Frame(2, 0.01f);
    }

    [Fact]
    public void Reward_pop_ups_appear_one_after_another_and_close_early_on_a_click()
    {
        Receive(new EventRewardCurrencyReceived(new(CurrencyID.Coins, 500), SpriteSize.RewardMinor), "coins");
        Receive(new EventUnitRewardReceived(3), "unit");
        Receive(new EventEarningMultiplierGained(), "multiplier");
        Advance(0.5);
        Assert.Equal("Currency", Shown);
        Assert.Equal("+500", _popUps.GetInChildren<CurrencyInfoPopUp>()!.GetInChildren<Label>()!.Text);
        Press();
        Assert.Equal(("coins", "Unit"), (TakeLog(), Shown));
        // Without a click the unit pop-up outlasts these 1.5 s and is claimed within the next 0.3
        // s.
        Advance(1.5);
        Assert.Equal("", TakeLog());
        Advance(0.3);
        Assert.Equal(("unit", "EarningMultiplier", true), (TakeLog(), Shown, NotificationQueueManager.DisplayingNotification));
        Advance(2);
        Assert.Equal(("multiplier", "", false), (TakeLog(), Shown, NotificationQueueManager.DisplayingNotification));
    }

    [Fact]
    public void The_pop_up_for_a_currency_without_a_skin_does_not_show_the_icon_of_the_previous_reward()
    {
        // The search has to include inactive objects because no reward has arrived yet and the
        // pop-up is still hidden. The same instance then serves both rewards.
        var popUp = _popUps.GetInChildren<CurrencyInfoPopUp>(inactive: true)!;
        Receive(new EventRewardCurrencyReceived(new(CurrencyID.Diamonds, 5), SpriteSize.RewardMinor), "diamonds");
        Receive(new EventRewardCurrencyReceived(new(CurrencyID.TownKeys, 1), SpriteSize.RewardMinor), "keys");
        Advance(0.5);
        // Makes sure that there is an old icon which could be left behind by mistake.
        Assert.Equal(Currencies.Diamonds.Value.RewardSpriteMinor, popUp.RewardImage.Sprite);
        Press();
        Advance(0.5);
        Assert.Equal(("+1", false), (popUp.GetInChildren<Label>()!.Text, popUp.RewardImage.Enabled));
    }

    /// <summary>
    /// Suppressions are counted, so one resume after two calls changes nothing. The pop-up has 1 s
    /// of running time before the pause and closes between 0.5 and 0.7 s after the second resume,
    /// at 1.5 to 1.7 s in total. The paused 6 s do not count, and the countdown does not start
    /// again.
    /// </summary>
    [Fact]
    public void If_reward_pop_ups_were_paused_twice_an_open_pop_up_closes_only_after_reward_pop_ups_were_resumed_twice()
    {
        Receive(new EventUnitRewardReceived(2), "unit");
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
    public void During_a_tutorial_a_click_does_not_close_a_reward_pop_up()
    {
        AGame.RegisterService<ITutorialsManager>(new RunningTutorial());
        Receive(new EventUnitRewardReceived(2), "unit");
        // The same delay as in the first test, where a click closes the open pop-up and claims its
        // reward.
        Advance(0.5);
        Press();
        Assert.Equal(("", "Unit"), (TakeLog(), Shown));
    }

    /// <summary>
    /// Throws when the banner asks it for its text, whereas the "no date" message below throws in
    /// its condition. The two cover different steps of showing a message.
    /// </summary>
    sealed class FailingMessage : APopUpNotification
    {
        public override void ApplyTo(Localize message, TermParameters parameters) => throw new InvalidOperationException("no text");
    }

    [Fact]
    public void The_message_banner_skips_messages_that_fail_and_shows_the_next_ones()
    {
        var news = TextBanner.Build(Screen);
        // Build adds the banner as the last child of the screen, so the label has to be looked up
        // before anything else is added.
        var text = Screen.Child(Screen.ChildCount - 1).GetInChildren<Label>()!;
        news.EnqueueNotification(new FailingMessage());
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.later"));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.slots", () => throw new InvalidOperationException("no date")));
        news.EnqueueNotification(new FailingMessage());
        Advance(1.6);
        Assert.Equal("Try again later", text.Text);
        Advance(3.2);
        // By now the queue has been worked off, so a new message appears at once, without
        // advancing the clock. A queue stuck on a failure would keep the old text.
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.merge"));
        Assert.Equal("Nothing to merge", text.Text);
        ExpectFault("no text");
        ExpectFault("no date");
    }

    [Fact]
    public void The_message_banner_shows_one_message_at_a_time_and_skips_outdated_ones()
    {
        bool isNews = true;
        var news = TextBanner.Build(Screen);
        var text = Screen.Child(Screen.ChildCount - 1).GetInChildren<Label>()!;
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.later"));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.slots", () => isNews));
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.merge"));
        Advance(1.4);
        Assert.Equal("Try again later", text.Text);
        // The condition was true when the message was queued and turns false shortly before its
        // turn. The banner therefore has to evaluate it when the message is due, not when it is
        // queued.
        isNews = false;
        Advance(0.2);
        Assert.Equal("Nothing to merge", text.Text);
        news.EnqueueNotification(new LocalizedPopUpNotification("refusal.track"));
        Advance(1.6);
        Assert.Equal("The road is full", text.Text);
    }
}
