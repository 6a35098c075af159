namespace Framework;

/// <summary>A click on its button closes the window that it stands in.</summary>
public sealed class CloseWindowButton : AWindowBehaviour
{
    public bool CloseImmediately { get; init; }

    /// <summary>The result of the window.</summary>
    public object? ReturnValue { get; init; }

    protected override void OnShow() => Get<Button>()!.Clicked += OnClicked;

    protected override void OnHide() => Get<Button>()!.Clicked -= OnClicked;

    void OnClicked() => CloseWindow(CloseImmediately, ReturnValue);
}
