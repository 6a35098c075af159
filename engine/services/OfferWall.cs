namespace Engine;

/// <summary>Something that the player can do on a web page to get a reward in the game.</summary>
/// <param name="Link">The address of the web page on which the player can accept the offer.</param>
public sealed record Offer(string Id = "", string Title = "", string Text = "", string Link = "", int Credits = 0);

/// <summary>
/// Is notified of changes to the offer wall, a list of offers for the player. The methods of <see cref="OfferWall"/> return before the
/// listener is notified.
/// </summary>
public interface IOfferWallListener
{
    void OnAvailable(bool canShow);
    void OnVisible(bool isOpen);
    void OnOfferOpened(string id);

    /// <param name="credits">The entries of the server's answer by name, such as the new credits and their total; null if there was no
    /// valid answer.</param>
    void OnCredits(IReadOnlyDictionary<string, string>? credits);
}

/// <summary>
/// A list of offers for which the player gets credits. The server counts the credits, and the game has to request their number.
/// </summary>
public static class OfferWall
{
    sealed class State
    {
        public string Player = "";
        public IOfferWallListener? Listener;
        public IReadOnlyList<Offer> Offers = [];
    }

    /// <summary>The seconds after which the offers are requested again, if the server did not send them.</summary>
    const float RetrySeconds = 10;

    static readonly PerRun<State> ThisRun = new(() => new());

    public static bool IsAvailable => ThisRun.Value.Offers.Count > 0;

    /// <param name="player">The number by which the server knows the player.</param>
    public static void Initialize(string player, IOfferWallListener listener)
    {
        ThisRun.Value.Player = player;
        ThisRun.Value.Listener = listener;
        LoadOffers();
    }

    static void LoadOffers() => GameServer.Get(AdvertNetwork.PathOf("offers", ThisRun.Value.Player), static answer =>
    {
        ThisRun.Value.Offers = answer.ReadList<Offer>();
        ThisRun.Value.Listener?.OnAvailable(IsAvailable);
        if (!answer.IsDone) ServiceCall.Answer(RetrySeconds, Outcome.Done, static _ => LoadOffers());
    });

    public static void RequestCredits() => GameServer.Get(AdvertNetwork.PathOf("credits", ThisRun.Value.Player),
        static answer => ThisRun.Value.Listener?.OnCredits(answer.Read<Dictionary<string, string>>()));

    /// <summary>Opens the offer wall, unless it is open already.</summary>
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

    static void Notify(Action<IOfferWallListener> notify) => Run.Post(() =>
    {
        if (ThisRun.Value.Listener is { } listener) notify(listener);
    });
}

/// <summary>
/// The screen with the offers, which covers the whole game. Each row shows one offer. If there are more offers than rows, the last ones are
/// left out.
/// </summary>
public sealed class OfferWallScreen : Component
{
    const float FadeInSeconds = 0.2f, FadeOutSeconds = 0.16f;

    /// <summary>The group with everything on the screen. It fades in when the screen opens, and out when the screen closes.</summary>
    public required CanvasGroup Group { private get; init; }
    public required IReadOnlyList<OfferRow> Rows { private get; init; }
    public required Button Close { internal get; init; }
    internal IReadOnlyList<Offer> Offers { private get; set; } = [];

    internal event Action<Offer>? Opened;
    internal event Action? Closed;

    protected internal override void OnCreated()
    {
        Close.Clicked += () => // subscribed first, so that the screen can be closed even if an offer cannot be shown
        {
            Group.Interactable = false;
            Tweens.Kill(Group);
            Group.TweenAlpha(0, FadeOutSeconds).InRealTime().OnComplete(() =>
            {
                Object.Destroy();
                Closed?.Invoke();
            });
        };
        Group.Alpha = 0;
        Group.TweenAlpha(1, FadeInSeconds).InRealTime();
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

    /// <summary>The number of credits from which <see cref="ManyPicture"/> is shown instead of <see cref="FewPicture"/>.</summary>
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
