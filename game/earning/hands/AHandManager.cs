using System.Numerics;

namespace Game;

/// <summary>Finds moves on the board, and has a hand show them. Each search answers whether there is such a move.</summary>
public abstract class AHandManager : AGameModeBehaviour
{
    readonly List<List<SlotController>> _units = [], _unitsAndBoxes = [];

    /// <summary>No search before that.</summary>
    protected double NextCheckTime { get; set; }

    public required AHandController HelpHand { get; init; }

    /// <summary>How often the hand shows a move, and what follows.</summary>
    protected abstract (int Loops, Action? OnFinished) Showing { get; }

    /// <summary>As of the last search.</summary>
    protected IReadOnlyList<List<SlotController>> UnitsAndBoxes => _unitsAndBoxes;

    /// <summary>Shows the best move there is.</summary>
    public abstract bool TrySuggestAction();

    /// <summary>The next search has to wait, from now on.</summary>
    public abstract void UpdateNextCheckTime();

    /// <summary>Ends what the hand shows.</summary>
    public void InterruptAndDelay()
    {
        HelpHand.CancelRunningSequence();
        UpdateNextCheckTime();
    }

    /// <returns>Whether it begins: what the hand shows already goes on.</returns>
    public bool ShowTapGuide(SceneObject target, Vector3 position) =>
        HelpHand.ShowTapGuide(target, position, Showing.Loops, Showing.OnFinished);

    /// <inheritdoc cref="ShowTapGuide"/>
    public bool ShowDragGuide(SlotController from, Vector3 to, SceneObject? onto = null) =>
        HelpHand.ShowDragGuide(from.Object, to, Showing.Loops, Showing.OnFinished, onto: onto);

    /// <summary>The places of all units by their levels. Within a level those come first that are not out on the road.</summary>
    protected List<List<SlotController>> FindUnits()
    {
        GameMode.SlotContentManager.GetUnitSlotsByLevel(_units, unitsOnly: true);
        GameMode.SlotContentManager.GetUnitSlotsByLevel(_unitsAndBoxes);
        return _units;
    }

    /// <summary>Pays the next place of the board, or collects it.</summary>
    protected bool TrySuggestUnlockSlot()
    {
        var next = GameMode.NextSlotPlaceholder.OrNull()?.CurrentInstance;
        if (next == null || !next.IsDue || !next.TryGetButtonTransform(out var button)) return false;
        ShowTapGuide(button, AHandController.GetTapPosition(button));
        return true;
    }

    /// <summary>Any of them.</summary>
    protected bool TrySuggestOpenBox(Action? onFinished)
    {
        var boxes = GameMode.SlotManager.Slots.Where(slot => slot.Content.OrNull() is UnitBoxController).ToList();
        if (boxes.Count == 0) return false;
        var box = boxes.SelectRandom()!.Object;
        HelpHand.ShowTapGuide(box, box.Position, Showing.Loops, onFinished);
        return true;
    }

    /// <summary>Shows how to merge the lowest pair.</summary>
    protected bool TrySuggestMerge(List<List<SlotController>> units)
    {
        for (int level = 0; level < units.Count; level++)
        {
            if (units[level] is not [var first, var second, ..]) continue;
            if (!second.IsCurrentlyDraggable || !second.IsCompatibleWith(first)) continue;
            ShowDragGuide(first, second.GetDragPivotWorldPos(), second.Object);
            return true;
        }
        return false;
    }

    /// <summary>Calls a unit home that cannot be dragged to its partner from the road, or whose partner is still in a box.</summary>
    protected bool TrySuggestReturnUnitForMerge()
    {
        for (int level = Math.Min(_unitsAndBoxes.Count, GameMode.Definition.GetMaxUnitLevel()) - 1; level >= 0; level--)
        {
            var equals = _unitsAndBoxes[level];
            int firstOut = equals.FindIndex(IsOnTrack);
            if (equals.Count < 2 || firstOut < 0) continue;
            var called = equals[Chance.Range(firstOut, equals.Count)];
            ShowTapGuide(called.Object, called.GetDragPivotWorldPos());
            return true;
        }
        return false;
    }

    /// <summary>The best one that is not out yet and does not wait for a box to open.</summary>
    protected bool TrySuggestSendToEarningArea(List<List<SlotController>> units)
    {
        if (GameMode.EarningArea.OrNull() is not AEarningArea road || road.IsFull()) return false;
        for (int level = units.Count - 1; level >= 0; level--)
        {
            if (units[level] is not [var first, ..] || IsOnTrack(first) || _unitsAndBoxes[level].Count > units[level].Count) continue;
            var zone = road.InteractableZones is [var graphic, ..] ? graphic.Object : road.Object;
            ShowDragGuide(first, zone.ToWorld(new Vector3(zone.Area.Centre, 0)), zone);
            return true;
        }
        return false;
    }

    protected bool TrySuggestInstantPurchaseUnit()
    {
        if (GameMode.UnitInstantBuyController.OrNull() is not { } control || GameMode.SlotManager.AreSlotsOccupied()) return false;
        var (economy, wallet) = (GameMode.Economy, Currency.Instance!);
        int level = economy.GetInstantBuyUnitLevel(wallet.GetCurrency(economy.PrimaryCurrency));
        if (!wallet.HasEnoughCurrency(economy.GetUnitCoinPrice(level))) return false;
        ShowTapGuide(control.Object, AHandController.GetTapPosition(control.Object));
        return true;
    }

    protected static bool IsOnTrack(SlotController slot) => slot.Content.OrNull() is SlotUnitController { IsOnTrack: true };
}
