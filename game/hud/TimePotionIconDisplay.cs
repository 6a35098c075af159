namespace Game;

/// <summary>Shows the icon of a time potion from the skin of the current game mode.</summary>
public sealed class TimePotionIconDisplay : AAutoGameModeBehaviour
{
    public required Image Icon { get; init; }
    public required int TimeSkipLevelIndex { get; init; }

    protected override void OnGameModeLinked() => Icon.Sprite = GameMode!.GameModeSkin.GetTimeSkipSpriteByIndex(TimeSkipLevelIndex);
}
