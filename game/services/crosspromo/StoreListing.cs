namespace Game;

/// <summary>The web page of this game, if there is one.</summary>
public static class StoreListing
{
    public static bool HasPage => WebPage.CanOpen(GetURL());

    public static string GetURL() => ServiceSettings.Current.HomePage;

    public static void Open()
    {
        if (HasPage) WebPage.Open(GetURL());
    }
}
