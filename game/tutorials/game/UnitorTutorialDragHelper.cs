namespace Game;

/// <summary>
/// Lets tutorials accept drops that miss their target. A merge with any unit of the same level counts. If the drag assistance is on, it is
/// enough to drag towards the target slot.
/// </summary>
public sealed class UnitorTutorialDragHelper : TutorialDragHelper
{
    protected override SceneObject? FindTarget(PointerEvent e, SceneObject subject, SceneObject target)
    {
        if (subject.Get<SlotController>() is { } slot && FindMergeableSlot(slot, e) is { } mergeable) return mergeable.Object;
        bool isAimedAt = target.Get<SlotController>() != null && SlotInteractionManager.IsAimedAt(subject, target, e);
        return isAimedAt ? target : base.FindTarget(e, subject, target);
    }

    /// <summary>Returns the slot below the pointer if its content can merge with the content of the dragged slot; otherwise null.</summary>
    static SlotController? FindMergeableSlot(SlotController slot, PointerEvent e) => GameMode.CurrentIfReady?.SlotManager.Slots
        .FirstOrDefault(other => SlotInteractionManager.CanMerge(slot, other) && other.Object.GetScreenRect().Contains(e.Position));
}
