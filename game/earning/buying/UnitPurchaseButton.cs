using System.Numerics;

namespace Game;

/// <summary>Sells units of one level, and shows how far the money is on its way to the next one.</summary>
public sealed class UnitPurchaseButton : AViewBehaviour
{
    /// <summary>What the player can do about a price.</summary>
    public enum PriceState { Affordable, Unaffordable, Locked, InDiamonds }

    /// <summary>The gauge is a cover that opens from one to the other.</summary>
    const float AffordableFillMin = 0.833f, AffordableFillMax = 0.166f;

    GameMode? _mode;
    FreeUnitOfferManager? _offers;
    int _level;
    float _lastAffordability;

    /// <summary>What is on show. Coins come all the time, and most of them change nothing here.</summary>
    (int Level, PriceState State, CurrencyAmount Price)? _shown;

    public required Button Button { get; init; }
    public required ButtonFace Face { get; init; }
    public required UnitPriceDisplay PriceDisplay { get; init; }

    /// <summary>Has a look for each <see cref="PriceState"/>.</summary>
    public required AMultiStateBehaviour Looks { get; init; }
    public DeltaProgressBarController? PercentageAffordableProgressBar { get; init; }

    /// <summary>Pictures that change with the mode. Without one the button keeps its own.</summary>
    public GameModeSpriteID? SpriteInteractableID { get; init; }
    public GameModeSpriteID? SpriteUnaffordableID { get; init; }
    public GameModeSpriteID? SpriteLockedID { get; init; }

    /// <summary>What comes to the board: such a box, or a unit without one.</summary>
    public BoxQuality BoxType { get; init; } = BoxQuality.Shop;

    public int Level
    {
        get => _level;
        set
        {
            Unsubscribe(PriceChanged, UpdateState);
            (_level, _shown, _lastAffordability) = (value, null, 1);
            PercentageAffordableProgressBar.OrNull()?.JumpToProgress(0); // it does not begin with what another unit lacked
            if (IsVisible) Subscribe(PriceChanged, UpdateState, Until.Hidden);
            UpdateState();
        }
    }

    Signal? PriceChanged => _mode == null || _level == 0 ? null : _mode.Economy.GetUnitDefinition(_level).OnPriceChanged;

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked += OnClick;
    }

    /// <param name="offers">None where units never come for a video.</param>
    public void Initialize(GameMode mode, FreeUnitOfferManager? offers)
    {
        ResetState();
        (_mode, _offers) = (mode, offers);
        Subscribe(offers.OrNull()?.RefreshSignal, UpdateState, Until.Destroyed); // also while it is off: this brings it back
    }

    public void ResetState()
    {
        Unsubscribe(PriceChanged, UpdateState);
        Unsubscribe(_offers.OrNull()?.RefreshSignal, UpdateState);
        (_mode, _offers, _level, _shown) = (null, null, 0, null);
    }

    protected override void OnShow()
    {
        Subscribe(Currency.Instance?.SignalOnCurrencyChange, OnCurrencyChanged);
        Subscribe(PriceChanged, UpdateState);
        UpdateState();
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == _shown?.Price.ID) UpdateState();
    }

    void UpdateState()
    {
        if (_mode == null || _level == 0) return;
        bool isFree = _offers.OrNull()?.HidesPrice(_level) == true;
        if (isFree) Pointer.AbsorbHastyClick(Object);
        Object.Active = !isFree;
        var price = _mode.Economy.GetUnitShopPrice(_level);
        var state = price.ID == CurrencyID.Undefined ? PriceState.Locked
            : price.ID == _mode.RareCurrency ? PriceState.InDiamonds
            : Currency.Instance!.HasEnoughCurrency(price) ? PriceState.Affordable
            : PriceState.Unaffordable;
        if (_shown != (_level, state, price)) Show(state, price);
        if (PercentageAffordableProgressBar.OrNull() is { } gauge)
            ShowAffordability(gauge, state == PriceState.Locked ? 1 : (float)Math.Min(1, Currency.Instance!.GetCurrency(price.ID) / price.Value));
    }

    void Show(PriceState state, CurrencyAmount price)
    {
        _shown = (_level, state, price);
        Looks.ApplyState(state);
        Button.Interactable = state is PriceState.Affordable or PriceState.InDiamonds;
        Face.Appearance = Face.Appearance with
        {
            Normal = InSkin(SpriteInteractableID) ?? Face.Appearance.Normal,
            Locked = InSkin(state == PriceState.Locked ? SpriteLockedID : SpriteUnaffordableID) ?? Face.Appearance.Locked,
        };
        PriceDisplay.UpdateDisplay(_level, _mode!);
    }

    Sprite? InSkin(GameModeSpriteID? id) => _mode!.GameModeSkin.Elements.TryGet(id, out var sprite) ? sprite : null;

    void ShowAffordability(DeltaProgressBarController gauge, float fraction)
    {
        float from = fraction < _lastAffordability ? AffordabilityProgressToFill(0) : gauge.DisplayedProgress;
        gauge.SetProgressFromTo(from, AffordabilityProgressToFill(fraction));
        _lastAffordability = fraction;
    }

    /// <param name="progress">How much of the price the player has, from 0 to 1.</param>
    public static float AffordabilityProgressToFill(float progress) =>
        progress >= 1 ? 0 : AffordableFillMin + (AffordableFillMax - AffordableFillMin) * progress;

    void OnClick()
    {
        if (_mode == null || _level == 0) return; // nothing is for sale while the world changes
        if (_shown?.State == PriceState.InDiamonds) Pointer.AbsorbDoubleClick(); // coins buy as fast as anybody clicks
        if (_mode.UnitStore.Buy(_level, BoxType, Object.Position, offersUpgrade: _offers != null) == PurchaseUnitResult.AllSlotsOccupied)
            HintMessagesManager.SpawnMessage(HintMessagesManager.AllSlotsOccupiedTerm, HintMessagesManager.ColorNegative, Object);
    }
}
