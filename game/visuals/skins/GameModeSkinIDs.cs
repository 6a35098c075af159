using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>The IDs of the skin elements to which the code of the game refers.</summary>
public sealed class GameModeSkinIDs : DataAsset
{
    public GameModeColorID? SlotColor { get; init; }
    public required GameModeSpriteID SpeedUpIcon { get; init; }

    /// <summary>The sprites of boxes, in the order of <see cref="BoxQuality"/>.</summary>
    public required IReadOnlyList<BoxSkin> BoxSkins { get; init; }
    public required IReadOnlyDictionary<UpgradeType, GameModeSpriteID> UpgradeSkins { get; init; }

    /// <summary>The IDs of the time potions' sprites, from the shortest time to the longest.</summary>
    public IReadOnlyList<GameModeSpriteID> TimeSkipSkins { get; init; } = [];

    public bool TryGetUpgradeSpriteID(UpgradeType type, [NotNullWhen(true)] out GameModeSpriteID? id) => UpgradeSkins.TryGetValue(type, out id);
}

/// <summary>The sprites of a box in the current game mode. A missing sprite is replaced with a similar one, except for the lid.</summary>
public sealed class BoxSkin
{
    public GameModeSpriteID? OpenSpriteID { get; init; }
    public GameModeSpriteID? ClosedSpriteID { get; init; }

    /// <summary>The sprite for the lid of a box on the board. The lid is drawn in front of the open box.</summary>
    public GameModeSpriteID? CoverSpriteID { get; init; }

    /// <summary>The sprite that represents a box of the board in windows and on buttons.</summary>
    public GameModeSpriteID? UISpriteID { get; init; }

    public bool TryGetOpenSprite([NotNullWhen(true)] out Sprite? sprite) => TryGet(out sprite, OpenSpriteID, ClosedSpriteID);

    public bool TryGetClosedSprite([NotNullWhen(true)] out Sprite? sprite) => TryGet(out sprite, ClosedSpriteID, OpenSpriteID);

    public bool TryGetCoverSprite([NotNullWhen(true)] out Sprite? sprite) => TryGet(out sprite, CoverSpriteID);

    public bool TryGetUISprite([NotNullWhen(true)] out Sprite? sprite) => TryGet(out sprite, UISpriteID, ClosedSpriteID, OpenSpriteID);

    static bool TryGet([NotNullWhen(true)] out Sprite? sprite, params ReadOnlySpan<GameModeSpriteID?> ids)
    {
        sprite = null;
        if (GameMode.Current is not { } mode) return false;
        foreach (var id in ids)
            if (mode.GameModeSkin.Elements.TryGet(id, out sprite)) return true;
        return false;
    }
}
