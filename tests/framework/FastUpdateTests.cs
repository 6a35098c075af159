/*
 * Checks in which order the update callbacks of components run, and that changes or failures
 * during a frame do not disturb other components. Each Step logs its object's name in the update
 * phase and the name with an apostrophe in the after-update phase, so "a b a' b'" shows one frame
 * with two phases.
 */
namespace Tests;

public class FastUpdateTests : GameTest
{
    sealed class Step(Action<string> log, bool isEarly = false) : UpdateInEditorCore
    {
        public Action Then { get; set; } = static () => { };

        protected override bool RegisterOnAfterUpdate => true;
        protected override UpdateExecutionOrder OnUpdateExecutionOrder => isEarly ? UpdateExecutionOrder.OnBeforeUpdate : base.OnUpdateExecutionOrder;

        protected override void OnUpdate()
        {
            // Logged before Then runs, so a step that throws still leaves its name.
            log(Name);
            Then();
        }

        protected override void OnAfterUpdate() => log(Name + "'");
    }

    Step Add(string name, bool isEarly = false)
    {
        var step = new Step(Log.Add, isEarly);
        Scenes.Active.Add(new SceneObject(name) { step });
        return step;
    }

    [Fact]
    public void Update_callbacks_run_phase_by_phase_in_the_order_in_which_they_were_enabled()
    {
        // "early" was added last but updates first, because its phase comes first. The
        // after-update phase is shared, so there it is last.
        Step a = Add("a"), b = Add("b"), early = Add("early", isEarly: true);
        Frame();
        Assert.Equal("early a b a' b' early'", TakeLog());
        // Switching a component off and on moves it to the end of its phases.
        a.Enabled = false;
        a.Enabled = true;
        Frame();
        Assert.Equal("early b a b' early' a'", TakeLog());

        // Adding or disabling a component during an update phase takes effect from the next phase on.
        early.Then = () => Add("new");
        // "a" still updates after "b" has disabled it, but gets no after-update call.
        b.Then = () => a.Enabled = false;
        Frame();
        Assert.Equal("early b a new b' early' new'", TakeLog());
    }

    [Fact]
    public void A_component_is_still_updated_after_another_one_throws_an_exception_or_is_unloaded_with_its_scene()
    {
        var load = Scenes.Load(new SceneTemplate("Town", static () => []));
        Frame(2);
        // Add uses the active scene, so both steps land in the scene that is unloaded later.
        Scenes.Active = load.Scene!;
        var first = Add("first");
        first.Then = static () => throw new InvalidOperationException("broken");
        var kept = Add("kept");
        Scenes.KeepAcrossScenes(kept.Object);
        Frame();
        Assert.Equal("first kept first' kept'", TakeLog());
        ExpectFault("broken");
        first.Then = static () => { };
        Scenes.Unload(load.Scene!);
        Frame(2);
        // Drops whatever was logged while the scene was being unloaded; only the next full frame
        // counts.
        TakeLog();
        Frame();
        Assert.Equal("kept kept'", TakeLog());
    }
}
