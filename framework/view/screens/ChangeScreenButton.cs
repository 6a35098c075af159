namespace Framework;

/// <summary>Changes to another screen when the button on the same object is clicked.</summary>
public sealed class ChangeScreenButton : Component
{
    public required string ScreenID { get; init; }

    protected override void OnCreated() => Get<Button>()!.Clicked += Change;

    protected override void OnDestroyed()
    {
        if (Get<Button>() is { } button) button.Clicked -= Change;
    }

    void Change() => AGame.Service<ScreenManager>()?.ChangeScreen(ScreenID);
}
