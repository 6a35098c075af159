using System.Globalization;

namespace Game;

/// <summary>
/// The one button that shows a rewarded video. It tells how that went; the reward is given by the feature that owns it. What was begun
/// before the button was hidden still ends with its reward.
/// </summary>
public class VideoButton : AViewBehaviour
{
    static readonly PerRun<Signal<bool>> PlayingChanged = new(() => new());

    /// <summary>A video is asked for, or the attempt has ended, whatever the button.</summary>
    public static Signal<bool> OnRewardedVideoPlayingChangeSignal => PlayingChanged.Value;

    public required Button Button { get; init; }

    /// <summary>The place in the game that asks. The answer to another one is not for this button.</summary>
    public string LocationID { get; set; } = "";

    /// <summary>A click counts as a watched video.</summary>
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

    /// <summary>A click only tells why there is no video.</summary>
    public bool IsDisabledWithMessage { get; private set; }
    public string? DisabledMessageTerm { get; private set; }

    public Signal SignalVideoNotAvailable { get; } = new();
    public Signal SignalVideoStarted { get; } = new();
    public Signal SignalVideoWatched { get; } = new();
    public Signal SignalVideoCanceled { get; } = new();

    public static bool IsRewardedVideoReady => AGame.Service<IAds>() is { IsRewardedVideoReady: true };
    public static bool IsRewardedVideoTurnedOff => AGame.Service<IAds>() is { IsRewardedVideoTurnedOff: true };

    /// <summary>There is one, and the player may be asked to watch it.</summary>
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

    /// <summary>The place for a reward that the button gives itself.</summary>
    protected virtual void OnVideoWatched() => End(SignalVideoWatched);

    protected virtual void OnVideoCanceled() => End(SignalVideoCanceled);

    void OnRewardedVideoAvailabilityChanged(bool loaded) => UpdateVisualState();

    protected void UpdateVisualState() =>
        SetState((IsBypassed || CanWatch) && !IsDisabledWithMessage);

    /// <summary>Ends the attempt, however it went.</summary>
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
