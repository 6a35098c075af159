namespace Game;

/// <summary>Opens the offer wall, and is there while it has something to offer.</summary>
public sealed class OpenOfferWallButton : AViewBehaviour
{
    /// <summary>Stands below this component.</summary>
    public required Button Button { get; init; }
    public string PlacementID { get; init; } = "";

    static bool IsReady => AGame.Service<IAds>() is { IsOfferWallReady: true, IsRewardedVideoTurnedOff: false };

    protected override void OnShow()
    {
        Hear(AGame.Service<IAds>()?.OnOfferWallLoadedChangeSignal, OnWallChanged);
        Hear(AGame.Service<IAds>()?.OnOfferWallVisibleChangeSignal, OnWallChanged);
        Button.Clicked += OnClick;
        SetState(IsReady);
    }

    protected override void OnHide()
    {
        Button.Clicked -= OnClick;
    }

    void OnWallChanged(bool state) => SetState(IsReady);

    void SetState(bool ready) => Button.Object.Active = ready;

    void OnClick()
    {
        if (AGame.Service<IAds>() is { } ads && ads.ShowOfferWallIfReady(PlacementID)) return;
        HintMessagesManager.SpawnMessage(ServiceSettings.Current.Online ? HintMessagesManager.TryAgainLaterTerm : HintMessagesManager.UnavailableOfflineTerm,
            HintMessagesManager.ColorNegative, Button.Object);
        SetState(IsReady);
    }
}
