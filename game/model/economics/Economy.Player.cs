using System.Numerics;

namespace Game;

/// <summary>Levels and experience of the player, and what they open.</summary>
public sealed partial class Economy
{
    public enum LevelUpRewardType { Coins, Diamonds, ParkingLot, TrackSlot, TownTools }

    /// <summary>The player has reached a level.</summary>
    public Signal<int> SignalOnPlayerLevelReached { get; } = new();

    /// <summary>The player has been told of a level and has got its rewards, which come by name.</summary>
    public Signal<int, IReadOnlyDictionary<string, double>> SignalOnPlayerLevelChanged { get; } = new();

    /// <summary>What is collected for the next level, the gain, and where in the world that was.</summary>
    public Signal<int, int, Vector3?> SignalOnPlayerXPChanged { get; } = new();

    public int PlayerLevelXP => State.PlayerXP;

    /// <summary>The last level whose rewards the player has got.</summary>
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

    /// <summary>In this mode or for the whole game. Written down for the whole game.</summary>
    public bool RateAppFinished
    {
        get => SaveData.AppData.RateAppShown || State.RateAppShown;
        set => SaveData.AppData.RateAppShown = value;
    }

    public void PostponeRateApp() => SaveData.AppData.RateAppPostponedUntilLvl = LifetimeLastUnitLevelDiscovered + 3;

    public int GetPlayerLevel() => State.PlayerLevel;

    /// <summary>The last one with a row of its own. Players can get beyond it.</summary>
    public int GetMaxPlayerLevel() => EconomyDefinition.UserDefinitions.Count;

    public int GetPlayerNextLevelXPRequirement() => GetPlayerLevelXPRequirement(State.PlayerLevel);

    /// <summary>The experience that it takes to leave a level.</summary>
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

    /// <summary>The first player level with more places on the board than that; -1 for none.</summary>
    public int GetNextSlotUnlockLvl(int currentSlotCount) => EconomyDefinition.GetNextSlotUnlockLevel(State.PlayerLevel, currentSlotCount);

    public double GetRewardByLevel(int level, LevelUpRewardType type) => EconomyDefinition.GetPlayerLevelReward(level, type);

    /// <summary>The bar that leads to the next diamonds: a new one begins with every third level that brings some.</summary>
    /// <param name="barPosition">0 for the beginning of the bar, 1 for its first level with diamonds.</param>
    public int GetPlayerLevelOnBar(int barPosition, int playerLevel)
    {
        int first = GetFirstPlayerLevelOnBar(playerLevel);
        if (barPosition == 0) return first;
        int last = GetMaxPlayerLevel();
        for (int level = first + 1; level <= last; level++)
            if (BringsDiamonds(level) && --barPosition == 0) return level;
        return last;
    }

    /// <summary>Who stands on the last level of a bar still sees that bar.</summary>
    public int GetFirstPlayerLevelOnBar(int playerLevel)
    {
        int first = 1, rewards = 0;
        for (int level = 1; level < playerLevel; level++)
            if (BringsDiamonds(level) && ++rewards % 3 == 0) first = level;
        return first;
    }

    bool BringsDiamonds(int level) => EconomyDefinition.GetUserDefinition(level).RewardDiamond > 0;
}
