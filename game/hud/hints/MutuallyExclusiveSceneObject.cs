namespace Game;

/// <summary>Shows its object as a hint, unless a more important one is to be seen.</summary>
public sealed class MutuallyExclusiveSceneObject : Component, IMutuallyExclusiveInstance
{
    bool _isMutexRegistered;

    public required int PriorityForMutex { get; init; }

    /// <summary>The hint has something to say, or not any more.</summary>
    public void TrySetActive(bool active)
    {
        if (active != _isMutexRegistered)
        {
            _isMutexRegistered = active;
            if (active) UnitorGame.HintMutexGroup?.RegisterView(this);
            else UnitorGame.HintMutexGroup?.UnregisterView(this);
        }
        else if (!active) SetActiveMutex(false);
    }

    public bool IsActiveMutex() => Object.Active;

    public void SetActiveMutex(bool active) => Object.Active = active;

    public int GetPriorityForMutex() => PriorityForMutex;

    protected override void OnDestroyed()
    {
        if (_isMutexRegistered) TrySetActive(false);
    }
}
