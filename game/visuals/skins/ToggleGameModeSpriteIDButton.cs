namespace Game;

/// <summary>A button that switches between on and off with each click. Its sprite shows the state only after the first change.</summary>
public sealed class ToggleGameModeSpriteIDButton : Component
{
    bool _buttonStatus;

    public required GameModeSpriteID OnSprite { get; init; }
    public required GameModeSpriteID OffSprite { get; init; }
    public required Button Button { get; init; }
    public required GameModeSpriteSwitcher Target { get; init; }

    public Signal<bool> OnStatusChanged { get; } = new();

    public bool CurrentStatus
    {
        get => _buttonStatus;
        set
        {
            _buttonStatus = value;
            Target.SpriteID = value ? OnSprite : OffSprite;
            Target.Refresh();
            OnStatusChanged.Dispatch(value);
        }
    }

    protected override void OnEnabled() => Button.Clicked += SwitchStatus;

    protected override void OnDisabled() => Button.Clicked -= SwitchStatus;

    public void SwitchStatus() => CurrentStatus = !CurrentStatus;
}
