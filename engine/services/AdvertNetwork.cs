namespace Engine;

/// <summary>What an advert network tells about rewarded videos.</summary>
public enum VideoEvent { AvailabilityChanged, Rewarded, Closed, ShowFailed }

/// <summary>
/// Plays adverts. A video takes time to load and then lies over the whole game, which goes on beneath it. What becomes of it is told on
/// a later frame: the reward, if it was watched to its end, then its close.
/// </summary>
public static class AdvertNetwork
{
    sealed class State
    {
        public Action<VideoEvent>? VideoChanged;
        public Outcome Next;
        public bool IsVideoAvailable;
        public int Shown;
    }

    static readonly PerRun<State> Here = new(() => new());

    /// <summary>For tests: whether videos that are there can be shown.</summary>
    public static Outcome Next { get => Here.Value.Next; set => Here.Value.Next = value; }

    public static bool IsVideoAvailable => Here.Value.IsVideoAvailable;

    public static event Action<VideoEvent> VideoChanged
    {
        add => Here.Value.VideoChanged += value;
        remove => Here.Value.VideoChanged -= value;
    }

    /// <param name="applicationKey">By which the network knows the game.</param>
    public static void InitializeVideos(string applicationKey)
    {
        GameLog.Write($"adverts: videos for \"{applicationKey}\"");
        LoadVideo();
    }

    public static void ShowVideo()
    {
        SetAvailable(false);
        if (Next != Outcome.Done || Assets.First<Template<AdvertScreen>>() is not { } template)
        {
            Tell(VideoEvent.ShowFailed);
            LoadVideo();
            return;
        }
        AdvertSupply.Take();
        Pointer.Cancel();
        Keys.Taken = true;
        var screen = template.Copy(before: screen => screen.Number = Here.Value.Shown++);
        Scenes.Keep(screen.Object);
        screen.Ended += End;
    }

    static void End(bool wasWatched)
    {
        Keys.Taken = false;
        if (wasWatched) Tell(VideoEvent.Rewarded);
        Tell(VideoEvent.Closed);
        LoadVideo();
    }

    static void LoadVideo()
    {
        var settings = ServiceSettings.Current;
        if (!settings.Online) return;
        float seconds = MathF.Max(settings.VideoLoadSeconds, AdvertSupply.SecondsToNextVideo);
        ServiceCall.Answer(seconds, Outcome.Done, static _ => SetAvailable(true));
    }

    static void SetAvailable(bool available)
    {
        Here.Value.IsVideoAvailable = available;
        Tell(VideoEvent.AvailabilityChanged);
    }

    static void Tell(VideoEvent change) => Run.Post(() => Here.Value.VideoChanged?.Invoke(change));
}
