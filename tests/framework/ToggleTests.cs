/*
 * Checks the components that switch presets, objects, animators and settings between states. The
 * constructor puts an image, a button and a canvas group on one object, and the tests attach
 * toggles to these and read the resulting property values. Some toggles are set directly, while
 * others follow a button, a variable, a shared state or a condition. Several tests end by
 * destroying the follower and changing its source again, to prove that the link is cut.
 */
using System.Numerics;

namespace Tests;

public class ToggleTests : GameTest
{
    /// <summary>
    /// A condition whose result the test can change without any notification being sent, so a
    /// reader notices the change only by evaluating it again.
    /// </summary>
    sealed class Switchable : ICondition
    {
        public bool Holds { get; set; }
        public bool Evaluate() => Holds;
    }

    readonly SceneObject _object = new("place");
    readonly Image _image = new();
    readonly Button _button = new();
    readonly CanvasGroup _group = new();

    public ToggleTests()
    {
        // The parent is turned by 30 degrees so that local and world rotation differ. A world
        // angle of 90 then reads as a local angle of 60, which tells the two modes of
        // TransformRotationPreset apart.
        var parent = new SceneObject("parent") { LocalAngles = new(0, 0, 30) };
        parent.Add(_object);
        _object.Add(_image);
        _object.Add(_button);
        _object.Add(_group);
        Scenes.Active.Add(parent);
    }

    /// <summary>
    /// Builds a toggle with one preset for each state. The presets hold their own targets, so the
    /// toggle need not be on the object that it changes.
    /// </summary>
    static ToggleState CreateToggle(AStateValuePreset on, AStateValuePreset off) =>
        new() { OnStateValuePresets = [on], OffStateValuePresets = [off] };

