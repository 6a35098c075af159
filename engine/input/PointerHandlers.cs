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
    /// <summary>The interface and the call for each <see cref="PointerEventKind"/>, in the same order.</summary>
    static readonly (Type Interface, Action<Component, PointerEvent> Call)[] Kinds =
    [
        Of<IPointerDownHandler>(static (handler, e) => handler.OnPointerDown(e)),
        Of<IPointerUpHandler>(static (handler, e) => handler.OnPointerUp(e)),
        Of<IPointerClickHandler>(static (handler, e) => handler.OnPointerClick(e)),
        Of<IPointerEnterHandler>(static (handler, e) => handler.OnPointerEnter(e)),
        Of<IPointerExitHandler>(static (handler, e) => handler.OnPointerExit(e)),
        Of<IBeginDragHandler>(static (handler, e) => handler.OnBeginDrag(e)),
        Of<IDragHandler>(static (handler, e) => handler.OnDrag(e)),
        Of<IEndDragHandler>(static (handler, e) => handler.OnEndDrag(e)),
        Of<IWheelHandler>(static (handler, e) => handler.OnWheel(e)),
    ];

    static (Type Interface, Action<Component, PointerEvent> Call) Of<T>(Action<T, PointerEvent> call) where T : class =>
        (typeof(T), (component, e) => call((component as T)!, e));

    /// <summary>
    /// Returns the nearest object that handles this kind of event, beginning with the given one and going up the tree. Null if there is
    /// none.
    /// </summary>
    public static SceneObject? Find(SceneObject? sceneObject, PointerEventKind kind)
    {
        var handler = Kinds[(int)kind].Interface;
        for (; sceneObject is not null; sceneObject = sceneObject.Parent)
        {
            foreach (var component in sceneObject.Components)
                if (component.IsActiveAndEnabled && handler.IsInstanceOfType(component)) return sceneObject;
        }
        return null;
    }

    /// <summary>Calls all enabled components of the object that handle this kind of event.</summary>
    public static void Dispatch(SceneObject? sceneObject, PointerEvent e, PointerEventKind kind)
    {
        if (sceneObject == null) return;
        var (handler, call) = Kinds[(int)kind];
        for (int i = 0; i < sceneObject.Components.Count; i++)
        {
            var component = sceneObject.Components[i];
            if (!component.IsActiveAndEnabled || !handler.IsInstanceOfType(component)) continue;
            try
            {
                call(component, e);
            }
            catch (Exception error)
            {
                Run.Current.Report(error, component, "pointer event " + kind);
            }
        }
    }
}
