namespace Framework;

/// <summary>
/// A graph of nodes that compute their data from each other. Each change has a number, the stamp. A change first makes the data of the
/// dependent nodes invalid. Then these nodes compute their data again.
/// </summary>
public sealed class TriggerNodeGraph
{
    readonly List<TriggerNode> _nodes = [];

    /// <summary>The number of the last change to the data of nodes. Each change gets the next higher number.</summary>
    public int NodeStateStamp { get; private set; } = 1;

    /// <summary>Whether the graph is currently marking nodes as out of date, by giving them a new version number.</summary>
    public bool UpdatingStamp { get; private set; }

    internal void Add(TriggerNode node) => _nodes.Add(node);

    /// <summary>Makes the data of a node and its dependent nodes invalid, and computes it again.</summary>
    /// <returns>The serial number of this change, or -1 if the call was ignored because <see cref="UpdatingStamp"/> was true.</returns>
    public int InvalidateAndUpdate(TriggerNode node)
    {
        int stamp = Invalidate(nameof(InvalidateAndUpdate), node.SetNodeStampAndPropagate);
        if (stamp > 0) node.ValidateData();
        return stamp;
    }

    /// <summary>Makes the data of several nodes and their dependent nodes invalid in one change, and computes it again.</summary>
    /// <returns>The number of this change to the nodes' data. Each change in the graph gets the next higher number.</returns>
    public int InvalidateAndTriggerNodes(params IReadOnlyCollection<TriggerNode> nodes)
    {
        int stamp = InvalidateNodes(nodes);
        foreach (var node in nodes) node.ValidateData();
        return stamp;
    }

    /// <summary>Makes the data of several nodes and their dependent nodes invalid in one change, without computing it again.</summary>
    /// <inheritdoc cref="InvalidateAndTriggerNodes"/>
    public int InvalidateNodes(params IReadOnlyCollection<TriggerNode> nodes) => Mark(stamp =>
    {
        foreach (var node in nodes) node.SetNodeStampAndPropagate(stamp);
    });

    /// <summary>Resets all nodes to their initial values and invalidates them, without computing their data.</summary>
    /// <inheritdoc cref="InvalidateAndUpdate"/>
    public int ClearAndInvalidateAll() => Invalidate(nameof(ClearAndInvalidateAll), stamp =>
    {
        foreach (var node in _nodes)
        {
            node.Clear();
            node.SetNodeStamp(stamp);
        }
    });

    public void UpdateAllNodes()
    {
        foreach (var node in _nodes) node.ValidateData();
    }

    int Invalidate(string operation, Action<int> mark)
    {
        if (UpdatingStamp)
        {
            GameLog.Error($"[{nameof(TriggerNodeGraph)}] Stamp is currently being updated - "
                + $"new stamp can be created after previous update ends! (in {operation})");
            return -1;
        }
        return Mark(mark);
    }

    int Mark(Action<int> mark)
    {
        var (stamp, isWithinAnother) = (++NodeStateStamp, UpdatingStamp);
        UpdatingStamp = true;
        try
        {
            mark(stamp);
        }
        finally
        {
            UpdatingStamp = isWithinAnother;
        }
        return stamp;
    }
}
