namespace Tests;

/// <summary>A word goes through a chain of nodes, which is told by their names.</summary>
public class NodeGraphTests : GameTest
{
    sealed class Adder : TriggerNode<string>
    {
        readonly string _name;

        public Adder(TriggerNodeGraph graph, string name) : base(graph) => (_name, Input) = (name, new(this, "?"));

        public NodeInput<string> Input { get; }
        public int Made { get; private set; }
        public bool Fails { private get; set; }
        public List<string> Heard { get; } = [];
        public Action<TriggerType>? Answer { private get; set; }

        protected override bool ComputeData()
        {
            if (Input.Value.Length == 0) return false;
            (Data, Made) = (Input.Value + _name, Made + 1);
            return true;
        }

        protected override void OnInputTriggered(TriggerNode source, TriggerType type, object? parameter)
        {
            Heard.Add($"{type}{parameter}");
            base.OnInputTriggered(source, type, parameter);
            Answer?.Invoke(type);
        }

        protected override void OnInputNodeStampChange(TriggerNode source, int stamp)
        {
            if (stamp % 2 == 0) SetNodeStampAndPropagate(stamp);
        }

        public override void Clear()
        {
            if (Fails) throw new InvalidOperationException("cannot be cleared");
        }
    }

    readonly TriggerNodeGraph _graph = new();

    (InputTriggerNode<string> A, Adder B, Adder C) Chain(StampChangeAction ofB = StampChangeAction.PropagateToAllOutputs)
    {
        var chain = (A: new InputTriggerNode<string>(_graph, "a"), B: new Adder(_graph, "b") { StampChangeAction = ofB }, C: new Adder(_graph, "c"));
        Assert.Equal(new Stamps(1, 0), chain.B.Stamps);
        chain.B.Input.Connect(chain.A);
        chain.C.Input.Connect(chain.B);
        Assert.Equal(("abc", 3), (chain.C.ValidData, _graph.NodeStateStamp));
        return chain;
    }

    [Theory]
    [InlineData(StampChangeAction.PropagateToAllOutputs, 4)]
    [InlineData(StampChangeAction.DoNotPropagate, 3)]
    [InlineData(StampChangeAction.Custom, 4)]
    public void A_change_marks_all_that_depends_on_it(StampChangeAction ofB, int stampOfC)
    {
        var (a, b, c) = Chain(ofB);
        a.Value = "x";
        Assert.Equal((4, 4, stampOfC, "xbc"), (a.Stamps.Node, b.Stamps.Node, c.Stamps.Node, c.ValidData));
        Assert.True(a.Stamps.IsValid && b.Stamps.IsValid && c.Stamps.IsValid);
        int made = b.Made;
        Assert.Equal((5, "xbc", made), (c.InvalidateAndUpdate(), c.ValidData, b.Made)); // what lies before it still holds
    }

    [Fact]
    public void A_node_without_data_yet_tells_nobody()
    {
        var (a, b, c) = Chain();
        var shown = new List<string>();
        new OutputTriggerNode<string>(_graph, "", shown.Add).Input.Connect(c);
        a.Value = "";
        Assert.Equal((false, false, "abc"), (b.Stamps.IsValid, b.ValidateData(), string.Join(' ', shown)));
        a.Value = "x";
        Assert.Equal("abc xbc", string.Join(' ', shown));
    }

    [Fact]
    public void Each_wire_counts_and_the_first_one_leads()
    {
        var (a, b, _) = Chain();
        var other = new InputTriggerNode<string>(_graph, "o");
        b.Input.Connect(other);
        Assert.Equal((5, "ab"), (_graph.NodeStateStamp, b.ValidData));
        b.Input.Disconnect(a);
        Assert.Equal((6, "ob"), (_graph.NodeStateStamp, b.ValidData));
        b.Input.Disconnect(other);
        Assert.Equal("?b", b.ValidData);
    }

    [Fact]
    public void A_node_may_take_wires_away_when_it_hears_of_others()
    {
        var (a, b, c) = Chain();
        b.Answer = type =>
        {
            if (type == TriggerType.Connected && b.Input.Connections.Count > 1) b.Input.Disconnect(b.Input.Connections[0]);
        };
        var other = new InputTriggerNode<string>(_graph, "o");
        b.Input.Connect(other);
        Assert.Equal((other, "obc"), (Assert.Single(b.Input.Connections), c.ValidData));
        c.Answer = type =>
        {
            if (type == TriggerType.NodeDataChanged) c.Input.Disconnect(b);
        };
        other.Value = "x";
        Assert.Equal(("xb", "?c"), (b.ValidData, c.ValidData));
    }

    [Fact]
    public void Everything_that_reaches_a_node_can_be_heard()
    {
        var (a, b, c) = Chain();
        b.Heard.Clear();
        Assert.Equal(4, _graph.InvalidateNodes(a, c));
        Assert.Equal(("abc", new Stamps(4, 4)), (c.ValidData, b.Stamps));
        Assert.Equal(5, _graph.InvalidateAndTriggerNodes(a));
        a.TriggerAllOutputs(TriggerType.Manual, "!");
        a.TriggerAllOutputs(TriggerType.NodeStampChanged, "later");
        b.Input.Disconnect(a);
        Assert.Equal("NodeStampChanged4 NodeStampChanged5 NodeDataChanged Manual! NodeStampChangedlater Disconnected", string.Join(' ', b.Heard));
        Assert.EndsWith(
            "[Adder] Trigger of type NodeStampChanged from port 'InputTriggerNode<String>' does not have NodeStamp in param", GameLog.LastLines[^1]);
        Assert.Equal((Stamps.GetInvalid, false), (b.Input.Stamps, b.Input.Stamps.IsValid));
    }

    [Fact]
    public void Everything_can_begin_anew_also_after_an_error()
    {
        var (a, b, c) = Chain();
        a.Value = "x";
        b.Fails = true;
        Assert.Throws<InvalidOperationException>(() => _graph.ClearAndInvalidateAll());
        b.Fails = false;
        Assert.Equal(6, _graph.ClearAndInvalidateAll());
        Assert.Equal(new Stamps(6, 4), c.Stamps);
        _graph.UpdateAllNodes();
        Assert.Equal(("abc", "a"), (c.ValidData, a.Value));
    }
}
