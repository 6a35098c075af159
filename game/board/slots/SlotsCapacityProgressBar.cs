namespace Game;

/// <summary>Shows how full the board is, with one segment per slot. For boards on which the slots themselves are invisible.</summary>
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
