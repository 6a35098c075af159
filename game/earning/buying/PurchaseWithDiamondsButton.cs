using System.Globalization;

namespace Game;

/// <summary>
/// Takes diamonds when clicked. The owner of the button has to grant the purchase in the same frame, so that payment and purchase are saved
/// together.
/// </summary>
public class PurchaseWithDiamondsButton : AViewBehaviour
{
    SInt _diamondCost = 3;
    string? _disabledMessageTerm;

    public required Button PurchaseButton { get; init; }
    public Label? DiamondCostText { get; init; }

    public Signal SignalOnPurchaseSuccess { get; } = new();

    public int DiamondCost
    {
        get => _diamondCost;
        set
        {
            _diamondCost = value;
            ShowCost();
        }
    }

    /// <summary>Blocks purchases until <see cref="ReEnable"/> is called. Until then, a click only shows this message.</summary>
    public void DisableWithMessage(string term)
    {
        _disabledMessageTerm = term;
        PurchaseButton.Dim(true);
    }

    public void ReEnable()
    {
        _disabledMessageTerm = null;
        PurchaseButton.Dim(false);
    }

    protected override void OnShow()
    {
        PurchaseButton.Clicked += OnPurchaseClicked;
        ShowCost();
    }

    protected override void OnHide() => PurchaseButton.Clicked -= OnPurchaseClicked;

    /// <summary>Called when the diamonds are paid, to grant what was bought.</summary>
    protected virtual void OnPurchaseSuccess() { }

    void ShowCost()
    {
        if (DiamondCostText != null) DiamondCostText.Text = DiamondCost.ToString(CultureInfo.InvariantCulture);
    }

    protected virtual void OnPurchaseClicked()
    {
        Pointer.AbsorbDoubleClick();
        var price = new CurrencyAmount(CurrencyID.Diamonds, DiamondCost);
        if (_disabledMessageTerm != null)
        {
            HintMessagesManager.SpawnMessage(_disabledMessageTerm, HintMessagesManager.ColorNegative, PurchaseButton.Object);
            return;
        }
        if (Currency.Instance is not { } wallet || !wallet.HasEnoughCurrency(price))
        {
            UnitorGame.WindowExt?.OnInsufficientGems();
            return;
        }
        wallet.SpendCurrency(price, save: true);
        OnPurchaseSuccess();
        SignalOnPurchaseSuccess.Dispatch();
    }
}
