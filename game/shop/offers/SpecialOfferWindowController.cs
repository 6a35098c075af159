namespace Game;

public sealed record SpecialOfferContext(SpecialOfferSource Source, SpecialOfferRewardPack RewardPack);

/// <summary>Shows the offer that stands, as long as it does.</summary>
public sealed class SpecialOfferWindowController : WindowControllerExtended<SpecialOfferContext>
{
    bool _wasBought;

    public required SpecialOfferDisplay SpecialOfferDisplay { get; init; }

    protected override void PrepareToOpenWindow(SpecialOfferContext context)
    {
        _wasBought = false;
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
        CloseWindow();
    }

    protected override void OnWindowClosing()
    {
        base.OnWindowClosing();
        if (_wasBought || Context is not { } shown) return;
        SpecialOffersManager.Instance?.RegisterShown(shown.RewardPack, shown.Source);
        SpecialOffersManager.Tell(shown.RewardPack, shown.Source, isCancel: true);
    }
}
