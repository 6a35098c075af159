using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Covers an object that the player has to drag, and passes the drag on to that object. If the player drops the object anywhere but on the
/// target, the object returns to its old position.
/// </summary>
public class TutorialDragHelper : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    readonly List<SceneObject> _hits = [];
    SceneObject? _dragSubject, _dragTarget;
    PointerEvent? _press;

    public Signal OnDragStart { get; } = new();

    /// <summary>Dispatched when the player drops the dragged object on the target, shortly before the dragged object is notified.</summary>
    public Signal OnDragSuccess { get; } = new();

    /// <summary>
    /// Dispatched when the player drops the dragged object anywhere but on the target, or when the drag is cancelled. The dragged object is
    /// notified afterwards.
    /// </summary>
    public Signal OnDragFailed { get; } = new();

    public bool IsDragging => _press != null;

    public void AssignDragSubject(SceneObject subject, SceneObject target) => (_dragSubject, _dragTarget) = (subject, target);

    public bool TryGetDragSubject([NotNullWhen(true)] out SceneObject? subject) => (subject = _dragSubject.OrNull()) != null;

    public void OnPointerDown(PointerEvent e)
    {
        _press = e;
        Pointer.Send(_dragSubject, e, PointerEventKind.Down);
        Pointer.Send(_dragSubject, e, PointerEventKind.BeginDrag);
        OnDragStart.Dispatch();
    }

    public void OnDrag(PointerEvent e) => Pointer.Send(_dragSubject, e, PointerEventKind.Drag);

    public void OnPointerUp(PointerEvent e)
    {
        if (_press == null) return;
        _press = null;
        var hovered = e.Hovered;
        if (FindTarget(e) is { } target)
        {
            e.Hovered = [target];
            OnDragSuccess.Dispatch();
        }
        else
        {
            e.Hovered = [];
            e.Position = e.PressPosition;
            e.Use();
            OnDragFailed.Dispatch();
        }
        Pointer.Send(_dragSubject, e, PointerEventKind.Up);
        Pointer.Send(_dragSubject, e, PointerEventKind.EndDrag);
        e.Hovered = hovered;
    }

    /// <summary>Cancels a drag that is in progress, because a disabled component does not receive the pointer's release.</summary>
    protected override void OnDisabled()
    {
        if (_press == null) return;
        _press.Use();
        OnPointerUp(_press);
    }

    /// <summary>Whether the dragged object would land on the target if the player released the pointer now.</summary>
    public bool IsDragOverTarget(PointerEvent e) => FindTarget(e) != null;

    SceneObject? FindTarget(PointerEvent e) =>
        !e.Used && _dragSubject.OrNull() is { } subject && _dragTarget.OrNull() is { } target ? FindTarget(e, subject, target) : null;

    /// <param name="target">The object onto which the player has to drop the dragged object.</param>
    /// <returns>The object that receives the drop, normally <paramref name="target"/>. Null if the drop does not count.</returns>
    protected virtual SceneObject? FindTarget(PointerEvent e, SceneObject subject, SceneObject target)
    {
        if (target.GetComponentInParent<UiRaycaster>() is not { } raycaster) return null;
        _hits.Clear();
        raycaster.Raycast(e, _hits);
        foreach (var hit in _hits)
            if (IsPartOf(hit, target) || IsSameTarget(hit, target)) return target;
        return null;
    }

    static bool IsPartOf(SceneObject thing, SceneObject whole)
    {
        for (var sceneObject = thing; sceneObject != null; sceneObject = sceneObject.Parent)
            if (sceneObject == whole) return true;
        return false;
    }

    /// <summary>
    /// Whether both objects belong to the same drop target. The road, for example, is a single target with a zone on each side of the
    /// board.
    /// </summary>
    static bool IsSameTarget(SceneObject hit, SceneObject target) =>
        hit.Get<RaycastExtension>() is { TargetSceneObject: { } named } && named == target.Get<RaycastExtension>()?.TargetSceneObject;
}
