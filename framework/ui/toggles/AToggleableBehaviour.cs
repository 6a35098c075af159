namespace Framework;

/// <summary>Something with an on and an off state. It looks as it was made until the state is set for the first time.</summary>
public abstract class AToggleableBehaviour : Component
{
    bool _state;

    /// <summary>Shown anew with every setting.</summary>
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
