namespace Game;

/// <summary>Opens the offer wall. The button is visible only while the offer wall has offers.</summary>
public class OpenOfferWallButton : AViewBehaviour
{
    /// <summary>Must be on a child object, because this component hides the button's object but has to stay active itself.</summary>
    public required Button Button { get; init; }

    /// <summary>
    /// The part of the game from which the offer wall is opened. Stored as <see cref="IOfferWallAds.CurrentPlacementID"/>.
    /// </summary>
    public string LocationID { get; set; } = "";

    /// <summary>Dispatched when a click on the button could not open the offer wall, in spite of the signal's name.</summary>
    public Signal SignalOfferWallAvailable { get; } = new();
    public Signal<bool> SignalOfferWallVisible { get; } = new();

    protected override void OnShow()
    {
        Subscribe(AGame.Service<IAds>()?.OnOfferWallLoadedChangeSignal, OnLoadedChanged);
        Subscribe(AGame.Service<IAds>()?.OnOfferWallVisibleChangeSignal, OnVisibleChanged);
        Button.Clicked += OnClick;
        UpdateState();
    }

    protected override void OnHide()
    {
        Button.Clicked -= OnClick;
    }

    void OnLoadedChanged(bool loaded) => UpdateState();

    void OnVisibleChanged(bool visible)
    {
        SignalOfferWallVisible.Dispatch(visible);
        UpdateState();
    }

    public void UpdateState() => SetState(IsVideoAndRewardReady());

    protected virtual bool IsVideoAndRewardReady() => AGame.Service<IAds>() is { IsOfferWallReady: true, IsRewardedVideoTurnedOff: false };

    protected virtual void SetState(bool ready) => Button.Object.Active = ready;

    protected virtual void OnClick()
    {
        if (AGame.Service<IAds>() is { } ads && ads.ShowOfferWallIfReady(LocationID)) SetState(false);
        else OnFailedToShowOfferWall();
    }

    protected virtual void OnFailedToShowOfferWall()
    {
        HintMessagesManager.SpawnMessage(ServiceSettings.Current.Online ? HintMessagesManager.TryAgainLaterTerm : HintMessagesManager.UnavailableOfflineTerm,
            HintMessagesManager.ColorNegative, Button.Object);
        SignalOfferWallAvailable.Dispatch();
        UpdateState();
    }
}

/// <summary>Enables the offer wall in a window by switching on <see cref="OfferWallActiveToggle"/>.</summary>
public sealed class OfferWallActivator : Component
{
    public required AToggleableBehaviour OfferWallActiveToggle { get; init; }

    protected override void OnCreated() => OfferWallActiveToggle.State = true;
}
