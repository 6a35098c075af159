namespace Game;

/// <summary>A button that opens the current special offer. Special offers are shown only in the main game mode.</summary>
public abstract class ASpecialOfferEntry : Component
{
    [AliveOrNull] static SpecialOffersManager? Offers => SpecialOffersManager.Instance;

    public required Button OfferButton { get; init; }

    protected abstract SpecialOfferSource Source { get; }

    protected override void OnCreated()
    {
        OfferButton.Clicked += () => Offers?.OpenSpecialOfferWindow(Source);
        Subscribe(SpecialOffersManager.OnActiveOfferChanged, Refresh);
        Subscribe(GameMode.OnGameModeChanged, Refresh);
        Subscribe(GameMode.OnGameModeStartChanging, OnStartChanging);
        Refresh();
    }

    void OnStartChanging(GameModeDefinition next) => Show(null);

    protected void Refresh() => Show(GameMode.CurrentIfReady is { IsMainGameMode: true } ? Offers?.ActiveOffer : null);

    /// <param name="offer">The current special offer, or null if there is none to open.</param>
    protected abstract void Show(SpecialOfferRewardPack? offer);
}

/// <summary>The button on the main screen that opens the current special offer.</summary>
public sealed class SpecialOfferButton : ASpecialOfferEntry
{
    protected override SpecialOfferSource Source => SpecialOfferSource.IconOnRight;

    protected override void Show(SpecialOfferRewardPack? offer) => OfferButton.Object.Active = offer != null;
}

/// <summary>
/// Shows the current special offer in the diamond shop, or the time until the next one. Starts the next offer as soon as that is possible.
/// </summary>
public sealed class ShopSpecialOfferDisplay : AViewBehaviour
{
    public required SceneObject ActiveOfferObject { get; init; }
    public required SceneObject InactiveOfferObject { get; init; }
    public required SceneObject CooldownObject { get; init; }
    public required TimerDisplay CooldownTimerDisplay { get; init; }
    public required SpecialOfferDisplay SpecialOfferDisplay { get; init; }

    protected override void OnShow()
    {
        if (SpecialOffersManager.Instance is not { } offers) return;
        CooldownTimerDisplay.TimerController = offers.SpecialOfferCooldownTimer;
        Subscribe(SpecialOffersManager.OnActiveOfferChanged, Refresh);
        Subscribe(offers.SpecialOfferCooldownTimer.SignalOnTimerStateChange, _ => Refresh());
        Subscribe(AGame.Service<IPurchasingManager>()?.OnStateChange, Refresh); // no offer can start until the store is ready
        Refresh();
    }

    void Refresh()
    {
        var offers = SpecialOffersManager.Instance!;
        if (offers.TryStartOffer()) return; // OnActiveOfferChanged has already called this method again
        var offer = offers.ActiveOffer;
        ActiveOfferObject.Active = offer != null;
        InactiveOfferObject.Active = offer == null;
        CooldownObject.Active = offers.SpecialOfferCooldownTimer.State == TimerState.Running;
        if (offer != null) SpecialOfferDisplay.SetOffer(offer, SpecialOfferSource.IAPShop);
    }
}
