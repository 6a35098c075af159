using Game.Board.Hand;
using Game.Board.Slots;
using Game.Tutorials.Engine;

namespace Game.Tutorials.Game;

/// <summary>Helps thumbs as the board does: a drag towards another place counts, however far it goes.</summary>
public sealed class UnitorTutorialDragHelper : TutorialDragHelper
{
    protected override bool IsDragOverTarget(PointerEvent e, SceneObject subject, SceneObject target) =>
        target.Get<SlotController>() != null && SlotInteractionManager.IsAimedAt(subject, target, e) || base.IsDragOverTarget(e, subject, target);
}
