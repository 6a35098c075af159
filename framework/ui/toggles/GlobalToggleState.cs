namespace Framework;

/// <summary>An on/off state in a data asset, which any number of toggles can share.</summary>
public sealed class GlobalToggleState : DataAsset
{
    bool _state;

    public Signal<bool> StateChanged { get; } = new();

    public bool State
    {
        get => _state;
        set
        {
            if (_state == value) return;
            _state = value;
            StateChanged.Dispatch(value);
        }
    }
}

/// <summary>Keeps the toggle on the same object equal to a <see cref="GlobalToggleState"/>.</summary>
public sealed class ToggleStateExternalSwitcher : Component
{
    public required GlobalToggleState GlobalToggleState { get; init; }

    protected override void OnCreated()
    {
        SetState(GlobalToggleState.State);
        Subscribe(GlobalToggleState.StateChanged, SetState);
    }

    void SetState(bool state) => Get<AToggleableBehaviour>()!.State = state;
}
