/*
 * Stores a fixed sprite ID in a switcher before refreshing it, so the refresh sees the new ID.
 */
namespace Game;

public sealed class GameModeSpriteSwitcherSpriteIDPreset(GameModeSpriteSwitcher switcher, GameModeSpriteID id)
    : AFixedValueStatePreset<GameModeSpriteSwitcher, GameModeSpriteID>(switcher, id, static (switcher, id) =>
    {
        switcher.SpriteID = id;
        switcher.Refresh();
    });
