namespace Game;

public static class UnitorSimpleRewardsUtils
{
    /// <param name="forceMain">Whether to use the main game mode, even while an event is played.</param>
    public static GameModeDefinition? GetGameModeDefinition(bool forceMain) => forceMain ? GameMode.Main : GameMode.Current?.Definition;

    /// <inheritdoc cref="GetGameModeDefinition"/>
    public static GameModeSaveData GetGameModeSaveData(bool forceMain) => forceMain ? GameModeSaveData.Main : GameMode.Current!.SaveData;

    public static SpriteSize ToSpriteSize(this RewardVisualSize size) => size switch
    {
        RewardVisualSize.Icon => SpriteSize.Normal,
        RewardVisualSize.Major => SpriteSize.RewardMajor,
        RewardVisualSize.Default or RewardVisualSize.Minor => SpriteSize.RewardMinor,
    };
}
