namespace Game;

/// <summary>
/// Counts what the board would count: whoever merges two other twins is ahead of the lesson, and where thumbs are helped a drag towards
/// another place is enough, however far it goes.
/// </summary>
public sealed class UnitorTutorialDragHelper : TutorialDragHelper
{
    protected override SceneObject? FindTarget(PointerEvent e, SceneObject subject, SceneObject target)
    {
        if (subject.Get<SlotController>() is { } slot && FindTwin(slot, e) is { } twin) return twin.Object;
        bool isAimedAt = target.Get<SlotController>() != null && SlotInteractionManager.IsAimedAt(subject, target, e);
        return isAimedAt ? target : base.FindTarget(e, subject, target);
    }

    /// <summary>The place below the pointer, if its unit can merge with the dragged one.</summary>
    static SlotController? FindTwin(SlotController slot, PointerEvent e) => GameMode.CurrentIfReady?.SlotManager.Slots
        .FirstOrDefault(other => SlotInteractionManager.CanMerge(slot, other) && other.Object.GetScreenRect().Contains(e.Position));
}
