namespace Tests;

public class FastUpdateTests : GameTest
{
    sealed class Step(Action<string> say, bool isEarly = false) : UpdateInEditorCore
    {
        public Action Then { get; set; } = static () => { };

        protected override bool RegisterOnAfterUpdate => true;
        protected override UpdateExecutionOrder OnUpdateExecutionOrder => isEarly ? UpdateExecutionOrder.OnBeforeUpdate : base.OnUpdateExecutionOrder;

        protected override void OnUpdate()
        {
            say(Name);
            Then();
        }

        protected override void OnAfterUpdate() => say(Name + "'");
    }

    Step Add(string name, bool isEarly = false)
    {
        var step = new Step(Log.Add, isEarly);
        Scenes.Active.Add(new SceneObject(name) { step });
        return step;
    }

    [Fact]
    public void Steps_come_in_rounds_and_in_the_order_in_which_they_were_enabled()
    {
        Step a = Add("a"), b = Add("b"), early = Add("early", isEarly: true);
        Frame();
        Assert.Equal("early a b a' b' early'", TakeLog());
        a.Enabled = false;
        a.Enabled = true;
        Frame();
        Assert.Equal("early b a b' early' a'", TakeLog());

        // What changes within a round counts from the next one on.
        (early.Then, b.Then) = (() => Add("new"), () => a.Enabled = false);
        Frame();
        Assert.Equal("early b a new b' early' new'", TakeLog());
    }

    [Fact]
    public void Steps_go_on_when_one_fails_and_when_the_scene_ends_in_which_the_first_was_made()
    {
        var load = Scenes.Load(new SceneTemplate("Town", static () => []));
        Frame(2);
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
        TakeLog();
        Frame();
        Assert.Equal("kept kept'", TakeLog());
    }
}
