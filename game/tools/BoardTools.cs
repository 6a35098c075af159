namespace Game;

public sealed class DebugAddSlot : DebugButton
{
    protected override void OnClicked() => GameMode.InPlay?.SlotManager.AddSlotController(save: true);
}

public sealed class DebugRemoveSlot : DebugButton
{
    protected override void OnClicked()
    {
        if (GameMode.InPlay is { } mode && mode.SlotManager.TryRemoveLastSlot()) mode.NextSlotPlaceholder.OrNone()?.ShowAnew();
    }
}
