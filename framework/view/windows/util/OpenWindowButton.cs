namespace Framework;

public sealed class OpenWindowButton : Component
{
    public WindowDefinition? WindowDefinition { get; init; }

    /// <summary>The window's id, for a button without a definition.</summary>
    public string OrWindowID { get; init; } = "";

    /// <summary>Asked at each click; none always lets it open.</summary>
    public ICondition? OpenCondition { get; init; }

    /// <summary>What the window is handed.</summary>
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
