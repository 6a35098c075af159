/*
 * Checks the order in which an EventAggregator calls its handlers, and what happens when handlers
 * change registrations, trigger again, throw or stop an event. LoggingHandler builds handlers that
 * write a word to Log, Add registers them on _bus, and Trigger raises a new Merged event and hands
 * back the logged words, so an expected string such as "high once new old" is the call order
 * itself. TakeLog also empties the log, which lets a test compare several events in turn. The last
 * test uses the bus of a running game instead of _bus.
 */
using System.Collections;

namespace Tests;

public class EventTests : GameTest
{
    class Merged : IEvent
    {
        /// <summary>
        /// Counts calls per event object, so a handler can tell a nested or repeated call with the
        /// same object from the first one.
        /// </summary>
        public int Seen;
    }

    sealed class MergedTwice : Merged;

    readonly EventAggregator _bus = new();

    /// <summary>
    /// Each call returns a distinct delegate, even for the same word, so a test that wants to
    /// unregister a handler must keep the returned one. The word is logged before `then` runs, so
    /// words from a nested trigger come after it, and a handler that throws is still logged.
    /// </summary>
    Action<Merged> LoggingHandler(string word, Action<Merged>? then = null) => evt =>
    {
        Log.Add(word);
        then?.Invoke(evt);
    };

    void Add(string word, HandlerPriority priority = HandlerPriority.Normal, Action<Merged>? then = null) =>
        _bus.Register(LoggingHandler(word, then), priority);

    string Trigger()
    {
        _bus.Trigger(new Merged());
        return TakeLog();
    }

    [Fact]
    public void Event_handlers_of_high_priority_are_called_first_and_newer_ones_before_older_ones()
    {
        Add("old");
        Add("new");
        // Without a priority argument this counts as normal: "once" follows "high" but precedes
        // "new", being the newest normal handler. It is gone by the second event, which leaves
        // three.
        _bus.RegisterOnce(LoggingHandler("once"));
        Add("high", HandlerPriority.High);
        Assert.Equal("high once new old", Trigger());
        Assert.Equal("high new old", Trigger());
        Assert.Equal(3, _bus.GetNumberOfHandlers());
    }

    [Fact]
    public void Unregistering_an_event_handler_removes_one_registration_of_each_priority()
    {
        var handler = LoggingHandler("a");
        _bus.Register(handler);
        _bus.Register(handler);
        _bus.Register(handler, HandlerPriority.High);
        // Of two normal registrations and one high one, a normal and the high one go. The
        // remaining normal registration gives a single "a".
        _bus.Unregister(handler);
        Assert.Equal("a", Trigger());
    }

    [Fact]
    public void An_event_handler_can_add_and_remove_handlers_for_the_current_event_only_at_lower_priorities_than_its_own()
    {
        var (older, normal) = (LoggingHandler("older"), LoggingHandler("normal"));
        _bus.Register(older, HandlerPriority.High);
        _bus.Register(normal);
        // "change" is newer than "older" and so runs first. Its changes at high priority come too
        // late for this event: "older" still runs and "joined high" does not. The normal handlers
        // have not been reached yet, so "normal" is dropped and "joined" is called.
        _bus.RegisterOnce(LoggingHandler("change", _ =>
        {
            _bus.Unregister(older);
            // Unregistering a handler that is already gone has no effect and must not throw.
            _bus.Unregister(older);
            _bus.Unregister(normal);
            Add("joined high", HandlerPriority.High);
            Add("joined");
        }), HandlerPriority.High);
        Assert.Equal("change older joined", Trigger());
        Assert.Equal("joined high joined", Trigger());
    }

    [Fact]
    public void An_event_handler_can_trigger_the_same_event_again_and_the_first_event_still_reaches_the_remaining_handlers()
    {
        var gone = LoggingHandler("gone");
        _bus.Register(gone);
        _bus.RegisterOnce(LoggingHandler("once"));
        // The order is outer, once, gone. The nested event logs "outer once gone" and uses up
        // "once", and then "gone" is unregistered. Back in the first event "once" is skipped, but
        // "gone" is still called, since it has the same priority as the handler that removed it.
        Add("outer", then: evt =>
        {
            if (evt.Seen++ > 0) return;
            _bus.Trigger(evt);
            _bus.Unregister(gone);
        });
        Assert.Equal("outer outer once gone gone", Trigger());
        Assert.Equal("outer outer", Trigger());
    }

