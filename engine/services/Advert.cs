namespace Engine;

/// <summary>An advert that the game server has sent.</summary>
/// <param name="Picture">The address of the advert's picture.</param>
/// <param name="Link">The address of the advertised page; empty if there is none.</param>
/// <param name="Network">The advertising network from which the advert comes.</param>
/// <param name="Revenue">The income when a player sees the advert once, in dollars.</param>
public sealed record Advert(string Title = "", string Text = "", string Picture = "", string Link = "",
    string Network = "", string Unit = "", string Name = "", double Revenue = 0)
{
    /// <summary>The content of the advert's picture file.</summary>
    internal byte[] File { get; private init; } = [];

    /// <summary>
    /// Requests an advert and its picture from the game server. The callback gets null if either of them cannot be loaded.
    /// </summary>
    /// <param name="kind">The kind of advert that the server should send: "rewarded", "interstitial" or "banner".</param>
    /// <param name="player">The number that identifies the player to the server, for personalised adverts; null if the player has not
    /// agreed to them.</param>
    internal static void Request(string kind, string? player, Action<Advert?> callback) =>
        GameServer.Get(AdvertNetwork.PathOf($"adverts/{kind}", player), answer =>
        {
            if (answer.Read<Advert>() is not { } advert) callback(null);
            else GameServer.Fetch(advert.Picture, picture =>
                callback(picture.IsDone && AnimatedTexture.IsPicture(picture.Body) ? advert with { File = picture.Body } : null));
        });
}

/// <summary>Shows the picture and the texts of an advert from the game server.</summary>
public sealed class AdvertCard : Component
{
    Advert? _advert;

    public required Label Title { private get; init; }
    public required Label Text { private get; init; }
    public required FileImage Picture { private get; init; }

    /// <summary>The button that opens the advertised page. Hidden if the advert has no link.</summary>
    public required Button Visit { private get; init; }

    internal void Show(Advert advert)
    {
        _advert = advert;
        Title.IsLiteral = Text.IsLiteral = true;
        (Title.Text, Text.Text) = (advert.Title, advert.Text);
        Picture.Show(advert.File);
        Visit.Object.Active = advert.Link != "";
    }

    protected internal override void OnCreated() => Visit.Clicked += () =>
    {
        if (GameServer.ResolveAddress(_advert!.Link) is { } page) WebPage.Open(page.AbsoluteUri);
    };
}

/// <summary>A banner: an advert at the top or bottom of the screen.</summary>
public sealed class AdvertBanner : Component
{
    public required AdvertCard Card { private get; init; }

    /// <summary>
    /// The object that contains the banner. It is moved to the top or bottom of the screen and gets the requested height.
    /// </summary>
    public required SceneObject Strip { get; init; }
    internal Advert Advert { get; set; } = new();
    internal Side Edge { private get; set; } = Side.Bottom;
    internal float Height { private get; set; }
    internal bool WasSeen { get; set; }

    protected internal override void OnCreated()
    {
        Card.Show(Advert);
        Strip.Rect = Edge == Side.Top ? Rect.Top(Height) : Rect.Bottom(Height);
        Object.Active = false;
    }
}
