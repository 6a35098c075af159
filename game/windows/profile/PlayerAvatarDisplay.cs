namespace Game;

/// <summary>Shows the player's face.</summary>
public sealed class PlayerAvatarDisplay : AViewBehaviour
{
    public required AvatarDefinitions AvatarDefinitions { get; init; }
    public required GameModeSpriteSwitcher Display { get; init; }

    protected override void OnShow()
    {
        UnitorGame.EventAggregator?.Register<EventAvatarChanged>(OnAvatarChanged);
        UpdateAvatarSprite();
    }

    protected override void OnHide() => UnitorGame.EventAggregator?.Unregister<EventAvatarChanged>(OnAvatarChanged);

    void OnAvatarChanged(EventAvatarChanged changed) => UpdateAvatarSprite();

    void UpdateAvatarSprite()
    {
        Display.ID = AvatarDefinitions.GetAvatar(SaveData.AppData.AvatarType).SpriteID;
        Display.Refresh();
    }
}
