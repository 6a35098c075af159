using System.Numerics;

namespace Game;

/// <summary>Sells units on the main screen. The economy decides which unit level is offered.</summary>
public sealed class UnitInstantBuyController : AGameModeBehaviour, IPointerClickHandler
{
    int _currentLevel;

    public required UnitPurchaseDisplay PurchaseDisplay { get; init; }

    public UnitPurchaseButton Button => PurchaseDisplay.Button;

    protected override void Initialize()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        PurchaseDisplay.Initialize(GameMode, offers: null);
        UpdateDisplay();
    }

    protected override void ResetState()
    {
        PurchaseDisplay.ResetState();
        _currentLevel = 0;
    }

    /// <summary>Recommends other games to a player who clicks without enough money for the unit.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        const float pause = 3.5f;
        var price = GameMode.Economy.GetUnitCoinPrice(_currentLevel);
        if (AGame.Service<CrossPromotionManager>() is { } promotions && !Currency.Instance!.HasEnoughCurrency(price))
            UnitorGame.Instance!.WaitAndInvoke(pause, promotions.TryShowInsufficientFundsPopupCrossPromotion);
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e)
    {
        if (e.GameMode == GameMode.Definition) UpdateDisplay();
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == GameMode.PrimaryCurrency) UpdateDisplay();
    }

    void UpdateDisplay()
    {
        if (Currency.Instance is not { } wallet) return; // the game is shutting down
        int level = GameMode.Economy.GetInstantBuyUnitLevel(wallet.GetCurrency(GameMode.PrimaryCurrency));
        if (level == _currentLevel || _currentLevel != 0 && Button.Button.IsDown) return; // while the button is pressed, the offered unit must not change
        PurchaseDisplay.SetUnitLevel(level);
        if (_currentLevel != 0)
        {
            var image = PurchaseDisplay.ItemImage;
            Tweens.Kill(image, complete: true);
            var sceneObject = image.Object;
            Tween.Punch(() => sceneObject.LocalScale, scale => sceneObject.LocalScale = scale, new Vector3(-0.15f), 0.5f, 5, 1).WithTarget(image);
        }
        _currentLevel = level;
    }
}
