using System.Numerics;

namespace Engine;

public enum PointerEventKind { Down, Up, Click, Enter, Exit, BeginDrag, Drag, EndDrag }

/// <summary>One press of the pointer, from down to the last event. Handlers may change what they are told.</summary>
public class PointerEvent
{
    /// <summary>In units of the screen, from its lower left corner.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Movement { get; set; }
    public Camera PressCamera { get; set; } = Camera.Main;

    /// <summary>What lies under the pointer: the topmost hit, then what it stands in.</summary>
    public List<SceneObject> Hovered { get; } = [];
    public bool Used { get; set; }

    public void Use() => Used = true;
}

public interface IPointerDownHandler { void OnPointerDown(PointerEvent e); }
public interface IPointerUpHandler { void OnPointerUp(PointerEvent e); }
public interface IPointerClickHandler { void OnPointerClick(PointerEvent e); }
public interface IPointerEnterHandler { void OnPointerEnter(PointerEvent e); }
public interface IPointerExitHandler { void OnPointerExit(PointerEvent e); }
public interface IBeginDragHandler { void OnBeginDrag(PointerEvent e); }
public interface IDragHandler { void OnDrag(PointerEvent e); }
public interface IEndDragHandler { void OnEndDrag(PointerEvent e); }
