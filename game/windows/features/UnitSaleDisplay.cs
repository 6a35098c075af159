/*
 * Fills the part of a confirmation window that belongs to the sale of a unit. The component
 * subscribes to its Question once, on creation, and starts hidden. When a UnitSaleSetup is asked,
 * its sprite, level and amount are copied into the view.
 */
using System.Globalization;
using Framework.View.Windows.Util;
using Game.Model.Hud;
using Game.Model.Wallet;

namespace Game.Windows.Features;

/// <summary>Whether a unit may be sold.</summary>
public sealed class UnitSaleSetup : ConfirmationWindowSetup
{
    public required Sprite UnitSprite { get; init; }
    public required int UnitLevel { get; init; }
    public required CurrencyAmount Amount { get; init; }
    public override bool HasPicture => true;
}

/// <summary>Shows the unit and what it brings while that is the question, and nothing for any other.</summary>
public sealed class UnitSaleDisplay : Component
{
    public required Question Question { private get; init; }
    public required Image UnitImage { private get; init; }
    public required Label LevelText { private get; init; }
    public required CurrencyDisplay Price { private get; init; }

    protected override void OnCreated()
    {
        Question.Asked += Show;
        Object.Active = false;
    }

    void Show(ConfirmationWindowSetup question)
    {
        var sale = question as UnitSaleSetup;
        // Set before the early return, so that a sale shown earlier disappears when a different
        // kind of question follows.
        Object.Active = sale != null;
        if (sale == null) return;
        UnitImage.Sprite = sale.UnitSprite;
        LevelText.Text = sale.UnitLevel.ToString(CultureInfo.InvariantCulture);
        Price.SetCurrency(sale.Amount);
    }
}
