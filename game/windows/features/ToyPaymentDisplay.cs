using Framework.View.Windows.Util;

namespace Game.Windows.Features;

/// <summary>Whether the player wants to pay.</summary>
public sealed class ToyPaymentSetup : ConfirmationWindowSetup
{
    public required Sprite Picture { get; init; }

    /// <summary>As they are written.</summary>
    public required string Price { get; init; }
    public required string Money { get; init; }
    public override bool HasPicture => true;
}

/// <summary>Shows the product, its price and the player's money while that is the question, and nothing for any other.</summary>
public sealed class ToyPaymentDisplay : Component
{
    public required Question Question { private get; init; }
    public required Image Picture { private get; init; }

    /// <summary>Of the text that names price and money.</summary>
    public required TermParameters Amounts { private get; init; }

    protected override void OnCreated()
    {
        Question.Asked += Show;
        Object.Active = false;
    }

    void Show(ConfirmationWindowSetup question)
    {
        var payment = question as ToyPaymentSetup;
        Object.Active = payment != null;
        if (payment == null) return;
        Picture.Sprite = payment.Picture;
        Amounts.Set("PARAM1", payment.Price);
        Amounts.Set("PARAM2", payment.Money);
    }
}
