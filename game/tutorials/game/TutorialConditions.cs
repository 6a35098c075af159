namespace Game;

/// <summary>Whether the player can send units onto a road in the current game mode.</summary>
public sealed class HasEarningArea : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady?.EarningArea is AEarningArea { DisableTrackInteraction: false };
}

/// <summary>Whether the remote configuration prevents the player from sending units onto the road, in every game mode.</summary>
public sealed class IsTrackInteractionDisabled : ABoolCondition
{
    protected override bool GetValue() => ABaseEarningArea.DisableTrackInteractionByRemoteConfig;
}

public sealed class IsAnyShopUpgradeAffordable : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady is { Economy: var economy }
        && economy.GetNumAffordableUpgradeTypes(Currency.Instance!.GetCurrency(economy.PrimaryCurrency)) > 0;
}

public sealed class IsHighestLevelUnitEarning : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady is { } mode
        && HighestLevelSlot.FindBest(mode.SlotManager.Slots) is { Content: SlotUnitController { IsEarning: true } };
}

/// <summary>Whether units on the road can be dragged and merged, so that the player does not have to call them back first.</summary>
public sealed class IsMergingUnitsOnTrackAllowed : ABoolCondition
{
    protected override bool GetValue() => SlotInteractionManager.AllowMergeUnitsOnTrack && SlotInteractionManager.AllowDragUnitsOnTrack;
}

public sealed class IsQuestActive : ABoolCondition
{
    public required AQuestDefinition QuestDefinition { get; init; }

    protected override bool GetValue() =>
        GameMode.CurrentIfReady?.QuestsManager.OrNull()?.ActiveQuests.Any(quest => quest.Definition == QuestDefinition) == true;
}

/// <summary>
/// Whether the tutor character needs another position during the first merge, because the usual one would cover the current board.
/// </summary>
public sealed class IsUseAltTutorPositionForFirstMerge : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady?.SlotManager.UseAltTutorPositionForFirstMerge == true;
}

/// <summary>Whether the discovery of the player's best unit has unlocked the feature <see cref="FeatureID"/>.</summary>
public sealed class IsNewestFeature : ABoolCondition
{
    public required string FeatureID { get; init; }

    protected override bool GetValue() => GameMode.CurrentIfReady is { } mode
        && GlobalData.Get<FeatureUnlockLevels>()?.GetUnlockLevel(FeatureID) == mode.Economy.LifetimeLastUnitLevelDiscovered;
}

/// <summary>
/// Compares a value from the current game mode, such as the number of units on the road, with a constant. The condition is never met while
/// the mode is loading or changing.
/// </summary>
public abstract class AGameModeIntCondition : AIntCondition
{
    protected sealed override bool TryGetValue(out int value)
    {
        value = GameMode.CurrentIfReady is { } mode ? GetValue(mode) : 0;
        return GameMode.CurrentIfReady != null;
    }

    protected abstract int GetValue(GameMode mode);
}

/// <summary>Checks the highest unit level that the player has ever reached in the current game mode.</summary>
public sealed class LastUnitLevelDiscovered : AGameModeIntCondition
{
    protected override int GetValue(GameMode mode) => mode.Economy.LifetimeLastUnitLevelDiscovered;
}

/// <summary>Checks how many slots of the board hold a unit or a box with a unit.</summary>
public sealed class NumSlotOccupiedWithUnits : AGameModeIntCondition
{
    protected override int GetValue(GameMode mode)
    {
        int count = 0;
        for (int i = 0; i < mode.SlotManager.Slots.Count; i++)
            if (mode.SlotManager.Slots[i].Content.OrNull() is IHasUnitLevel) count++;
        return count;
    }
}

public sealed class NumUnitsBoughtAtLevel : AGameModeIntCondition
{
    public int UnitLevel { get; init; } = 1;

    protected override int GetValue(GameMode mode) => mode.Economy.GetNumUnitsBought(UnitLevel);
}

public sealed class NumUnitsOnRoad : AGameModeIntCondition
{
    protected override int GetValue(GameMode mode) => mode.EarningArea.GetNumberOfUnitsOnRoad();
}

public sealed class NumMysteryBoxesOpened : AIntCondition
{
    protected override bool TryGetValue(out int value)
    {
        value = SaveData.IsLoaded ? SaveData.AppData.TotalMysteryBoxAdsWatched : 0;
        return SaveData.IsLoaded;
    }
}

public sealed class NumTimesFeatureVisited : AIntCondition
{
    public required string FeatureID { get; init; }

    protected override bool TryGetValue(out int value)
    {
        value = SaveData.IsLoaded ? SaveData.AppData.GetFeatureVisitData(FeatureID).NumTimesVisited : 0;
        return SaveData.IsLoaded;
    }
}