    [Fact]
    public void A_toggle_applies_the_presets_of_its_state_even_if_it_is_set_to_the_same_state_again()
    {
        // The toggle that the ToggleableStatePreset case switches. It shows its state through the
        // image colour, so that case also checks that one toggle can drive another.
        var inner = CreateToggle(new GraphicColorPreset(_image, Color.White), new GraphicColorPreset(_image, Color.Black));
        (AStateValuePreset On, AStateValuePreset Off, Func<object> Read, object ShownOn, object ShownOff)[] cases =
        [
            (new SceneObjectActivePreset(_object, true), new SceneObjectActivePreset(_object, false), () => _object.Active, true, false),
            (new BehaviourEnabledPreset(_image, false), new BehaviourEnabledPreset(_image, true), () => _image.Enabled, false, true),
            (new SelectableInteractablePreset(_button, true), new SelectableInteractablePreset(_button, false),
                () => _button.Interactable, true, false),
            (new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0.5f), () => _group.Alpha, 1f, 0.5f),
            (new ToggleableStatePreset(inner, true), new ToggleableStatePreset(inner, false), () => _image.Color, Color.White, Color.Black),
            (new UiRectSizeDeltaPreset(_object, new(2, 3)), new UiRectSizeDeltaPreset(_object, new(4, 5)),
                () => _object.SizeDelta, new Vector2(2, 3), new Vector2(4, 5)),
            (new TransformRotationPreset(_object, new(0, 0, 90), setLocal: true), new TransformRotationPreset(_object, new(0, 0, 90)),
                () => MathF.Round(_object.LocalAngles.Z), 90f, 60f),
        ];
        // The cases share the same components and run in order, each one ending in its on state.
        // The first case must therefore leave the object active for those that follow.
        foreach (var (on, off, read, shownOn, shownOff) in cases)
        {
            var toggle = CreateToggle(on, off);
            toggle.State = true;
            Assert.Equal(shownOn, read());
            toggle.State = false;
            Assert.Equal(shownOff, read());
            (toggle.State, _image.Color) = (true, Color.Clear);
            // The state is already true here, but the colour was cleared behind the toggle's back.
            // The case with the inner toggle turns white again only if both toggles apply their
            // presets despite the unchanged state.
            toggle.State = true;
            Assert.Equal(shownOn, read());
        }
    }

    [Fact]
    public void MultiStatePresetBehaviour_ApplyState_skips_destroyed_objects_and_changes_only_properties_with_a_preset_in_that_state()
    {
        // This image gets an object of its own, so that it can be destroyed while the object with
        // the states lives on.
        var gone = new SceneObject("gone").Add<Image>();
        var states = new MultiStatePresetBehaviour
        {
            CurrentState = "Start",
            StatePresets = new Dictionary<string, IReadOnlyList<AStateValuePreset>>
            {
                ["Start"] = [new CanvasGroupAlphaPreset(_group, 0.2f)],
                ["Done"] = [new GraphicColorPreset(gone, Color.Black), new GraphicColorPreset(_image, Color.Black)],
            },
        };
        Scenes.Active.Add(gone.Object);
        _object.Add(states);
        // Adding the component is enough to apply the presets of CurrentState; ApplyState has not
        // been called yet.
        Assert.Equal(0.2f, _group.Alpha);
        gone.Destroy();
        Assert.True(states.ApplyState("Done"));
        // State names are case-sensitive. An unknown name gives false and leaves the properties as
        // they were.
        Assert.False(states.ApplyState("done"));
        // The alpha stays 0.2 because "Done" has no preset for it. The destroyed image keeps its
        // white colour, and the preset listed after it is still applied.
        Assert.Equal((0.2f, Color.Black, Color.White), (_group.Alpha, _image.Color, gone.Color));
    }

    [Fact]
    public void MultiStateSceneObjectBehaviour_activates_only_the_objects_of_its_current_state()
    {
        // The object "both" belongs to both states, so it must remain active when the state
        // changes from one to the other.
        SceneObject a = new("a"), both = new("both"), b = new("b");
        var states = new MultiStateSceneObjectBehaviour
        {
            CurrentState = "Tuesday",
            StatePresets = new Dictionary<string, IReadOnlyList<SceneObject>> { ["Monday"] = [a, both], ["Tuesday"] = [both, b] },
        };
        _object.Add(states);
        Assert.Equal((false, true, true), (a.Active, both.Active, b.Active));
        // An enum value selects the state whose key equals its name, here "Monday".
        Assert.True(states.ApplyState(DayOfWeek.Monday));
        Assert.Equal((true, true, false), (a.Active, both.Active, b.Active));
        // Unlike the preset variant, an unknown state does change something: it gives false and
        // deactivates the listed objects.
        Assert.False(states.ApplyState(DayOfWeek.Sunday));
        Assert.Equal((false, false, false), (a.Active, both.Active, b.Active));
        // Assigning CurrentState applies the state at once, just as ApplyState does.
        states.CurrentState = "Monday";
        Assert.Equal((true, true, false), (a.Active, both.Active, b.Active));
    }

    [Fact]
    public void ToggleObserverButton_inverts_a_setting_when_pressed_and_its_toggle_shows_every_change_of_the_setting()
    {
        var toggle = CreateToggle(new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0));
        _object.Add(toggle);
        var setting = new OBool();
        var button = new ToggleObserverButton { Button = _button, ToggleableBehaviour = toggle };
        _object.Add(button);
        Frame();
        button.Observe(setting);
        _button.Press();
        // The setting starts as false, so one press makes it true. The toggle is reached through
        // the observed setting and shows alpha 1.
        Assert.Equal((true, 1), (setting.Value, _group.Alpha));
        // A change that does not come from the button must reach the toggle too.
        setting.Value = false;
        Assert.Equal(0, _group.Alpha);
        button.DestroyNow();
        _button.Press();
        // A button component that still listened after its destruction would have turned the
        // setting to true.
        Assert.False(setting.Value);
    }

    [Fact]
    public void ToggleAnimator_restarts_the_animation_when_switched_from_off_to_on_but_not_when_switched_on_again_while_already_on()
    {
        // Hop lasts 0.2 seconds and then gives way to Rest, so the state name reveals whether Hop
        // was started again.
        var animator = new Animator().With(new State("Rest", new Clip(1)), new State("Hop", new Clip(0.2f)).After("Rest"));
        var toggle = new ToggleAnimator { TargetAnimator = animator, RestartAnimWhenTurnedOn = true, StateName = "Hop" };
        _object.Add(animator);
        _object.Add(toggle);
        var variable = new BoolVariable { Value = true };
        var follower = _object.Add(new ToggleByBoolVariable { VariableToggle = variable, ToggleableBehaviour = toggle });
        Assert.Equal("Hop", animator.StateName);
        Frame(4);
        // Triggers an update while the value is still true. The animator must stay in Rest, since
        // being on already is no reason to restart.
        variable.ForceUpdate();
        Assert.Equal("Rest", animator.StateName);
        variable.Value = false;
        // Switching off disables the whole animator, and switching on enables it and starts Hop
        // from the beginning.
        Assert.False(animator.Enabled);
        variable.Value = true;
        Assert.Equal("Hop", animator.StateName);
        follower.DestroyNow();
        variable.Value = false;
        // With the follower gone, the variable can no longer disable the animator.
        Assert.True(animator.Enabled);
    }

    [Fact]
    public void A_toggle_group_switches_a_range_of_its_toggles_on_and_the_others_off()
    {
        var stars = new SceneObject[4];
        var toggles = new ToggleState[4];
        for (int i = 0; i < 4; i++)
        {
            stars[i] = new SceneObject("star");
            toggles[i] = CreateToggle(new SceneObjectActivePreset(stars[i], true), new SceneObjectActivePreset(stars[i], false));
        }
        var group = new ToggleItemsGroup { Items = toggles };
        // A count of -1 reaches to the last item, so a start of 2 lights items 2 and 3. A count
        // that is too large is cut off at the end: start 3 with count 9 lights item 3 alone.
        foreach (var (start, count, shown) in ((int, int, string)[])[(0, 2, "**--"), (1, 2, "-**-"), (2, -1, "--**"), (3, 9, "---*")])
        {
            // The same group is set up repeatedly, so stars lit by the previous range must also go
            // out.
            group.Setup(start, count);
            Assert.Equal(shown, string.Concat(stars.Select(star => star.Active ? '*' : '-')));
        }
    }

    [Fact]
    public void A_UI_toggle_follows_changes_of_a_GlobalToggleState_at_once_but_changes_of_a_condition_only_when_the_view_is_shown_again()
    {
        var shared = new GlobalToggleState { State = true };
        var toggle = CreateToggle(new CanvasGroupAlphaPreset(_group, 1), new CanvasGroupAlphaPreset(_group, 0));
        _object.Add(toggle);
        var follower = new ToggleStateExternalSwitcher { GlobalToggleState = shared };
        _object.Add(follower);
        // The follower takes over the shared state when it is added, without waiting for a change.
        Assert.Equal(1, _group.Alpha);
        shared.State = false;
        Assert.Equal(0, _group.Alpha);
        follower.DestroyNow();
        shared.State = true;
        Assert.Equal(0, _group.Alpha);

        var condition = new Switchable { Holds = true };
        var view = new ToggleByCondition { Toggle = toggle, Condition = condition };
        _object.Add(view);
        view.OnShowView();
        Assert.Equal(1, _group.Alpha);
        condition.Holds = false;
        // The condition sends no notification, so the toggle keeps the result read when the view
        // was shown.
        Assert.Equal(1, _group.Alpha);
        // Hiding comes first so that the next call counts as a new showing, which evaluates the
        // condition again.
        view.OnHideView();
        view.OnShowView();
        Assert.Equal(0, _group.Alpha);
    }
}
