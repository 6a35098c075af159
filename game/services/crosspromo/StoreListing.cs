namespace Game;

/// <summary>The game's own page on the web, if it has one.</summary>
public static class StoreListing
{
    public static bool HasPage => WebPage.CanOpen(GetURL());

    public static string GetURL() => ServiceSettings.Current.HomePage;

    public static void Open()
    {
        if (HasPage) WebPage.Open(GetURL());
    }
}
