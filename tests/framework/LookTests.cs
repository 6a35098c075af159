/*
 * Checks the components that change how scene objects look: toggles that apply presets, behaviours
 * that pick among named states, and followers that drive a toggle from a setting, variable, shared
 * state or condition. xUnit builds a new instance for each test, so the constructor's small scene
 * and the fields that point into it start fresh. A test sets a state and then reads the affected
 * property straight from those fields. Followers and state behaviours take effect when they are
 * added to an object in the scene, so they are fully configured first.
 */
using System.Numerics;

namespace Tests;

public class LookTests : GameTest
{
    /// <summary>
    /// Evaluate returns whatever the test last put in Holds, so the test can change the answer
    /// between two showings and see when it is asked for.
    /// </summary>
    sealed class Switchable : ICondition
    {
        public bool Holds { get; set; }
        public bool Evaluate() => Holds;
    }

    readonly SceneObject _place = new("place");
    readonly Image _image = new();
    readonly Button _button = new();
    readonly CanvasGroup _group = new();

    /// <summary>
    /// The parent is turned by 30 degrees so that local and world rotation of the place object
    /// differ; without that, the two rotation presets in the first test could not be told apart.
    /// </summary>
    public LookTests()
    {
        var parent = new SceneObject("parent") { LocalAngles = new(0, 0, 30) };
        parent.Add(_place);
        _place.Add(_image);
        _place.Add(_button);
        _place.Add(_group);
        Scenes.Active.Add(parent);
    }

    /// <summary>
    /// Each state gets a list of exactly one preset. The toggle is not attached to an object here;
    /// setting State works without that, and tests that need it in the scene add it themselves.
    /// </summary>
    static ToggleState Switch(AStateValuePreset on, AStateValuePreset off) =>
        new() { OnStateValuePresets = [on], OffStateValuePresets = [off] };

