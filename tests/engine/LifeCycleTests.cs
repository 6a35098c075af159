using System.Collections;

namespace Tests;

public class LifeCycleTests : GameTest
{
    /// <summary>An object with a probe of the same name.</summary>
    SceneObject Place(string name, bool active = true) => new(name, active: active) { new Probe(name, Log) };

    SceneObject Live(SceneObject root) => Scenes.Active.Add(root);

    /// <summary>Does something the first time that a probe's hook is called.</summary>
    static void Once(SceneObject place, string hook, Action action)
    {
        var probe = place.Get<Probe>()!;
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
        Assert.Equal("a.created b.created a.enabled b.enabled", Take());
        Frame();
        Assert.Equal("a.started b.started a.frame b.frame a.late b.late", Take());
    }

    [Fact]
    public void Inactive_objects_are_created_at_their_first_activation()
    {
        var place = Live(Place("a", active: false));
        Frame();
        Assert.Equal("", Take());
        place.Active = true;
        place.Active = false;
        place.Active = true;
        Assert.Equal("a.created a.enabled a.disabled a.enabled", Take());
    }

    [Fact]
    public void One_that_switches_itself_off_in_its_creation_is_not_enabled()
    {
        var place = Place("a");
        place.Add(Place("b"));
        Once(place, "created", () => place.Active = false);
        Live(place);
        Frame();
        Assert.Equal("a.created", Take());
        place.Active = true;
        Assert.Equal("b.created a.enabled b.enabled", Take());
    }

    [Fact]
    public void Neither_moves_nor_ends_during_the_creation_make_it_skip_anyone()
    {
        var root = new SceneObject("root");
        foreach (string name in (string[])["a", "b", "c", "d"]) root.Add(Place(name));
        Once(root.Child(0), "created", () => Scenes.Keep(root.Child(0)));
        Once(root.Child(1), "created", () => root.Child(0).DestroyNow());
        Once(root.Child(2), "created", () => root.Child(0).Get<Probe>()!.Enabled = false);
        Live(root);
        Assert.Equal("a.created a.moved b.created b.destroyed c.created d.created a.enabled d.enabled", Take());
    }

    [Fact]
    public void A_component_switched_in_its_creation_waits_for_its_turn()
    {
        var place = Place("a");
        var probe = place.Get<Probe>()!;
        probe.Enabled = false;
        place.Add(Place("b"));
        Once(place, "created", () => probe.Enabled = true);
        Live(place);
        Assert.Equal("a.created b.created a.enabled b.enabled", Take());
    }

    interface IService;

    sealed class Service : Component, IService;

    [Fact]
    public void Destroyed_reads_as_none_at_once_and_ends_with_the_frame()
    {
        var parent = Live(new SceneObject("parent"));
        var place = Place("a");
        IService service = place.Add(new Service());
        parent.Add(place);
        Frame();
        Take();
        Once(place, "frame", () =>
        {
            place.Destroy();
            Log.Add(place.Get<Service>() is null ? "lost" : "found"); // it still knows itself
        });
        Frame();
        Assert.Equal("a.frame found a.disabled a.destroyed", Take());
        Assert.True(place == null);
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
        Assert.Same(next, top.GetDown<Probe>()!.Object);
        Assert.Single(SceneObject.All<Probe>());
        Assert.Same(old, old.GetDown<Probe>()!.Object);

        next.SetParent(null);
        top.Add(Place("third"));
        top.Destroy();
        Assert.Same(next, SceneObject.First<Probe>()!.Object);
        Assert.Single(SceneObject.All<Probe>());
    }

    [Fact]
    public void A_component_ends_alone_and_at_once_when_asked()
    {
        var place = Live(Place("a"));
        place.Add(new Probe("b", Log));
        Frame();
        Take();
        var first = place.Get<Probe>()!;
        first.Destroy();
        Assert.NotSame(first, place.Get<Probe>());
        first.DestroyNow();
        Frame();
        Assert.Equal("a.disabled a.destroyed b.frame b.late", Take());
        place.DestroyNow();
        Assert.Equal("b.disabled b.destroyed", Take());
        Assert.Empty(Scenes.Active.Roots);
    }

    [Fact]
    public void Another_parent_is_told_to_all_below_and_may_lie_outside_the_game()
    {
        var (shelf, off) = (Live(new SceneObject("shelf")), Live(new SceneObject("off", active: false)));
        var place = Live(Place("a"));
        place.Add(Place("b"));
        Take();
        place.SetParent(shelf);
        Assert.Equal("a.moved b.moved", Take());
        place.SetParent(off);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", Take());
        place.SetParent(null);
        Assert.Equal("a.moved b.moved a.enabled b.enabled", Take());

        var unborn = new SceneObject("unborn");
        place.SetParent(unborn);
        Assert.Equal("a.moved b.moved a.disabled b.disabled", Take());
        Frame();
        Live(unborn);
        Assert.Equal("a.enabled b.enabled", Take());
        Assert.Throws<InvalidOperationException>(() => place.SetParent(place.Child(0)));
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
        Assert.Single(SceneObject.All<Probe>());
        Assert.Equal(3, SceneObject.All<Probe>(inactive: true).Count);
    }

    [Fact]
    public void What_is_enabled_during_the_frame_waits_for_the_next()
    {
        var first = Live(Place("a"));
        Frame();
        Take();
        Once(first, "frame", () => Live(Place("b")));
        Frame();
        Assert.Equal("a.frame b.created b.enabled a.late", Take());
        Frame();
        Assert.Equal("b.started a.frame b.frame a.late b.late", Take());
    }

    [Fact]
    public void A_fault_ends_only_the_hook_that_threw()
    {
        var place = Place("bad");
        place.Add(Place("ok"));
        place.Get<Probe>()!.Also = said =>
        {
            if (said is "created" or "frame") throw new InvalidOperationException(said);
        };
        Live(place);
        Frame();
        Assert.Equal("bad.created ok.created bad.enabled ok.enabled bad.started ok.started bad.frame ok.frame bad.late ok.late", Take());
        ExpectFault("bad [Probe] creation: InvalidOperationException: created");
        ExpectFault("bad [Probe] frame: InvalidOperationException: frame");
    }

    [Fact]
    public void One_frame_runs_its_phases_in_order()
    {
        var place = Place("a");
        place.Add(new Animator().With(new State("only", new Clip(1, loop: true).At(0.05f, () => Log.Add("clip")))));
        Live(place);
        place.Get<Probe>()!.StartRoutine(Steps());
        Tween.To(() => 0, _ => Log.Add("tween"), 1, 10);
        Run.Post(() => Log.Add("posted"));
        Live(Place("gone")).Destroy();
        Take();
        Frame();
        Assert.Equal("posted a.started a.frame routine tween clip a.late gone.disabled gone.destroyed end", Take());

        IEnumerator Steps()
        {
            yield return null;
            Log.Add("routine");
            yield return Wait.EndOfFrame;
            Log.Add("end");
        }
    }
}
