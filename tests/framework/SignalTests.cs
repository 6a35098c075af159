/*
 * Checks which listeners a signal calls, in which order, and what happens if listeners change the
 * signal, throw or consume it. The listeners write to Log, and TakeLog returns the entries since
 * the last call as one string, so each comparison covers both the order and the number of calls.
 */
namespace Tests;

public class SignalTests : GameTest
{
    [Fact]
    public void A_signal_listener_added_twice_is_called_once_and_before_one_time_listeners()
    {
        var signal = new Signal<int>();
        void Always(int n) => Log.Add($"always {n}");
        void Once(int n)
        {
            Log.Add($"once {n}");
            // Adding itself again during a dispatch takes effect only at the next one; "once" is
            // therefore logged once per dispatch instead of repeating endlessly.
            signal.AddOnce(Once);
        }
        signal.AddOnce(Once);
        signal.AddListener(Always);
        signal.AddListener(Always);
        signal.AddListener((sender, arguments) => Log.Add($"any {sender == signal} {arguments[0]}"));
        // Has no effect on a listener that was added with AddOnce: "once 1" is still logged.
        signal.RemoveListener(Once);
        signal.Dispatch(1);
        Assert.Equal("always 1 once 1 any True 1", TakeLog());
        signal.Dispatch(2);
        Assert.Equal("always 2 once 2 any True 2", TakeLog());
        ((BaseSignal)signal).Dispatch([3]);
        // A dispatch through the base type with an argument array reaches only the listener that
        // takes the sender and the arguments, not the typed ones.
        Assert.Equal("any True 3", TakeLog());
        signal.RemoveAllListeners();
        signal.Dispatch(3);
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void An_exception_in_a_signal_listener_is_reported_and_the_other_listeners_are_still_called()
    {
        var signal = new Signal<string, int>();
        // The handler runs at the moment of the exception, so "broken" comes before the entry of
        // the second listener.
        BaseSignal.OnExceptionEvent += e => Log.Add(e.Message);
        signal.AddListener((_, _) => throw new InvalidOperationException("broken"));
        signal.AddListener((word, n) => Log.Add(word + n));
        signal.Dispatch("coins", 5);
        Assert.Equal("broken coins5", TakeLog());
        ExpectFault("broken");
    }

    [Fact]
    public void All_listeners_of_a_signal_can_be_removed_together_and_restored()
    {
        var signal = new Signal<int>();
        Assert.Null(signal.Listener);
        signal.AddListener(n => Log.Add($"a{n}"));
        signal.AddListener(n => Log.Add($"b{n}"));
        // Delegates are immutable, so this keeps both listeners after the property is set to null.
        var both = signal.Listener;
        signal.Listener = null;
        signal.Dispatch(1);
        signal.Listener = both + (n => Log.Add($"c{n}"));
        signal.Dispatch(2);
        Assert.Equal("a2 b2 c2", TakeLog());
        Assert.Equal([typeof(int)], signal.GetTypes());
    }

    [Fact]
    public void ConsumableSignal_stops_at_the_first_listener_that_returns_true()
    {
        var signal = new ConsumableSignal();
        bool takes = false;
        bool Early()
        {
            Log.Add("early");
            // Late is still called in the running dispatch, because a removal applies from the
            // next dispatch on.
            signal.RemoveListener(Late);
            return takes;
        }
        bool Late()
        {
            Log.Add("late");
            return false;
        }
        signal.AddListener(Late, 100);
        signal.AddListener(Early, 5);
        // Priority 5 belongs to Early already, so this listener is not added; if it were, its
        // exception would show up.
        signal.AddListener(() => throw new InvalidOperationException("The priority was taken."), 5);
        // Called only when no listener with a priority returned true.
        signal.AddListener((_, _) => Log.Add("nobody"));
        Assert.False(signal.Dispatch());
        Assert.Equal("early late nobody", TakeLog());
        takes = true;
        // Lower numbers are called first, so Late now runs before Early, returns false and lets
        // the dispatch go on to Early, which ends it.
        signal.AddListener(Late, 1);
        Assert.True(signal.Dispatch());
        Assert.Equal("late early", TakeLog());
    }
}
