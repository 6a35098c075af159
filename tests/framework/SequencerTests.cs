/*
 * Checks the order and timing in which an ISequencer plays actions on tracks, beside the queue and
 * in nested sequences, and how they react to pausing, killing, completing and resetting. Actions
 * write words to the log of the test, and Play adds a "|" after each frame, so an expected string
 * such as "a1 | a- |" shows what happened in which update. Tweens act on the shared field _value
 * instead. The expected numbers rest on a frame of 0.1 seconds at time scale 1. Each test gets its
 * sequencer from the constructor, which registers the service and looks it up.
 */
using System.Collections;

namespace Tests;

public class SequencerTests : GameTest
{
    /// <summary>An action that runs for <paramref name="count"/> updates. It logs each update and its own end.</summary>
    sealed class Steps(SequencerTests test, string name, int count) : ARoutineSequenceAction
    {
        /// <summary>
        /// Needs one update more than count to end: with a count of 2 the log is "a1 | a2 | a- |",
        /// because the loop is left only when the routine is resumed after its last yield.
        /// </summary>
        protected override IEnumerator RoutineMethod()
        {
            try
            {
                for (int i = 1; i <= count; i++)
                {
                    test.Log.Add(name + i);
                    yield return null;
                }
            }
            finally
            {
                // Stands in a finally block so that the end is also logged when the action is
                // killed and its routine is disposed before the loop is done.
                test.Log.Add(name + "-");
            }
        }
    }

    readonly ISequencer _sequencer;
    /// <summary>
    /// The target of the tweens made by Move. Two tweens that run at once write to the same field,
    /// so the later write counts.
    /// </summary>
    float _value;

    public SequencerTests()
    {
        // Registers the service twice, so all tests here also rely on a second registration doing
        // no harm. The frame after it comes before the lookup.
        Scenes.Active.Add(new SceneObject("services") { new RegisterISequencer(), new RegisterISequencer() });
        Frame();
        _sequencer = AGame.Service<ISequencer>()!;
    }

    /// <summary>
    /// Ends in the same update in which it starts, so several of these in a row appear before a
    /// single "|".
    /// </summary>
    CallbackSequenceAction Say(string word) => new(() => Log.Add(word));

    /// <summary>
    /// The linear ease makes the progress proportional to time, so values can be worked out:
    /// Move(1, 1) from 0 gains 0.1 with each update at time scale 1.
    /// </summary>
    Tween Move(float end, float seconds) => Tween.To(() => _value, value => _value = value, end, seconds).WithEase(Eases.Linear);

