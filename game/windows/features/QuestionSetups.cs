namespace Game;

/// <summary>Asks whether to sell a unit.</summary>
public sealed class UnitSaleSetup : ConfirmationWindowSetup
{
    public required Sprite UnitSprite { get; init; }
    public required int UnitLevel { get; init; }
    public required CurrencyAmount Amount { get; init; }
    public override bool HasPicture => true;
}

/// <summary>Asks whether to buy a product from the store. The player pays with toy money, which the game gives out for free.</summary>
public sealed class ToyPaymentSetup : ConfirmationWindowSetup
{
    public required Sprite Picture { get; init; }

    /// <summary>The formatted price, such as "$4.99".</summary>
    public required string Price { get; init; }
    public required string Money { get; init; }
    public override bool HasPicture => true;
}
