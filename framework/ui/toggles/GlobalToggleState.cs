namespace Framework;

/// <summary>One state that several toggles show, wherever they are.</summary>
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

/// <summary>Lets the toggle on its object follow a shared state.</summary>
public sealed class ToggleStateExternalSwitcher : Component
{
    public required GlobalToggleState GlobalToggleState { get; init; }

    protected override void OnCreated()
    {
        Follow(GlobalToggleState.State);
        Subscribe(GlobalToggleState.StateChanged, Follow);
    }

    void Follow(bool state) => Get<AToggleableBehaviour>()!.State = state;
}
