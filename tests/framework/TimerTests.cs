/*
 * Tests timers that are saved with the game, and the components that show them or react to them.
 * Open puts a fresh LocalTimerManager and a TimerManager into the active scene, and Restart
 * followed by Open plays the part of closing and reopening the game. Time passes through
 * Time.Move, which jumps without a frame, or through Frame, which also lets components update.
 * Notifications are collected in the shared Log, and TakeLog compares their exact order. Tests
 * about controllers and consumers usually remove the manager's logging listener first, so that the
 * log holds only the entries of the listeners under test.
 */
using System.Globalization;

namespace Tests;

public class TimerTests : GameTest
{
    /// <summary>
    /// Open replaces this manager, so a timer or listener obtained before a restart belongs to the
    /// previous one.
    /// </summary>
    LocalTimerManager _timers = null!;

    public TimerTests() => Open();

    void Open()
    {
        // The logging listener is added before the manager enters the scene, because timers that
        // ended while the game was closed can be reported as soon as it is there. GlobalRefresh
        // comes without a timer, hence the null check, and is logged without an ID.
        _timers = new() { UpdateInterval = 1 };
        _timers.OnRefreshSignal.AddListener((what, timer) => Log.Add(what + timer?.ID));
        Scenes.Active.Add(new SceneObject("timers") { _timers, new TimerManager { Tm = _timers } });
    }

