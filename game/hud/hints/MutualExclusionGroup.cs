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
        _registeredInstances.Remove(instance);
        if (instance.Exists() && instance.IsActiveMutex()) instance.SetActiveMutex(false);
        UpdateVisibility();
    }

    /// <summary>A hint that comes or goes may bring or end others.</summary>
    void UpdateVisibility()
    {
        for (int i = 0; i < _registeredInstances.Count; i++)
        {
            var instance = _registeredInstances[i];
            instance.SetActiveMutex(instance == _registeredInstances.MinBy(static instance => instance.GetPriorityForMutex()));
        }
    }
}
