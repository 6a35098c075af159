using System.Collections;

namespace Tests;

public class EventTests : GameTest
{
    class Merged : IEvent
    {
        public int Seen;
    }

    sealed class MergedTwice : Merged;

    readonly EventAggregator _bus = new();

    Action<Merged> Say(string word, Action<Merged>? also = null) => evt =>
    {
        Log.Add(word);
        also?.Invoke(evt);
    };

    void Add(string word, HandlerPriority priority = HandlerPriority.Normal, Action<Merged>? also = null) =>
        _bus.Register(Say(word, also), priority);

    string Trigger()
    {
        _bus.Trigger(new Merged());
        return TakeLog();
    }

    [Fact]
    public void High_comes_first_and_the_newest_first_within_a_priority()
    {
        Add("old");
        Add("new");
        _bus.RegisterOnce(Say("once"));
        Add("high", HandlerPriority.High);
        Assert.Equal("high once new old", Trigger());
        Assert.Equal("high new old", Trigger());
        Assert.Equal(3, _bus.GetNumberOfHandlers());
    }

    [Fact]
    public void One_unregistration_takes_back_one_registration_of_each_priority()
    {
        var handler = Say("a");
        _bus.Register(handler);
        _bus.Register(handler);
        _bus.Register(handler, HandlerPriority.High);
        _bus.Unregister(handler);
        Assert.Equal("a", Trigger());
    }

    [Fact]
    public void A_change_during_a_trigger_counts_where_the_trigger_has_not_been()
    {
        var (older, normal) = (Say("older"), Say("normal"));
        _bus.Register(older, HandlerPriority.High);
        _bus.Register(normal);
        _bus.RegisterOnce(Say("change", _ =>
        {
            _bus.Unregister(older);
            _bus.Unregister(older);
            _bus.Unregister(normal);
            Add("joined high", HandlerPriority.High);
            Add("joined");
        }), HandlerPriority.High);
        Assert.Equal("change older joined", Trigger());
        Assert.Equal("joined high joined", Trigger());
    }

    [Fact]
    public void A_trigger_inside_a_trigger_disturbs_neither()
    {
        var gone = Say("gone");
        _bus.Register(gone);
        _bus.RegisterOnce(Say("once"));
        Add("outer", also: evt =>
        {
            if (evt.Seen++ > 0) return;
            _bus.Trigger(evt);
            _bus.Unregister(gone);
        });
        Assert.Equal("outer outer once gone gone", Trigger());
        Assert.Equal("outer outer", Trigger());
    }

    /// <summary>Each letter is a step within the call: t triggers the same event, r registers once more, u unregisters, f fails.</summary>
    [Theory]
    [InlineData("t", "once |")]
    [InlineData("rt", "once once |")]
    [InlineData("ru", "once |")]
    [InlineData("f", "once | once")]
    [InlineData("uf", "once |")]
    public void Who_hears_one_event_only_can_do_everything_meanwhile(string steps, string heard)
    {
        Action<Merged> handler = null!;
        handler = Say("once", evt =>
        {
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
        Assert.Equal(steps.Contains('f'), SafeCall.Catch(() => _bus.Trigger(merged)) != null);
        Log.Add("|");
        _bus.Trigger(merged);
        Assert.Equal(heard, TakeLog());
        Assert.Equal(0, _bus.GetNumberOfHandlers());
    }

    [Theory]
    [InlineData(false, "high")]
    [InlineData(true, "high normal")]
    public void The_caller_gets_the_first_exception(bool delay, string called)
    {
        _bus.DelayExceptionsOnTrigger = delay;
        var normal = Say("normal", _ => throw new InvalidOperationException("second"));
        Add("never", HandlerPriority.High);
        Add("high", HandlerPriority.High, _ => throw new InvalidOperationException("first"));
        _bus.Register(normal);
        Assert.Equal("first", Assert.Throws<InvalidOperationException>(Trigger).Message);
        Assert.Equal(called, TakeLog());
        _bus.Unregister(normal);
        Assert.Equal(2, _bus.GetNumberOfHandlers());
    }

    [Fact]
    public void A_stopped_event_goes_no_further_but_the_next_one_does()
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
        immediately = false;
        Assert.Equal("stop older", Trigger());
    }

    [Fact]
    public void An_event_reaches_the_handlers_of_exactly_its_type()
    {
        Add("merged", also: evt => evt.Seen++);
        _bus.Trigger(new MergedTwice());
        Assert.Equal("", TakeLog());
        var evt = new MergedTwice();
        _bus.TriggerAs<Merged>(evt);
        Assert.Equal(1, evt.Seen);

        int seen = 0;
        _bus.RegisterOnce<Merged>(pooled => seen = pooled.Seen);
        _bus.Trigger(typeof(Merged));
        _bus.RegisterOnce<Merged>(pooled => seen = pooled.Seen);
        _bus.Trigger(typeof(Merged));
        Assert.Equal(1, seen);
    }

    [Fact]
    public void A_routine_waits_for_the_next_event_on_the_games_bus()
    {
        AGame.SetRoot(() => new UnitorGame());
        var bus = UnitorGame.EventAggregator!;
        IEnumerator Wait()
        {
            yield return new WaitForEvent<Merged>();
            Log.Add("merged");
        }
        AGame.Instance!.StartRoutine(Wait());
        Frame(2);
        Assert.Equal("", TakeLog());
        bus.Trigger(new Merged());
        Frame();
        Assert.Equal("merged", TakeLog());
        Assert.Equal(0, bus.GetNumberOfHandlers());
    }
}
