namespace Engine;

/// <summary>Something that the server advertises.</summary>
/// <param name="Picture">The address of its picture.</param>
/// <param name="Link">The address that a click on it leads to.</param>
/// <param name="Network">Who pays for it.</param>
/// <param name="Revenue">What being seen once brings, in dollars.</param>
public sealed record Advert(string Title = "", string Text = "", string Picture = "", string Link = "",
    string Network = "", string Unit = "", string Name = "", double Revenue = 0)
{
    /// <summary>The content of its picture file.</summary>
    internal byte[] File { get; private init; } = [];

    /// <summary>Comes with its picture, or not at all.</summary>
    /// <param name="kind">As the server calls it.</param>
    /// <param name="player">For adverts that suit him, if he wants that.</param>
    internal static void Ask(string kind, string? player, Action<Advert?> callback) =>
        GameServer.Get(AdvertNetwork.PathOf($"adverts/{kind}", player), answer =>
        {
            if (answer.Read<Advert>() is not { } advert) callback(null);
            else GameServer.Fetch(advert.Picture, picture =>
                callback(picture.IsDone && AnimatedTexture.IsPicture(picture.Body) ? advert with { File = picture.Body } : null));
        });
}

/// <summary>Where an advert is seen: its texts as they are written.</summary>
public sealed class AdvertCard : Component
{
    Advert? _advert;

    public required Label Title { private get; init; }
    public required Label Text { private get; init; }
    public required FileImage Picture { private get; init; }

    /// <summary>Only for adverts that lead somewhere.</summary>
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

/// <summary>An advert at the edge of the screen.</summary>
public sealed class AdvertBanner : Component
{
    public required AdvertCard Card { private get; init; }

    /// <summary>Stands at the edge, in the height that was asked for.</summary>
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
