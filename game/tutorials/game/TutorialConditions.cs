namespace Game;

/// <summary>Units can be sent out on a road.</summary>
public sealed class HasEarningArea : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady?.EarningArea is AEarningArea { DisableTrackInteraction: false };
}

/// <summary>Nobody can be sent out, wherever he is.</summary>
public sealed class IsTrackInteractionDisabled : ABoolCondition
{
    protected override bool GetValue() => ABaseEarningArea.DisableTrackInteractionByRemoteConfig;
}

public sealed class IsAnyShopUpgradeAffordable : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady is { Economy: var economy }
        && economy.GetNumAffordableUpgradeTypes(Currency.Instance!.GetCurrency(economy.PrimaryCurrency)) > 0;
}

/// <summary>The best unit is out on the road.</summary>
public sealed class IsHighestLevelUnitEarning : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady is { } mode
        && HighestLevelSlot.FindBest(mode.SlotManager.Slots) is { Content: SlotUnitController { IsEarning: true } };
}

/// <summary>Units need not be called home to be merged: they can be dragged from the road as well as to it.</summary>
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

/// <summary>The usual place of the figure would lie over the board.</summary>
public sealed class IsUseAltTutorPositionForFirstMerge : ABoolCondition
{
    protected override bool GetValue() => GameMode.CurrentIfReady?.SlotManager.UseAltTutorPositionForFirstMerge == true;
}

/// <summary>The player has found no better unit since the one that opened a feature.</summary>
public sealed class IsNewestFeature : ABoolCondition
{
    public required string FeatureID { get; init; }

    protected override bool GetValue() => GameMode.CurrentIfReady is { } mode
        && GlobalData.Get<FeatureUnlockLevels>()?.GetUnlockLevel(FeatureID) == mode.Economy.LifetimeLastUnitLevelDiscovered;
}

/// <summary>A number of the mode that is played. While there is none the condition does not hold.</summary>
public abstract class AGameModeIntCondition : AIntCondition
{
    protected sealed override bool TryGetValue(out int value)
    {
        value = GameMode.CurrentIfReady is { } mode ? GetValue(mode) : 0;
        return GameMode.CurrentIfReady != null;
    }

    protected abstract int GetValue(GameMode mode);
}

/// <summary>Ever, also before the player began anew.</summary>
public sealed class LastUnitLevelDiscovered : AGameModeIntCondition
{
    protected override int GetValue(GameMode mode) => mode.Economy.LifetimeLastUnitLevelDiscovered;
}

/// <summary>How many places are taken. Boxes count as well.</summary>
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
