namespace Game;

public sealed record SpecialOfferContext(SpecialOfferSource Source, SpecialOfferRewardPack RewardPack);

/// <summary>How the player has left the window of an offer.</summary>
public sealed record SpecialOfferWindowResult(bool Bought);

/// <summary>
/// Shows an offer as long as it stands. It begins with the window, unless it has begun before. With one that is not sold it closes at once.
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
        if (State == WindowState.Opening) CloseWindowImmediately(result); // an animated close is refused there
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