    [Fact]
    public void Timers_run_on_while_the_game_is_closed()
    {
        _timers.CreateTimer("late", 500, "gift");
        _timers.CreateTimer("first", 60);
        _timers.CreateTimer("second", 60);
        Frame();
        Restart(killed: true);
        Time.Move(100);
        Log.Clear();
        Open();
        // The listener is registered after the manager is open and still hears of the timer that
        // ended in the meantime, because the expiry is reported only in the next frame. It runs
        // between the timer's own Expired notification and the final GlobalRefresh.
        _timers.AddExpiredTimerListener("second", timer => Log.Add("second is up"));
        Frame();
        Assert.Equal("Expiredfirst Expiredsecond second is up GlobalRefresh", TakeLog());
        Restart(killed: true);
        Open();
        // The empty prefix matches every timer. Running timers come before expired ones, which
        // remain in the save file. Of the 500 seconds of the first timer, 100 passed while the
        // game was closed and a little more in frames, so just under 400 are left: 6m39s.
        Assert.Equal("late first second", string.Join(" ", _timers.GetTimersWithPrefix("").Select(timer => timer.ID)));
        Assert.Equal(("gift", "6m39s"), (_timers.GetTimerInfo("late")!.Param, _timers.GetTimerExpirationDurationFormat("late")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Setting_back_the_system_clock_does_not_make_timers_run_longer(bool isClosed)
    {
        _timers.CreateTimer("long", 500);
        _timers.CreateTimer("short", 60);
        Time.Move(20);
        Run.Step(0.1f, minimised: true);
        if (isClosed) Restart();
        // The clock jumps back by far more than either duration. The remaining time is then
        // limited to the full duration, 60 s and 500 s, so the 20 seconds already waited are lost
        // but nothing is added. The shorter timer is listed first although it was created second.
        Time.Move(-1e6);
        if (isClosed) Open();
        else Frame();
        Assert.Equal("short 1m00s long 8m20s",
            string.Join(" ", _timers.GetTimersWithPrefix("").Select(timer => $"{timer.ID} {_timers.GetTimerExpirationDurationFormat(timer)}")));
    }

    [Theory]
    [InlineData("increase", 70, 70)]
    [InlineData("decrease", 50, 50)]
    [InlineData("skip", 50, 60)]
    [InlineData("change", 10, 10)]
    public void The_remaining_time_of_a_running_timer_can_be_changed(string change, double remaining, float duration)
    {
        // Skipping shortens only the remaining time, so the duration stays at 60, whereas the
        // other three changes set the duration as well. Each call returns false and notifies
        // nobody if the timer is not running.
        bool Change() => change switch
        {
            "increase" => _timers.IncreaseTimerIfRunning("a", 10),
            "decrease" => _timers.DecreaseTimerIfRunning("a", 10),
            "skip" => _timers.SkipAmountOfSecondsIfRunning("a", 10),
            _ => _timers.ChangeTimerDurationIfRunning("a", 10),
        };
        Assert.False(Change());
        var timer = _timers.CreateTimer("a", 60);
        // The second timer lies between the possible results: with 50 or 10 seconds left, the
        // changed timer must move ahead of it, and with 70 it must stay behind. This checks that
        // the list is sorted again after a change.
        _timers.CreateTimer("b", 55);
        Assert.True(Change());
        Assert.Equal((remaining, duration), (_timers.GetTimerExpirationDuration(timer), timer.Duration));
        Assert.Equal(remaining < 55, _timers.GetTimersWithPrefix("")[0] == timer);
        Assert.Equal("Addeda Addedb Updateda", TakeLog());
    }

    [Fact]
    public void An_expired_timer_stays_until_it_is_started_again_or_removed()
    {
        var first = _timers.CreateTimer("a", 60);
        // Creating a timer that is still running returns the existing object, though Added is
        // notified again. Once it has expired, the same call creates a new object.
        Assert.Same(first, _timers.CreateTimer("a", 30));
        Assert.True(_timers.SetExpiredIfRunning("a"));
        // SetExpiredIfRunning only makes the timer due. It joins the expired timers when the
        // manager next checks it, here in the following frame.
        Assert.Null(_timers.GetExpiredTimerInfo("a"));
        Frame();
        Assert.Same(first, _timers.GetExpiredTimerInfo("a"));
        Assert.False(_timers.RefreshTimerInfo(first));
        Assert.NotSame(first, _timers.CreateTimer("a", 10));
        Time.Move(10);
        // No frame runs after the time jump, so it is this query that moves the timer to the
        // expired ones and causes the second Expired and GlobalRefresh in the log.
        Assert.True(_timers.IsTimerExpired("a"));
        _timers.RemoveTimer("a");
        Assert.False(_timers.IsTimerDefined("a"));
        var removed = _timers.CreateTimer("b", 5);
        _timers.RemoveTimer("b");
        Time.Move(6);
        // A removed timer can't come back through an old reference: refreshing it past its end
        // returns false and notifies no one.
        Assert.False(_timers.RefreshTimerInfo(removed));
        Assert.Empty(_timers.GetTimersWithPrefix(""));
        Assert.Equal("Addeda Addeda Expireda GlobalRefresh Addeda Expireda GlobalRefresh Disposeda Addedb Disposedb", TakeLog());
    }

    [Fact]
    public void A_timer_that_cannot_be_saved_at_first_is_saved_later()
    {
        // A directory with the name of the file to be written makes the first attempt to save
        // fail. After it is deleted, 12 frames of 0.1 s give the manager time to save again before
        // the game is killed.
        string block = Directory.CreateDirectory(Path.Combine(Folder, "casy.dat.new")).FullName;
        _timers.CreateTimer("a", 60);
        Directory.Delete(block);
        Frame(12);
        Restart(killed: true);
        Open();
        Assert.True(_timers.IsTimerRunning("a"));
    }

    [Fact]
    public void An_expired_timer_that_was_consumed_is_not_reported_again_after_the_game_restarts()
    {
        _timers.CreateTimer("a", 5);
        Time.Move(6);
        // The flag is set directly on the timer, without a call to the manager, and must still be
        // in the save file after the restart. The lookup itself expires the timer, so clearing the
        // log is needed to see only what the reopened game reports.
        _timers.GetTimerInfo("a")!.IsConsumed = true;
        Restart();
        Log.Clear();
        Open();
        Frame();
        Assert.Equal("", TakeLog());
        Assert.True(_timers.GetExpiredTimerInfo("a")!.IsConsumed);
    }

    /// <summary>
    /// Listeners must receive <see cref="TimerRefreshEvent.GlobalRefresh"/>, because some of them react to no other notification.
    /// </summary>
    [Fact]
    public void Looking_up_an_expired_timer_notifies_all_listeners_that_it_has_expired()
    {
        // Each query is the first to touch the timer after its end. GetRunningTimerInfo still
        // returns the timer in the very call that finds it expired.
        Action<string>[] queries =
        [
            id => _timers.GetTimerInfo(id),
            id => Assert.Equal(id, _timers.GetRunningTimerInfo(id)?.ID),
            id => _timers.IsTimerRunning(id),
        ];
        foreach (var query in queries)
        {
            _timers.CreateTimer("a", 5);
            Time.Move(6);
            query("a");
            Assert.Equal("Addeda Expireda GlobalRefresh", TakeLog());
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void If_a_listener_restarts_an_ended_timer_every_TimerController_of_that_timer_reports_it_as_running(bool isRemoved)
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        _timers.CreateTimer("a", 5);
        TimerController first = new() { Timer = { TimerID = "a" } }, last = new() { Timer = { TimerID = "a" } };
        Scenes.Active.Add(new SceneObject("clocks") { first, last });
        Frame();
        // The first controller restarts the timer while the notification of its end is still going
        // round. The second one is notified after that and must report the state as it is now, not
        // the one that started the notification.
        first.SignalOnTimerStateChange.AddListener(state =>
        {
            if (state != TimerState.Running) first.StartTimer(60);
        });
        if (isRemoved) _timers.RemoveTimer("a");
        else Frame(2, seconds: 3);
        Assert.Equal((TimerState.Running, TimerState.Running), (first.State, last.State));
        Assert.InRange(last.GetRemainingTimeInSeconds(), 50, 60);
    }

    /// <param name="reaction">What a listener does when it is notified of a new timer. Two <see cref="TimerController"/> components follow
    /// this timer.</param>
    [Theory]
    [InlineData("removes the timer", "")]
    [InlineData("starts the timer anew", "30.00 Running")]
    [InlineData("lets the timer expire", "Expired")]
    [InlineData("switches the second controller off", "")]
    [InlineData("switches the second controller off when that controller tells the time", "60.00")]
    public void If_a_listener_changes_a_new_timer_the_next_listeners_are_notified_only_of_the_changed_state(string reaction, string reported)
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        TimerController first = new() { Timer = { TimerID = "a" } }, last = new() { Timer = { TimerID = "a" } };
        Scenes.Active.Add(new SceneObject("clocks") { first, last });
        Frame();
        Follow(last, Log);
        // This word is checked first because the last reaction also contains "off". That case logs
        // 60.00 without Running, since a controller reports the time before the state.
        if (reaction.Contains("tells")) last.SignalOnTimeChange.AddListener(_ => last.Enabled = false);
        else first.SignalOnTimerStateChange.AddOnce(_ =>
        {
            if (reaction.Contains("off")) last.Enabled = false;
            else if (reaction.Contains("expire")) _timers.SetAllExpired();
            else _timers.RemoveTimer("a");
            if (reaction.Contains("anew")) _timers.CreateTimer("a", 30);
        });
        _timers.CreateTimer("a", 60);
        Assert.Equal(reported, TakeLog());
        // 70 seconds run past the end of every timer here. A minus sign in the log would mean that
        // a controller went on to report negative time.
        Frame(70, seconds: 1);
        Assert.DoesNotContain("-", TakeLog());
    }

    [Fact]
    public void Two_timers_with_the_same_id_in_the_save_file_do_not_stop_other_timers()
    {
        _timers.CreateTimer("a", 5);
        _timers.CreateTimer("b", 8);
        // The duplicate goes straight into the list, because CreateTimer would return the existing
        // timer. It ends after 1 s, the others after 5 and 8, so three separate expiries must
        // appear, two of them with the same ID.
        _timers.TimeManagerSO.RunningTimers.Insert(0, new() { ID = "a", ExpireTicks = _timers.GetCurrentTicks() + TimeSpan.TicksPerSecond, Duration = 1 });
        _timers.Save();
        Frame(seconds: 0);
        Restart();
        Log.Clear();
        Open();
        Frame(10, seconds: 1);
        Assert.Equal("Expireda GlobalRefresh Expireda GlobalRefresh Expiredb GlobalRefresh", TakeLog());
    }

    /// <summary>
    /// Each letter in <paramref name="changes"/> changes one thing: the <see cref="TimerDisplay"/> is enabled (o) or disabled (x), its
    /// object is activated (a) or deactivated (i), and the view around it is shown (s) or hidden (h).
    /// </summary>
    [Theory]
    [InlineData(true, "", "")]
    [InlineData(true, "s", "00:58")]
    [InlineData(true, "xs", "")]
    [InlineData(true, "xso", "00:58")]
    [InlineData(true, "sxhs", "01:00")]
    [InlineData(true, "sxia", "01:00")]
    [InlineData(true, "sxioa", "00:58")]
    [InlineData(false, "", "00:58")]
    [InlineData(false, "x", "01:00")]
    [InlineData(false, "xiao", "00:58")]
    public void TimerDisplay_follows_its_timer_while_it_is_enabled_and_visible(bool isInView, string changes, string shown)
    {
        _timers.CreateTimer("a", 60);
        var timer = new TimerController { Timer = { TimerID = "a" } };
        Scenes.Active.Add(new SceneObject("clock") { timer });
        // A frame of zero seconds lets the controller start without using up time, so that the
        // display begins at exactly 01:00.
        Frame(seconds: 0);
        var (text, view) = (new Label(), new ParentViewBehaviour());
        var display = new TimerDisplay { TimeText = text, TimerController = timer, DisplayFormat = TimerDisplayFormat.Digital };
        var sceneObject = new SceneObject("time") { text, display };
        Scenes.Active.Add(isInView ? new SceneObject("view") { view, sceneObject } : sceneObject);
        foreach (char change in changes)
        {
            if (change is 'o' or 'x') display.Enabled = change == 'o';
            else if (change is 'a' or 'i') sceneObject.Active = change == 'a';
            else if (change == 's') view.OnShowView();
            else view.OnHideView();
        }
        // Two seconds pass after all changes. A display that follows the timer ends at 00:58, one
        // that was stopped after its first update keeps 01:00, and one that was never enabled and
        // visible at the same time stays empty.
        Frame(2, seconds: 1);
        Assert.Equal(shown, text.Text);
    }

    static void Follow(ITimerController controller, List<string> log)
    {
        controller.SignalOnTimerStateChange.AddListener(state => log.Add(state.ToString()));
        controller.SignalOnTimeChange.AddListener(seconds => log.Add(seconds.ToString("0.00", CultureInfo.InvariantCulture)));
    }

    [Fact]
    public void A_timer_controller_with_the_UpdateFrequency_0_reports_the_time_in_every_frame()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        _timers.CreateTimer("a", 60);
        var controller = new TimerController { Timer = { TimerID = "a", UpdateFrequency = 0 } };
        Follow(controller, Log);
        Scenes.Active.Add(new SceneObject("clock") { controller });
        // The controller starts in the first frame, after 0.1 s, and reports both time and state.
        // Later frames add only the time, as the state is unchanged.
        Frame(3);
        Assert.Equal("59.90 Running 59.80 59.70", TakeLog());
    }

    [Fact]
    public void A_timer_controller_reports_the_time_even_if_the_time_scale_is_0()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        Run.Clock.Scale = 0;
        var controller = new TimerController { Timer = { TimerID = "a" } };
        Follow(controller, Log);
        var sceneObject = Scenes.Active.Add(new SceneObject("clock") { controller });
        Frame();
        Assert.Equal("NotRunning", TakeLog());
        controller.StartTimer(60.5);
        Frame(5);
        // The start is reported at once. Without an UpdateFrequency of its own, the controller
        // reports again after three frames of 0.1 s, at 60.20, and the five frames are too few for
        // another report.
        Assert.Equal("60.50 Running 60.20", TakeLog());
        sceneObject.Active = false;
        controller.ExpireTimer();
        Frame(3);
        Assert.Equal("", TakeLog());
        sceneObject.Active = true;
        // The expiry was missed while the object was inactive. Activating it makes the controller
        // compare the state and report it immediately, without a frame.
        Assert.Equal("Expired", TakeLog());
        controller.StartTimer(0.45);
        Frame(6);
        controller.RemoveExpiredTimer();
        Assert.Equal("0.45 Running 0.15 Expired NotRunning", TakeLog());
    }

    /// <summary>Enabling the controller lets the timer expire. A listener of the timer then deactivates the controller's object.</summary>
    [Fact]
    public void A_timer_controller_that_is_disabled_while_being_enabled_stays_disabled()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        var controller = new TimerController { Timer = { TimerID = "a" } };
        var sceneObject = Scenes.Active.Add(new SceneObject("clock") { controller });
        Frame();
        sceneObject.Active = false;
        _timers.CreateTimer("a", 5);
        _timers.AddExpiredTimerListener("a", _ => sceneObject.Active = false);
        Follow(controller, Log);
        Time.Move(10);
        // The controller looks up its timer while being enabled, which expires it and runs the
        // listener above inside this assignment. The controller must then neither finish its start
        // nor report anything about the timer created next.
        sceneObject.Active = true;
        Assert.False(sceneObject.Active);
        _timers.CreateTimer("a", 60);
        Frame(5);
        Assert.Equal("", TakeLog());
    }

