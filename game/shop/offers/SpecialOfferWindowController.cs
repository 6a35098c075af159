namespace Game;

public sealed record SpecialOfferContext(SpecialOfferSource Source, SpecialOfferRewardPack RewardPack);

/// <summary>How the player has left the window of an offer.</summary>
public sealed record SpecialOfferWindowResult(bool Bought);

/// <summary>Shows an offer as long as it stands. It begins with the window, unless it has begun before.</summary>
public sealed class SpecialOfferWindowController : WindowControllerExtended<SpecialOfferContext>
{
    bool _wasBought;

    public required SpecialOfferDisplay SpecialOfferDisplay { get; init; }

    protected override void PrepareToOpenWindow(SpecialOfferContext context)
    {
        _wasBought = false;
        SpecialOffersManager.Instance?.StartOffer(context.RewardPack);
        SpecialOfferDisplay.SetOffer(context.RewardPack, context.Source);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(SpecialOffersManager.OnOfferOver, OnOfferOver);
    }

    void OnOfferOver(bool wasBought)
    {
        _wasBought = wasBought;
        CloseWindow(new SpecialOfferWindowResult(wasBought));
    }

    public override void HandleBackKeyPress() => CloseWindow(new SpecialOfferWindowResult(Bought: false));

    protected override void OnWindowClosing()
    {
        base.OnWindowClosing();
        if (_wasBought || Context is not { } shown) return;
        SpecialOffersManager.Instance?.RegisterShown(shown.RewardPack, shown.Source);
        SpecialOffersManager.Tell(shown.RewardPack, shown.Source, isCancel: true);
    }
}
