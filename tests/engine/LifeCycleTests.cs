/*
 * Tests the order in which components are created, enabled, started, updated, moved and destroyed,
 * and which objects a search finds. A Probe logs its hooks with the name it was given, and TakeLog
 * returns the entries as one string and empties the log, so an expected string covers what has
 * happened since the previous call. Adding an object to the active scene creates and enables its
 * components at once, whereas Frame starts and updates them and finally removes destroyed objects.
 * Once runs an action within a hook, to change objects while the engine is busy with them.
 */
using System.Collections;

namespace Tests;

public class LifeCycleTests : GameTest
{
    /// <summary>Creates an object with a <see cref="Probe"/>, which logs its hooks with the object's name.</summary>
    SceneObject CreateProbe(string name, bool active = true) => new(name, active: active) { new Probe(name, Log) };

    /// <summary>Runs an action the first time that this hook of the object's <see cref="Probe"/> is called.</summary>
    static void Once(SceneObject sceneObject, string hook, Action action)
    {
        var probe = sceneObject.Get<Probe>()!;
        // A probe has only one such action, so a second call of Once for the same probe replaces
        // the first. The probe logs the hook before it runs the action.
        probe.Also = calledHook =>
        {
            if (calledHook != hook) return;
            // Must be cleared before the action runs, because the action may cause further hooks
            // of the same probe.
            probe.Also = null;
            action();
        };
    }

    [Fact]
    public void All_components_are_created_before_any_is_enabled_and_start_in_the_next_frame()
    {
        var root = CreateProbe("a");
        root.Add(CreateProbe("b"));
        Scenes.Active.Add(root);
        Assert.Equal("a.created b.created a.enabled b.enabled", TakeLog());
        Frame();
        Assert.Equal("a.started b.started a.frame b.frame a.late b.late", TakeLog());
    }

    [Fact]
    public void OnCreated_is_called_when_an_inactive_object_is_activated_for_the_first_time()
    {
        var sceneObject = Scenes.Active.Add(CreateProbe("a", active: false));
        Frame();
        Assert.Equal("", TakeLog());
        sceneObject.Active = true;
        sceneObject.Active = false;
        sceneObject.Active = true;
        // The object is created only once, however often it is activated.
        Assert.Equal("a.created a.enabled a.disabled a.enabled", TakeLog());
    }

    [Fact]
    public void An_object_that_deactivates_itself_in_OnCreated_is_not_enabled_until_it_is_reactivated()
    {
        var sceneObject = CreateProbe("a");
        sceneObject.Add(CreateProbe("b"));
        Once(sceneObject, "created", () => sceneObject.Active = false);
        Scenes.Active.Add(sceneObject);
        Frame();
        // Deactivating the parent also stops the creation of its child, which is made up for when
        // the parent is activated again. The parent is not created a second time.
        Assert.Equal("a.created", TakeLog());
        sceneObject.Active = true;
        Assert.Equal("b.created a.enabled b.enabled", TakeLog());
    }

    [Fact]
    public void Moving_or_destroying_objects_in_OnCreated_does_not_prevent_the_creation_of_others()
    {
        var root = new SceneObject("root");
        // The actions below look up the children only when they run. After "a" has left the root,
        // Child(0) is "b", which destroys itself, and then "c", which disables itself. Hence "b"
        // and "c" are created but never enabled, and "b" is destroyed without being disabled
        // first.
        foreach (string name in (string[])["a", "b", "c", "d"]) root.Add(CreateProbe(name));
        Once(root.Child(0), "created", () => Scenes.KeepAcrossScenes(root.Child(0)));
        Once(root.Child(1), "created", () => root.Child(0).DestroyNow());
        Once(root.Child(2), "created", () => root.Child(0).Get<Probe>()!.Enabled = false);
        Scenes.Active.Add(root);
        Assert.Equal("a.created a.moved b.created b.destroyed c.created d.created a.enabled d.enabled", TakeLog());
    }

    [Fact]
    public void A_component_that_enables_itself_in_OnCreated_is_enabled_after_all_components_are_created()
    {
        var sceneObject = CreateProbe("a");
        var probe = sceneObject.Get<Probe>()!;
        // OnCreated is called even for a disabled component, as long as its object is active.
        // Otherwise the action below would never run.
        probe.Enabled = false;
        sceneObject.Add(CreateProbe("b"));
        Once(sceneObject, "created", () => probe.Enabled = true);
        Scenes.Active.Add(sceneObject);
        Assert.Equal("a.created b.created a.enabled b.enabled", TakeLog());
    }

