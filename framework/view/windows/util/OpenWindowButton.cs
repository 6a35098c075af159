using Engine;
using Framework.Core.Root;

namespace Framework.View.Windows.Util;

public sealed class OpenWindowButton : Component
{
    public WindowDefinition? WindowDefinition { private get; init; }

    /// <summary>Counts without a definition.</summary>
    public string OrWindowID { private get; init; } = "";

    /// <summary>What the window is handed.</summary>
    public object? Context { private get; init; }
    public Action<WindowDetail>? OpenCallbackEvents { private get; init; }
    public Action<WindowReturnData>? CloseCallbackEvents { private get; init; }

    protected override void OnCreated() => Get<Button>()!.Clicked += Open;

    protected override void OnDestroyed()
    {
        if (Get<Button>() is { } button) button.Clicked -= Open;
    }

    void Open()
    {
        if (AGame.Service<WindowManager>().OrNone() is not { } windows) return;
        var definition = WindowDefinition ?? windows.GetWindowDefinitionFromID(OrWindowID);
        windows.OpenWindowOnRoot(definition, Context, CloseCallbackEvents, OpenCallbackEvents);
    }
}
