namespace Engine;

public enum PointerEventKind { Down, Up, Click, Enter, Exit, BeginDrag, Drag, EndDrag, Wheel }

public interface IPointerDownHandler { void OnPointerDown(PointerEvent e); }
public interface IPointerUpHandler { void OnPointerUp(PointerEvent e); }
public interface IPointerClickHandler { void OnPointerClick(PointerEvent e); }
public interface IPointerEnterHandler { void OnPointerEnter(PointerEvent e); }

/// <summary>
/// Called when the pointer leaves the object. Only works on objects that also have an <see cref="IPointerEnterHandler"/>.
/// </summary>
public interface IPointerExitHandler { void OnPointerExit(PointerEvent e); }

/// <summary>
/// Called when a drag begins. Like <see cref="IEndDragHandler"/>, it only works on objects that also have an <see cref="IDragHandler"/>.
/// </summary>
public interface IBeginDragHandler { void OnBeginDrag(PointerEvent e); }
public interface IDragHandler { void OnDrag(PointerEvent e); }
public interface IEndDragHandler { void OnEndDrag(PointerEvent e); }
public interface IWheelHandler { void OnWheel(PointerEvent e); }

/// <summary>Finds the object that handles a pointer event, and calls the handlers on its components.</summary>
static class PointerHandlers
{
    /// <summary>
    /// Returns the nearest object that handles this kind of event, beginning with the given one and going up the tree. Null if there is
    /// none.
    /// </summary>
    public static SceneObject? Find(SceneObject? sceneObject, PointerEventKind kind)
    {
        for (; sceneObject is not null; sceneObject = sceneObject.Parent)
        {
            foreach (var component in sceneObject.Components)
                if (component.IsActiveAndEnabled && Handles(component, kind)) return sceneObject;
        }
        return null;
    }

    /// <summary>Calls all enabled components of the object that handle this kind of event.</summary>
    public static void Dispatch(SceneObject? sceneObject, PointerEvent e, PointerEventKind kind)
    {
        if (sceneObject == null) return;
        for (int i = 0; i < sceneObject.Components.Count; i++)
        {
            var component = sceneObject.Components[i];
            if (!component.IsActiveAndEnabled || !Handles(component, kind)) continue;
            try
            {
                Call(component, e, kind);
            }
            catch (Exception error)
            {
                Run.Current.Report(error, component, "pointer event " + kind);
            }
        }
    }

    static bool Handles(Component component, PointerEventKind kind) => kind switch
    {
        PointerEventKind.Down => component is IPointerDownHandler,
        PointerEventKind.Up => component is IPointerUpHandler,
        PointerEventKind.Click => component is IPointerClickHandler,
        PointerEventKind.Enter => component is IPointerEnterHandler,
        PointerEventKind.Exit => component is IPointerExitHandler,
        PointerEventKind.BeginDrag => component is IBeginDragHandler,
        PointerEventKind.Drag => component is IDragHandler,
        PointerEventKind.EndDrag => component is IEndDragHandler,
        PointerEventKind.Wheel => component is IWheelHandler,
    };

    static void Call(Component component, PointerEvent e, PointerEventKind kind)
    {
        switch (kind)
        {
            case PointerEventKind.Down: ((IPointerDownHandler)component).OnPointerDown(e); break;
            case PointerEventKind.Up: ((IPointerUpHandler)component).OnPointerUp(e); break;
            case PointerEventKind.Click: ((IPointerClickHandler)component).OnPointerClick(e); break;
            case PointerEventKind.Enter: ((IPointerEnterHandler)component).OnPointerEnter(e); break;
            case PointerEventKind.Exit: ((IPointerExitHandler)component).OnPointerExit(e); break;
            case PointerEventKind.BeginDrag: ((IBeginDragHandler)component).OnBeginDrag(e); break;
            case PointerEventKind.Drag: ((IDragHandler)component).OnDrag(e); break;
            case PointerEventKind.EndDrag: ((IEndDragHandler)component).OnEndDrag(e); break;
            case PointerEventKind.Wheel: ((IWheelHandler)component).OnWheel(e); break;
        }
    }
}