    interface IService;

    sealed class Service : Component, IService;

    [Fact]
    public void A_destroyed_object_still_finds_its_components_and_is_removed_at_the_end_of_the_frame()
    {
        var parent = Scenes.Active.Add(new SceneObject("parent"));
        var sceneObject = CreateProbe("a");
        // The variable has the type of the interface, so that the check at the end works on an
        // interface reference.
        IService service = sceneObject.Add(new Service());
        parent.Add(sceneObject);
        Frame();
        TakeLog();
        Once(sceneObject, "frame", () =>
        {
            sceneObject.Destroy();
            Log.Add(sceneObject.Get<Service>() is null ? "lost" : "found"); // a destroyed object still finds its own components
        });
        Frame();
        // After Destroy, the rest of the frame skips the object, so "a.late" is missing. The hooks
        // for disabling and destroying follow at the end of the frame.
        Assert.Equal("a.frame found a.disabled a.destroyed", TakeLog());
        // The variable still holds a reference, but the comparison operator of the engine treats a
        // destroyed object as null. Operators of a class do not apply to a reference of an
        // interface type, so the next line asks Exists instead.
        Assert.True(sceneObject == null);
        Assert.False(service.Exists());
        Assert.Equal(0, parent.ChildCount);
    }

    [Fact]
    public void Searches_for_components_skip_destroyed_objects_unless_the_search_begins_at_a_destroyed_object()
    {
        var (top, old, next) = (new SceneObject("top"), CreateProbe("old"), CreateProbe("next"));
        top.Add(old);
        top.Add(next);
        Scenes.Active.Add(top);
        // No frame runs in this test, so the destroyed objects are still in the hierarchy and the
        // searches have to skip them.
        old.Destroy();
        Assert.Same(next, top.GetInChildren<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
        Assert.Same(old, old.GetInChildren<Probe>()!.Object);

        next.SetParent(null);
        top.Add(CreateProbe("third"));
        top.Destroy();
        // The object "third" was not destroyed itself, but its parent was, which is enough to hide
        // it. The object "next" left that parent in time.
        Assert.Same(next, SceneObject.FindFirst<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
    }

    [Fact]
    public void DestroyNow_removes_a_component_or_a_whole_object_at_once()
    {
        var sceneObject = Scenes.Active.Add(CreateProbe("a"));
        sceneObject.Add(new Probe("b", Log));
        Frame();
        TakeLog();
        var first = sceneObject.Get<Probe>()!;
        first.Destroy();
        Assert.NotSame(first, sceneObject.Get<Probe>());
        // Completes the pending destruction at once. The following frame neither updates the
        // component nor destroys it a second time.
        first.DestroyNow();
        Frame();
        Assert.Equal("a.disabled a.destroyed b.frame b.late", TakeLog());
        sceneObject.DestroyNow();
        Assert.Equal("b.disabled b.destroyed", TakeLog());
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void Components_are_notified_of_a_new_parent_and_disabled_if_that_parent_is_not_active_in_a_scene()
    {
        var (shelf, off) = (Scenes.Active.Add(new SceneObject("shelf")), Scenes.Active.Add(new SceneObject("off", active: false)));
        var sceneObject = Scenes.Active.Add(CreateProbe("a"));
        sceneObject.Add(CreateProbe("b"));
        TakeLog();
        sceneObject.SetParent(shelf);
        Assert.Equal("a.moved b.moved", TakeLog());
        sceneObject.SetParent(off);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", TakeLog());
        // Without a parent, the object becomes a root of the active scene and is therefore enabled
        // again.
        sceneObject.SetParent(null);
        Assert.Equal("a.moved b.moved a.enabled b.enabled", TakeLog());

        // This object belongs to no scene yet, so its children count as inactive until it is
        // added. They were created before, so adding it only enables them.
        var outside = new SceneObject("unborn");
        sceneObject.SetParent(outside);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", TakeLog());
        Frame();
        Scenes.Active.Add(outside);
        Assert.Equal("a.enabled b.enabled", TakeLog());
        // An object cannot become the child of its own child, because the hierarchy would then
        // contain a loop.
        Assert.Throws<InvalidOperationException>(() => sceneObject.SetParent(sceneObject.Child(0)));
    }

    [Fact]
    public void Root_objects_are_ordered_by_their_index_and_a_child_that_becomes_a_root_object_comes_last()
    {
        // The list is fetched only once and shows later changes, too.
        var roots = Scenes.Active.Roots;
        var (a, b, c) = (Scenes.Active.Add(new SceneObject("a")), Scenes.Active.Add(new SceneObject("b")), Scenes.Active.Add(new SceneObject("c")));
        c.Index = 0;
        // An index beyond the end moves the object to the last place and does not fail.
        a.Index = 99;
        Assert.Equal([c, b, a], roots);
        b.SetParent(a);
        b.SetParent(null);
        Assert.Equal([c, a, b], roots);
        Assert.Equal(2, b.Index);
    }

    [Fact]
    public void Searches_for_components_skip_inactive_objects_unless_these_are_to_be_included()
    {
        var (top, middle, low) = (CreateProbe("top"), CreateProbe("middle"), CreateProbe("low"));
        top.Add(middle);
        middle.Add(low);
        Scenes.Active.Add(top);
        // This search begins at the object itself, whereas the exclusive one below begins at its
        // parent.
        Assert.Same(low, low.GetComponentInParent<Probe>()!.Object);
        var lowest = low.Get<Probe>()!;
        Assert.Same(middle, lowest.GetComponentInParentExclusive<Probe>()!.Object);
        middle.Active = false;
        // Deactivating the middle object makes the lowest one inactive as well, so the search
        // passes over both.
        Assert.Same(top, low.GetComponentInParent<Probe>()!.Object);
        // The names of the two exclusive searches differ by one letter. This one also returns a
        // component of an inactive object.
        Assert.Same(middle, lowest.GetComponentInParentsExclusive<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
        Assert.Equal(3, SceneObject.FindAll<Probe>(inactive: true).Count);
    }

    [Fact]
    public void A_component_added_during_a_frame_is_enabled_at_once_but_starts_in_the_next_frame()
    {
        var first = Scenes.Active.Add(CreateProbe("a"));
        Frame();
        TakeLog();
        Once(first, "frame", () => Scenes.Active.Add(CreateProbe("b")));
        Frame();
        // The new object takes no further part in the current frame: it is neither started nor
        // given its late call before the next one.
        Assert.Equal("a.frame b.created b.enabled a.late", TakeLog());
        Frame();
        Assert.Equal("b.started a.frame b.frame a.late b.late", TakeLog());
    }

    [Fact]
    public void An_exception_in_OnCreated_or_OnFrame_does_not_prevent_the_calls_of_other_life_cycle_methods()
    {
        var sceneObject = CreateProbe("bad");
        sceneObject.Add(CreateProbe("ok"));
        // The probe logs the hook first and then throws, so the log shows that the hook was called
        // although it failed.
        sceneObject.Get<Probe>()!.Also = hook =>
        {
            if (hook is "created" or "frame") throw new InvalidOperationException(hook);
        };
        Scenes.Active.Add(sceneObject);
        Frame();
        Assert.Equal("bad.created ok.created bad.enabled ok.enabled bad.started ok.started bad.frame ok.frame bad.late ok.late", TakeLog());
        // Each exception becomes a fault that names the object, the component, the phase and the
        // exception. The test has to announce the faults it expects.
        ExpectFault("bad [Probe] creation: InvalidOperationException: created");
        ExpectFault("bad [Probe] frame: InvalidOperationException: frame");
    }

    [Fact]
    public void A_frame_runs_posted_actions_then_OnFrame_then_coroutines_then_tweens_then_animations_then_OnLateFrame()
    {
        var sceneObject = CreateProbe("a");
        // The event at 0.05 seconds lies within the first frame of 0.1 seconds, so a single frame
        // is enough to reach it.
        sceneObject.Add(new Animator().With(new State("only", new Clip(1, loop: true).At(0.05f, () => Log.Add("clip")))));
        Scenes.Active.Add(sceneObject);
        sceneObject.Get<Probe>()!.StartRoutine(Steps());
        Tween.To(() => 0, _ => Log.Add("tween"), 1, 10);
        Run.Post(() => Log.Add("posted"));
        // Its creation is logged before TakeLog empties the log. Only its removal belongs to the
        // frame, after the late calls and before routines that wait for the end of the frame.
        Scenes.Active.Add(CreateProbe("gone")).Destroy();
        TakeLog();
        Frame();
        Assert.Equal("posted a.started a.frame routine tween clip a.late gone.disabled gone.destroyed end", TakeLog());

        IEnumerator Steps()
        {
            yield return null;
            Log.Add("routine");
            yield return Wait.EndOfFrame;
            Log.Add("end");
        }
    }
}
