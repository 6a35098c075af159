namespace Game;

public sealed class UnitPurchaseButtonReference : ATutorialSceneObjectReferenceByType<UnitInstantBuyController>;

/// <summary>
/// Finds the zone of the road onto which units are dropped, or the whole road if it has no such zones. Finds nothing in game modes without
/// a road.
/// </summary>
public sealed class EarningAreaReference : ATutorialSceneObjectReference
{
    public override SceneObject? GetValue() =>
        GameMode.CurrentIfReady?.EarningArea is AEarningArea road ? road.InteractableZones.FirstOrDefault()?.Object ?? road.Object : null;
}

/// <summary>Finds a slot of the current board.</summary>
public abstract class ASlotReference : ATutorialSceneObjectReference
{
    public sealed override SceneObject? GetValue() =>
        GameMode.CurrentIfReady is { } mode && Find(mode.SlotManager.Slots) is { } slot ? slot.Object : null;

    protected abstract SlotController? Find(IReadOnlyList<SlotController> slots);
}

public sealed class SlotReference : ASlotReference
{
    public int SlotIndex { get; init; }

    protected override SlotController? Find(IReadOnlyList<SlotController> slots) => slots.ElementAtOrDefault(SlotIndex);
}

/// <summary>The first slot whose unit has the highest level on the board.</summary>
public class HighestLevelSlot : ASlotReference
{
    protected override SlotController? Find(IReadOnlyList<SlotController> slots) => FindBest(slots);

    public static SlotController? FindBest(IReadOnlyList<SlotController> slots)
    {
        SlotController? best = null;
        for (int i = 0; i < slots.Count; i++)
            if (LevelOf(slots[i]) > (best == null ? 0 : LevelOf(best))) best = slots[i];
        return best;
    }

    /// <summary>Returns the level of the slot's unit, or 0 if there is no unit in the slot.</summary>
    protected static int LevelOf(SlotController slot) => slot.Content.OrNull() is SlotUnitController unit ? unit.Level : 0;
}

/// <summary>Finds another slot with a unit of the same level as the one in the <see cref="HighestLevelSlot"/>.</summary>
public sealed class HighestLevelCompatibleSlot : HighestLevelSlot
{
    protected override SlotController? Find(IReadOnlyList<SlotController> slots)
    {
        var best = FindBest(slots);
        for (int i = 0; i < slots.Count && best != null; i++)
            if (slots[i] != best && LevelOf(slots[i]) == LevelOf(best)) return slots[i];
        return null;
    }
}

/// <summary>
/// Finds one of several slots that hold units or boxes of the same level. If there are such slots for several levels, the highest level is
/// used.
/// </summary>
public sealed class MergeableSlot : ASlotReference
{
    readonly List<SlotController> _slotsOfSameLevel = [];

    /// <summary>Which slot to find if several slots contain units of the same level: 0 for the first slot, 1 for the second.</summary>
    public int Order { get; init; }

    protected override SlotController? Find(IReadOnlyList<SlotController> slots)
    {
        for (int level = GameMode.CurrentIfReady!.Economy.CurrentLastUnitLevelDiscovered; level > 0; level--)
        {
            _slotsOfSameLevel.Clear();
            for (int i = 0; i < slots.Count; i++)
                if (slots[i].Content.OrNull() is IHasUnitLevel item && item.GetUnitLevel() == level) _slotsOfSameLevel.Add(slots[i]);
            if (_slotsOfSameLevel.Count >= 2) return _slotsOfSameLevel[Math.Min(Order, _slotsOfSameLevel.Count - 1)];
        }
        return null;
    }
}

public sealed class UnitBoxFromShopReference : ASlotReference
{
    public BoxQuality BoxQuality { get; init; } = BoxQuality.Shop;

    protected override SlotController? Find(IReadOnlyList<SlotController> slots)
    {
        for (int i = 0; i < slots.Count; i++)
            if (slots[i].Content.OrNull() is UnitBoxController box && box.BoxQuality == BoxQuality) return slots[i];
        return null;
    }
}

/// <summary>Finds the row of the shop that sells the best available unit. Finds nothing while this row is scrolled out of view.</summary>
public class ShopEntryForDiamondsReference : ATutorialSceneObjectReferenceByType<ShopUnitEntryDisplay>
{
    protected override bool Fits(ShopUnitEntryDisplay entry) =>
        entry.Object.ActiveInHierarchy && entry.Level == GameMode.CurrentIfReady?.Economy.LevelOfFirstItemLockedForBuy - 1;
}

public sealed class ShopEntryForDiamondsBuyButtonReference : ShopEntryForDiamondsReference
{
    public override SceneObject? GetValue() => Find()?.UnitPurchaseDisplay.Button.Button.Object;
}

/// <summary>The purchase button of the first affordable upgrade in the shop.</summary>
public sealed class AffordableShopUpgradeEntryReference : ATutorialSceneObjectReferenceByType<ShopUpgradeEntryDisplay>
{
    public override SceneObject? GetValue() => Find()?.PurchaseButtonAd.Object;

    protected override bool Fits(ShopUpgradeEntryDisplay entry) => entry.Object.ActiveInHierarchy && entry.IsAffordable;
}

/// <summary>Finds the row of a quest in the quests window. Finds nothing while the window is closed.</summary>
public class QuestEntryReference : ATutorialSceneObjectReferenceByType<QuestEntryDisplay>
{
    public required AQuestDefinition QuestDefinition { get; init; }

    protected override bool Fits(QuestEntryDisplay entry) =>
        entry.Object.ActiveInHierarchy && entry.LinkedQuest?.Definition == QuestDefinition;
}

public sealed class QuestEntryClaimButtonReference : QuestEntryReference
{
    public override SceneObject? GetValue() => Find()?.ClaimButton.Object;
}
