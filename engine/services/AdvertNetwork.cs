namespace Engine;

/// <summary>What can happen to the adverts of one kind, such as videos.</summary>
public enum AdvertEvent { AvailabilityChanged, Rewarded, Closed, ShowFailed }

/// <summary>
/// Loads and shows adverts: videos for a reward, interstitials and banners. Videos and interstitials cover the whole game, which continues
/// below them. If a video was watched to its end, <see cref="AdvertEvent.Rewarded"/> comes before <see cref="AdvertEvent.Closed"/>.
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

    /// <summary>The seconds for which the game waits before it requests another interstitial, if the server had none.</summary>
    const float RetrySeconds = 30;

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>If this is not <see cref="Outcome.Done"/>, each attempt to show a video fails. Only tests set it.</summary>
    public static Outcome Next { get => ThisRun.Value.Next; set => ThisRun.Value.Next = value; }

    public static bool IsVideoAvailable => ThisRun.Value.IsVideoAvailable;
    public static bool IsInterstitialAvailable => ThisRun.Value.Interstitial != null;

    public static event Action<AdvertEvent> VideoChanged
    {
        add => ThisRun.Value.VideoChanged += value;
        remove => ThisRun.Value.VideoChanged -= value;
    }

    public static event Action<AdvertEvent> InterstitialChanged
    {
        add => ThisRun.Value.InterstitialChanged += value;
        remove => ThisRun.Value.InterstitialChanged -= value;
    }

    /// <summary>
    /// Dispatched when the player sees an advert from the game server. A banner that is hidden and shown again counts only once.
    /// </summary>
    public static event Action<Advert> Seen
    {
        add => ThisRun.Value.Seen += value;
        remove => ThisRun.Value.Seen -= value;
    }

    /// <summary>The key that identifies this game to the server. It is part of each request for adverts or offers.</summary>
    public static string ApplicationKey { get => ThisRun.Value.ApplicationKey; set => ThisRun.Value.ApplicationKey = value; }

    /// <param name="player">The number that identifies the player, for personalised adverts; null if the player has not agreed to
    /// them.</param>
    public static void SetConsent(string? player) => ThisRun.Value.Player = player;

    /// <summary>Returns the path for a request to the game server, with the game's key and the player's number.</summary>
    /// <param name="player">The player's number; null to leave it out.</param>
    internal static string PathOf(string path, string? player) =>
        $"{path}?app={Uri.EscapeDataString(ApplicationKey)}{(player == null ? "" : $"&player={player}")}";

    public static void InitializeVideos() => LoadVideo();

    public static void ShowVideo()
    {
        SetAvailable(false);
        if (Next != Outcome.Done || !TryShow(ThisRun.Value.Video, isVideo: true, EndVideo))
        {
            NotifyVideoChanged(AdvertEvent.ShowFailed);
            LoadVideo();
            return;
        }
        AdvertSupply.Take();
    }

    static void EndVideo(bool wasWatched)
    {
        if (wasWatched) NotifyVideoChanged(AdvertEvent.Rewarded);
        NotifyVideoChanged(AdvertEvent.Closed);
        LoadVideo();
    }

    /// <summary>Loads the next video. If the server sends no advert, one of the game's built-in adverts will be shown instead.</summary>
    static void LoadVideo()
    {
        var settings = ServiceSettings.Current;
        if (!settings.Online) return;
        ThisRun.Value.Video = null;
        if (GameServer.Address != null) Advert.Request("rewarded", ThisRun.Value.Player, static advert => ThisRun.Value.Video = advert);
        float seconds = MathF.Max(settings.VideoLoadSeconds, AdvertSupply.SecondsToNextVideo);
        ServiceCall.Answer(seconds, Outcome.Done, static _ => SetAvailable(true));
    }

    static void SetAvailable(bool available)
    {
        ThisRun.Value.IsVideoAvailable = available;
        NotifyVideoChanged(AdvertEvent.AvailabilityChanged);
    }

    public static void LoadInterstitial() => Advert.Request("interstitial", ThisRun.Value.Player, static advert =>
    {
        ThisRun.Value.Interstitial = advert;
        if (advert != null) NotifyInterstitialChanged(AdvertEvent.AvailabilityChanged);
        else ServiceCall.Answer(RetrySeconds, Outcome.Done, static _ => NotifyInterstitialChanged(AdvertEvent.AvailabilityChanged));
    });

    public static void ShowInterstitial()
    {
        var advert = ThisRun.Value.Interstitial;
        ThisRun.Value.Interstitial = null;
        if (advert == null || !TryShow(advert, isVideo: false, static _ => NotifyInterstitialChanged(AdvertEvent.Closed)))
            NotifyInterstitialChanged(AdvertEvent.ShowFailed);
    }

    static bool TryShow(Advert? advert, bool isVideo, Action<bool> ended)
    {
        if (Assets.First<Template<AdvertScreen>>() is not { } template) return false;
        Pointer.Cancel();
        Keys.Taker = static _ => { };
        var screen = template.Copy(before: screen =>
        {
            screen.Advert = advert;
            screen.IsVideo = isVideo;
            screen.Number = ThisRun.Value.Shown++;
        });
        Scenes.KeepAcrossScenes(screen.Object);
        screen.Ended += wasWatched =>
        {
            Keys.Taker = null;
            ended(wasWatched);
        };
        if (advert != null) ThisRun.Value.Seen?.Invoke(advert);
        return true;
    }

    /// <summary>Replaces the banner with a new one from the server. It stays hidden until <see cref="SetBannerShown"/> is called.</summary>
    /// <param name="edge">The edge of the screen for the banner: top or bottom.</param>
    /// <param name="callback">Called with true if a banner was loaded, otherwise with false.</param>
    public static void LoadBanner(Side edge, float height, Action<bool> callback) => Advert.Request("banner", ThisRun.Value.Player, advert =>
    {
        DestroyBanner();
        if (advert != null && Assets.First<Template<AdvertBanner>>() is { } template)
        {
            ThisRun.Value.Banner = template.Copy(before: banner =>
            {
                banner.Advert = advert;
                banner.Edge = edge;
                banner.Height = height;
            });
            Scenes.KeepAcrossScenes(ThisRun.Value.Banner.Object);
        }
        callback(ThisRun.Value.Banner != null);
    });

    public static void SetBannerShown(bool shown)
    {
        if (ThisRun.Value.Banner is not { } banner) return;
        if (shown && !banner.WasSeen) ThisRun.Value.Seen?.Invoke(banner.Advert);
        banner.WasSeen |= shown;
        banner.Object.Active = shown;
    }

    public static void DestroyBanner()
    {
        if (ThisRun.Value.Banner is { } banner) banner.Object.Destroy();
        ThisRun.Value.Banner = null;
    }

    static void NotifyVideoChanged(AdvertEvent change) => Run.Post(() => ThisRun.Value.VideoChanged?.Invoke(change));
    static void NotifyInterstitialChanged(AdvertEvent change) => Run.Post(() => ThisRun.Value.InterstitialChanged?.Invoke(change));
}
