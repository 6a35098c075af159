using Game.Board.Items;
using Game.Board.Slots;
using Game.Earning.Buying;
using Game.Model.Modes;
using Game.Tutorials.Engine;

namespace Game.Tutorials.Game;

public sealed class UnitPurchaseButtonReference : ATutorialSceneObjectReferenceByType<UnitInstantBuyController>;

/// <summary>Finds a place on the board of the mode that is played.</summary>
public abstract class ASlotReference : ATutorialSceneObjectReference
{
    public sealed override SceneObject? GetValue() =>
        GameMode.InPlay is { } mode && Find(mode.SlotManager.Slots) is { } slot ? slot.Object : null;

    protected abstract SlotController? Find(IReadOnlyList<SlotController> slots);

    /// <summary>0 for a place without a unit.</summary>
    protected static int LevelOf(SlotController slot) => slot.Content.OrNone() is SlotUnitController unit ? unit.Level : 0;

    /// <summary>The first of the best units.</summary>
    protected static SlotController? FindBest(IReadOnlyList<SlotController> slots)
    {
        SlotController? best = null;
        int highest = 0;
        for (int i = 0; i < slots.Count; i++)
            if (LevelOf(slots[i]) > highest) (best, highest) = (slots[i], LevelOf(slots[i]));
        return best;
    }
}

public sealed class SlotReference : ASlotReference
{
    public int SlotIndex { private get; init; }

    protected override SlotController? Find(IReadOnlyList<SlotController> slots) => slots.ElementAtOrDefault(SlotIndex);
}

public sealed class HighestLevelSlot : ASlotReference
{
    protected override SlotController? Find(IReadOnlyList<SlotController> slots) => FindBest(slots);
}
