using Game.Model.Modes;

namespace Game.Earning.Rewards;

public static class UnitorSimpleRewardsUtils
{
    /// <param name="forceMain">For rewards that belong to the main game, whatever is played.</param>
    public static GameModeDefinition? GetGameModeDefinition(bool forceMain) => forceMain ? GameMode.Main : GameMode.Current?.Definition;
}
