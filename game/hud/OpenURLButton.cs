namespace Game;

/// <summary>A click on its button opens a page on the web. While there is none, the button is out of sight.</summary>
public sealed class OpenURLButton : Component
{
    /// <summary>None for the game's own page.</summary>
    public string? URL { get; init; }

    public string GetURL() => URL ?? StoreListing.GetURL();

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked += () => WebPage.Open(GetURL());
        Object.Active = WebPage.CanOpen(GetURL());
    }
}
