namespace Game;

/// <summary>Its object is there while a rewarded video can be shown.</summary>
public sealed class ShowOnlyWhenRewardedAdAvailable : Component
{
    protected override void OnCreated()
    {
        var ads = AGame.Service<IAds>();
        ads?.OnRewardedVideoAvailabilityChangeSignal.AddListener(Show);
        Show(ads is { IsRewardedVideoReady: true });
    }

    protected override void OnDestroyed() => AGame.Service<IAds>()?.OnRewardedVideoAvailabilityChangeSignal.RemoveListener(Show);

    void Show(bool ready) => Object.Active = ready;
}
