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

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>For tests: whether videos that are there can be shown.</summary>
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

    /// <summary>The player has an advert of the server before his eyes.</summary>
    public static event Action<Advert> Seen
    {
        add => ThisRun.Value.Seen += value;
        remove => ThisRun.Value.Seen -= value;
    }

    /// <summary>By which the server knows the game. Each request names it.</summary>
    public static string ApplicationKey { get => ThisRun.Value.ApplicationKey; set => ThisRun.Value.ApplicationKey = value; }

    /// <param name="player">The number by which adverts may know him; none if he does not want that.</param>
    public static void SetConsent(string? player) => ThisRun.Value.Player = player;

    /// <param name="player">For what suits him, if he wants that.</param>
    internal static string PathOf(string place, string? player) =>
        $"{place}?app={Uri.EscapeDataString(ApplicationKey)}{(player == null ? "" : $"&player={player}")}";

    public static void InitializeVideos() => LoadVideo();

    public static void ShowVideo()
    {
        SetAvailable(false);
        if (Next != Outcome.Done || !TryShow(ThisRun.Value.Video, isVideo: true, EndVideo))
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
        ThisRun.Value.Video = null;
        if (GameServer.Address != null) Advert.Ask("rewarded", ThisRun.Value.Player, static advert => ThisRun.Value.Video = advert);
        float seconds = MathF.Max(settings.VideoLoadSeconds, AdvertSupply.SecondsToNextVideo);
        ServiceCall.Answer(seconds, Outcome.Done, static _ => SetAvailable(true));
    }

    static void SetAvailable(bool available)
    {
        ThisRun.Value.IsVideoAvailable = available;
        TellOfVideo(AdvertEvent.AvailabilityChanged);
    }

    public static void LoadInterstitial() => Advert.Ask("interstitial", ThisRun.Value.Player, static advert =>
    {
        ThisRun.Value.Interstitial = advert;
        if (advert != null) TellOfInterstitial(AdvertEvent.AvailabilityChanged);
        else ServiceCall.Answer(SecondsAfterNone, Outcome.Done, static _ => TellOfInterstitial(AdvertEvent.AvailabilityChanged));
    });

    public static void ShowInterstitial()
    {
        var advert = ThisRun.Value.Interstitial;
        ThisRun.Value.Interstitial = null;
        if (advert == null || !TryShow(advert, isVideo: false, static _ => TellOfInterstitial(AdvertEvent.Closed)))
            TellOfInterstitial(AdvertEvent.ShowFailed);
    }

    static bool TryShow(Advert? advert, bool isVideo, Action<bool> ended)
    {
        if (Assets.First<Template<AdvertScreen>>() is not { } template) return false;
        Pointer.Cancel();
        Keys.Taker = static _ => { };
        var screen = template.Copy(before: screen => (screen.Advert, screen.IsVideo, screen.Number) = (advert, isVideo, ThisRun.Value.Shown++));
        Scenes.KeepAcrossScenes(screen.Object);
        screen.Ended += wasWatched =>
        {
            Keys.Taker = null;
            ended(wasWatched);
        };
        if (advert != null) ThisRun.Value.Seen?.Invoke(advert);
        return true;
    }

    /// <summary>It is there as long as nobody destroys it, but not seen yet.</summary>
    /// <param name="edge">Of the screen: the upper or the lower one.</param>
    /// <param name="callback">Hears whether there is one.</param>
    public static void LoadBanner(Side edge, float height, Action<bool> callback) => Advert.Ask("banner", ThisRun.Value.Player, advert =>
    {
        DestroyBanner();
        if (advert != null && Assets.First<Template<AdvertBanner>>() is { } template)
        {
            ThisRun.Value.Banner = template.Copy(before: banner => (banner.Advert, banner.Edge, banner.Height) = (advert, edge, height));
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

    static void TellOfVideo(AdvertEvent change) => Run.Post(() => ThisRun.Value.VideoChanged?.Invoke(change));
    static void TellOfInterstitial(AdvertEvent change) => Run.Post(() => ThisRun.Value.InterstitialChanged?.Invoke(change));
}
