namespace Game;

/// <summary>The time potion of the mode's look.</summary>
public sealed class TimePotionIconDisplay : AAutoGameModeBehaviour
{
    public required Image Icon { get; init; }
    public required int TimeSkipLevelIndex { get; init; }

    protected override void OnGameModeLinked() => Icon.Sprite = GameMode!.GameModeSkin.GetTimeSkipSpriteByIndex(TimeSkipLevelIndex);
}
