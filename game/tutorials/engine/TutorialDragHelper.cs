using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Lies over something that the player is to drag, and plays his drag on it. What he does not drop on the target flies home.
/// </summary>
public class TutorialDragHelper : Component, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    readonly List<SceneObject> _hits = [];
    SceneObject? _dragSubject, _dragTarget;
    PointerEvent? _press;

    public Signal OnDragStart { get; } = new();

    /// <summary>He has dropped it on the target. The subject hears of the release only afterwards.</summary>
    public Signal OnDragSuccess { get; } = new();

    /// <summary>He has dropped it elsewhere. The subject hears of the release only afterwards.</summary>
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
            (e.Hovered, e.Position) = ([], e.PressPosition);
            e.Use();
            OnDragFailed.Dispatch();
        }
        Pointer.Send(_dragSubject, e, PointerEventKind.Up);
        Pointer.Send(_dragSubject, e, PointerEventKind.EndDrag);
        e.Hovered = hovered;
    }

    /// <summary>Nobody will tell it of the release any more.</summary>
    protected override void OnDisabled()
    {
        if (_press == null) return;
        _press.Use();
        OnPointerUp(_press);
    }

    /// <summary>Dropped now, the subject would be where the lesson wants it.</summary>
    public bool IsDragOverTarget(PointerEvent e) => FindTarget(e) != null;

    SceneObject? FindTarget(PointerEvent e) =>
        !e.Used && _dragSubject.OrNull() is { } subject && _dragTarget.OrNull() is { } target ? FindTarget(e, subject, target) : null;

    /// <param name="target">Where the lesson points.</param>
    /// <returns>What the subject is dropped on: that, or something as good. None for a drop elsewhere.</returns>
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

    /// <summary>The road can be hit on all four sides of the board.</summary>
    static bool IsSameTarget(SceneObject hit, SceneObject target) =>
        hit.Get<RaycastExtension>() is { TargetSceneObject: { } named } && named == target.Get<RaycastExtension>()?.TargetSceneObject;
}
