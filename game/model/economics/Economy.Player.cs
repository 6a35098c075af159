using System.Numerics;

namespace Game;

/// <summary>The part of the economy for the player's level, experience, level rewards and rating of the game.</summary>
public sealed partial class Economy
{
    public enum LevelUpRewardType { Coins, Diamonds, ParkingLot, TrackSlot, TownTools }

    /// <summary>Dispatched when the player has enough experience for a new level, before the rewards are granted.</summary>
    public Signal<int> SignalOnPlayerLevelReached { get; } = new();

    /// <summary>Dispatched with the new level, and the amounts of its rewards by name, after the level-up pop-up has closed.</summary>
    public Signal<int, IReadOnlyDictionary<string, double>> SignalOnPlayerLevelChanged { get; } = new();

    /// <summary>
    /// Dispatched when the player gains experience. Passes the total since the last level, the gain, and where in the world it was earned,
    /// if known.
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

    /// <summary>The unit level from which on the player may be asked for a rating.</summary>
    public int RateAppUnitLevel =>
        Math.Max(EconomyDefinition.RateAppUnitLevel, Math.Max(SaveData.AppData.RateAppPostponedUntilLvl, State.RateAppPostponedUntilLvl));

    /// <summary>Whether the player has given the best rating and is not asked again. Setting it applies to all game modes.</summary>
    public bool RateAppFinished
    {
        get => SaveData.AppData.RateAppShown || State.RateAppShown;
        set => SaveData.AppData.RateAppShown = value;
    }

    public void PostponeRateApp() => SaveData.AppData.RateAppPostponedUntilLvl = LifetimeLastUnitLevelDiscovered + 3;

    public int GetPlayerLevel() => State.PlayerLevel;

    /// <summary>Returns the last level that has its own row in the table. The player can reach higher levels, which use that row.</summary>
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
            SignalOnPlayerLevelReached.Dispatch(++State.PlayerLevel);
        }
        SignalOnPlayerXPChanged.Dispatch(State.PlayerXP, amount, position);
    }

    /// <summary>Returns the first player level, from the current one on, with more slots on the board than this; -1 if none has.</summary>
    public int GetNextSlotUnlockLvl(int currentSlotCount) => EconomyDefinition.GetNextSlotUnlockLevel(State.PlayerLevel, currentSlotCount);

    public double GetRewardByLevel(int level, LevelUpRewardType type) => EconomyDefinition.GetPlayerLevelReward(level, type);

    /// <summary>
    /// Returns a level on the progress bar that leads to the next diamonds. A bar ends with its third level that brings diamonds, where the
    /// next bar begins.
    /// </summary>
    /// <param name="barPosition">0 for the beginning of the bar, 1 for its first level that brings diamonds, and so on.</param>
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
    /// Returns the level at which the player's progress bar to the next diamonds begins. A player at the end of a bar still sees it.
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
