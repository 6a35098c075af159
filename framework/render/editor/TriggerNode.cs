namespace Framework;

/// <param name="Node">Of the last change that reached the node.</param>
/// <param name="Data">Of the change for which its data was computed.</param>
public readonly record struct Stamps(int Node, int Data)
{
    /// <summary>Of what does not come from any node.</summary>
    public static Stamps GetInvalid => new(0, -1);

    public bool IsValid => Node == Data;
}

/// <summary>What a node does with the stamp of a change before it.</summary>
public enum StampChangeAction
{
    PropagateToAllOutputs,
    DoNotPropagate,

    /// <summary>What its <see cref="TriggerNode.OnInputNodeStampChange"/> says.</summary>
    Custom,
}

/// <summary>What a node hears of those before it.</summary>
public enum TriggerType
{
    Connected,
    Disconnected,

    /// <summary>With the new stamp.</summary>
    NodeStampChanged,
    NodeDataChanged,

    /// <summary>Whatever the nodes of a graph have agreed on.</summary>
    Manual,
}

/// <summary>
/// Makes something of what other nodes have made. Its data is invalid until then, and again after each change before it.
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

    /// <summary>Makes its data anew, and lets all that depend on it do the same.</summary>
    /// <inheritdoc cref="Make"/>
    public bool ValidateData()
    {
        if (!UpdateData()) return false;
        TriggerAllOutputs(TriggerType.NodeDataChanged);
        return true;
    }

    /// <inheritdoc cref="Make"/>
    public bool UpdateDataIfNotValid() => Stamps.IsValid || UpdateData();

    /// <summary>Makes its data anew, and tells nobody.</summary>
    /// <inheritdoc cref="Make"/>
    public bool UpdateData()
    {
        if (!Make()) return false;
        Stamps = Stamps with { Data = Stamps.Node };
        return true;
    }

    /// <returns>False while there is nothing yet to make the data of. The node stays invalid then.</returns>
    protected abstract bool Make();

    /// <summary>Forgets what does not come from other nodes.</summary>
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
        foreach (var output in _outputs.ToArray()) // who hears it may take wires away
            if (_outputs.Contains(output)) output.OnInputTriggered(this, type, parameter);
    }

    /// <summary>Everything that reaches the node comes through here.</summary>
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

    /// <summary>For nodes with a <see cref="StampChangeAction.Custom"/> action.</summary>
    protected virtual void OnInputNodeStampChange(TriggerNode source, int stamp) => SetNodeStamp(stamp);

    protected virtual void OnInputDataChange(TriggerNode source, object? parameter) => ValidateData();

    internal void Connect(TriggerNode output) => _outputs.Add(output);

    internal void Disconnect(TriggerNode output) => _outputs.Remove(output);
}

/// <summary>A node whose data others can use.</summary>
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

/// <summary>A source: its data comes from outside.</summary>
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

    protected override bool Make()
    {
        Data = Value;
        return true;
    }

    public override void Clear() => _value.Now = _value.First;
}

/// <summary>An end: it uses what comes in.</summary>
public sealed class OutputTriggerNode<T> : TriggerNode
{
    readonly Action<T> _use;

    public OutputTriggerNode(TriggerNodeGraph graph, T fallback, Action<T> use) : base(graph) => (Input, _use) = (new(this, fallback), use);

    public NodeInput<T> Input { get; }

    protected override bool Make()
    {
        if (!Input.HasValue) return false;
        _use(Input.Value);
        return true;
    }
}

/// <summary>Where a node gets a value of another one.</summary>
/// <param name="fallback">The value while nothing is connected.</param>
public sealed class NodeInput<T>(TriggerNode node, T fallback)
{
    readonly List<TriggerNode<T>> _connections = [];

    /// <summary>In the order in which they were connected.</summary>
    public IReadOnlyList<TriggerNode<T>> Connections => _connections;

    /// <summary>False while the node that gives the value has no data yet.</summary>
    public bool HasValue => _connections is not [var first, ..] || first.UpdateDataIfNotValid();

    /// <summary>Of the first node that was connected.</summary>
    public T Value => _connections is [var first, ..] ? first.ValidData : fallback;

    /// <summary>Those of the node that gives the value.</summary>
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
