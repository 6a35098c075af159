namespace Game;

/// <summary>Makes its object a hint. The object is inactive while a more important hint is shown.</summary>
public class MutuallyExclusiveSceneObject : Component, IMutuallyExclusiveInstance
{
    bool _isMutexRegistered;

    public required int PriorityForMutex { get; init; }

    /// <summary>Hides the hint, or shows it as soon as all more important hints are hidden.</summary>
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

    public virtual void SetActiveMutex(bool active) => Object.Active = active;

    public int GetPriorityForMutex() => PriorityForMutex;

    protected override void OnDestroyed()
    {
        if (_isMutexRegistered) TrySetActive(false);
    }
}
