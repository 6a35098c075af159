/*
 * Buttons that add or remove a slot, and do nothing while no game mode is ready.
 */
namespace Game;

public sealed class DebugAddSlot : DebugButton
{
    protected override void OnClicked() => GameMode.CurrentIfReady?.SlotManager.AddSlotController(save: true);
}

public sealed class DebugRemoveSlot : DebugButton
{
    protected override void OnClicked()
    {
        // Only a successful removal shows the placeholder anew.
        if (GameMode.CurrentIfReady is { } mode && mode.SlotManager.TryRemoveLastSlot()) mode.NextSlotPlaceholder.OrNull()?.ShowAnew();
    }
}
