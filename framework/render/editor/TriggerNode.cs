namespace Framework;

/// <summary>Two numbers that are equal if the data of a node is up to date.</summary>
/// <param name="Node">The number of the last change that made the node's data invalid. The <see cref="TriggerNodeGraph"/> numbers all
/// changes.</param>
/// <param name="Data">The value that <see cref="Node"/> had when the node's data was last computed.</param>
public readonly record struct Stamps(int Node, int Data)
{
    public static Stamps GetInvalid => new(0, -1);

    public bool IsValid => Node == Data;
}

/// <summary>What a node does when the data of one of its inputs becomes invalid.</summary>
public enum StampChangeAction
{
    PropagateToAllOutputs,
    DoNotPropagate,

    /// <summary>Calls <see cref="TriggerNode.OnInputNodeStampChange"/>, which subclasses can override.</summary>
    Custom,
}

/// <summary>The events that a <see cref="TriggerNode"/> receives from the nodes whose data it uses.</summary>
public enum TriggerType
{
    Connected,
    Disconnected,

    /// <summary>
    /// The data of an input node is out of date and has not been computed again yet. The event's parameter is the number of the change that
    /// caused this, see <see cref="TriggerNodeGraph.NodeStateStamp"/>.
    /// </summary>
    NodeStampChanged,
    NodeDataChanged,

    /// <summary>
    /// A custom event, sent by calling <see cref="TriggerNode.TriggerAllOutputs"/>. Only nodes that override
    /// <see cref="TriggerNode.OnInputTriggered"/> react to it.
    /// </summary>
    Manual,
}

/// <summary>
/// A node that computes its data from the data of other nodes. The data is invalid until it was computed, and again after each change of an
/// input.
/// </summary>
public abstract class TriggerNode
{
    readonly TriggerNodeGraph _graph;
    readonly List<TriggerNode> _outputs = [];

    protected TriggerNode(TriggerNodeGraph graph)
    {
        _graph = graph;
        graph.Add(this);
    }

    public Stamps Stamps { get; private set; } = new(1, 0);
    public StampChangeAction StampChangeAction { get; set; }

    /// <summary>Computes the node's data again, and then that of all nodes that depend on it.</summary>
    /// <inheritdoc cref="ComputeData"/>
    public bool ValidateData()
    {
        if (!UpdateData()) return false;
        TriggerAllOutputs(TriggerType.NodeDataChanged);
        return true;
    }

    /// <inheritdoc cref="ComputeData"/>
    public bool UpdateDataIfNotValid() => Stamps.IsValid || UpdateData();

    /// <summary>Computes the node's data again, without notifying other nodes.</summary>
    /// <inheritdoc cref="ComputeData"/>
    public bool UpdateData()
    {
        if (!ComputeData()) return false;
        Stamps = Stamps with { Data = Stamps.Node };
        return true;
    }

    /// <returns>False if this node's data could not be computed, because one of its input nodes has no data yet.</returns>
    protected abstract bool ComputeData();

    /// <summary>Resets the node to its initial value. By default, there is nothing to reset.</summary>
    public virtual void Clear() { }

    public int InvalidateAndUpdate() => _graph.InvalidateAndUpdate(this);

    protected internal void SetNodeStamp(int stamp) => Stamps = Stamps with { Node = stamp };

    protected internal void SetNodeStampAndPropagate(int stamp)
    {
        SetNodeStamp(stamp);
        TriggerAllOutputs(TriggerType.NodeStampChanged, stamp);
    }

    public void TriggerAllOutputs(TriggerType type, object? parameter = null)
    {
        foreach (var output in _outputs.ToArray()) // copied, because a notified node can disconnect others
            if (_outputs.Contains(output)) output.OnInputTriggered(this, type, parameter);
    }

    /// <summary>Receives all events from the node's inputs.</summary>
    protected internal virtual void OnInputTriggered(TriggerNode source, TriggerType type, object? parameter)
    {
        if (type == TriggerType.NodeDataChanged) OnInputDataChange(source, parameter);
        if (type != TriggerType.NodeStampChanged) return;
        if (parameter is int stamp) OnInputStampChanged(source, stamp);
        else GameLog.Warn($"[{GetType().GetFriendlyName()}] Trigger of type {type} from port '{source.GetType().GetFriendlyName()}' "
            + "does not have NodeStamp in param");
    }

