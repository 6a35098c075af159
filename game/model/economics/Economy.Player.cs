using System.Numerics;

namespace Game;

/// <summary>The part of the economy for the player's level, experience, level rewards and rating of the game.</summary>
public sealed partial class Economy
{
    public enum LevelUpRewardType { Coins, Diamonds, ParkingLot, TrackSlot, TownTools }

    /// <summary>Dispatched when the player has enough experience for a new level, before the rewards are granted.</summary>
    public Signal<int> SignalOnPlayerLevelReached { get; } = new();

    /// <summary>
    /// Dispatched when the pop-up for a new player level has closed. Passes the level, and the amount of each reward that the player
    /// received, by the reward's name.
    /// </summary>
    public Signal<int, IReadOnlyDictionary<string, double>> SignalOnPlayerLevelChanged { get; } = new();

    /// <summary>
    /// Dispatched when the player gains experience. Passes the experience since the last level-up, the gained amount, and the position at
    /// which it was earned, if known.
    /// </summary>
    public Signal<int, int, Vector3?> SignalOnPlayerXPChanged { get; } = new();

    public int PlayerLevelXP => State.PlayerXP;

    /// <summary>The last player level whose rewards were granted.</summary>
    public int LastPlayerLevelRewardedFor
    {
        get => State.LastPlayerLevelRewardedFor;
        set => State.LastPlayerLevelRewardedFor = value;
    }

    public int StartingMergeSlots => EconomyDefinition.GetUserDefinition(1).LevelBoardSlots;
    public int AvailableMergeSlots => EconomyDefinition.GetUserDefinition(State.PlayerLevel).LevelBoardSlots;
    public int MaxMergeSlots => EconomyDefinition.UserDefinitions[^1].LevelBoardSlots;
    public int RoadSlots => EconomyDefinition.GetUserDefinition(State.PlayerLevel).LevelTrackSlots;
    public bool HasDiamondLevelUpRewards => EconomyDefinition.HasDiamondLevelUpRewards;

    /// <summary>The unit level that the player must reach before being asked to rate the game.</summary>
    public int RateAppUnitLevel =>
        Math.Max(EconomyDefinition.RateAppUnitLevel, Math.Max(SaveData.AppData.RateAppPostponedUntilLvl, State.RateAppPostponedUntilLvl));

    /// <summary>Whether the player has given the game the best rating and is not asked again. A change applies to all game modes.</summary>
    public bool RateAppFinished
    {
        get => SaveData.AppData.RateAppShown || State.RateAppShown;
        set => SaveData.AppData.RateAppShown = value;
    }

    public void PostponeRateApp() => SaveData.AppData.RateAppPostponedUntilLvl = LifetimeLastUnitLevelDiscovered + 3;

    public int GetPlayerLevel() => State.PlayerLevel;

    /// <summary>
    /// Returns the highest player level that has data of its own. Players can rise above it, but higher levels use the same data.
    /// </summary>
    public int GetMaxPlayerLevel() => EconomyDefinition.UserDefinitions.Count;

    public int GetPlayerNextLevelXPRequirement() => GetPlayerLevelXPRequirement(State.PlayerLevel);

    /// <summary>Returns how much experience the player needs to get from this level to the next.</summary>
    public int GetPlayerLevelXPRequirement(int level) => EconomyDefinition.GetUserDefinition(level).LevelUpExp;

    public void AddPlayerXP(int amount, Vector3? position = null)
    {
        State.PlayerXP += amount;
        while (State.PlayerXP >= GetPlayerNextLevelXPRequirement())
        {
            State.PlayerXP -= GetPlayerNextLevelXPRequirement();
            State.BestUnitAtLevelUp = CurrentLastUnitLevelDiscovered;
            SignalOnPlayerLevelReached.Dispatch(++State.PlayerLevel);
        }
        SignalOnPlayerXPChanged.Dispatch(State.PlayerXP, amount, position);
    }

    /// <summary>
    /// Returns the lowest player level with more than <paramref name="currentSlotCount"/> slots on the board; -1 if there is none. Levels
    /// below the current one are ignored.
    /// </summary>
    public int GetNextSlotUnlockLvl(int currentSlotCount) => EconomyDefinition.GetNextSlotUnlockLevel(State.PlayerLevel, currentSlotCount);

    /// <summary>
    /// Returns one reward for reaching a player level. If the player's best unit had a higher level at that time, the coins are those for
    /// that level. Otherwise, they would become worthless for players whose units improve faster than their own level.
    /// </summary>
    public double GetRewardByLevel(int level, LevelUpRewardType type) =>
        EconomyDefinition.GetPlayerLevelReward(type == LevelUpRewardType.Coins ? Math.Max(level, State.BestUnitAtLevelUp) : level, type);

    /// <summary>
    /// Returns one of the player levels on the progress bar for diamond rewards. These are the level at which the bar begins, and the next
    /// three levels with a diamond reward.
    /// </summary>
    /// <param name="barPosition">0 for the level at which the progress bar begins, 1 for the first level after it with a diamond reward,
    /// and so on.</param>
    /// <returns>The player level that the progress bar shows at <paramref name="barPosition"/>, or <see cref="GetMaxPlayerLevel"/> if there
    /// is none.</returns>
    public int GetPlayerLevelOnBar(int barPosition, int playerLevel)
    {
        int first = GetFirstPlayerLevelOnBar(playerLevel);
        if (barPosition == 0) return first;
        int last = GetMaxPlayerLevel();
        for (int level = first + 1; level <= last; level++)
            if (BringsDiamonds(level) && --barPosition == 0) return level;
        return last;
    }

    /// <summary>
    /// Returns the player level at which the progress bar for diamond rewards begins: level 1, or the end of the previous bar. A player who
    /// has just reached the end of a bar still sees the same bar.
    /// </summary>
    public int GetFirstPlayerLevelOnBar(int playerLevel)
    {
        int first = 1, rewards = 0;
        for (int level = 1; level < playerLevel; level++)
            if (BringsDiamonds(level) && ++rewards % 3 == 0) first = level;
        return first;
    }

    bool BringsDiamonds(int level) => EconomyDefinition.GetUserDefinition(level).RewardDiamond > 0;
}
