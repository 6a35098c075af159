namespace Engine;

/// <summary>What an advert network tells about the adverts of one kind.</summary>
public enum AdvertEvent { AvailabilityChanged, Rewarded, Closed, ShowFailed }

/// <summary>
/// Plays adverts: videos, and others that come by themselves. One takes time to load and then lies over the whole game, which goes on
/// beneath it. What becomes of it is told on a later frame: the reward, if it was watched to its end, then its close.
/// </summary>
public static class AdvertNetwork
{
    sealed class State
    {
        public Action<AdvertEvent>? VideoChanged, InterstitialChanged;
        public Action<Advert>? Seen;
        public Outcome Next;
        public string ApplicationKey = "";
        public string? Player;
        public bool IsVideoAvailable;
        public Advert? Video, Interstitial;
        public AdvertBanner? Banner;
        public int Shown;
    }

    /// <summary>Before a server that had no advert is asked again.</summary>
    const float SecondsAfterNone = 30;

    static readonly PerRun<State> Here = new(() => new());

    /// <summary>For tests: whether videos that are there can be shown.</summary>
    public static Outcome Next { get => Here.Value.Next; set => Here.Value.Next = value; }

    public static bool IsVideoAvailable => Here.Value.IsVideoAvailable;
    public static bool IsInterstitialAvailable => Here.Value.Interstitial != null;

    public static event Action<AdvertEvent> VideoChanged
    {
        add => Here.Value.VideoChanged += value;
        remove => Here.Value.VideoChanged -= value;
    }

    public static event Action<AdvertEvent> InterstitialChanged
    {
        add => Here.Value.InterstitialChanged += value;
        remove => Here.Value.InterstitialChanged -= value;
    }

    /// <summary>The player has an advert of the server before his eyes.</summary>
    public static event Action<Advert> Seen
    {
        add => Here.Value.Seen += value;
        remove => Here.Value.Seen -= value;
    }

    /// <summary>By which the server knows the game. Each request names it.</summary>
    public static string ApplicationKey { get => Here.Value.ApplicationKey; set => Here.Value.ApplicationKey = value; }

    /// <param name="player">The number by which adverts may know him; none if he does not want that.</param>
    public static void SetConsent(string? player) => Here.Value.Player = player;

    /// <param name="player">For what suits him, if he wants that.</param>
    internal static string PathOf(string place, string? player) =>
        $"{place}?app={Uri.EscapeDataString(ApplicationKey)}{(player == null ? "" : $"&player={player}")}";

    public static void InitializeVideos() => LoadVideo();

    public static void ShowVideo()
    {
        SetAvailable(false);
        if (Next != Outcome.Done || !TryShow(Here.Value.Video, isVideo: true, EndVideo))
        {
            TellOfVideo(AdvertEvent.ShowFailed);
            LoadVideo();
            return;
        }
        AdvertSupply.Take();
    }

    static void EndVideo(bool wasWatched)
    {
        if (wasWatched) TellOfVideo(AdvertEvent.Rewarded);
        TellOfVideo(AdvertEvent.Closed);
        LoadVideo();
    }

    /// <summary>If the server has none, the island's notices fill in.</summary>
    static void LoadVideo()
    {
        var settings = ServiceSettings.Current;
        if (!settings.Online) return;
        Here.Value.Video = null;
        if (GameServer.Address != null) Advert.Ask("rewarded", Here.Value.Player, static advert => Here.Value.Video = advert);
        float seconds = MathF.Max(settings.VideoLoadSeconds, AdvertSupply.SecondsToNextVideo);
        ServiceCall.Answer(seconds, Outcome.Done, static _ => SetAvailable(true));
    }

    static void SetAvailable(bool available)
    {
        Here.Value.IsVideoAvailable = available;
        TellOfVideo(AdvertEvent.AvailabilityChanged);
    }

    public static void LoadInterstitial() => Advert.Ask("interstitial", Here.Value.Player, static advert =>
    {
        Here.Value.Interstitial = advert;
        if (advert != null) TellOfInterstitial(AdvertEvent.AvailabilityChanged);
        else ServiceCall.Answer(SecondsAfterNone, Outcome.Done, static _ => TellOfInterstitial(AdvertEvent.AvailabilityChanged));
    });

    public static void ShowInterstitial()
    {
        var advert = Here.Value.Interstitial;
        Here.Value.Interstitial = null;
        if (advert == null || !TryShow(advert, isVideo: false, static _ => TellOfInterstitial(AdvertEvent.Closed)))
            TellOfInterstitial(AdvertEvent.ShowFailed);
    }

    static bool TryShow(Advert? advert, bool isVideo, Action<bool> ended)
    {
        if (Assets.First<Template<AdvertScreen>>() is not { } template) return false;
        Pointer.Cancel();
        Keys.Taker = static _ => { };
        var screen = template.Copy(before: screen => (screen.Advert, screen.IsVideo, screen.Number) = (advert, isVideo, Here.Value.Shown++));
        Scenes.Keep(screen.Object);
        screen.Ended += wasWatched =>
        {
            Keys.Taker = null;
            ended(wasWatched);
        };
        if (advert != null) Here.Value.Seen?.Invoke(advert);
        return true;
    }

    /// <summary>It is there as long as nobody destroys it, but not seen yet.</summary>
    /// <param name="edge">Of the screen: the upper or the lower one.</param>
    /// <param name="callback">Hears whether there is one.</param>
    public static void LoadBanner(Side edge, float height, Action<bool> callback) => Advert.Ask("banner", Here.Value.Player, advert =>
    {
        DestroyBanner();
        if (advert != null && Assets.First<Template<AdvertBanner>>() is { } template)
        {
            Here.Value.Banner = template.Copy(before: banner => (banner.Advert, banner.Edge, banner.Height) = (advert, edge, height));
            Scenes.Keep(Here.Value.Banner.Object);
        }
        callback(Here.Value.Banner != null);
    });

    public static void SetBannerShown(bool shown)
    {
        if (Here.Value.Banner is not { } banner) return;
        if (shown && !banner.WasSeen) Here.Value.Seen?.Invoke(banner.Advert);
        banner.WasSeen |= shown;
        banner.Object.Active = shown;
    }

    public static void DestroyBanner()
    {
        if (Here.Value.Banner is { } banner) banner.Object.Destroy();
        Here.Value.Banner = null;
    }

    static void TellOfVideo(AdvertEvent change) => Run.Post(() => Here.Value.VideoChanged?.Invoke(change));
    static void TellOfInterstitial(AdvertEvent change) => Run.Post(() => Here.Value.InterstitialChanged?.Invoke(change));
}
