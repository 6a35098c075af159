using System.Collections;

namespace Tests;

public class LifeCycleTests : GameTest
{
    /// <summary>An object with a probe of the same name.</summary>
    SceneObject Place(string name, bool active = true) => new(name, active: active) { new Probe(name, Log) };

    SceneObject Live(SceneObject root) => Scenes.Active.Add(root);

    /// <summary>Does something the first time that a probe's hook is called.</summary>
    static void Once(SceneObject sceneObject, string hook, Action action)
    {
        var probe = sceneObject.Get<Probe>()!;
        probe.Also = said =>
        {
            if (said != hook) return;
            probe.Also = null;
            action();
        };
    }

    [Fact]
    public void All_are_created_before_any_is_enabled_and_start_waits_for_the_next_frame()
    {
        var root = Place("a");
        root.Add(Place("b"));
        Live(root);
        Assert.Equal("a.created b.created a.enabled b.enabled", TakeLog());
        Frame();
        Assert.Equal("a.started b.started a.frame b.frame a.late b.late", TakeLog());
    }

    [Fact]
    public void Inactive_objects_are_created_at_their_first_activation()
    {
        var sceneObject = Live(Place("a", active: false));
        Frame();
        Assert.Equal("", TakeLog());
        sceneObject.Active = true;
        sceneObject.Active = false;
        sceneObject.Active = true;
        Assert.Equal("a.created a.enabled a.disabled a.enabled", TakeLog());
    }

    [Fact]
    public void One_that_switches_itself_off_in_its_creation_is_not_enabled()
    {
        var sceneObject = Place("a");
        sceneObject.Add(Place("b"));
        Once(sceneObject, "created", () => sceneObject.Active = false);
        Live(sceneObject);
        Frame();
        Assert.Equal("a.created", TakeLog());
        sceneObject.Active = true;
        Assert.Equal("b.created a.enabled b.enabled", TakeLog());
    }

    [Fact]
    public void Neither_moves_nor_ends_during_the_creation_make_it_skip_anyone()
    {
        var root = new SceneObject("root");
        foreach (string name in (string[])["a", "b", "c", "d"]) root.Add(Place(name));
        Once(root.Child(0), "created", () => Scenes.KeepAcrossScenes(root.Child(0)));
        Once(root.Child(1), "created", () => root.Child(0).DestroyNow());
        Once(root.Child(2), "created", () => root.Child(0).Get<Probe>()!.Enabled = false);
        Live(root);
        Assert.Equal("a.created a.moved b.created b.destroyed c.created d.created a.enabled d.enabled", TakeLog());
    }

    [Fact]
    public void A_component_switched_in_its_creation_waits_for_its_turn()
    {
        var sceneObject = Place("a");
        var probe = sceneObject.Get<Probe>()!;
        probe.Enabled = false;
        sceneObject.Add(Place("b"));
        Once(sceneObject, "created", () => probe.Enabled = true);
        Live(sceneObject);
        Assert.Equal("a.created b.created a.enabled b.enabled", TakeLog());
    }

    interface IService;

    sealed class Service : Component, IService;

    [Fact]
    public void Destroyed_reads_as_none_at_once_and_ends_with_the_frame()
    {
        var parent = Live(new SceneObject("parent"));
        var sceneObject = Place("a");
        IService service = sceneObject.Add(new Service());
        parent.Add(sceneObject);
        Frame();
        TakeLog();
        Once(sceneObject, "frame", () =>
        {
            sceneObject.Destroy();
            Log.Add(sceneObject.Get<Service>() is null ? "lost" : "found"); // it still knows itself
        });
        Frame();
        Assert.Equal("a.frame found a.disabled a.destroyed", TakeLog());
        Assert.True(sceneObject == null);
        Assert.False(service.Exists());
        Assert.Equal(0, parent.ChildCount);
    }

