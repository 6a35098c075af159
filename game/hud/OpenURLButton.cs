namespace Game;

/// <summary>Opens a web page when its button is clicked. Without a valid address, the button is hidden.</summary>
public sealed class OpenURLButton : Component
{
    /// <summary>The address of the web page; null for the game's own page.</summary>
    public string? URL { get; init; }

    public string GetURL() => URL ?? StoreListing.GetURL();

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked += () => WebPage.Open(GetURL());
        Object.Active = WebPage.CanOpen(GetURL());
    }
}
