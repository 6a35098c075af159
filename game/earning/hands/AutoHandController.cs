using System.Numerics;

namespace Game;

/// <summary>
/// The animated hand that plays for the player. Its taps and drags act like those of the player, and it stays visible between them.
/// </summary>
public sealed class AutoHandController : AHandController
{
    HandPointerEventData _event = new();
    Press? _press;

    /// <summary>
    /// Whether the main buttons stay visible while the animated hand drags an item. Otherwise the trash bin replaces them.
    /// </summary>
    public bool SuppressButtonSwitching { get; set; } = true;

    public override void CancelRunningSequence()
    {
        if (!IsRunning) return;
        base.CancelRunningSequence();
        _press?.Cancel(); // a dragged item returns to its slot
        _press = null;
        SuppressButtonSwitching = true;
    }

    protected override void Approach(TweenSequence guide, Vector3 position)
    {
        if (!IsCurrentlyVisible) base.Approach(guide, position);
        else if (position != Object.Position) MoveToPos(guide, position);
    }

    protected override void AddTaps(TweenSequence guide, SceneObject target) => SingleTap(guide, target);

    protected override void Leave(TweenSequence guide) { }

    protected override void OnPressed(SceneObject target)
    {
        if (target == null) return; // the target was destroyed while the hand moved to it
        _event = GetPointerEventData(SuppressButtonSwitching);
        _press = new Press(_event, target);
        _press.Begin();
    }

    protected override void MoveTo(Vector3 position)
    {
        base.MoveTo(position);
        _event.MoveTo(position);
        _press?.Move(threshold: 0);
    }

    protected override void OnReleased()
    {
        _event.MoveTo(Object.Position);
        _press?.End(_event.Hovered.FirstOrDefault());
        _press = null;
    }
}
