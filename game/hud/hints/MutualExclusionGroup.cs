namespace Game;

/// <summary>A hint that is hidden while a more important one is shown.</summary>
[OnComponents]
public interface IMutuallyExclusiveInstance
{
    bool IsActiveMutex();
    void SetActiveMutex(bool active);

    /// <summary>Returns the hint's priority. The hint with the lowest number is shown.</summary>
    int GetPriorityForMutex();
}

/// <summary>Shows only one of several hints at a time: the most important one.</summary>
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

    void UpdateVisibility()
    {
        for (int i = 0; i < _registeredInstances.Count; i++) // not foreach: showing or hiding a hint can add or remove others
        {
            var instance = _registeredInstances[i];
            instance.SetActiveMutex(instance == _registeredInstances.MinBy(static instance => instance.GetPriorityForMutex()));
        }
    }
}
