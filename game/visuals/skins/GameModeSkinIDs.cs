using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>The ids of what the code itself looks up in the skins.</summary>
public sealed class GameModeSkinIDs : DataAsset
{
    public GameModeColorID? SlotColor { get; init; }
    public required GameModeSpriteID SpeedUpIcon { get; init; }

    /// <summary>By quality, from the free box on.</summary>
    public required IReadOnlyList<BoxSkin> BoxSkins { get; init; }
    public required IReadOnlyDictionary<UpgradeType, GameModeSpriteID> UpgradeSkins { get; init; }

    /// <summary>From the shortest time potion to the longest.</summary>
    public IReadOnlyList<GameModeSpriteID> TimeSkipSkins { get; init; } = [];

    public bool TryGetUpgradeSpriteID(UpgradeType type, [NotNullWhen(true)] out GameModeSpriteID? id) => UpgradeSkins.TryGetValue(type, out id);
}

/// <summary>The pictures of a box in the mode that is played. Where one is missing, another that comes close takes its place.</summary>
public sealed class BoxSkin
{
    public GameModeSpriteID? OpenSpriteID { get; init; }
    public GameModeSpriteID? ClosedSpriteID { get; init; }

    /// <summary>Lies over the open box.</summary>
    public GameModeSpriteID? CoverSpriteID { get; init; }

    /// <summary>In windows and on buttons.</summary>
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
