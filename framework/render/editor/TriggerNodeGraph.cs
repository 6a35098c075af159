namespace Framework;

/// <summary>
/// Nodes that depend on one another. A change at one of them first marks all behind it with a new stamp; then they make their data anew.
/// </summary>
public sealed class TriggerNodeGraph
{
    readonly List<TriggerNode> _nodes = [];

    /// <summary>The last one that was handed out.</summary>
    public int NodeStateStamp { get; private set; } = 1;

    /// <summary>A stamp is on its way.</summary>
    public bool UpdatingStamp { get; private set; }

    internal void Add(TriggerNode node) => _nodes.Add(node);

    /// <returns>The new stamp; -1 while another one is on its way.</returns>
    public int InvalidateAndUpdate(TriggerNode node)
    {
        int stamp = Invalidate(nameof(InvalidateAndUpdate), node.SetNodeStampAndPropagate);
        if (stamp > 0) node.ValidateData();
        return stamp;
    }

    /// <summary>One change that begins at several nodes.</summary>
    /// <returns>The new stamp.</returns>
    public int InvalidateAndTriggerNodes(params IReadOnlyCollection<TriggerNode> nodes)
    {
        int stamp = InvalidateNodes(nodes);
        foreach (var node in nodes) node.ValidateData();
        return stamp;
    }

    /// <summary>Nothing is made anew yet.</summary>
    /// <inheritdoc cref="InvalidateAndTriggerNodes"/>
    public int InvalidateNodes(params IReadOnlyCollection<TriggerNode> nodes) => Mark(stamp =>
    {
        foreach (var node in nodes) node.SetNodeStampAndPropagate(stamp);
    });

    /// <summary>Every source goes back to what it was at first. Nothing is made anew yet.</summary>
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
