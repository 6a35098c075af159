/*
 * Works out the offered level when the window opens, then lets a close button, a video or a
 * diamond purchase end the offer. These paths meet in Close, which closes the window with the
 * answer, the target slot and the level, and then triggers an event. No unit is replaced here; the
 * result only carries the data for it.
 */
namespace Game;

/// <summary>Offers to replace the unit that was just bought with a better one, for a video or diamonds.</summary>
public sealed class FreeUpgradeWindowController : WindowControllerExtended<FreeUpgradeContext>
{
    const int DiamondCost = 3;

    /// <summary>
    /// Set at each opening and read again in Close, so the level reported is the one displayed.
    /// </summary>
    int _nextLevel;

    public required UnitNameDisplay Current { get; init; }
    public required UnitNameDisplay Next { get; init; }
    public required VideoButton VideoRewardButton { get; init; }
    public required PurchaseWithDiamondsButton DiamondRewardButton { get; init; }
    public required Button CloseButton { get; init; }

    protected override void PrepareToOpenWindow(FreeUpgradeContext context)
    {
        _nextLevel = context.GameMode.Economy.GetFreeUpgradeLvl(context.Level);
        Current.Display(context.GameMode, context.Level);
        Next.Display(context.GameMode, _nextLevel);
        DiamondRewardButton.DiamondCost = DiamondCost;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += OnCloseClick;
        VideoRewardButton.SignalVideoWatched.AddListener(OnVideoCompleted);
        DiamondRewardButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
    }

    public override void HandleBackKeyPress() => CloseButton.Press();

    void OnCloseClick() => Close(accepted: false, adWatched: null, gemsSpent: null);

    void OnVideoCompleted() => Close(accepted: true, adWatched: true, gemsSpent: 0);

    void OnBoughtWithDiamonds() => Close(accepted: true, adWatched: false, DiamondRewardButton.DiamondCost);

    /// <summary>
    /// Refusal passes null for both nullable values, a video true and 0, a diamond purchase false
    /// and 3.
    /// </summary>
    void Close(bool accepted, bool? adWatched, int? gemsSpent)
    {
        CloseWindow(new FreeUpgradeResult(accepted, Context!.TargetSlot, _nextLevel));
        UnitorGame.EventAggregator?.Trigger(new EventFreeUpgradeResult(adWatched, gemsSpent, _nextLevel, IsCancel: !accepted));
    }
}
