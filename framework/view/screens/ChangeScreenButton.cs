namespace Framework;

/// <summary>A click on its button leads to another screen.</summary>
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
