namespace Engine;

/// <summary>Answers to clicks. One that may not be pressed still covers what lies below it.</summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    sealed class Listeners
    {
        public Action? Clicked;
    }

    static readonly PerRun<Listeners> Here = new(() => new());

    bool _isDown;

    /// <summary>Its own switch; the groups above it have a say as well.</summary>
    public bool Interactable { get; set; } = true;

    public bool CanBePressed => Interactable && IsActiveAndEnabled && CanvasGroup.IsInteractable(Object);

    /// <summary>Pressed, with the pointer still on it.</summary>
    public bool IsHeld => _isDown && CanBePressed && Pointer.IsOver(Object);

    public event Action? Clicked;

    /// <summary>Told of each click that a button answers to, before the button itself.</summary>
    public static event Action AnyClicked
    {
        add => Here.Value.Clicked += value;
        remove => Here.Value.Clicked -= value;
    }

    public virtual void OnPointerDown(PointerEvent e) => _isDown = true;

    public virtual void OnPointerUp(PointerEvent e) => _isDown = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (!CanBePressed) return;
        Pointer.Answer(this);
        Here.Value.Clicked?.Invoke();
        Clicked?.Invoke();
    }

    protected internal override void OnDisabled() => _isDown = false;
}
