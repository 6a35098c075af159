namespace Framework;

/// <summary>Something with an on and an off state. Its appearance does not change before the state is set for the first time.</summary>
public abstract class AToggleableBehaviour : Component
{
    bool _state;

    /// <summary>Whether the behaviour is on. Each assignment updates the appearance, even if the value is the same.</summary>
    public bool State
    {
        get => _state;
        set
        {
            _state = value;
            UpdateState();
        }
    }

    protected abstract void UpdateState();
}
