namespace Engine;

/// <summary>Answers to clicks. One that may not be pressed still covers what lies below it.</summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    sealed class Listeners
    {
        public Action? Clicked;
    }

    static readonly PerRun<Listeners> ThisRun = new(() => new());

    /// <summary>Its own switch; the groups above it have a say as well.</summary>
    public bool Interactable { get; set; } = true;

    public bool CanBePressed => Interactable && IsActiveAndEnabled && CanvasGroup.IsInteractable(Object);

    /// <summary>The pointer went down on it and is not up yet, wherever it is.</summary>
    public bool IsDown { get; private set; }

    /// <summary>Pressed, with the pointer still on it.</summary>
    public bool IsHeld => IsDown && CanBePressed && Pointer.IsOver(Object);

    public event Action? Clicked;

    /// <summary>Told of each click that a button answers to, before the button itself.</summary>
    public static event Action AnyClicked
    {
        add => ThisRun.Value.Clicked += value;
        remove => ThisRun.Value.Clicked -= value;
    }

    public virtual void OnPointerDown(PointerEvent e) => IsDown = true;

    public virtual void OnPointerUp(PointerEvent e) => IsDown = false;

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanBePressed) Pointer.Answer(this);
        Press();
    }

    /// <summary>Does what a click does. Nothing happens while it may not be pressed.</summary>
    public void Press()
    {
        if (!CanBePressed) return;
        ThisRun.Value.Clicked?.Invoke();
        Clicked?.Invoke();
    }

    protected internal override void OnDisabled() => IsDown = false;
}
