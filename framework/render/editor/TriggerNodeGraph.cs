namespace Framework;

/// <summary>
/// A graph of nodes that depend on each other. After a change, all dependent nodes first get a new stamp, which makes their data invalid.
/// Then they compute their data again.
/// </summary>
public sealed class TriggerNodeGraph
{
    readonly List<TriggerNode> _nodes = [];

    /// <summary>The stamp of the last change. Each change gets the next higher number.</summary>
    public int NodeStateStamp { get; private set; } = 1;

    /// <summary>Whether a new stamp is being passed on to the nodes.</summary>
    public bool UpdatingStamp { get; private set; }

    internal void Add(TriggerNode node) => _nodes.Add(node);

    /// <summary>Invalidates a node and all that depend on it, and computes their data again.</summary>
    /// <returns>The new stamp, or -1 if another stamp is still being passed on.</returns>
    public int InvalidateAndUpdate(TriggerNode node)
    {
        int stamp = Invalidate(nameof(InvalidateAndUpdate), node.SetNodeStampAndPropagate);
        if (stamp > 0) node.ValidateData();
        return stamp;
    }

    /// <summary>Invalidates several nodes and all that depend on them with one stamp, and computes their data again.</summary>
    /// <returns>The new stamp.</returns>
    public int InvalidateAndTriggerNodes(params IReadOnlyCollection<TriggerNode> nodes)
    {
        int stamp = InvalidateNodes(nodes);
        foreach (var node in nodes) node.ValidateData();
        return stamp;
    }

    /// <summary>Invalidates several nodes and all that depend on them with one stamp, without computing their data.</summary>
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