    /// <summary>
    /// Returns the log and empties it, so each call shows only what is new. Words logged between
    /// two calls, for example by Kill or Pause, stand before the first "|" of the next call.
    /// </summary>
    string Play(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Frame();
            Log.Add("|");
        }
        return TakeLog();
    }

    [Fact]
    public void Sequencer_actions_on_one_track_play_in_order_and_actions_on_different_tracks_play_in_parallel()
    {
        _sequencer.Append(new Steps(this, "a", 2), "pop_ups");
        _sequencer.Append(Say("b"), "pop_ups");
        _sequencer.Append(Say("c"), "pop_ups");
        _sequencer.Append(new Steps(this, "x", 3), "rewards.small");
        Assert.True(_sequencer.IsPlaying);
        // In the third update a ends, and b and c follow at once without losing a frame, while x
        // on the other track is still at its third step.
        Assert.Equal("a1 x1 | a2 x2 | a- b c x3 | x- |", Play(4));
        Assert.False(_sequencer.IsPlaying);
        // A track is removed when its last action has ended; the next Append to the same name sets
        // it up again.
        Assert.Null(_sequencer.GetTrackSequence("pop_ups"));

        _sequencer.Append(Say("again"), "pop_ups");
        Assert.Equal("again |", Play(1));
    }

    [Fact]
    public void A_prepended_sequencer_action_waits_for_the_playing_one_unless_afterPlayingAction_is_false()
    {
        _sequencer.Append(new Steps(this, "a", 2));
        _sequencer.Append(Say("last"));
        Play(1);
        _sequencer.Prepend(Say("second"));
        // Pushes in front of the running action, which is held back and later continues with a2
        // instead of starting again at a1.
        _sequencer.Prepend(new Steps(this, "now", 1), afterPlayingAction: false);
        Assert.Equal("now1 | now- a2 | a- second last |", Play(3));
    }

    [Fact]
    public void The_delay_of_a_sequencer_action_in_seconds_follows_the_time_scale_and_precedes_its_delay_in_frames()
    {
        _sequencer.Append(Say("a"));
        _sequencer.Append(new CallbackSequenceAction(() => Log.Add("b")) { Delay = 0.25f, FrameDelay = 1 });
        // Updates 2 to 4 add up to 0.3 seconds and use up the delay of 0.25, update 5 is the frame
        // delay, and b plays in update 6.
        Assert.Equal("a | | | | | b |", Play(6)); // the update that starts a queue does not count towards delays in seconds

        _sequencer.TimeScale = 2;
        _sequencer.Append(new CallbackSequenceAction(() => Log.Add("queued")) { Delay = 0.75f });
        _sequencer.AddSingleImmediate(new CallbackSequenceAction(() => Log.Add("beside")) { Delay = 0.75f });
        // At time scale 2 an update counts 0.2 seconds, so 0.75 seconds take four updates and the
        // action plays in the next one: update 5 beside the queue, and one later in the queue.
        Assert.Equal("| | | | beside | queued |", Play(6));
    }

    [Fact]
    public void Pausing_the_sequencer_pauses_queued_and_immediate_actions()
    {
        _sequencer.Append(new Steps(this, "a", 3), "pop_ups");
        _sequencer.AddSingleImmediate(new TweenSequenceAction(Move(1, 1)));
        Play(2);
        _sequencer.Pause(true);
        // Added during the pause, so it has to wait as well and plays only in the first update
        // after it.
        _sequencer.AddSingleImmediate(Say("beside"));
        float stopped = _value;
        Assert.InRange(stopped, 0.1f, 0.3f);
        Assert.Equal("| | |", Play(3));
        Assert.Equal(stopped, _value);
        Assert.True(_sequencer.IsPlaying);
        _sequencer.Pause(false);
        Assert.Equal("a3 beside | a- |", Play(2));
        // Two updates at 0.1 seconds each move the value by 0.2 from where it stopped; the three
        // paused frames must not count.
        Assert.Equal(stopped + 0.2f, _value, 0.001f);
    }

    [Theory]
    [InlineData("before", "y x a3 | a- b |")]
    [InlineData("last", "b a3 | a- |")]
    public void A_paused_sequencer_action_can_be_resumed_after_its_position_in_the_queue_has_changed(string change, string then)
    {
        var paused = new Steps(this, "a", 3);
        _sequencer.Append([paused, Say("b")], "pop_ups");
        Play(2);
        _sequencer.Pause(true);
        // As the first action is paused and not playing, the new ones go in front of it, and the
        // list keeps its order: y, x, then a.
        if (change == "before") _sequencer.Prepend([Say("y"), Say("x")], "pop_ups");
        else _sequencer.Append(paused, "pop_ups");
        Assert.Equal("|", Play(1));
        _sequencer.Pause(false);
        Assert.Equal(then, Play(2));
        Assert.False(_sequencer.IsPlaying);
    }

    [Fact]
    public void After_a_sequencer_action_that_throws_an_exception_the_next_action_plays()
    {
        _sequencer.Append(Say("a"), "pop_ups");
        var careless = new CallbackSequenceAction(() => throw new InvalidOperationException("no picture"));
        // A failing callback leads to OnKill, and this listener throws too, so the sequencer must
        // survive a second exception while it deals with the first.
        careless.OnKill += _ => throw new InvalidOperationException("no comfort");
        _sequencer.Append(careless, "pop_ups");
        _sequencer.Append(Say("b"), "pop_ups");
        _sequencer.AddSingleImmediate(Say("beside"));
        _sequencer.AddSingleImmediate(new CallbackSequenceAction(() => throw new InvalidOperationException("no sound")));
        // The failing actions write nothing, and b still plays in the same update as a.
        Assert.Equal("a b beside | |", Play(2));
        ExpectFault("no picture");
        ExpectFault("no comfort");
        ExpectFault("no sound");
    }

    [Fact]
    public void A_sequencer_track_plays_its_next_action_when_a_tween_has_ended_or_the_target_of_the_tween_is_destroyed()
    {
        _sequencer.TimeScale = 2;
        // the delay has no effect on a tween that is the first action of its sequencer track
        _sequencer.Append(new TweenSequenceAction(Move(1, 0.4f)) { Delay = 5 }, "pop_ups");
        _sequencer.Append(Say("a"), "pop_ups");
        // The first update starts the tween, and the next two add 0.2 seconds each at time scale
        // 2. It ends in update 3, where the next action follows at once.
        Assert.Equal("| | a |", Play(3));
        Assert.Equal(1, _value);

        var owner = Scenes.Active.Add(new SceneObject("owner"));
        // Nine seconds are far more than the test plays, so b can only get its turn because the
        // target is destroyed.
        _sequencer.Append(new TweenSequenceAction(Move(0, 9).WithTarget(owner)), "pop_ups");
        _sequencer.Append(Say("b"), "pop_ups");
        Play(1);
        owner.Destroy();
        Assert.Equal("| b |", Play(2));
    }

    [Fact]
    public void Killing_a_sequencer_action_stops_its_tween_at_the_current_value_or_at_the_final_one_if_complete_is_true()
    {
        TweenSequenceAction stopped = new(Move(1, 1)), ended = new(Move(5, 1));
        ended.OnComplete += _ => Log.Add("done");
        _sequencer.AddSingleImmediate(stopped);
        Play(2);
        float reached = _value;
        stopped.Kill();
        Play(1);
        Assert.Equal(reached, _value);
        // This action was not added to the sequencer. Killing it with complete still sets the
        // final value 5 and raises OnComplete without any update.
        ended.Kill(complete: true);
        Assert.Equal(5, _value);
        Assert.Equal("done", TakeLog());

        var call = Say("never");
        // Completed before it is queued and without callbacks, so "never" must not appear when its
        // sequence is played or killed.
        call.Complete(withCallbacks: false);
        var track = new Sequence();
        track.Append(new Steps(this, "a", 9));
        track.Append(call);
        _sequencer.Append(track);
        _sequencer.Append(Say("b"));
        Play(1);
        track.Kill();
        // Killing the sequence ends the routine after one of its nine steps, which logs "a-"
        // through its finally block, and b on the same track moves up.
        Assert.Equal("a- b |", Play(1));
    }

    [Fact]
    public void A_sequencer_action_can_be_reset_and_played_again_during_or_after_its_run()
    {
        var action = new TweenSequenceAction(Move(1, 1));
        _sequencer.AddSingleImmediate(action);
        Play(2);
        // Reset takes the action out of its current run, so it has to be added again below. The
        // value stays where the first tween had brought it.
        action.Reset(Move(0, 0.2f), delay: 0.15f);
        _sequencer.AddSingleImmediate(action);
        float from = _value;
        Play(2);
        // The new delay of 0.15 seconds covers two updates of 0.1, so the value has not moved yet.
        Assert.Equal(from, _value);
        Play(3);
        Assert.Equal(0, _value);
        Assert.False(action.IsActive);

        var steps = new Steps(this, "a", 1);
        for (int turn = 0; turn < 2; turn++)
        {
            _sequencer.AddSingleImmediate(steps);
            Assert.Equal("a1 | a- |", Play(2));
            // An action that has ended needs a reset before it can be played again; the second
            // turn must give the same log as the first.
            steps.Reset();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_listener_of_the_end_of_a_sequencer_action_can_reset_the_action_and_play_it_again(bool isQueued)
    {
        var action = new TweenSequenceAction(Move(1, 0.2f));
        action.OnDisposed += _ =>
        {
            // Restarts the action from within its own end event, while the sequencer is still busy
            // with removing it. The OnComplete listener is added after Reset, for the second run.
            action.Reset(Move(5, 0.2f));
            action.OnComplete += _ => Log.Add("again");
            Begin();
        };
        Begin();
        Assert.Contains("again", Play(6));
        // A third run would leave the action active, so this also shows that the OnDisposed
        // listener does not start it again after the second run.
        Assert.Equal((5, false), (_value, action.IsActive));

        // Used for the first start and for the restart by the listener, so both take the same way,
        // through the queue or beside it.
        void Begin()
        {
            if (isQueued) _sequencer.Append(action, "pop_ups");
            else _sequencer.AddSingleImmediate(action);
        }
    }

    [Fact]
    public void GraphicColorSequenceAction_changes_a_colour_gradually_or_at_once_if_its_duration_is_0()
    {
        var image = Scenes.Active.Add(new SceneObject("image")).Add<Image>();
        _sequencer.Append(new GraphicColorSequenceAction(image, Color.Black, 0.4f));
        Play(3);
        // The first of the three updates only starts the change; the other two cover 0.2 of 0.4
        // seconds, so red has gone half the way from 1 to 0.
        Assert.Equal(0.5f, image.Color.R, 0.001f);
        Play(2);
        Assert.Equal(Color.Black, image.Color);
        _sequencer.Append(new GraphicColorSequenceAction(image, Color.White, 0, disableOnComplete: true));
        Play(1);
        Assert.Equal((Color.White, false), (image.Color, image.Enabled));
    }

    [Fact]
    public void WaitForSequenceEnd_makes_a_routine_wait_until_all_actions_of_a_sequencer_track_have_ended()
    {
        // Keeps its track busy until IsFinished is set, so the test decides in which update the
        // wait ends.
        var waiting = new WaitingSequenceAction();
        _sequencer.Append(waiting, "pop_ups");
        var owner = Scenes.Active.Add(new SceneObject("owner")).Add<Image>();
        owner.StartRoutine(Wait("other"));
        // Nothing plays on the track "other", so the routine passes the wait as soon as it is
        // started, before any frame.
        Assert.Equal("other", TakeLog());
        owner.StartRoutine(Wait("pop_ups"));
        Assert.Equal("| |", Play(2));
        waiting.IsFinished = true;
        Assert.Equal("pop_ups |", Play(1));

        IEnumerator Wait(string track)
        {
            yield return new WaitForSequenceEnd(track);
            Log.Add(track);
        }
    }

    [Fact]
    public void WaitForSequenceEnd_can_wait_for_a_sequencer_that_is_registered_as_another_service()
    {
        var other = new Sequencer();
        AGame.RegisterService(other);
        // Never finishes, so "end" can only appear if the wait looks at the other sequencer and
        // not at this one.
        _sequencer.Append(new WaitingSequenceAction());
        other.Append(new Steps(this, "a", 1), "pop_ups");
        Scenes.Active.Add(new SceneObject("owner")).Add<Image>().StartRoutine(Wait());
        Assert.Equal("a1 | a- end |", Play(2));

        IEnumerator Wait()
        {
            yield return new WaitForSequenceEnd<Sequencer>();
            Log.Add("end");
        }
    }

    [Fact]
    public void A_queued_sequencer_action_is_found_by_each_of_its_ids_on_any_track()
    {
        var banner = Say("banner");
        (banner.ID, banner.StringID, banner.ObjectID) = (7, "banner", this);
        _sequencer.Append(banner, "pop_ups.small");
        Assert.Same(banner, _sequencer.GetSequenceAction(7));
        Assert.Same(banner, _sequencer.GetSequenceAction("banner"));
        Assert.Same(banner, _sequencer.GetSequenceAction(this));

        var nested = new Sequence();
        nested.Append(new WaitingSequenceAction { ID = 8 });
        _sequencer.Append(nested);
        // An action inside a nested Sequence is found only with recursive: true, whereas the one
        // on the dotted track above is found without it.
        Assert.Null(_sequencer.GetSequenceAction(8));
        Assert.NotNull(_sequencer.GetSequenceAction(8, recursive: true));
    }

    [Fact]
    public void Sequencer_actions_raise_OnKill_if_their_sequence_is_killed_but_not_if_it_is_completed()
    {
        foreach (bool isKilled in (bool[])[false, true])
        {
            var track = new Sequence();
            track.Append([Listened("a"), Listened("b")]);
            _sequencer.Append(track);
            Play(1);
            if (isKilled) track.Kill();
            else track.Complete();
            // Completing runs the waiting callbacks in spite of their delay, while killing skips
            // them and raises OnKill for both actions.
            Assert.Equal(isKilled ? "a killed b killed |" : "a b |", Play(1));
        }

        CallbackSequenceAction Listened(string name)
        {
            var action = Say(name);
            // Long enough that neither action plays by itself during the test; whatever is logged
            // comes from Kill or Complete.
            action.Delay = 9;
            action.OnKill += _ => Log.Add(name + " killed");
            return action;
        }
    }

    [Theory]
    [InlineData(true, "|")]
    [InlineData(false, "more |")]
    public void A_sequencer_plays_new_actions_after_its_whole_queue_was_killed_or_completed(bool isKilled, string then)
    {
        var all = ((Sequencer)_sequencer).MainSequence;
        _sequencer.Append(new WaitingSequenceAction(), "pop_ups");
        // Adds an action to the queue from inside it. If the queue is completed, this callback
        // runs while the queue is being emptied, and "more" must survive and play in the next
        // update. If the queue is killed, the callback does not run.
        _sequencer.Append(() => _sequencer.Append(Say("more"), "pop_ups"), track: "pop_ups");
        Play(1);
        if (isKilled) all.Kill();
        else all.Complete();
        Assert.Equal(then, Play(1));
        Assert.False(_sequencer.IsPlaying);
        _sequencer.Append(Say("again"), "pop_ups");
        Assert.Equal("again |", Play(1));
    }

    [Fact]
    public void A_sequencer_action_that_is_reset_waits_for_its_frame_delay_again()
    {
        var action = new CallbackSequenceAction(() => Log.Add("now")) { FrameDelay = 2 };
        for (int turn = 0; turn < 2; turn++)
        {
            _sequencer.AddSingleImmediate(action);
            Assert.Equal("| | now |", Play(3));
            // Reset must restore the full count: without that, the second turn would log "now"
            // before the third update.
            Assert.True(action.Reset());
        }
    }

    [Fact]
    public void Removing_immediate_sequencer_actions_during_an_update_does_not_affect_other_actions()
    {
        var first = Say("first");
        _sequencer.AddSingleImmediate(first);
        _sequencer.AddSingleImmediate(Say("second"));
        // Assigned first because the callback refers to the variable that holds its own action.
        CallbackSequenceAction leaving = null!;
        leaving = new(() =>
        {
            _sequencer.RemoveSingleImmediate(first);
            _sequencer.RemoveSingleImmediate(leaving);
            throw new InvalidOperationException("gone");
        });
        _sequencer.AddSingleImmediate(leaving);
        // The action added last removes the first one before it has had its turn, so "first" is
        // missing. It also removes itself and then throws, and "second" must still play exactly
        // once.
        Assert.Equal("second | |", Play(2));
        ExpectFault("gone");
    }

    [Fact]
    public void In_a_Sequence_CompleteOnlyPlayingSequences_completes_the_current_action_and_parallel_queues_but_not_the_waiting_actions()
    {
        var sequence = new Sequence { StringID = "all" };
        // The endless second action keeps the main queue alive after the tween is completed, so
        // the test can tell completing the current action from completing the queue.
        sequence.Prepend(new ASequenceAction[] { new TweenSequenceAction(Move(1, 9)), new WaitingSequenceAction() });
        var last = Say("last");
        sequence.Append([new TweenSequenceAction(Move(2, 9)), last], "pop_ups.small");
        // The path lists the StringID of the sequence and the parts of the track name; the action
        // has no ID of its own and appears as a dash.
        Assert.Equal("all.pop_ups.small.-", last.PrintTrackPath());
        _sequencer.Append(sequence);
        Play(2);
        sequence.CompleteOnlyPlayingSequences();
        // Both tweens are set to their ends, the main one to 1 and then the one on the track to 2.
        // The action "last" was only waiting, so it is not completed here but plays in the next
        // update.
        Assert.Equal(2, _value);
        Assert.Equal("last |", Play(1));
        Assert.False(sequence.ContainsTrackSequence("pop_ups"));
        Assert.True(_sequencer.IsPlaying);
    }

    [Fact]
    public void A_parallel_sequence_lasts_as_long_as_its_longest_action()
    {
        var together = new Sequence { RunActionsInParallel = true };
        together.Append(new Steps(this, "a", 1));
        together.Append(new Steps(this, "b", 2));
        together.Append(new Steps(this, "c", 1));
        _sequencer.Append(together);
        _sequencer.Append(Say("after"));
        // The sequence ends with b, its longest action, and "after" follows in that same update.
        Assert.Equal("a1 b1 c1 | a- b2 c- | b- after |", Play(3));
    }

    [Fact]
    public void Removing_an_action_from_a_parallel_sequence_does_not_update_other_actions_twice()
    {
        var together = new Sequence { RunActionsInParallel = true };
        var leaving = new WaitingSequenceAction();
        // Removes the action while the sequence is going through its list, between a and b. A slip
        // in the position would give b a second step in one update, or none.
        leaving.OnPlay += _ => together.RemoveAction(leaving);
        together.Append([new Steps(this, "a", 2), leaving, new Steps(this, "b", 2)]);
        _sequencer.Append(together);
        Assert.Equal("a1 b1 | a2 b2 |", Play(2));
    }

    [Fact]
    public void A_sequencer_action_raises_events_when_it_is_played_or_paused_or_completed_or_killed_or_disposed()
    {
        WaitingSequenceAction played = new(), killed = new();
        foreach (var action in (ASequenceAction[])[played, killed])
        {
            action.OnPlay += _ => Log.Add("play");
            action.OnPause += _ => Log.Add("pause");
            action.OnComplete += _ => Log.Add("complete");
            action.OnKill += _ => Log.Add("kill");
            action.OnDisposed += _ => Log.Add("end");
        }
        _sequencer.Append(played);
        Play(1);
        _sequencer.Pause(true);
        _sequencer.Pause(false);
        played.IsFinished = true;
        _sequencer.Append(killed);
        // "pause play" was logged by the two Pause calls before the frame. In the frame the first
        // action completes and is disposed, and the second one starts at once.
        Assert.Equal("pause play complete end play |", Play(1));
        killed.Kill();
        // The second call has no effect: the expected log contains "kill end" only once.
        killed.Kill();
        Assert.Equal("kill end", TakeLog());
    }
}
