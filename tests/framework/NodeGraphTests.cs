/*
 * Exercises a graph in which text flows from input nodes through computing nodes, and version
 * stamps tell which data is out of date. The chain a, b, c built by Chain is the common starting
 * point; changing the value of a stamps and notifies the nodes after it, while reading ValidData
 * brings a node and what it depends on up to date. The asserted stamp numbers depend on how many
 * changes the graph has seen, so an extra connection or assignment in Chain shifts them in the
 * tests. Hooks on the nodes let a test interfere in the middle of a notification.
 */
namespace Tests;

/// <summary>Tests graphs of nodes. Each <see cref="Adder"/> appends its name to the text that it receives.</summary>
public class NodeGraphTests : GameTest
{
    sealed class Adder : TriggerNode<string>
    {
        readonly string _name;

        /// <summary>
        /// The "?" is what the input yields while nothing is connected, which is why a cut-off b
        /// shows "?b".
        /// </summary>
        public Adder(TriggerNodeGraph graph, string name) : base(graph) => (_name, Input) = (name, new(this, "?"));

        public NodeInput<string> Input { get; }
        public int ComputationCount { get; private set; }
        public bool FailsToClear { private get; set; }
        public List<string> ReceivedTriggers { get; } = [];
        public Action<TriggerType>? OnTriggered { private get; set; }

        /// <summary>
        /// Empty text stands for missing data: returning false leaves Data and the count untouched,
        /// and the node stays invalid.
        /// </summary>
        protected override bool ComputeData()
        {
            if (Input.Value.Length == 0) return false;
            Data = Input.Value + _name;
            ComputationCount++;
            return true;
        }

        /// <summary>
        /// The trigger is recorded before the base handles it, so it is listed even if the base
        /// rejects its parameter. The hook runs afterwards, when the base has finished with the
        /// trigger.
        /// </summary>
        protected override void OnInputTriggered(TriggerNode source, TriggerType type, object? parameter)
        {
            ReceivedTriggers.Add($"{type}{parameter}");
            base.OnInputTriggered(source, type, parameter);
            OnTriggered?.Invoke(type);
        }

        /// <summary>
        /// Under the Custom action the node itself decides what to pass on. Only even stamps go
        /// through; the change to stamp 4 in the test below is therefore forwarded.
        /// </summary>
        protected override void OnInputNodeStampChange(TriggerNode source, int stamp)
        {
            if (stamp % 2 == 0) SetNodeStampAndPropagate(stamp);
        }

        public override void Clear()
        {
            if (FailsToClear) throw new InvalidOperationException("cannot be cleared");
        }
    }

    readonly TriggerNodeGraph _graph = new();

