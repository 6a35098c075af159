using System.Globalization;

namespace Game;

/// <summary>
/// Offers the player several units in place of the single one that is about to be bought. They cost a video or diamonds in addition to the
/// price of one unit.
/// </summary>
public sealed class BigSaleOfferWindowController : WindowControllerExtended<BigSaleContext>
{
    public required UnitNameDisplay UnitView { get; init; }
    public required ValueDisplay UnitCountText { get; init; }

    /// <summary>Tells the player how many extra units the offer contains.</summary>
    public required Localize HintText { get; init; }
    public required TermParameters HintParameters { get; init; }
    public required VideoButton VideoRewardButton { get; init; }
    public required PurchaseWithDiamondsButton DiamondRewardButton { get; init; }
    public required Button CloseButton { get; init; }

    protected override void PrepareToOpenWindow(BigSaleContext context)
    {
        UnitView.Display(context.GameMode, context.UnitLevel);
        UnitCountText.UpdateAmountText(context.UnitCount);
        HintParameters.Set("PARAM1", (context.UnitCount - 1).ToString(CultureInfo.InvariantCulture));
        HintText.Refresh();
        DiamondRewardButton.DiamondCost = context.DiamondCost;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += Decline;
        VideoRewardButton.SignalVideoWatched.AddListener(OnVideoWatched);
        DiamondRewardButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
    }

    void Decline() => Close(BigSaleResultType.Declined);

    void OnVideoWatched() => Close(BigSaleResultType.BoughtForVideo);

    void OnBoughtWithDiamonds() => Close(BigSaleResultType.BoughtForGems);

    void Close(BigSaleResultType type) => CloseWindow(new BigSaleResult(Context!, type));
}
