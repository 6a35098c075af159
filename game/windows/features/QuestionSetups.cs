namespace Game;

/// <summary>Whether a unit may be sold.</summary>
public sealed class UnitSaleSetup : ConfirmationWindowSetup
{
    public required Sprite UnitSprite { get; init; }
    public required int UnitLevel { get; init; }
    public required CurrencyAmount Amount { get; init; }
    public override bool HasPicture => true;
}

/// <summary>Whether the player wants to pay.</summary>
public sealed class ToyPaymentSetup : ConfirmationWindowSetup
{
    public required Sprite Picture { get; init; }

    /// <summary>The price as the player reads it.</summary>
    public required string Price { get; init; }
    public required string Money { get; init; }
    public override bool HasPicture => true;
}
