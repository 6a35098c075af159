namespace Engine;

/// <summary>Answers to clicks. One that may not be pressed still covers what lies below it.</summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    bool _isDown;

    /// <summary>Its own switch; the groups above it have a say as well.</summary>
    public bool Interactable { get; set; } = true;

    public bool CanBePressed => Interactable && IsActiveAndEnabled && CanvasGroup.IsInteractable(Object);

    /// <summary>Pressed, with the pointer still on it.</summary>
    public bool IsHeld => _isDown && CanBePressed && Pointer.IsOver(Object);

    public event Action? Clicked;

    public virtual void OnPointerDown(PointerEvent e) => _isDown = true;

    public virtual void OnPointerUp(PointerEvent e) => _isDown = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBePressed) Clicked?.Invoke();
    }

    protected internal override void OnDisabled() => _isDown = false;
}
