namespace Framework;

/// <summary>A node of the event tree. An event moves from its sender towards the root until a node stops it.</summary>
public class EventBehaviour : Component
{
    public const string UNLINK_REQUEST_EVENT = "__UNLINK__";

    readonly List<EventBehaviour> _childEventBehaviors = new(3);

    /// <summary>Raised when this node passes an event on towards the root of the event tree.</summary>
    public event Action<string, object?>? OnGameEvent;

    public IReadOnlyList<EventBehaviour> ChildEventBehaviors => _childEventBehaviors;

    /// <param name="skipSelfHandle">Whether to send the event directly to the parent node, without handling it in this node.</param>
    public void SendGameEvent(string eventID, object? param = null, bool skipSelfHandle = false)
    {
        if (skipSelfHandle) OnGameEvent?.Invoke(eventID, param);
        else SendGameEvent_Internal(eventID, param);
    }

    /// <returns>False if the node is already a child.</returns>
    public bool AddChildBehaviour(EventBehaviour child)
    {
        if (_childEventBehaviors.Contains(child)) return false;
        child.OnGameEvent += SendGameEvent_Internal;
        _childEventBehaviors.Add(child);
        return true;
    }

    /// <summary>Removes a child node, even one that is being destroyed.</summary>
    public void RemoveChildBehaviour(EventBehaviour? child)
    {
        if (child is not null && _childEventBehaviors.Remove(child)) child.OnGameEvent -= SendGameEvent_Internal;
    }

    public void RemoveFromParent() => OnGameEvent?.Invoke(UNLINK_REQUEST_EVENT, this);

    public T? GetLastChildBehaviourOfType<T>() where T : class
    {
        for (int i = _childEventBehaviors.Count - 1; i >= 0; i--)
            if (_childEventBehaviors[i].OrNull() is T found) return found;
        return null;
    }

    protected virtual void SendGameEvent_Internal(string eventID, object? param)
    {
        if (eventID == UNLINK_REQUEST_EVENT)
        {
            RemoveChildBehaviour((EventBehaviour?)param);
            return;
        }
        HandleGameEvent(eventID, out bool stopPropagation, param);
        if (!stopPropagation) OnGameEvent?.Invoke(eventID, param);
    }

    protected virtual void HandleGameEvent(string eventID, out bool stopPropagation, object? param) => stopPropagation = false;

    protected override void OnDestroyed()
    {
        RemoveFromParent();
        foreach (var child in _childEventBehaviors) child.OnGameEvent -= SendGameEvent_Internal;
        _childEventBehaviors.Clear();
        OnGameEvent = null;
    }
}
