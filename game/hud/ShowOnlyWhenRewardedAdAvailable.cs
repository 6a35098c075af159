namespace Game;

/// <summary>Deactivates its object while no rewarded video is ready.</summary>
public sealed class ShowOnlyWhenRewardedAdAvailable : Component
{
    protected override void OnCreated()
    {
        var ads = AGame.Service<IAds>();
        Subscribe(ads?.OnRewardedVideoAvailabilityChangeSignal, Show);
        Show(ads is { IsRewardedVideoReady: true });
    }

    void Show(bool ready) => Object.Active = ready;
}