    (InputTriggerNode<string> A, Adder B, Adder C) Chain(StampChangeAction actionOfB = StampChangeAction.PropagateToAllOutputs)
    {
        // New nodes start at stamp 1 with nothing computed, hence (1, 0). The two connections then
        // bring the graph to stamp 3, and reading c computes the whole chain.
        var chain = (A: new InputTriggerNode<string>(_graph, "a"), B: new Adder(_graph, "b") { StampChangeAction = actionOfB }, C: new Adder(_graph, "c"));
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
    public void A_change_in_a_data_flow_graph_updates_the_version_stamps_of_dependent_nodes_unless_a_node_blocks_it(
        StampChangeAction actionOfB, int stampOfC)
    {
        var (a, b, c) = Chain(actionOfB);
        a.Value = "x";
        // Tuple elements are evaluated from left to right, so the stamps are taken before
        // ValidData can bring c up to date. When b blocks the change, c keeps stamp 3 but still
        // yields "xbc" when read.
        Assert.Equal((4, 4, stampOfC, "xbc"), (a.Stamps.Node, b.Stamps.Node, c.Stamps.Node, c.ValidData));
        Assert.True(a.Stamps.IsValid && b.Stamps.IsValid && c.Stamps.IsValid);
        int computations = b.ComputationCount;
        // b, the input of c, is still valid and therefore not computed again
        Assert.Equal((5, "xbc", computations), (c.InvalidateAndUpdate(), c.ValidData, b.ComputationCount));
    }

    [Fact]
    public void A_node_without_data_in_a_data_flow_graph_does_not_update_the_nodes_that_depend_on_it()
    {
        var (a, b, c) = Chain();
        var shown = new List<string>();
        // Connecting the output shows the current text at once, which is the "abc" in the list.
        new OutputTriggerNode<string>(_graph, "", shown.Add).Input.Connect(c);
        // With an empty input b has no data, so nothing is sent on and the output keeps quiet
        // until the next usable value.
        a.Value = "";
        Assert.Equal((false, false, "abc"), (b.Stamps.IsValid, b.ValidateData(), string.Join(' ', shown)));
        a.Value = "x";
        Assert.Equal("abc xbc", string.Join(' ', shown));
    }

    [Fact]
    public void If_the_first_connection_of_an_input_in_a_data_flow_graph_is_removed_the_input_uses_its_next_connection()
    {
        var (a, b, _) = Chain();
        var other = new InputTriggerNode<string>(_graph, "o");
        b.Input.Connect(other);
        // Both nodes are connected now, but an input reads only its first connection, so b still
        // shows the text of a.
        Assert.Equal((5, "ab"), (_graph.NodeStateStamp, b.ValidData));
        b.Input.Disconnect(a);
        Assert.Equal((6, "ob"), (_graph.NodeStateStamp, b.ValidData));
        b.Input.Disconnect(other);
        Assert.Equal("?b", b.ValidData);
    }

    [Fact]
    public void A_node_of_a_data_flow_graph_can_disconnect_its_inputs_while_it_is_notified_of_a_change()
    {
        var (a, b, c) = Chain();
        b.OnTriggered = type =>
        {
            // The connections are [a, other] when this runs, so a is removed in the middle of the
            // notification about the new one. The count check keeps the last connection from being
            // removed.
            if (type == TriggerType.Connected && b.Input.Connections.Count > 1) b.Input.Disconnect(b.Input.Connections[0]);
        };
        var other = new InputTriggerNode<string>(_graph, "o");
        b.Input.Connect(other);
        Assert.Equal((other, "obc"), (Assert.Single(b.Input.Connections), c.ValidData));
        c.OnTriggered = type =>
        {
            // c drops its input while being told that b has changed. It must end with its default
            // "?c", and b must still finish its own update to "xb".
            if (type == TriggerType.NodeDataChanged) c.Input.Disconnect(b);
        };
        other.Value = "x";
        Assert.Equal(("xb", "?c"), (b.ValidData, c.ValidData));
    }

    [Fact]
    public void When_a_node_of_a_data_flow_graph_changes_or_sends_a_manual_trigger_or_is_disconnected_the_next_node_is_notified()
    {
        var (a, b, c) = Chain();
        // Building the chain has already triggered b; those entries are dropped so that the list
        // below starts from here.
        b.ReceivedTriggers.Clear();
        // Both nodes get the same new stamp, 4, and b receives it from a although it is not named
        // in the call.
        Assert.Equal(4, _graph.InvalidateNodes(a, c));
        Assert.Equal(("abc", new Stamps(4, 4)), (c.ValidData, b.Stamps));
        Assert.Equal(5, _graph.InvalidateAndTriggerNodes(a));
        a.TriggerAllOutputs(TriggerType.Manual, "!");
        // A stamp trigger needs a number as its parameter. The text "later" makes the base log a
        // message, but b has already recorded the trigger by then.
        a.TriggerAllOutputs(TriggerType.NodeStampChanged, "later");
        b.Input.Disconnect(a);
        Assert.Equal("NodeStampChanged4 NodeStampChanged5 NodeDataChanged Manual! NodeStampChangedlater Disconnected", string.Join(' ', b.ReceivedTriggers));
        Assert.EndsWith(
            "[Adder] Trigger of type NodeStampChanged from port 'InputTriggerNode<String>' does not have NodeStamp in param", GameLog.LastLines[^1]);
        Assert.Equal((Stamps.GetInvalid, false), (b.Input.Stamps, b.Input.Stamps.IsValid));
    }

    [Fact]
    public void All_nodes_of_a_data_flow_graph_can_be_reset_even_after_an_earlier_reset_threw_an_exception()
    {
        var (a, b, c) = Chain();
        a.Value = "x";
        b.FailsToClear = true;
        // The value change took stamp 4 and the failed reset uses up 5, which is why the next one
        // returns 6. The failure must not leave the graph unable to reset again.
        Assert.Throws<InvalidOperationException>(() => _graph.ClearAndInvalidateAll());
        b.FailsToClear = false;
        Assert.Equal(6, _graph.ClearAndInvalidateAll());
        Assert.Equal(new Stamps(6, 4), c.Stamps);
        _graph.UpdateAllNodes();
        // After the reset the input node is back at its initial "a", and the update has carried
        // that down to c.
        Assert.Equal(("abc", "a"), (c.ValidData, a.Value));
    }
}
