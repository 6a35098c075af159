using System.Numerics;

namespace Game;

/// <summary>
/// Finds useful taps and drags for the player, such as a merge, and lets an animated hand show them. Each <c>TrySuggest</c> method returns
/// false if it finds none.
/// </summary>
public abstract class AHandManager : AGameModeBehaviour
{
    readonly List<List<SlotController>> _units = [], _unitsAndBoxes = [];

    /// <summary>When to look for the next useful tap or drag, in the time of <c>Run.Clock.UnscaledNow</c>.</summary>
    protected double NextCheckTime { get; set; }

    public required AHandController HelpHand { get; init; }

    /// <summary>
    /// How many times the animated hand shows each tap or drag, and the callback after the last time; null for no callback.
    /// </summary>
    protected abstract (int Loops, Action? OnFinished) Showing { get; }

    /// <summary>The slots of all units and unit boxes at the last call of <see cref="FindUnits"/>, with one list per level.</summary>
    protected IReadOnlyList<List<SlotController>> UnitsAndBoxes => _unitsAndBoxes;

    /// <summary>Looks for the most useful tap or drag, and shows it with the animated hand. Returns false if there is none.</summary>
    public abstract bool TrySuggestAction();

    /// <summary>Restarts the waiting time until the animated hand shows the next tap or drag.</summary>
    public abstract void UpdateNextCheckTime();

    /// <summary>Stops the animated hand that shows taps and drags, and restarts the waiting time until it shows the next one.</summary>
    public void InterruptAndDelay()
    {
        HelpHand.CancelRunningSequence();
        UpdateNextCheckTime();
    }

    /// <summary>Shows a tap with the animated hand.</summary>
    /// <returns>False if nothing was started, because the animated hand was still busy.</returns>
    public bool ShowTapGuide(SceneObject target, Vector3 position) =>
        HelpHand.ShowTapGuide(target, position, Showing.Loops, Showing.OnFinished);

    /// <summary>Shows a drag with the animated hand.</summary>
    /// <returns>False if nothing was started, because the animated hand was still busy.</returns>
    public bool ShowDragGuide(SlotController from, Vector3 to, SceneObject? onto = null) =>
        HelpHand.ShowDragGuide(from.Object, to, Showing.Loops, Showing.OnFinished, onto: onto);

    /// <summary>Returns the slots of all units, with one list per level. In each list, units that are already earning come last.</summary>
    protected List<List<SlotController>> FindUnits()
    {
        GameMode.SlotContentManager.GetUnitSlotsByLevel(_units, unitsOnly: true);
        GameMode.SlotContentManager.GetUnitSlotsByLevel(_unitsAndBoxes);
        return _units;
    }

    /// <summary>
    /// Shows a tap on the button for building the next slot of the board, if the player can press this button now and needs no video for
    /// it.
    /// </summary>
    protected bool TrySuggestUnlockSlot()
    {
        var next = GameMode.NextSlotPlaceholder.OrNull()?.CurrentInstance;
        if (next == null || !next.IsDue || !next.TryGetButtonTransform(out var button)) return false;
        ShowTapGuide(button, AHandController.GetTapPosition(button));
        return true;
    }

    /// <summary>Shows an animated hand that taps a random unit box.</summary>
    protected bool TrySuggestOpenBox(Action? onFinished)
    {
        var boxes = GameMode.SlotManager.Slots.Where(slot => slot.Content.OrNull() is UnitBoxController).ToList();
        if (boxes.Count == 0) return false;
        var box = boxes.SelectRandom()!.Object;
        HelpHand.ShowTapGuide(box, box.Position, Showing.Loops, onFinished);
        return true;
    }

    /// <summary>Shows how to merge two units of the lowest level that has a pair.</summary>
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

    /// <summary>
    /// Shows an animated hand that taps the slot of a unit on the road. Such a tap calls the unit back to the board, where it can merge
    /// with a unit or box of the same level.
    /// </summary>
    protected bool TrySuggestReturnUnitForMerge()
    {
        for (int level = Math.Min(_unitsAndBoxes.Count, GameMode.Definition.GetMaxUnitLevel()) - 1; level >= 0; level--)
        {
            var equals = _unitsAndBoxes[level];
            int firstOnTrack = equals.FindIndex(IsOnTrack);
            if (equals.Count < 2 || firstOnTrack < 0) continue;
            var returning = equals[Chance.Range(firstOnTrack, equals.Count)];
            ShowTapGuide(returning.Object, returning.GetDragPivotWorldPos());
            return true;
        }
        return false;
    }

    /// <summary>
    /// Shows how to drag a unit from the board to the road. Prefers high levels, but skips a level if the board also has a box with a unit
    /// of that level.
    /// </summary>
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
