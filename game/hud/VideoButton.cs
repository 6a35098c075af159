using System.Globalization;

namespace Game;

/// <summary>
/// A button that shows a rewarded video and reports the outcome with signals. Usually, the owner of the button then gives the reward, even
/// if the button was hidden before the video ended.
/// </summary>
public class VideoButton : AViewBehaviour
{
    static readonly PerRun<Signal<bool>> PlayingChanged = new(() => new());

    /// <summary>Dispatched for all video buttons: with true when a video is requested, and with false when the attempt has ended.</summary>
    public static Signal<bool> OnRewardedVideoPlayingChangeSignal => PlayingChanged.Value;

    public required Button Button { get; init; }

    /// <summary>Identifies the button when it requests a video. Results for other ids are ignored.</summary>
    public string LocationID { get; set; } = "";

    /// <summary>Whether a click counts as a watched video, without showing one.</summary>
    public bool IsBypassed
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            UpdateVisualState();
        }
    }

    /// <summary>Whether a click only shows a message, which explains why there is no video.</summary>
    public bool IsDisabledWithMessage { get; private set; }
    public string? DisabledMessageTerm { get; private set; }

    public Signal SignalVideoNotAvailable { get; } = new();
    public Signal SignalVideoStarted { get; } = new();
    public Signal SignalVideoWatched { get; } = new();
    public Signal SignalVideoCanceled { get; } = new();

    public static bool IsRewardedVideoReady => AGame.Service<IAds>() is { IsRewardedVideoReady: true };
    public static bool IsRewardedVideoTurnedOff => AGame.Service<IAds>() is { IsRewardedVideoTurnedOff: true };

    /// <summary>Whether a rewarded video is ready and rewarded videos are not turned off.</summary>
    public static bool CanWatch => IsRewardedVideoReady && !IsRewardedVideoTurnedOff;
    static bool IsAnyTutorialInProgress => AGame.Service<ITutorialsManager>() is { IsTutorialActive: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        if (LocationID == "") LocationID = Chance.Range(int.MinValue, int.MaxValue).ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnShow()
    {
        Subscribe(AGame.Service<IAds>()?.OnRewardedVideoAvailabilityChangeSignal, OnRewardedVideoAvailabilityChanged);
        Button.Clicked += OnClick;
        UpdateVisualState();
    }

    protected override void OnHide()
    {
        Button.Clicked -= OnClick;
    }

    public void SuppressWithMessage(string term)
    {
        (IsDisabledWithMessage, DisabledMessageTerm) = (true, term);
        UpdateVisualState();
    }

    public void ResetSuppression()
    {
        (IsDisabledWithMessage, DisabledMessageTerm) = (false, null);
        UpdateVisualState();
    }

    protected virtual void SetState(bool ready) => Button.Interactable = ready;

    protected virtual void ShowMessage(string term) { }

    protected virtual void OnFailedToStartVideo() => End(SignalVideoNotAvailable);

    /// <summary>Called when a video was watched, or when none is needed. Buttons that give the reward themselves override this.</summary>
    protected virtual void OnVideoWatched() => End(SignalVideoWatched);

    protected virtual void OnVideoCanceled() => End(SignalVideoCanceled);

    void OnRewardedVideoAvailabilityChanged(bool loaded) => UpdateVisualState();

    protected void UpdateVisualState() =>
        SetState((IsBypassed || CanWatch) && !IsDisabledWithMessage);

    /// <summary>Ends the attempt to show a video and dispatches the signal for its outcome.</summary>
    protected virtual void End(Signal outcome)
    {
        OnRewardedVideoPlayingChangeSignal.Dispatch(false);
        outcome.Dispatch();
        UpdateVisualState();
    }

    protected virtual void OnClick()
    {
        if (IsBypassed || IsAnyTutorialInProgress) OnVideoWatched();
        else if (IsDisabledWithMessage) ShowMessage(DisabledMessageTerm!);
        else StartVideo();
    }

    void StartVideo()
    {
        SetState(false);
        OnRewardedVideoPlayingChangeSignal.Dispatch(true);
        if (AGame.Service<IAds>() is not { } ads || !ads.ShowRewardedVideoIfReady(LocationID))
        {
            OnFailedToStartVideo();
            return;
        }
        ads.OnRewardedVideoResultSignal.AddListener(OnRewardedVideoResult);
        SignalVideoStarted.Dispatch();
    }

    protected virtual void OnRewardedVideoResult(string locationID, bool finished)
    {
        if (locationID != LocationID) return;
        AGame.Service<IAds>()?.OnRewardedVideoResultSignal.RemoveListener(OnRewardedVideoResult);
        if (finished) OnVideoWatched();
        else OnVideoCanceled();
    }
}
