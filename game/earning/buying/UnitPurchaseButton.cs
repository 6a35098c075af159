using System.Numerics;

namespace Game;

/// <summary>Sells units of one level, and shows how much of the price the player has.</summary>
public sealed class UnitPurchaseButton : AViewBehaviour
{
    /// <summary>Whether a unit is for sale, for which currency, and whether the player has enough coins.</summary>
    public enum PriceState { Affordable, Unaffordable, Locked, InDiamonds }

    /// <summary>
    /// The progress bar shows how much of the price is missing. These are its fills for a player without money, and for a player who has
    /// almost enough. The bar is empty if the player has enough.
    /// </summary>
    const float AffordableFillMin = 0.833f, AffordableFillMax = 0.166f;

    GameMode? _mode;
    FreeUnitOfferManager? _offers;
    int _level;
    float _lastAffordability;

    /// <summary>
    /// What the button shows now. Used to skip updates, because the player's coins change much more often than the button.
    /// </summary>
    (int Level, PriceState State, CurrencyAmount Price)? _shown;

    public required Button Button { get; init; }
    public required ButtonFace Face { get; init; }
    public required UnitPriceDisplay PriceDisplay { get; init; }

    /// <summary>Gives the button a different appearance for each <see cref="PriceState"/>.</summary>
    public required AMultiStateBehaviour Looks { get; init; }
    public DeltaProgressBarController? PercentageAffordableProgressBar { get; init; }

    /// <summary>The button's sprite in the skin of the current game mode. If null, the button keeps its own sprite.</summary>
    public GameModeSpriteID? SpriteInteractableID { get; init; }
    public GameModeSpriteID? SpriteUnaffordableID { get; init; }
    public GameModeSpriteID? SpriteLockedID { get; init; }

    /// <summary>
    /// The type of the box in which a bought unit comes to the board, or <see cref="BoxQuality.None"/> for a unit without a box.
    /// </summary>
    public BoxQuality BoxType { get; init; } = BoxQuality.Shop;

    public int Level
    {
        get => _level;
        set
        {
            Unsubscribe(PriceChanged, UpdateState);
            _level = value;
            _shown = null;
            _lastAffordability = 1;
            PercentageAffordableProgressBar.OrNull()?.JumpToProgress(0); // otherwise the bar would start at the progress of the previous unit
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

    /// <param name="offers">The offers that can replace the price with a video; null if units are never free here.</param>
    public void Initialize(GameMode mode, FreeUnitOfferManager? offers)
    {
        ResetState();
        (_mode, _offers) = (mode, offers);
        // stays subscribed while the button is hidden, because UpdateState shows it again
        Subscribe(offers.OrNull()?.RefreshSignal, UpdateState, Until.Destroyed);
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
            Normal = GetModeSprite(SpriteInteractableID) ?? Face.Appearance.Normal,
            Locked = GetModeSprite(state == PriceState.Locked ? SpriteLockedID : SpriteUnaffordableID) ?? Face.Appearance.Locked,
        };
        PriceDisplay.UpdateDisplay(_level, _mode!);
    }

    Sprite? GetModeSprite(GameModeSpriteID? id) => _mode!.GameModeSkin.Elements.TryGet(id, out var sprite) ? sprite : null;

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
        if (_mode == null || _level == 0) return; // no unit is for sale while the game mode changes
        if (_shown?.State == PriceState.InDiamonds) Pointer.AbsorbDoubleClick(); // a double click may buy two units for coins, but not for diamonds
        if (_mode.UnitStore.Buy(_level, BoxType, Object.Position, offersUpgrade: _offers != null) == PurchaseUnitResult.AllSlotsOccupied)
            HintMessagesManager.SpawnMessage(HintMessagesManager.AllSlotsOccupiedTerm, HintMessagesManager.ColorNegative, Object);
    }
}