    [Fact]
    public void What_is_destroyed_is_not_found_before_its_successor()
    {
        var (top, old, next) = (new SceneObject("top"), Place("old"), Place("next"));
        top.Add(old);
        top.Add(next);
        Live(top);
        old.Destroy();
        Assert.Same(next, top.GetInChildren<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
        Assert.Same(old, old.GetInChildren<Probe>()!.Object);

        next.SetParent(null);
        top.Add(Place("third"));
        top.Destroy();
        Assert.Same(next, SceneObject.FindFirst<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
    }

    [Fact]
    public void A_component_ends_alone_and_at_once_when_asked()
    {
        var sceneObject = Live(Place("a"));
        sceneObject.Add(new Probe("b", Log));
        Frame();
        TakeLog();
        var first = sceneObject.Get<Probe>()!;
        first.Destroy();
        Assert.NotSame(first, sceneObject.Get<Probe>());
        first.DestroyNow();
        Frame();
        Assert.Equal("a.disabled a.destroyed b.frame b.late", TakeLog());
        sceneObject.DestroyNow();
        Assert.Equal("b.disabled b.destroyed", TakeLog());
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void Another_parent_is_told_to_all_below_and_may_lie_outside_the_game()
    {
        var (shelf, off) = (Live(new SceneObject("shelf")), Live(new SceneObject("off", active: false)));
        var sceneObject = Live(Place("a"));
        sceneObject.Add(Place("b"));
        TakeLog();
        sceneObject.SetParent(shelf);
        Assert.Equal("a.moved b.moved", TakeLog());
        sceneObject.SetParent(off);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", TakeLog());
        sceneObject.SetParent(null);
        Assert.Equal("a.moved b.moved a.enabled b.enabled", TakeLog());

        var unborn = new SceneObject("unborn");
        sceneObject.SetParent(unborn);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", TakeLog());
        Frame();
        Live(unborn);
        Assert.Equal("a.enabled b.enabled", TakeLog());
        Assert.Throws<InvalidOperationException>(() => sceneObject.SetParent(sceneObject.Child(0)));
    }

    [Fact]
    public void Siblings_and_roots_keep_the_order_they_are_given()
    {
        var roots = Scenes.Active.Roots;
        var (a, b, c) = (Live(new SceneObject("a")), Live(new SceneObject("b")), Live(new SceneObject("c")));
        c.Index = 0;
        a.Index = 99;
        Assert.Equal([c, b, a], roots);
        b.SetParent(a);
        b.SetParent(null);
        Assert.Equal([c, a, b], roots);
        Assert.Equal(2, b.Index);
    }

    [Fact]
    public void Look_ups_go_up_from_the_parent_on_and_through_inactive_objects()
    {
        var (top, middle, low) = (Place("top"), Place("middle"), Place("low"));
        top.Add(middle);
        middle.Add(low);
        Live(top);
        Assert.Same(low, low.GetComponentInParent<Probe>()!.Object);
        var lowest = low.Get<Probe>()!;
        Assert.Same(middle, lowest.GetComponentInParentExclusive<Probe>()!.Object);
        middle.Active = false;
        Assert.Same(top, low.GetComponentInParent<Probe>()!.Object);
        Assert.Same(middle, lowest.GetComponentInParentsExclusive<Probe>()!.Object);
        Assert.Single(SceneObject.FindAll<Probe>());
        Assert.Equal(3, SceneObject.FindAll<Probe>(inactive: true).Count);
    }

    [Fact]
    public void What_is_enabled_during_the_frame_waits_for_the_next()
    {
        var first = Live(Place("a"));
        Frame();
        TakeLog();
        Once(first, "frame", () => Live(Place("b")));
        Frame();
        Assert.Equal("a.frame b.created b.enabled a.late", TakeLog());
        Frame();
        Assert.Equal("b.started a.frame b.frame a.late b.late", TakeLog());
    }

    [Fact]
    public void A_fault_ends_only_the_hook_that_threw()
    {
        var sceneObject = Place("bad");
        sceneObject.Add(Place("ok"));
        sceneObject.Get<Probe>()!.Also = said =>
        {
            if (said is "created" or "frame") throw new InvalidOperationException(said);
        };
        Live(sceneObject);
        Frame();
        Assert.Equal("bad.created ok.created bad.enabled ok.enabled bad.started ok.started bad.frame ok.frame bad.late ok.late", TakeLog());
        ExpectFault("bad [Probe] creation: InvalidOperationException: created");
        ExpectFault("bad [Probe] frame: InvalidOperationException: frame");
    }

    [Fact]
    public void One_frame_runs_its_phases_in_order()
    {
        var sceneObject = Place("a");
        sceneObject.Add(new Animator().With(new State("only", new Clip(1, loop: true).At(0.05f, () => Log.Add("clip")))));
        Live(sceneObject);
        sceneObject.Get<Probe>()!.StartRoutine(Steps());
        Tween.To(() => 0, _ => Log.Add("tween"), 1, 10);
        Run.Post(() => Log.Add("posted"));
        Live(Place("gone")).Destroy();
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
