namespace Game;

/// <summary>Tells how full the board is where nobody sees its places. It has a mark for each.</summary>
public sealed class SlotsCapacityProgressBar : AAutoGameModeBehaviour
{
    public required AnchoredProgressBarFill Fill { get; init; }
    public required ProgressBarSegmentsController SegmentsController { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.SlotManager.SignalOnSlotCountChanged, Refresh);
        Subscribe(SlotController.SignalOnContentChanged, OnContentChanged);
        Refresh();
    }

    void OnContentChanged(SlotController slot) => Refresh();

    void Refresh()
    {
        var slots = GameMode!.SlotManager;
        int count = slots.Slots.Count;
        SegmentsController.SetSegmentCount(count);
        Fill.FillAmount = count == 0 ? 0 : 1 - (float)slots.GetNumFreeSlots() / count;
    }
}
