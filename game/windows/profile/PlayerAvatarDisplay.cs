/*
 * Shows the saved avatar, once when the view appears and again after each EventAvatarChanged. The
 * type is read from the save data, not from the event, so both paths share one method.
 */
namespace Game;

public sealed class PlayerAvatarDisplay : AViewBehaviour
{
    public required AvatarDefinitions AvatarDefinitions { get; init; }
    public required GameModeSpriteSwitcher Display { get; init; }

    protected override void OnShow()
    {
        Subscribe(Event.Of<EventAvatarChanged>(), OnAvatarChanged);
        UpdateAvatarSprite();
    }

    void OnAvatarChanged(EventAvatarChanged changed) => UpdateAvatarSprite();

    void UpdateAvatarSprite()
    {
        Display.SpriteID = AvatarDefinitions.GetAvatar(SaveData.AppData.AvatarType).SpriteID;
        Display.Refresh();
    }
}