    /// <summary>
    /// Logs the calls of the two overridable methods next to the signals, so their order is
    /// visible: UpdateTime runs after the time signal, but OnStateChange runs before the state
    /// signal.
    /// </summary>
    sealed class Clock(List<string> log) : TimerController
    {
        protected override void OnStateChange(TimerState state) => log.Add("now " + state);
        protected override void UpdateTime() => log.Add("tick");
    }

    [Fact]
    public void A_subclass_of_TimerController_is_notified_when_the_state_or_the_remaining_time_of_its_timer_changes()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        _timers.CreateTimer("a", 60);
        var clock = new Clock(Log) { Timer = { TimerID = "a" } };
        Follow(clock, Log);
        Scenes.Active.Add(new SceneObject("clock") { clock });
        Frame(4);
        Assert.Equal("59.90 tick now Running Running 59.60 tick", TakeLog());
        Assert.Equal(_timers.GetCurrentDateTime(), clock.GetCurrentDateTime());
    }

    [Fact]
    public void TimerControllerInWindow_reports_changes_only_while_it_is_shown()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        var controller = new TimerControllerInWindow { Timer = { TimerID = "a" } };
        Follow(controller, Log);
        Scenes.Active.Add(new SceneObject("clock") { controller });
        // Nothing is reported for a timer created while the window is hidden. Showing it reports
        // the current time and state at once, and the removal after hiding is likewise reported
        // only when the window is shown again.
        _timers.CreateTimer("a", 60);
        controller.OnShowView();
        controller.OnHideView();
        _timers.RemoveTimer("a");
        Assert.Equal("60.00 Running", TakeLog());
        controller.OnShowView();
        Assert.Equal("NotRunning", TakeLog());
        controller.IsViewVisible = false;
    }

    /// <summary>
    /// Removes the timer from inside the notification, which changes the manager's timers while it
    /// is still informing listeners. It needs a TimerManager in the scene when it is called.
    /// </summary>
    sealed class Prize(List<string> log) : AConsumeSpecificTimerListener
    {
        protected override void OnConsume(TimerInfoSO timer)
        {
            log.Add("prize");
            TimerManager.Instance!.Tm.RemoveTimer(timer.ID);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnConsume_is_called_only_once_for_an_expired_timer_if_it_removes_the_timer(bool expiresWhileListening)
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        _timers.CreateTimer("a", 5);
        // The second timer ends at the same moment, so a further notification follows after the
        // prize was given. It must not lead to a second call for the removed timer.
        _timers.CreateTimer("other", 5);
        if (!expiresWhileListening) Time.Move(6);
        Scenes.Active.Add(new SceneObject("prize") { new Prize(Log) { TimerID = "a" } });
        Frame(2, seconds: 3);
        Assert.Equal("prize", TakeLog());
    }

    /// <summary>On a computer with a slow disk, the scene with the timer manager can open after the one with the main screen.</summary>
    [Fact]
    public void Controllers_and_listeners_that_are_enabled_before_the_timer_manager_exists_follow_their_timers_as_soon_as_it_does()
    {
        _timers.CreateTimer("a", 5);
        _timers.CreateTimer("b", 60);
        Restart();
        Log.Clear();
        TimerController running = new() { Timer = { TimerID = "b" } }, disabled = new() { Timer = { TimerID = "b" } };
        Follow(running, Log);
        Follow(disabled, Log);
        Scenes.Active.Add(new SceneObject("early") { running, disabled, new Prize(Log) { TimerID = "a" } });
        Frame();
        // Restarting or disabling a controller must work without a manager. The disabled one must
        // also stop waiting for it, or the log would contain a second "50.00 Running".
        running.RestartController();
        disabled.Enabled = false;
        Time.Move(9.9);
        Assert.Equal("", TakeLog());
        // The frame of 0.1 s and the jump of 9.9 s make 10 seconds: one timer is over and the
        // other has 50 left. All reports come during Open itself, without another frame.
        Open();
        Assert.Equal("Expireda GlobalRefresh 50.00 Running prize Disposeda", TakeLog());
    }

    sealed class Once(List<string> log) : AConsumeTimersListener
    {
        protected override void OnConsume(TimerInfoSO timer)
        {
            log.Add(timer.ID);
            Enabled = false;
        }
    }

    [Fact]
    public void A_timer_listener_that_disables_itself_is_not_notified_of_other_timers()
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        foreach (string id in (string[])["a", "b"]) _timers.CreateTimer(id, 5);
        _timers.CreateTimer("late", 20);
        Time.Move(6);
        Scenes.Active.Add(new SceneObject("once") { new Once(Log) });
        // Thirty seconds pass, so the late timer ends too. Neither the timer that was already
        // waiting beside the first nor one that expires afterwards may reach the disabled
        // listener.
        Frame(10, seconds: 3);
        Assert.Equal("a", TakeLog());
    }

    sealed class RemoveAll(List<string> log) : AConsumeTimersListener
    {
        protected override void OnConsume(TimerInfoSO timer)
        {
            log.Add(timer.ID);
            TimerManager.Instance!.Tm.ClearAllExpired();
        }
    }

    [Theory, InlineData(true), InlineData(false)]
    public void OnConsume_is_not_called_for_an_expired_timer_that_a_listener_has_already_removed(bool expiresWhileListening)
    {
        _timers.OnRefreshSignal.RemoveAllListeners();
        foreach (string id in (string[])["a", "b"]) _timers.CreateTimer(id, 5);
        if (!expiresWhileListening) Time.Move(6);
        Scenes.Active.Add(new SceneObject("listeners") { new RemoveAll(Log), new RemoveAll(Log) });
        Frame(2, seconds: 3);
        // Timers that end while someone listens are expired and reported one at a time, so
        // clearing after the first leaves the second to be reported later. If both had expired
        // before, the first call clears both, and the other listener gets neither.
        Assert.Equal(expiresWhileListening ? "a b" : "a", TakeLog());
    }

    [Fact]
    public void A_timer_of_less_than_a_millisecond_is_running_until_it_expires()
    {
        Time.Move(3600 - 0.0003); // from 12:00 to just before 13:00
        // Only 0.0003 s are left until 13:00. A duration rounded to whole milliseconds would be
        // zero, and the timer would never count as running.
        _timers.CreateTimer("a", (float)TimerUtils.GetSecondsToNextHour([13]));
        Assert.True(_timers.IsTimerRunning("a"));
        Time.Move(0.001);
        Assert.True(_timers.IsTimerExpired("a"));
    }

    /// <summary>The game's clock shows 12:00 UTC at the beginning of each test.</summary>
    [Theory]
    [InlineData(12, 0)]
    [InlineData(13, 1)]
    [InlineData(11, 23)]
    [InlineData(-5, 12)]
    [InlineData(30, 12)]
    public void GetExpirationDurationForUtcHour_returns_the_seconds_until_that_hour(int hour, double hours) =>
        Assert.Equal(hours * 3600, TimerUtils.GetExpirationDurationForUtcHour(hour));

    [Fact]
    public void SetActiveWhileTimerIsRunning_shows_objects_only_while_a_timer_runs_and_with_Active_false_only_while_no_timer_runs()
    {
        var screen = new ParentViewBehaviour();
        var timer = new TimerController { Timer = { TimerID = "refill" } };
        SceneObject countdown = new("countdown"), ready = new("ready");
        Scenes.Active.Add(new SceneObject("screen")
        {
            screen,
            timer,
            countdown,
            ready,
            new SetActiveWhileTimerIsRunning { TimerController = timer, ControlledObjects = [countdown] },
            new SetActiveWhileTimerIsRunning { TimerController = timer, ControlledObjects = [ready], Active = false },
        });
        screen.OnShowView();
        Frame();
        Assert.Equal((false, true), (countdown.Active, ready.Active));
        timer.StartTimer(5);
        // Both objects switch during StartTimer, before any frame. The default shows its objects
        // while the timer runs, and Active = false reverses this.
        Assert.Equal((true, false), (countdown.Active, ready.Active));
        Frame(6, seconds: 1);
        Assert.Equal((false, true), (countdown.Active, ready.Active));
    }
}
