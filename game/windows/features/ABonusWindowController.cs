namespace Game;

/// <summary>
/// Offers the player a bonus for a video or diamonds. The window does not give the bonus: its caller does, according to the result.
/// </summary>
public abstract class ABonusWindowController : WindowControllerExtended<BonusWindowContext>
{
    public required SceneObject EarningsMultiplierDisplay { get; init; }
    public required SceneObject GoldenBoxDisplay { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required PurchaseWithDiamondsButton PurchaseWithDiamondsButton { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>The beginning of the ID under which analytics count the video. The type of the bonus is appended to it.</summary>
    public string VideoContextPrefix { get; init; } = "";

    protected override void PrepareToOpenWindow(BonusWindowContext context)
    {
        EarningsMultiplierDisplay.Active = context.CargoType == BonusType.EarningsMultiplier;
        GoldenBoxDisplay.Active = context.CargoType == BonusType.GoldenBox;
        VideoButton.LocationID = VideoContextPrefix + context.CargoType;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += OnCloseClicked;
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
        PurchaseWithDiamondsButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
    }

    /// <summary>Returns the event that records the player's choice for analytics.</summary>
    protected abstract AEventBonusResult GetResultEvent(bool? adWatched, double? gemsSpent, bool isCancel, IReadOnlyDictionary<string, double> reward);

    void OnCloseClicked() => Close(claimed: false, adWatched: null, gemsSpent: null);

    void OnVideoWatched() => Close(claimed: true, adWatched: true, gemsSpent: 0);

    void OnBoughtWithDiamonds() => Close(claimed: true, adWatched: false, PurchaseWithDiamondsButton.DiamondCost);

    void Close(bool claimed, bool? adWatched, double? gemsSpent)
    {
        var cargo = Context!.CargoType;
        CloseWindow(new BonusWindowResult(cargo, claimed));
        UnitorGame.EventAggregator?.Trigger(GetResultEvent(adWatched, gemsSpent, isCancel: !claimed, GetRewardInAnalyticsFormat(cargo)));
    }

    static Dictionary<string, double> GetRewardInAnalyticsFormat(BonusType cargo) => new()
    {
        [AnalyticsRewardID.GoldenBoxes] = cargo == BonusType.GoldenBox ? BoostBoxBonusManager.NumGoldenBoxes : 0,
        [AnalyticsRewardID.EarningsX5Seconds] = cargo == BonusType.EarningsMultiplier ? BoostBoxBonusManager.EarningsMultiplierSeconds : 0,
    };
}