    /// <summary>
    /// Each letter of <paramref name="steps"/> is something that the handler does during its first call: t triggers the same event again, r
    /// registers the handler once more, u unregisters it, and f throws an exception. In <paramref name="calls"/>, a bar separates the calls
    /// of the first event from those of the second one.
    /// </summary>
    [Theory]
    [InlineData("t", "once |")]
    [InlineData("rt", "once once |")]
    [InlineData("ru", "once |")]
    [InlineData("f", "once | once")]
    [InlineData("uf", "once |")]
    public void A_one_time_event_handler_is_called_again_only_if_it_throws_an_exception_or_registers_itself_again(string steps, string calls)
    {
        // Declared before it is assigned because the lambda refers to its own delegate; the
        // variable is read only when the handler runs.
        Action<Merged> handler = null!;
        handler = LoggingHandler("once", evt =>
        {
            // Both events below share one Merged object, so the steps run only in the very first
            // call. With "rt" the nested call is made by the new registration and just logs,
            // giving "once once |".
            if (evt.Seen++ > 0) return;
            foreach (char step in steps)
            {
                if (step == 't') _bus.Trigger(evt);
                else if (step == 'r') _bus.RegisterOnce(handler);
                else if (step == 'u') _bus.Unregister(handler);
                else throw new InvalidOperationException("failed");
            }
        });
        _bus.RegisterOnce(handler);
        var merged = new Merged();
        // An exception is expected exactly when the steps contain f. It keeps the handler
        // registered for the second event, unless the handler unregistered itself before throwing,
        // as in "uf".
        Assert.Equal(steps.Contains('f'), SafeCall.Catch(() => _bus.Trigger(merged)) != null);
        Log.Add("|");
        _bus.Trigger(merged);
        Assert.Equal(calls, TakeLog());
        Assert.Equal(0, _bus.GetNumberOfHandlers());
    }

    [Theory]
    [InlineData(false, "high")]
    [InlineData(true, "high normal")]
    public void The_first_exception_of_the_handlers_reaches_the_code_that_triggered_the_event(bool delay, string called)
    {
        // Even with the delay, the exception of "high" skips "never", the older handler of the
        // same priority. The delay only lets lower priorities run, and "first" is thrown at the
        // end although "normal" throws "second" after it.
        _bus.DelayExceptionsOnTrigger = delay;
        var normal = LoggingHandler("normal", _ => throw new InvalidOperationException("second"));
        Add("never", HandlerPriority.High);
        Add("high", HandlerPriority.High, _ => throw new InvalidOperationException("first"));
        _bus.Register(normal);
        // Trigger throws before it reaches TakeLog, so the words are still in the log for the next
        // line.
        Assert.Equal("first", Assert.Throws<InvalidOperationException>(Trigger).Message);
        Assert.Equal(called, TakeLog());
        _bus.Unregister(normal);
        Assert.Equal(2, _bus.GetNumberOfHandlers());
    }

    [Fact]
    public void StopPropagation_skips_event_handlers_of_lower_priority_and_StopPropagationImmediately_skips_all_remaining_handlers()
    {
        bool immediately = false;
        Add("normal");
        Add("older", HandlerPriority.High);
        Add("stop", HandlerPriority.High, evt =>
        {
            if (immediately) _bus.StopPropagationImmediately(evt);
            else _bus.StopPropagation(evt);
        });
        Assert.Equal("stop older", Trigger());
        immediately = true;
        Assert.Equal("stop", Trigger());
        // Switching back shows that an immediate stop affects only its own event: "older" is
        // called again.
        immediately = false;
        Assert.Equal("stop older", Trigger());
    }

    [Fact]
    public void Handlers_of_a_base_class_receive_an_event_only_if_it_is_triggered_with_TriggerAs()
    {
        Add("merged", then: evt => evt.Seen++);
        _bus.Trigger(new MergedTwice());
        Assert.Equal("", TakeLog());
        var evt = new MergedTwice();
        _bus.TriggerAs<Merged>(evt);
        Assert.Equal(1, evt.Seen);

        // The one-time handler is newer and therefore reads Seen before the "merged" handler
        // increments it. It reads 0 in the first event and 1 in the second, so triggering by type
        // reuses the event object without resetting its fields.
        int seen = 0;
        _bus.RegisterOnce<Merged>(pooled => seen = pooled.Seen);
        _bus.Trigger(typeof(Merged));
        _bus.RegisterOnce<Merged>(pooled => seen = pooled.Seen);
        _bus.Trigger(typeof(Merged));
        Assert.Equal(1, seen);
    }

    [Fact]
    public void A_routine_can_wait_for_the_next_event_of_a_certain_class()
    {
        AGame.SetRoot(() => new UnitorGame());
        var bus = UnitorGame.EventAggregator!;
        IEnumerator Wait()
        {
            yield return new WaitForEvent<Merged>();
            Log.Add("merged");
        }
        AGame.Instance!.StartRoutine(Wait());
        // Lets the routine start and reach its wait; an event triggered before that would be
        // missed.
        Frame(2);
        Assert.Equal("", TakeLog());
        bus.Trigger(new Merged());
        Frame();
        Assert.Equal("merged", TakeLog());
        // The wait leaves no handler behind on the bus once it is over.
        Assert.Equal(0, bus.GetNumberOfHandlers());
    }
}
