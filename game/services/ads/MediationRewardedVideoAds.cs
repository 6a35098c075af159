namespace Game;

/// <summary>The rewarded videos of the advert network, which loads them by itself.</summary>
public sealed class MediationRewardedVideoAds : Component, IRewardedVideoAds
{
    string? _watchingVideo;
    bool _initialized;

    /// <summary>The delay before the rewarded videos are initialized, in seconds.</summary>
    public float InitDelay { get; init; }

    public Signal<bool> OnVideoLoadedChangeSignal { get; } = new();
    public Signal<string, bool> OnVideoWatchResultSignal { get; } = new();
    public Signal OnVideoClosedSignal { get; } = new();

    public void Initialize()
    {
        if (InitDelay > 0) this.InvokeAfterTime(Begin, InitDelay);
        else Begin();
    }

    void Begin()
    {
        AdvertNetwork.VideoChanged += OnVideoChanged;
        AdvertNetwork.InitializeVideos();
        _initialized = true;
    }

    public bool IsLoaded() => _initialized && AdvertNetwork.IsVideoAvailable;

    /// <summary>Shows a rewarded video if one is loaded and none is playing.</summary>
    public bool ShowIfReady(string uniqueVideoID)
    {
        if (!IsLoaded() || _watchingVideo != null) return false;
        _watchingVideo = uniqueVideoID;
        AdvertNetwork.ShowVideo();
        return true;
    }

    protected override void OnDestroyed() => AdvertNetwork.VideoChanged -= OnVideoChanged;

    void OnVideoChanged(AdvertEvent change)
    {
        if (change == AdvertEvent.Rewarded) EndShow(wasWatched: true);
        if (change is AdvertEvent.Closed or AdvertEvent.ShowFailed)
        {
            EndShow(wasWatched: false);
            OnVideoClosedSignal.Dispatch(); // also needed after a failure, because AAdsManager reports the result of the video only after this signal
        }
        if (change != AdvertEvent.Rewarded) OnVideoLoadedChangeSignal.Dispatch(IsLoaded());
    }

    /// <summary>
    /// Reports whether the current video was watched. Each video is reported only once, so that closing a watched video does not revoke its
    /// reward.
    /// </summary>
    void EndShow(bool wasWatched)
    {
        if (_watchingVideo is not { } video) return;
        _watchingVideo = null;
        OnVideoWatchResultSignal.Dispatch(video, wasWatched);
    }
}