    [Fact]
    public void A_toggle_shows_the_look_of_its_state_each_time_it_is_set()
    {
        // This toggle is itself the target of a preset below: switching the outer toggle on sets
        // the inner one to true, which paints the image white.
        var inner = Switch(new GraphicColorPreset(_image, Color.White), new GraphicColorPreset(_image, Color.Black));
        (AStateValuePreset On, AStateValuePreset Off, Func<object> Read, object ShownOn, object ShownOff)[] cases =
        [
            (new SceneObjectActivePreset(_place, true), new SceneObjectActivePreset(_place, false), () => _place.Active, true, false),
            (new BehaviourEnabledPreset(_image, false), new BehaviourEnabledPreset(_image, true), () => _image.Enabled, false, true),
            (new SelectableInteractablePreset(_button, true), new SelectableInteractablePreset(_button, false),
                () => _button.Interactable, true, false),
            (new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0.5f), () => _group.Alpha, 1f, 0.5f),
            (new ToggleableStatePreset(inner, true), new ToggleableStatePreset(inner, false), () => _image.Color, Color.White, Color.Black),
            (new UiRectSizeDeltaPreset(_place, new(2, 3)), new UiRectSizeDeltaPreset(_place, new(4, 5)),
                () => _place.SizeDelta, new Vector2(2, 3), new Vector2(4, 5)),
            (new TransformRotationPreset(_place, new(0, 0, 90), setLocal: true), new TransformRotationPreset(_place, new(0, 0, 90)),
                () => MathF.Round(_place.LocalAngles.Z), 90f, 60f),
        ];
        // The rotation case writes 90 as a local angle for on and as a world angle for off. Under
        // the parent's 30 degrees, a world angle of 90 reads back locally as 90 - 30 = 60.
        foreach (var (on, off, read, shownOn, shownOff) in cases)
        {
            var toggle = Switch(on, off);
            toggle.State = true;
            Assert.Equal(shownOn, read());
            toggle.State = false;
            Assert.Equal(shownOff, read());
            (toggle.State, _image.Color) = (true, Color.Clear);
            // State is already true here, and the image was just made clear behind the toggle's
            // back. Setting true again must apply the presets anew; the nested case proves it,
            // because only its reader looks at the image colour and expects white again.
            toggle.State = true;
            Assert.Equal(shownOn, read());
        }
    }

    [Fact]
    public void A_look_leaves_out_what_is_gone_and_keeps_what_it_does_not_name()
    {
        var gone = new SceneObject("gone").Add<Image>();
        var looks = new MultiStatePresetBehaviour
        {
            CurrentState = "Start",
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                ["Start"] = [new CanvasGroupAlphaPreset(_group, 0.2f)],
                ["Done"] = [new GraphicColorPreset(gone, Color.Black), new GraphicColorPreset(_image, Color.Black)],
            },
        };
        Scenes.Active.Add(gone.Object);
        // Adding the behaviour applies its CurrentState, so the alpha is 0.2 without a call to
        // ApplyState.
        _place.Add(looks);
        Assert.Equal(0.2f, _group.Alpha);
        // The image is destroyed before its preset is applied for the first time. That preset
        // comes first in the list, so the living image turns black only if the dead target is
        // skipped and the rest of the list still runs.
        gone.Destroy();
        Assert.True(looks.ApplyState("Done"));
        // State names are case-sensitive: "done" finds no entry, returns false and leaves the look
        // of "Done" in place.
        Assert.False(looks.ApplyState("done"));
        // The alpha is still 0.2 because "Done" has no preset for the group; leaving "Start" does
        // not undo what it set.
        Assert.Equal((0.2f, Color.Black, Color.White), (_group.Alpha, _image.Color, gone.Color));
    }

    [Fact]
    public void Only_the_objects_of_the_current_state_are_seen()
    {
        // One object is listed under both states, so it must stay visible on a switch between them
        // even though the state being left also names it.
        SceneObject a = new("a"), both = new("both"), b = new("b");
        var states = new MultiStateSceneObjectBehaviour
        {
            CurrentState = "Tuesday",
            StatePresets = new Dictionary<string, IReadOnlyList<SceneObject>> { ["Monday"] = [a, both], ["Tuesday"] = [both, b] },
        };
        _place.Add(states);
        Assert.Equal((false, true, true), (a.Active, both.Active, b.Active));
        // An enum value is looked up by its name, so DayOfWeek.Monday finds the key "Monday".
        Assert.True(states.ApplyState(DayOfWeek.Monday));
        Assert.Equal((true, true, false), (a.Active, both.Active, b.Active));
        // A state without an entry returns false but still takes effect: its set of objects is
        // empty, so the listed objects are hidden. The preset behaviour above, in contrast,
        // changes nothing for an unknown name.
        Assert.False(states.ApplyState(DayOfWeek.Sunday));
        Assert.Equal((false, false, false), (a.Active, both.Active, b.Active));
        // Assigning the property applies the state just as ApplyState does, here starting from
        // everything hidden.
        states.CurrentState = "Monday";
        Assert.Equal((true, true, false), (a.Active, both.Active, b.Active));
    }

    [Fact]
    public void A_button_flips_a_setting_and_its_toggle_follows_whoever_changes_it()
    {
        var toggle = Switch(new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0));
        _place.Add(toggle);
        var setting = new OBool();
        var button = new ToggleObserverButton { Button = _button, ToggleableBehaviour = toggle };
        _place.Add(button);
        Frame();
        button.Observe(setting);
        // The press flips the observed setting from false to true, and the toggle changes because
        // it follows that setting.
        _button.Press();
        Assert.Equal((true, 1), (setting.Value, _group.Alpha));
        // The setting is changed without the button, yet the toggle follows, which shows that it
        // listens to the setting and not to the press.
        setting.Value = false;
        Assert.Equal(0, _group.Alpha);
        // Once destroyed, the observer no longer reacts to the button, so the next press leaves
        // the setting false.
        button.DestroyNow();
        _button.Press();
        Assert.False(setting.Value);
    }

    [Fact]
    public void An_animator_starts_anew_only_when_its_toggle_goes_on()
    {
        var animator = new Animator().With(new State("Rest", new Clip(1)), new State("Hop", new Clip(0.2f)).After("Rest"));
        var toggle = new ToggleAnimator { TargetAnimator = animator, RestartAnimWhenTurnedOn = true, StateName = "Hop" };
        _place.Add(animator);
        _place.Add(toggle);
        var variable = new BoolVariable { Value = true };
        // Adding the follower passes on the variable's current value, true. That turns the toggle
        // on and starts "Hop" at once.
        var follower = _place.Add(new ToggleByBoolVariable { VariableToggle = variable, ToggleableBehaviour = toggle });
        Assert.Equal("Hop", animator.StateName);
        Frame(4);
        // By now "Hop" has run out and the animator is back in "Rest". ForceUpdate reports true
        // again, but the toggle is already on, so nothing restarts.
        variable.ForceUpdate();
        Assert.Equal("Rest", animator.StateName);
        variable.Value = false;
        Assert.False(animator.Enabled);
        // Going from off to on is a real change, so the animator is enabled again and begins "Hop"
        // anew.
        variable.Value = true;
        Assert.Equal("Hop", animator.StateName);
        // The variable outlives the follower. After this, setting it to false no longer reaches
        // the toggle, and the animator stays enabled.
        follower.DestroyNow();
        variable.Value = false;
        Assert.True(animator.Enabled);
    }

    [Fact]
    public void A_run_of_toggles_is_on_and_the_others_are_off()
    {
        var stars = new SceneObject[4];
        var toggles = new ToggleState[4];
        for (int i = 0; i < 4; i++)
        {
            stars[i] = new SceneObject("star");
            toggles[i] = Switch(new SceneObjectActivePreset(stars[i], true), new SceneObjectActivePreset(stars[i], false));
        }
        var group = new ToggleItemsGroup { Items = toggles };
        // Start 1 with count 2 lights indexes 1 and 2. A count of -1 runs to the end, so start 2
        // lights 2 and 3. A count beyond the end is cut off, so start 3 with count 9 lights only
        // index 3. The same toggles are reused, so each row must also switch off the stars of the
        // row before.
        foreach (var (start, count, shown) in ((int, int, string)[])[(0, 2, "**--"), (1, 2, "-**-"), (2, -1, "--**"), (3, 9, "---*")])
        {
            group.Setup(start, count);
            Assert.Equal(shown, string.Concat(stars.Select(star => star.Active ? '*' : '-')));
        }
    }

    [Fact]
    public void Toggles_show_a_shared_state_and_a_condition_at_each_showing()
    {
        var shared = new GlobalToggleState { State = true };
        var toggle = Switch(new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0));
        _place.Add(toggle);
        var follower = new ToggleStateExternalSwitcher { GlobalToggleState = shared };
        _place.Add(follower);
        Assert.Equal(1, _group.Alpha);
        shared.State = false;
        Assert.Equal(0, _group.Alpha);
        // The shared state lives on after its follower; setting it to true afterwards must leave
        // the alpha at 0.
        follower.DestroyNow();
        shared.State = true;
        Assert.Equal(0, _group.Alpha);

        var condition = new Switchable { Holds = true };
        var view = new ToggleByCondition { Toggle = toggle, Condition = condition };
        _place.Add(view);
        view.OnShowView();
        Assert.Equal(1, _group.Alpha);
        // The condition is not polled: the alpha stays 1 until the view is hidden and shown again,
        // when Evaluate is asked once more.
        condition.Holds = false;
        Assert.Equal(1, _group.Alpha);
        view.OnHideView();
        view.OnShowView();
        Assert.Equal(0, _group.Alpha);
    }
}
