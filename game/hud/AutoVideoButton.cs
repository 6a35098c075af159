namespace Game;

/// <summary>How a button shows whether a rewarded video is available.</summary>
public enum ActionOnRewardedVideoAvailabilityChanged { SetButtonInteractable, SetButtonActive, SetGraphicAlpha, DispatchEvent }

public sealed class AutoVideoButton : VideoButton
{
    public ActionOnRewardedVideoAvailabilityChanged WhenRewardedVideoAvailabilityChanged { get; init; }

    /// <summary>Listens for videos even while the button is hidden, because a new video can make the button visible again.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(AGame.Service<IAds>()?.OnRewardedVideoAvailabilityChangeSignal, OnAvailabilityChanged);
    }

    protected override void SetState(bool ready)
    {
        switch (WhenRewardedVideoAvailabilityChanged)
        {
            case ActionOnRewardedVideoAvailabilityChanged.SetButtonInteractable: Button.Interactable = ready; break;
            case ActionOnRewardedVideoAvailabilityChanged.SetButtonActive: Button.Object.Active = ready; break;
            case ActionOnRewardedVideoAvailabilityChanged.SetGraphicAlpha: Button.Dim(!ready); break;
            case ActionOnRewardedVideoAvailabilityChanged.DispatchEvent: break; // the button does not change: its owner has to listen to the ads service
        }
    }

    void OnAvailabilityChanged(bool loaded) => UpdateVisualState();
}
