using Framework.Ui.Presets;

namespace Game.Visuals.Skins;

public sealed class GameModeSpriteSwitcherSpriteIDPreset(GameModeSpriteSwitcher switcher, GameModeSpriteID id)
    : AStateValuePreset<GameModeSpriteSwitcher, GameModeSpriteID>(switcher, id, static (switcher, id) =>
    {
        switcher.ID = id;
        switcher.Refresh();
    });
