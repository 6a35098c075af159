/*
 * Shows the time potion sprite of the linked mode's skin, and picks it again whenever another mode
 * is linked.
 */
using Game.Model.Modes;

namespace Game.Model.Hud;

/// <summary>The time potion of the mode's look.</summary>
public sealed class TimePotionIconDisplay : AAutoGameModeBehaviour
{
    public required Image Icon { private get; init; }
    public required int TimeSkipLevelIndex { private get; init; }

    /// <summary>
    /// GameMode is not null here, because the base class sets it before it calls this method.
    /// </summary>
    protected override void OnGameModeLinked() => Icon.Sprite = GameMode!.GameModeSkin.GetTimeSkipSpriteByIndex(TimeSkipLevelIndex);
}
