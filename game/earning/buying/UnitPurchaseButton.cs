using System.Numerics;
using Framework.Ui.Progress;
using Game.Board.Items;
using Game.Model.Events;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Wallet;
using Game.Visuals.Skins;
using Game.Windows;

namespace Game.Earning.Buying;

/// <summary>Sells units of one level, and shows how far the money is on its way to the next one.</summary>
public sealed class UnitPurchaseButton : AViewBehaviour
{
    /// <summary>The gauge is a cover that opens from one to the other.</summary>
    const float AffordableFillMin = 0.833f, AffordableFillMax = 0.166f;

    GameMode? _mode;
    int _level;
    float _lastAffordability;

    public required Button Button { get; init; }
    public required ButtonFace Face { private get; init; }
    public required UnitPriceDisplay PriceDisplay { private get; init; }
    public required Image Lock { private get; init; }
    public required DeltaProgressBarController Gauge { private get; init; }
    public required GameModeSpriteID SpriteInteractableID { private get; init; }
    public required GameModeSpriteID SpriteUnaffordableID { private get; init; }
    public required GameModeSpriteID SpriteLockedID { private get; init; }
    public Color PriceColorInteractable { private get; init; } = Color.White;
    public required Color PriceColorUnaffordable { private get; init; }
    public required Color ColorLocked { private get; init; }

    /// <summary>What comes to the board: a box of that look, or <see cref="UnitStore.WithoutBox"/>.</summary>
    public int BoxType { private get; init; } = 1;

    public int Level
    {
        get => _level;
        set
        {
            if (value == _level) return;
            ListenToPrice(false);
            _level = value;
            ListenToPrice(true);
            UpdateState();
        }
    }

    public void Initialize(GameMode mode)
    {
        _mode = mode;
        Button.Clicked += OnClick;
        Currency.Instance!.SignalOnCurrencyChange.AddListener(OnCurrencyChanged);
        ListenToPrice(true);
    }

    public void ResetState()
    {
        if (_mode == null) return;
        Button.Clicked -= OnClick;
        Currency.Instance.OrNone()?.SignalOnCurrencyChange.RemoveListener(OnCurrencyChanged);
        ListenToPrice(false);
        (_mode, _level) = (null, 0);
    }

    void ListenToPrice(bool listen)
    {
        if (_mode == null || _level == 0) return;
        var changed = _mode.Economy.GetUnitDefinition(_level).OnPriceChanged;
        if (listen) changed.AddListener(UpdateState);
        else changed.RemoveListener(UpdateState);
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 place)
    {
        if (id == _mode!.Economy.GetUnitShopPrice(_level).ID) UpdateState();
    }

    void UpdateState()
    {
        if (_mode == null || _level == 0) return;
        var price = _mode.Economy.GetUnitShopPrice(_level);
        bool isLocked = price.ID == CurrencyID.Undefined;
        bool canBuy = !isLocked && (price.ID == _mode.Definition.RareCurrency || Currency.Instance!.HasEnoughCurrency(price));
        Lock.Object.Active = isLocked;
        Button.Interactable = canBuy;
        var locked = isLocked ? SpriteLockedID : SpriteUnaffordableID;
        Face.Look = Face.Look with { Usual = Sprite(SpriteInteractableID), Locked = Sprite(locked) };
        PriceDisplay.UpdateDisplay(_level, _mode);
        PriceDisplay.Text.Color = isLocked ? ColorLocked : canBuy ? PriceColorInteractable : PriceColorUnaffordable;
        ShowAffordability(isLocked ? 1 : (float)Math.Min(1, Currency.Instance!.GetCurrency(price.ID) / price.Value));
    }

    Sprite Sprite(GameModeSpriteID id) => _mode!.GameModeSkin.Elements.TryGet(id, out var sprite) ? sprite : Engine.Sprite.Empty;

    void ShowAffordability(float share)
    {
        float from = share < _lastAffordability ? FillFor(0) : Gauge.DisplayedProgress;
        Gauge.SetProgressFromTo(from, FillFor(share));
        _lastAffordability = share;
    }

    static float FillFor(float share) => share >= 1 ? 0 : AffordableFillMin + (AffordableFillMax - AffordableFillMin) * share;

    void OnClick()
    {
        var (mode, store) = (_mode!, _mode!.UnitStore);
        var price = mode.Economy.GetUnitShopPrice(_level);
        bool isRare = price.ID == mode.Definition.RareCurrency;
        if (store.AreSlotsFull && Currency.Instance!.HasEnoughCurrency(price) && !store.TryFreeUpSlot(_level, isRare))
        {
            RefuseForSpace();
            return;
        }
        var result = store.PurchaseUnit(_level, BoxType, Object.Position, raisesPrice: true, out _);
        if (result == PurchaseUnitResult.AllSlotsOccupied) RefuseForSpace();
        if (result == PurchaseUnitResult.Success && isRare)
            UnitorGame.EventAggregator?.Trigger(new EventUnitBoughtForDiamonds(price.Value, _level));
        UpdateState();
    }

    void RefuseForSpace() =>
        HintMessagesManager.SpawnMessage(HintMessagesManager.AllSlotsOccupiedTerm, HintMessagesManager.ColorNegative, Object);
}
