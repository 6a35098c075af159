namespace Engine;

/// <summary>Reacts to clicks. A button that is not <see cref="Interactable"/> still blocks clicks on the objects drawn below it.</summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    sealed class Listeners
    {
        public Action? Clicked;
    }

    static readonly PerRun<Listeners> ThisRun = new(() => new());

    /// <summary>
    /// Whether the button itself allows clicks. A <see cref="CanvasGroup"/> on the button's object or one of its parents can forbid them,
    /// too.
    /// </summary>
    public bool Interactable { get; set; } = true;

    public bool CanBePressed => Interactable && IsActiveAndEnabled && CanvasGroup.IsInteractable(Object);

    /// <summary>
    /// Whether the pointer was pressed on this button and not released since, even if it has left the button. Becomes false when the button
    /// is disabled, and when the press is cancelled or becomes a drag of another object, such as a list.
    /// </summary>
    public bool IsDown { get; private set; }

    /// <summary>
    /// Whether the player holds the button down with the pointer over it. Always false while <see cref="CanBePressed"/> is false.
    /// </summary>
    public bool IsHeld => IsDown && CanBePressed && Pointer.IsOver(Object);

    public event Action? Clicked;

    /// <summary>
    /// Dispatched when any button is clicked or pressed by code, before the button's own <see cref="Clicked"/>. Not dispatched for buttons
    /// that cannot be pressed.
    /// </summary>
    public static event Action AnyClicked
    {
        add => ThisRun.Value.Clicked += value;
        remove => ThisRun.Value.Clicked -= value;
    }

    public virtual void OnPointerDown(PointerEvent e) => IsDown = true;

    public virtual void OnPointerUp(PointerEvent e) => IsDown = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBePressed) Pointer.RememberClicked(this);
        Press();
    }

    /// <summary>Dispatches the same events as a click on the button. Does nothing while <see cref="CanBePressed"/> is false.</summary>
    public void Press()
    {
        if (!CanBePressed) return;
        ThisRun.Value.Clicked?.Invoke();
        Clicked?.Invoke();
    }

    protected internal override void OnDisabled() => IsDown = false;
}
