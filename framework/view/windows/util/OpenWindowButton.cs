namespace Framework;

public sealed class OpenWindowButton : Component
{
    public WindowDefinition? WindowDefinition { get; init; }

    /// <summary>The id of the window to open if <see cref="WindowDefinition"/> is null.</summary>
    public string OrWindowID { get; init; } = "";

    /// <summary>The condition for opening the window, which is evaluated at each click. If null, the window always opens.</summary>
    public ICondition? OpenCondition { get; init; }

    /// <summary>The data that is passed to the window.</summary>
    public object? Context { get; init; }
    public Action<WindowDetail>? OpenCallbackEvents { get; init; }
    public Action<WindowReturnData>? CloseCallbackEvents { get; init; }

    protected override void OnCreated() => Get<Button>()!.Clicked += Open;

    protected override void OnDestroyed()
    {
        if (Get<Button>() is { } button) button.Clicked -= Open;
    }

    void Open()
    {
        if (AGame.Service<WindowManager>() is not { } windows || OpenCondition?.Evaluate() == false) return;
        var definition = WindowDefinition ?? windows.GetWindowDefinitionFromID(OrWindowID);
        windows.OpenWindowOnRoot(definition, Context, CloseCallbackEvents, OpenCallbackEvents);
    }
}
