namespace Framework;

/// <summary>Closes the surrounding window when the button on the same object is clicked.</summary>
public sealed class CloseWindowButton : AWindowBehaviour
{
    public bool CloseImmediately { get; init; }

    /// <summary>The result with which the window is closed.</summary>
    public object? ReturnValue { get; init; }

    protected override void OnShow() => Get<Button>()!.Clicked += OnClicked;

    protected override void OnHide() => Get<Button>()!.Clicked -= OnClicked;

    void OnClicked() => CloseWindow(CloseImmediately, ReturnValue);
}
