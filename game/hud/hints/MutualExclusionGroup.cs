namespace Game;

/// <summary>A hint that gives way to more important ones.</summary>
[OnComponents]
public interface IMutuallyExclusiveInstance
{
    bool IsActiveMutex();
    void SetActiveMutex(bool active);

    /// <summary>The hint with the lowest number is shown.</summary>
    int GetPriorityForMutex();
}

/// <summary>Shows one hint at a time: the most important of those that want to be seen.</summary>
public sealed class MutualExclusionGroup
{
    readonly List<IMutuallyExclusiveInstance> _registeredInstances = [];

    public void RegisterView(IMutuallyExclusiveInstance instance)
    {
        _registeredInstances.Add(instance);
        UpdateVisibility();
    }

    public void UnregisterView(IMutuallyExclusiveInstance instance)
    {
        if (instance.Exists() && instance.IsActiveMutex()) instance.SetActiveMutex(false);
        _registeredInstances.Remove(instance);
        UpdateVisibility();
    }

    void UpdateVisibility()
    {
        var shown = _registeredInstances.MinBy(instance => instance.GetPriorityForMutex());
        foreach (var instance in _registeredInstances) instance.SetActiveMutex(instance == shown);
    }
}
