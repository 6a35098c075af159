namespace Game;

/// <summary>How a button shows whether there is a video.</summary>
public enum ActionOnRewardedVideoAvailabilityChanged { SetButtonInteractable, SetButtonActive, SetGraphicAlpha, DispatchEvent }

public sealed class AutoVideoButton : VideoButton
{
    public ActionOnRewardedVideoAvailabilityChanged WhenRewardedVideoAvailabilityChanged { get; init; }

    /// <summary>Listens as long as it exists: one that has switched its own object off has to come back.</summary>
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
            case ActionOnRewardedVideoAvailabilityChanged.DispatchEvent: break; // its owner hears of that from the adverts
        }
    }

    void OnAvailabilityChanged(bool loaded) => UpdateVisualState();
}
