namespace Game;

public sealed class UnitPurchaseButtonReference : ATutorialSceneObjectReferenceByType<UnitInstantBuyController>;

/// <summary>Where units are dropped to drive; the whole road where it has no places for that.</summary>
public sealed class EarningAreaReference : ATutorialSceneObjectReference
{
    public override SceneObject? GetValue() =>
        GameMode.CurrentIfReady?.EarningArea is AEarningArea road ? road.InteractableZones.FirstOrDefault()?.Object ?? road.Object : null;
}

/// <summary>Finds a place of the board. Those that stand first go first.</summary>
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

/// <summary>The place of the best unit.</summary>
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

    /// <summary>0 for a place without a unit.</summary>
    protected static int LevelOf(SlotController slot) => slot.Content.OrNull() is SlotUnitController unit ? unit.Level : 0;
}

/// <summary>The place of another unit that is as good as the best one.</summary>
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

/// <summary>One of the best units or boxes that have a twin.</summary>
public sealed class MergeableSlot : ASlotReference
{
    readonly List<SlotController> _equals = [];

    /// <summary>Which of them, from 0 on. Beyond the last it is that.</summary>
    public int Order { get; init; }

    protected override SlotController? Find(IReadOnlyList<SlotController> slots)
    {
        for (int level = GameMode.CurrentIfReady!.Economy.CurrentLastUnitLevelDiscovered; level > 0; level--)
        {
            _equals.Clear();
            for (int i = 0; i < slots.Count; i++)
                if (slots[i].Content.OrNull() is IHasUnitLevel item && item.GetUnitLevel() == level) _equals.Add(slots[i]);
            if (_equals.Count >= 2) return _equals[Math.Min(Order, _equals.Count - 1)];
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

/// <summary>The best unit that is still for sale. Rows that are out of sight do not exist.</summary>
public class ShopEntryForDiamondsReference : ATutorialSceneObjectReferenceByType<ShopUnitEntryDisplay>
{
    protected override bool Fits(ShopUnitEntryDisplay entry) =>
        entry.Object.ActiveInHierarchy && entry.Level == GameMode.CurrentIfReady?.Economy.LevelOfFirstItemLockedForBuy - 1;
}

public sealed class ShopEntryForDiamondsBuyButtonReference : ShopEntryForDiamondsReference
{
    public override SceneObject? GetValue() => Find()?.UnitPurchaseDisplay.Button.Button.Object;
}

/// <summary>Buys the first upgrade that the player can pay.</summary>
public sealed class AffordableShopUpgradeEntryReference : ATutorialSceneObjectReferenceByType<ShopUpgradeEntryDisplay>
{
    public override SceneObject? GetValue() => Find()?.PurchaseButtonAd.Object;

    protected override bool Fits(ShopUpgradeEntryDisplay entry) => entry.Object.ActiveInHierarchy && entry.IsAffordable;
}

/// <summary>The row of a quest, while its window is open.</summary>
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
