/*
 * Checks what the event button shows and where it leads, when messages announce the end of an
 * event, and until when the quest to visit an event is offered. Most tests discover the sixth car,
 * move the clock to the opening of the event and tap away whatever pops up. They then replace the
 * event's timer to get an exact remaining time. Text and News read the labels that the player
 * sees, so the tests compare visible wording.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests the event button and the messages about events.</summary>
public class EventButtonTests : WholeGameTest
{
    /// <summary>The event button, even if it is hidden. The main mode and the events have different event buttons.</summary>
    static EventIndicator Indicator => SceneObject.FindFirst<EventIndicator>() ?? SceneObject.FindFirst<EventIndicator>(inactive: true)!;
    /// <summary>
    /// Hidden buttons are included, because the indicator itself may be hidden.
    /// </summary>
    static Button Entry => Indicator.GetInChildren<Button>(inactive: true)!;
    static ITimerManager Timers => TimerManager.Instance!.Tm;

    /// <summary>All texts on the event button and next to it.</summary>
    static string Text
    {
        get
        {
            var labels = new List<Label>();
            Indicator.Object.GetComponentsWithChildren(labels);
            return string.Join(" ", labels.Select(label => label.Text));
        }
    }

    /// <summary>The text of the message that slides over the screen.</summary>
    static string News => SceneObject.FindAll<Label>().Single(label => label.Object.Parent!.Name == "TextBanner").Text;

    /// <summary>
    /// Opens the first event and then sets its remaining time. The timer is replaced last, because
    /// the seconds spent on closing pop-ups would otherwise shorten it.
    /// </summary>
    void Begin(double secondsLeft)
    {
        Start();
        Discover(6);
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        // One second passes before each look, so that a pop-up which follows another one gets time
        // to appear. The loop ends when there is nothing left to tap away.
        do Advance(1);
        while (TapInterruptionAway());
        Timers.CreateTimer(EventManager.TimerID, (float)secondsLeft);
    }

    [Fact]
    public void A_button_appears_when_the_first_limited_time_event_is_announced_and_later_leads_into_the_event_and_back()
    {
        Start();
        Assert.False(Indicator.Object.Active);
        Discover(6);
        Advance(1);
        // The event opens 7 hours and 12 minutes after the car is discovered. One second later
        // 7:11:59 is left, and the text is rounded down.
        Assert.Equal("7h11m", Text);
        Tap(Entry);
        Assert.Equal("7h11m Not open yet", Text);
        // The note "Not open yet" disappears by itself within these four seconds.
        Advance(4);
        Assert.Equal("7h11m", Text);

        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
        // The event lasts 2 days, 23 hours and 48 minutes, and the minutes are dropped.
        Assert.Equal("2d23h", Text);
        Time.Move(60);
        Advance(1);
        Assert.Equal("2d23h 1", Text);
        Tap(Entry);
        Until(() => GameMode.CurrentIfReady?.Definition == GameModes.Event.Value && !MainScreenController.IsCovered);
        Assert.Equal("Garage", Text);
        Tap(Entry);
        Until(() => GameMode.CurrentIfReady?.IsMainGameMode == true && !MainScreenController.IsCovered);
        Assert.Equal("2d23h", Text);
    }

    /// <summary>Clicks at different moments, from the first frame in which the buttons can be seen through the loading screen.</summary>
    [Fact]
    public void The_event_and_profile_buttons_react_to_clicks_as_soon_as_they_are_visible_after_the_start_of_the_game()
    {
        Begin(secondsLeft: 20000);
        Vector2 entry = MiddleOf(Entry.Object), profile = MiddleOf(SceneObject.FindAll<Button>().Single(button => button.Name == "Settings").Object);
        int visits = 0, windows = 0;
        // The frames 0, 3, 6 and so on up to 27 give ten moments, each tried with both buttons in
        // a freshly started game. This explains the ten visits and ten windows expected at the
        // end.
        for (int frame = 0; frame < 30; frame += 3)
        {
            foreach (var position in new[] { entry, profile })
            {
                Restart();
                GameStart.Begin();
                Until(() => UnitorGameLoader.IsFinished);
                Frame(frame, 1 / 60f);
                Pointer.Feed(position, isDown: true);
                Frame();
                Pointer.Feed(position, isDown: false);
                Advance(2);
                Until(() => !MainScreenController.IsCovered);
                // A click on the event button has led into the event. The test returns to the main
                // mode, so that the checks below always run there.
                if (!Mode.IsMainGameMode)
                {
                    visits++;
                    Tap(Entry);
                    Until(() => Mode.IsMainGameMode && !MainScreenController.IsCovered);
                }
                // If the profile is not open, Escape opens the quit dialog. In both cases exactly
                // one window must be open, which also shows that the game still reacts to input
                // after a visit to the event.
                if (SceneObject.FindFirst<PlayerProfileWindowController>() != null) windows++;
                else Press(Key.Escape);
                Assert.Single(UnitorGame.WindowMgr!.OpenedWindows);
            }
        }
        Assert.Equal((10, 10), (visits, windows));
    }

    /// <param name="passed">The seconds that pass between two frames, as when the game was paused.</param>
    [Theory]
    [InlineData(1805, 7, "Crystal Mine closes in 30 min")]
    [InlineData(960, 720, "Crystal Mine closes in 4 min")]
    public void A_message_during_an_event_tells_in_how_many_minutes_the_event_closes(double secondsLeft, double passed, string message)
    {
        Begin(secondsLeft: 20000);
        Change(GameModes.Event);
        Timers.CreateTimer(EventManager.TimerID, (float)secondsLeft);
        Advance(0.5);
        // The jump skips the moment at which a message would be due. From 1804.5 seconds it leads
        // to 1797.5, which is shown as 30 minutes; from 959.5 it leads to 239.5, shown as 4
        // minutes. The message must use the time that is really left.
        Time.Move(passed);
        Advance(0.5);
        Assert.Equal(message, News);
    }

    /// <summary>The computer has slept, and the game has not yet processed the end of the event.</summary>
    [Fact]
    public void No_message_announces_the_end_of_an_event_that_is_already_over()
    {
        Begin(secondsLeft: 20000);
        Change(GameModes.Event);
        Time.Move(22700);
        // The event ended 2700 seconds ago. The method is called directly, before a frame can
        // process the end of the event.
        SceneObject.FindFirst<EventPopUpNotificationScheduler>()!.ShowTimeRemainingNotification();
        Assert.Equal("", News);
    }

    [Theory]
    [InlineData(59 * 60 + 44, "Crystal Mine closes in 59 min")]
    [InlineData(59 * 60 + 45, "Crystal Mine closes in 60 min")]
    [InlineData(7300, "")]
    public void Entering_an_event_less_than_two_hours_before_its_end_immediately_shows_in_how_many_minutes_the_event_closes(double secondsLeft, string message)
    {
        Begin(secondsLeft);
        Enter();
        Assert.Equal("", News); // no message in the main mode
        // The long timer keeps the change of mode itself from showing a message, so that only the
        // later call of Enter can cause one.
        Timers.CreateTimer(EventManager.TimerID, 20000);
        Change(GameModes.Event);
        // The extra hundredth of a second keeps the time from slipping below the tested limit.
        // 59:45 is shown as 60 minutes and 59:44 as 59, so rounding up begins at three quarters of
        // a minute.
        Timers.CreateTimer(EventManager.TimerID, (float)secondsLeft + 0.01f);
        Enter();
        Assert.Equal(message, News);

        // Reports a finished transition without changing the mode, so the same report can be
        // tested in the main mode and in the event.
        static void Enter() => UnitorGame.EventAggregator!.Trigger(new EventGameModeTransition(Finished: true));
    }

    /// <summary>
    /// Tests an event that shares its game mode with other events ("gems"), and an event with a game mode of its own ("neon").
    /// </summary>
    [Theory, InlineData("gems"), InlineData("neon")]
    public void A_quest_to_visit_an_event_is_offered_until_20_minutes_before_the_end_of_the_event(string id)
    {
        Start();
        Discover(6);
        // Replaces the event that was scheduled, while its timer keeps running, so either event
        // opens at the same time.
        EventManager.Instance!.Data.NextEventID = id;
        var quest = Assets.First<QuestVisitEventDefinition>()!;
        Assert.Equal((false, false), (quest.IsViable(), quest.HasRedirect));
        Time.Move(EventManager.Instance.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
        Assert.Equal((true, true), (quest.IsViable(), quest.HasRedirect));
        // One second less than 20 minutes: the quest is no longer offered, but a player who
        // already has it can still be led to the event.
        Timers.CreateTimer(EventManager.TimerID, 1199);
        Assert.Equal((false, true), (quest.IsViable(), quest.HasRedirect));
        quest.Initialize();
        quest.IncrementSignal.AddListener(() => Log.Add("counted"));
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests);
        Opened<QuestsWindowController>();
        quest.Redirect();
        // Comparing with the definition of the current event covers both the shared game mode and
        // the event's own one.
        Until(() => GameMode.CurrentIfReady?.Definition == EventManager.Instance.CurrentEvent!.GameModeDefinition);
        // A visit that was counted twice would put a second "counted" into the log.
        Assert.Equal("counted", TakeLog());
    }
}
