/*
 * Lets the player pick one avatar. A click only stores the type; the toggles follow
 * EventAvatarChanged, on which a shown button compares its type with the saved one, so the button
 * chosen before switches itself off.
 */
namespace Game;

public sealed class PlayerAvatarSelectButton : SingleButtonViewBehaviour
{
    public required AvatarType Type { get; init; }

    /// <summary>Switched on while the player uses the avatar of this button.</summary>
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
