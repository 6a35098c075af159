namespace Game;

public sealed record SpecialOfferContext(SpecialOfferSource Source, SpecialOfferRewardPack RewardPack);

/// <summary>The result of the window of a special offer: whether the player has bought the offer.</summary>
public sealed record SpecialOfferWindowResult(bool Bought);

/// <summary>
/// The window of a special offer. Opening the window starts the offer if it is not the current one. The window closes when the offer ends.
/// If the offer is not for sale, the window closes at once.
/// </summary>
public sealed class SpecialOfferWindowController : WindowControllerExtended<SpecialOfferContext>
{
    bool _isSold, _wasBought;

    public required SpecialOfferDisplay SpecialOfferDisplay { get; init; }

    protected override void PrepareToOpenWindow(SpecialOfferContext context)
    {
        _wasBought = false;
        _isSold = SpecialOffersManager.Instance?.StartOffer(context.RewardPack) != false;
        if (_isSold) SpecialOfferDisplay.SetOffer(context.RewardPack, context.Source);
        else CloseWindowImmediately(new SpecialOfferWindowResult(Bought: false));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(SpecialOffersManager.OnOfferOver, OnOfferOver);
    }

    void OnOfferOver(bool wasBought)
    {
        _wasBought = wasBought;
        var result = new SpecialOfferWindowResult(wasBought);
        if (State == WindowState.Opening) CloseWindowImmediately(result); // CloseWindow is refused during the opening animation
        else CloseWindow(result);
    }

    public override void HandleBackKeyPress() => CloseWindow(new SpecialOfferWindowResult(Bought: false));

    protected override void OnWindowClosing()
    {
        base.OnWindowClosing();
        if (!_isSold || _wasBought || Context is not { } shown) return;
        SpecialOffersManager.Instance?.RegisterShown(shown.RewardPack, shown.Source);
        SpecialOffersManager.Publish(shown.RewardPack, shown.Source, isCancel: true);
    }
}
