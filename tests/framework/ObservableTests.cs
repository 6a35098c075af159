/*
 * Checks values that report their changes: plain observables, observables that wrap a property,
 * observers that watch them, and variable assets. Handlers write each change as "old>new" into the
 * log, and TakeLog hands it over and empties it, so one string proves the number, order and
 * content of the notifications.
 */
using Newtonsoft.Json;

namespace Tests;

public class ObservableTests : GameTest
{
    void LogChange<T>(T value, T previous) => Log.Add($"{previous}>{value}");

    [Fact]
    public void An_observable_ignores_equal_values_and_is_modified_in_place_by_operators()
    {
        var coins = new OInt(3);
        coins.OnChange += LogChange;
        coins.Value = 3;
        coins.Value = 4;
        // The second reference shows that operators change the object in place: even the plain
        // division at the end writes 10 / 2 = 5 into it and returns the same instance.
        var same = coins;
        coins += 5;
        coins++;
        Assert.Same(same, coins / 2);
        coins.ForceNotify();
        Assert.Equal("3>4 4>9 9>10 10>5 5>5", TakeLog());
        // NaN is unequal to itself under ==, so a comparison with that operator would report a
        // change here; none may appear.
        var heat = new ODouble(double.NaN, LogChange);
        heat.Value = double.NaN;
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void An_observable_that_wraps_a_property_reports_all_assignments_and_rejects_new_ones_after_its_disposal()
    {
        int level = 3;
        // The value lives in the local variable. Unlike a plain observable, this one reports the
        // assignment of an equal value too, as "3>3".
        var observable = new OPInt(() => level, value => level = value);
        observable.OnChange += LogChange;
        observable.Value = 3;
        observable++;
        Assert.Equal("3>3 3>4", TakeLog());
        observable.Dispose();
        // Disposal leaves the wrapped variable at 4 but cuts access: reading is refused with
        // false, and assigning throws.
        Assert.Equal((4, true, false), (level, observable.IsDisposed, observable.TryGetValue(out _)));
        Assert.Throws<InvalidOperationException>(() => observable.Value = 1);
    }

    [Fact]
    public void An_observable_is_saved_as_JSON_and_restored()
    {
        string text = JsonConvert.SerializeObject(new OBool(true));
        // Only the value is saved, under the short name "V"; renaming it would make existing saved
        // text unreadable.
        Assert.Equal("""{"V":true}""", text);
        Assert.True(JsonConvert.DeserializeObject<OBool>(text)!.Value);
    }

    sealed class Toggle : ObserverBehaviour<bool>
    {
        public int Changes;

        protected override void OnValueChanged(bool newValue, bool oldValue) => Changes++;
    }

    [Fact]
    public void An_observer_watches_one_observable_at_a_time()
    {
        var (first, second, toggle) = (new OBool(), new OBool(), new Toggle());
        toggle.Observe(first);
        // Observing the same object again must not subscribe twice, or the single change below
        // would count as two.
        toggle.Observe(first);
        Assert.True(toggle.TrySetObservedValue(true));
        Assert.Equal((true, 1), (first.Value, toggle.Changes));
        // Switching drops the first observable, so its next change is not counted; only the change
        // of the second raises the count to 2.
        toggle.Observe(second);
        first.Value = false;
        second.Value = true;
        Assert.Equal(2, toggle.Changes);
        // Assigning to a disposed OBool does not throw, but the observer is no longer told and has
        // no value to give.
        second.Dispose();
        second.Value = true;
        Assert.False(toggle.TryGetObservedValue(out bool value));
        Assert.Equal((false, 2), (value, toggle.Changes));
    }

    [Fact]
    public void An_IntVariable_asset_starts_with_its_initial_value_and_notifies_listeners_of_changes()
    {
        IntVariable variable = new Asset<IntVariable>(() => new() { InitialValue = 5 });
        void LogTypedChange(AVariable<int> source, int old) => Log.Add($"{old}>{source.Value}");
        variable.RegisterAutoUpdate(LogTypedChange);
        // Each registration calls the handler at once, giving "5>5" twice. The second one adds no
        // second listener, so the change to 7 is logged only once by this handler.
        variable.RegisterAutoUpdate(LogTypedChange);
        variable.OnChanged += changed => Log.Add(changed.ToString("000"));
        // The variable already holds its initial value 5, so this assignment reports nothing.
        variable.Value = 5;
        variable.SetValue(7);
        variable.ForceUpdate();
        // The float is not converted, although 1 would fit an int; the type has to match.
        Assert.Throws<InvalidCastException>(() => variable.SetValue(1f));
        Assert.Equal("5>5 5>5 5>7 007 7>7 007", TakeLog());
    }

    [Fact]
    public void ToString_formats_a_FloatVariable_with_two_decimals_by_default_and_a_BoolVariable_as_True_or_False()
    {
        var number = new FloatVariable { Value = 2.5f };
        Assert.Equal(("2.50", "2.5"), (number.ToString(), number.ToString("0.0")));
        // The number format is ignored, since a bool has no digits to format.
        Assert.Equal("True", new BoolVariable { Value = true }.ToString("0.0"));
        Assert.Equal("[L: 1 ] [U: 3 ]", new FloatRangeVariable { Value = new(1, 3) }.ToString());
    }
}
