using Game.Model.Events;
using Game.Model.Root;
using Game.Model.Saves;
using Game.Visuals.Skins;

namespace Game.Windows.Profile;

/// <summary>Shows the player's face.</summary>
public sealed class PlayerAvatarDisplay : AViewBehaviour
{
    public required AvatarDefinitions AvatarDefinitions { private get; init; }
    public required GameModeSpriteSwitcher Display { private get; init; }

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
