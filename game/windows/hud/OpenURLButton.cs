namespace Game.Windows.Hud;

/// <summary>A click on its button opens the game's page on the web. While there is none, the button is out of sight.</summary>
public sealed class OpenURLButton : Component
{
    static string URL => ServiceSettings.Current.HomePage;

    public static bool HasPage => WebPage.CanOpen(URL);

    protected override void OnCreated()
    {
        Get<Button>()!.Clicked += static () => WebPage.Open(URL);
        Object.Active = HasPage;
    }
}
