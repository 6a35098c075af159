namespace Game;

/// <summary>Gives the player one of the faces.</summary>
public sealed class PlayerAvatarSelectButton : SingleButtonViewBehaviour
{
    public required AvatarType Type { get; init; }

    /// <summary>On while it is the player's.</summary>
    public required IReadOnlyList<AToggleableBehaviour> Toggles { get; init; }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe(Event.Of<EventAvatarChanged>(), OnAvatarChanged);
        UpdateSelectedState();
    }

    protected override void OnButtonClicked() => SaveData.AppData.AvatarType = Type;

    void OnAvatarChanged(EventAvatarChanged changed) => UpdateSelectedState();

    void UpdateSelectedState()
    {
        foreach (var toggle in Toggles) toggle.State = Type == SaveData.AppData.AvatarType;
    }
}
