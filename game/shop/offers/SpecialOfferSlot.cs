namespace Game;

/// <summary>Shows the current special offer in the last cell of the board. Hidden if the slots leave no cell for it.</summary>
public sealed class SpecialOfferSlot : ASpecialOfferEntry, ISpecialSlot
{
    const float FadeSeconds = 0.5f;

    SlotManager? _board;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Label PercentageText { get; init; }

    /// <summary>If the board has more slots than this, the special offer is hidden, because no cell is left for it.</summary>
    public required int MaxSlots { get; init; }
    public int Priority => 100;

    protected override SpecialOfferSource Source => SpecialOfferSource.InSlot;

    protected override void OnCreated()
    {
        SetVisible(false);
        base.OnCreated();
    }

    protected override void Show(SpecialOfferRewardPack? offer)
    {
        if (offer != null) PercentageText.Text = SpecialOfferDisplay.WriteDiscount(offer.PercentDiscount);
        bool isWanted = offer != null && GameMode.Current!.SlotManager.Slots.Count <= MaxSlots;
        if (isWanted == (_board != null)) return;
        if (isWanted)
        {
            _board = GameMode.Current!.SlotManager;
            _board.SignalOnSlotCountChanged.AddListener(Refresh);
            _board.RegisterSpecialSlot(this, animatePositions: true);
        }
        else
        {
            _board!.SignalOnSlotCountChanged.RemoveListener(Refresh);
            _board.UnregisterSpecialSlot(this);
            _board = null;
        }
    }

    public void SetVisible(bool visible) => CanvasGroup.SetVisible(visible);

    public Tween FadeVisible(bool visible)
    {
        Tweens.Kill(CanvasGroup);
        return CanvasGroup.TweenVisible(visible, FadeSeconds);
    }
}
