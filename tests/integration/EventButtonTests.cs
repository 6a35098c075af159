using System.Numerics;

namespace Tests;

/// <summary>What the player sees of events while he plays.</summary>
public class EventButtonTests : WholeGameTest
{
    /// <summary>Each look has its own.</summary>
    static EventIndicator Indicator => SceneObject.FindFirst<EventIndicator>() ?? SceneObject.FindFirst<EventIndicator>(inactive: true)!;
    static Button Entry => Indicator.GetInChildren<Button>(inactive: true)!;
    static ITimerManager Timers => TimerManager.Instance!.Tm;

    /// <summary>All that can be read on the button and beside it.</summary>
    static string Text
    {
        get
        {
            var labels = new List<Label>();
            Indicator.Object.GetComponentsWithChildren(labels);
            return string.Join(" ", labels.Select(label => label.Text));
        }
    }

    /// <summary>The text that slides over the screen.</summary>
    static string News => SceneObject.FindAll<Label>().Single(label => label.Object.Parent!.Name == "TextBanner").Text;

    void Begin(double secondsLeft)
    {
        Start();
        Discover(6);
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
        Timers.CreateTimer(EventManager.TimerID, (float)secondsLeft);
    }

    [Fact]
    public void The_button_appears_with_the_first_event_and_leads_there_and_back()
    {
        Start();
        Assert.False(Indicator.Object.Active);
        Discover(6);
        Advance(1);
        Assert.Equal("7h11m", Text);
        Tap(Entry);
        Assert.Equal("7h11m Not open yet", Text);
        Advance(4);
        Assert.Equal("7h11m", Text);

        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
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

    /// <summary>From the first moment on in which the button shimmers through the loading picture.</summary>
    [Fact]
    public void Who_presses_while_the_game_starts_is_let_in_and_out()
    {
        Begin(secondsLeft: 20000);
        Vector2 entry = MiddleOf(Entry.Object), profile = MiddleOf(SceneObject.FindAll<Button>().Single(button => button.Name == "Settings").Object);
        int visits = 0, windows = 0;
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
                if (!Mode.IsMainGameMode)
                {
                    visits++;
                    Tap(Entry);
                    Until(() => Mode.IsMainGameMode && !MainScreenController.IsCovered);
                }
                if (SceneObject.FindFirst<PlayerProfileWindowController>() != null) windows++;
                else Press(Key.Escape);
                Assert.Single(UnitorGame.WindowMgr!.OpenedWindows);
            }
        }
        Assert.Equal((10, 10), (visits, windows));
    }

    /// <param name="passed">Seconds that pass at once, as when the game was paused.</param>
    [Theory]
    [InlineData(1805, 7, "Crystal Mine closes in 30 min")]
    [InlineData(960, 720, "Crystal Mine closes in 4 min")]
    public void Who_is_in_an_event_is_told_when_it_will_end(double left, double passed, string news)
    {
        Begin(secondsLeft: 20000);
        Change(GameModes.Event);
        Timers.CreateTimer(EventManager.TimerID, (float)left);
        Advance(0.5);
        Time.Move(passed);
        Advance(0.5);
        Assert.Equal(news, News);
    }

    /// <summary>The computer slept, and the end is not seen to yet.</summary>
    [Fact]
    public void Nobody_is_told_of_an_end_that_has_passed()
    {
        Begin(secondsLeft: 20000);
        Change(GameModes.Event);
        Time.Move(22700);
        SceneObject.FindFirst<EventPopUpNotificationScheduler>()!.ShowTimeRemainingNotification();
        Assert.Equal("", News);
    }

    [Theory]
    [InlineData(59 * 60 + 44, "Crystal Mine closes in 59 min")]
    [InlineData(59 * 60 + 45, "Crystal Mine closes in 60 min")]
    [InlineData(7300, "")]
    public void Who_comes_in_its_last_two_hours_is_told_at_once(double left, string news)
    {
        Begin(left);
        Enter();
        Assert.Equal("", News); // not on the island
        Timers.CreateTimer(EventManager.TimerID, 20000);
        Change(GameModes.Event);
        Timers.CreateTimer(EventManager.TimerID, (float)left + 0.01f);
        Enter();
        Assert.Equal(news, News);

        static void Enter() => UnitorGame.EventAggregator!.Trigger(new EventGameModeTransition(Finished: true));
    }

    /// <summary>Some events have a mode of their own.</summary>
    [Theory, InlineData("gems"), InlineData("neon")]
    public void A_quest_leads_into_the_event_while_that_has_twenty_minutes_left(string id)
    {
        Start();
        Discover(6);
        EventManager.Instance!.Data.NextEventID = id;
        var quest = Assets.First<QuestVisitEventDefinition>()!;
        Assert.Equal((false, false), (quest.IsViable(), quest.HasRedirect));
        Time.Move(EventManager.Instance.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
        Assert.Equal((true, true), (quest.IsViable(), quest.HasRedirect));
        Timers.CreateTimer(EventManager.TimerID, 1199);
        Assert.Equal((false, true), (quest.IsViable(), quest.HasRedirect));
        quest.Initialize();
        quest.IncrementSignal.AddListener(() => Log.Add("counted"));
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Quests);
        Opened<QuestsWindowController>();
        quest.Redirect();
        Until(() => GameMode.CurrentIfReady?.Definition == EventManager.Instance.CurrentEvent!.GameModeDefinition);
        Assert.Equal("counted", TakeLog());
    }
}