    void OnInputStampChanged(TriggerNode source, int stamp)
    {
        if (stamp == Stamps.Node) return;
        switch (StampChangeAction)
        {
            case StampChangeAction.PropagateToAllOutputs: SetNodeStampAndPropagate(stamp); break;
            case StampChangeAction.DoNotPropagate: SetNodeStamp(stamp); break;
            case StampChangeAction.Custom: OnInputNodeStampChange(source, stamp); break;
            default: throw new ArgumentOutOfRangeException(nameof(StampChangeAction), StampChangeAction, null);
        }
    }

    /// <summary>Called when the data of an input becomes invalid, if <see cref="StampChangeAction"/> is Custom.</summary>
    protected virtual void OnInputNodeStampChange(TriggerNode source, int stamp) => SetNodeStamp(stamp);

    protected virtual void OnInputDataChange(TriggerNode source, object? parameter) => ValidateData();

    internal void Connect(TriggerNode output) => _outputs.Add(output);

    internal void Disconnect(TriggerNode output) => _outputs.Remove(output);
}

/// <summary>A node whose data other nodes can use.</summary>
public abstract class TriggerNode<T>(TriggerNodeGraph graph) : TriggerNode(graph)
{
    protected T? Data { get; set; }

    public T ValidData
    {
        get
        {
            UpdateDataIfNotValid();
            return Data!;
        }
    }
}

/// <summary>A node without inputs, whose data other code sets.</summary>
public sealed class InputTriggerNode<T>(TriggerNodeGraph graph, T first) : TriggerNode<T>(graph)
{
    (T Now, T First) _value = (first, first);

    public T Value
    {
        get => _value.Now;
        set
        {
            _value.Now = value;
            InvalidateAndUpdate();
        }
    }

    protected override bool ComputeData()
    {
        Data = Value;
        return true;
    }

    public override void Clear() => _value.Now = _value.First;
}

/// <summary>A node without outputs, which passes its input to a callback.</summary>
public sealed class OutputTriggerNode<T> : TriggerNode
{
    readonly Action<T> _use;

    public OutputTriggerNode(TriggerNodeGraph graph, T fallback, Action<T> use) : base(graph) => (Input, _use) = (new(this, fallback), use);

    public NodeInput<T> Input { get; }

    protected override bool ComputeData()
    {
        if (!Input.HasValue) return false;
        _use(Input.Value);
        return true;
    }
}

/// <summary>An input of a node, which gets its value from another node.</summary>
/// <param name="fallback">The value while no node is connected.</param>
public sealed class NodeInput<T>(TriggerNode node, T fallback)
{
    readonly List<TriggerNode<T>> _connections = [];

    /// <summary>The connected nodes in the order in which they were connected.</summary>
    public IReadOnlyList<TriggerNode<T>> Connections => _connections;

    /// <summary>Whether this input has a value. False if the connected node has no data yet.</summary>
    public bool HasValue => _connections is not [var first, ..] || first.UpdateDataIfNotValid();

    /// <summary>The data of the node that was connected first, or the fallback.</summary>
    public T Value => _connections is [var first, ..] ? first.ValidData : fallback;

    /// <summary>
    /// Tells whether the data of the node that is connected to this input is up to date. Without a connected node, the stamps are invalid.
    /// </summary>
    public Stamps Stamps => _connections is [var first, ..] ? first.Stamps : Stamps.GetInvalid;

    public void Connect(TriggerNode<T> source)
    {
        _connections.Add(source);
        source.Connect(node);
        for (int left = _connections.Count; left > 0; left--) Notify(source, TriggerType.Connected);
    }

    public void Disconnect(TriggerNode<T> source)
    {
        if (!_connections.Remove(source)) return;
        source.Disconnect(node);
        Notify(source, TriggerType.Disconnected);
    }

    void Notify(TriggerNode source, TriggerType type)
    {
        node.OnInputTriggered(source, type, null);
        node.InvalidateAndUpdate();
    }
}
