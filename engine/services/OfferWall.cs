namespace Engine;

/// <summary>Something to do elsewhere, for a reward here.</summary>
/// <param name="Link">Where that is.</param>
public sealed record Offer(string Id = "", string Title = "", string Text = "", string Link = "", int Credits = 0);

/// <summary>Hears what becomes of the offer wall, on a later frame.</summary>
public interface IOfferWallListener
{
    void OnAvailable(bool canShow);
    void OnVisible(bool isOpen);
    void OnOfferOpened(string id);

    /// <param name="credits">None if there was no answer.</param>
    void OnCredits(IReadOnlyDictionary<string, string>? credits);
}

/// <summary>A list of offers. What the player has done for them the server tells when it is asked.</summary>
public static class OfferWall
{
    sealed class State
    {
        public string Player = "";
        public IOfferWallListener? Listener;
        public IReadOnlyList<Offer> Offers = [];
    }

    /// <summary>Before a server that did not answer is asked again.</summary>
    const float SecondsAfterNone = 10;

    static readonly PerRun<State> ThisRun = new(() => new());

    public static bool IsAvailable => ThisRun.Value.Offers.Count > 0;

    /// <param name="player">The number by which the server knows him.</param>
    public static void Initialize(string player, IOfferWallListener listener)
    {
        (ThisRun.Value.Player, ThisRun.Value.Listener) = (player, listener);
        LoadOffers();
    }

    static void LoadOffers() => GameServer.Get(AdvertNetwork.PathOf("offers", ThisRun.Value.Player), static answer =>
    {
        ThisRun.Value.Offers = answer.ReadList<Offer>();
        ThisRun.Value.Listener?.OnAvailable(IsAvailable);
        if (!answer.IsDone) ServiceCall.Answer(SecondsAfterNone, Outcome.Done, static _ => LoadOffers());
    });

    public static void RequestCredits() => GameServer.Get(AdvertNetwork.PathOf("credits", ThisRun.Value.Player),
        static answer => ThisRun.Value.Listener?.OnCredits(answer.Read<Dictionary<string, string>>()));

    /// <summary>One is enough.</summary>
    public static void Show()
    {
        if (SceneObject.FindFirst<OfferWallScreen>() != null) return;
        if (Assets.First<Template<OfferWallScreen>>() is not { } template)
        {
            Notify(static listener => listener.OnVisible(false));
            return;
        }
        Pointer.Cancel();
        var screen = template.Copy(before: static screen => screen.Offers = ThisRun.Value.Offers);
        Scenes.KeepAcrossScenes(screen.Object);
        Keys.Taker = key =>
        {
            if (key == Key.Escape) screen.Close.Press();
        };
        Notify(static listener => listener.OnVisible(true));
        screen.Opened += offer => Notify(listener => listener.OnOfferOpened(offer.Id));
        screen.Closed += static () =>
        {
            Keys.Taker = null;
            Notify(static listener => listener.OnVisible(false));
            LoadOffers();
        };
    }

    static void Notify(Action<IOfferWallListener> told) => Run.Post(() =>
    {
        if (ThisRun.Value.Listener is { } listener) told(listener);
    });
}

/// <summary>The wall itself, over the whole game. It has room for so many offers as it has rows.</summary>
public sealed class OfferWallScreen : Component
{
    public required IReadOnlyList<OfferRow> Rows { private get; init; }
    public required Button Close { internal get; init; }
    internal IReadOnlyList<Offer> Offers { private get; set; } = [];

    internal event Action<Offer>? Opened;
    internal event Action? Closed;

    protected internal override void OnCreated()
    {
        Close.Clicked += () => // first: whatever is wrong with an offer, there is a way out
        {
            Object.Destroy();
            Closed?.Invoke();
        };
        for (int i = 0; i < Rows.Count; i++)
        {
            Rows[i].Object.Active = i < Offers.Count;
            if (i < Offers.Count) Rows[i].Show(Offers[i], offer => Opened?.Invoke(offer));
        }
    }
}

public sealed class OfferRow : Component
{
    public required Label Title { private get; init; }
    public required Label Text { private get; init; }
    public required Label Credits { private get; init; }
    public required Button Open { private get; init; }

    /// <summary>From so many credits on it shows the other picture.</summary>
    public required int Many { private get; init; }
    public required SceneObject FewPicture { private get; init; }
    public required SceneObject ManyPicture { private get; init; }

    internal void Show(Offer offer, Action<Offer> opened)
    {
        Title.IsLiteral = Text.IsLiteral = true;
        (Title.Text, Text.Text) = (offer.Title, offer.Text);
        Credits.Text = offer.Credits.ToString(System.Globalization.CultureInfo.InvariantCulture);
        (FewPicture.Active, ManyPicture.Active) = (offer.Credits < Many, offer.Credits >= Many);
        Open.Clicked += () =>
        {
            if (GameServer.ResolveAddress(offer.Link) is not { } page) return;
            WebPage.Open(page.AbsoluteUri);
            opened(offer);
        };
    }
}
