namespace Game;

/// <summary>On the board, behind the places, as long as there is room for it.</summary>
public sealed class SpecialOfferSlot : ASpecialOfferEntry, ISpecialSlot
{
    const float FadeSeconds = 0.5f;

    SlotManager? _board;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Label PercentageText { get; init; }

    /// <summary>With more places it has no cell of its own.</summary>
    public required int MostPlaces { get; init; }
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
        bool isWanted = offer != null && GameMode.Current!.SlotManager.Slots.Count <= MostPlaces;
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
