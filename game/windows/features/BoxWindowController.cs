namespace Game;

/// <summary>Shows another box than that of the bonus.</summary>
public sealed record BoxWindowContext(BonusType CargoType, int BoxQuality) : BonusWindowContext(CargoType);

/// <summary>Offers what is in a box for a video or some diamonds. It gives nothing itself.</summary>
public sealed class BoxWindowController : WindowControllerExtended<BonusWindowContext>
{
    public required SceneObject EarningsMultiplierDisplay { get; init; }
    public required SceneObject GoldenBoxDisplay { get; init; }
    public required UnitBoxView BoxView { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required PurchaseWithDiamondsButton PurchaseWithDiamondsButton { get; init; }
    public required Button CloseButton { get; init; }
    public string VideoContextPrefix { get; init; } = "";

    protected override void PrepareToOpenWindow(BonusWindowContext context)
    {
        EarningsMultiplierDisplay.Active = context.CargoType == BonusType.EarningsMultiplier;
        GoldenBoxDisplay.Active = context.CargoType == BonusType.GoldenBox;
        BoxView.Quality = context is BoxWindowContext { BoxQuality: var quality } ? quality : BoostBoxController.Look;
        VideoButton.LocationID = VideoContextPrefix + context.CargoType;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += OnCloseClicked;
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
        PurchaseWithDiamondsButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
    }

    void OnCloseClicked() => Close(claimed: false, adWatched: null, gemsSpent: null);

    void OnVideoWatched() => Close(claimed: true, adWatched: true, gemsSpent: 0);

    void OnBoughtWithDiamonds() => Close(claimed: true, adWatched: false, PurchaseWithDiamondsButton.DiamondCost);

    void Close(bool claimed, bool? adWatched, double? gemsSpent)
    {
        var cargo = Context!.CargoType;
        CloseWindow(new BonusWindowResult(cargo, claimed));
        UnitorGame.EventAggregator?.Trigger(new EventBoostBoxResult(adWatched, gemsSpent, IsCancel: !claimed, new Dictionary<string, double>
        {
            [AnalyticsRewardID.GoldenBoxes] = cargo == BonusType.GoldenBox ? BoostBoxBonusManager.NumGoldenBoxes : 0,
            [AnalyticsRewardID.EarningsX5Seconds] = cargo == BonusType.EarningsMultiplier ? BoostBoxBonusManager.EarningsMultiplierSeconds : 0,
        }));
    }
}
