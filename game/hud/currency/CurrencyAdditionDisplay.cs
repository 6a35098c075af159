namespace Game;

/// <summary>Shows an amount and, in a text of its own, an addition to it, such as "+5".</summary>
public sealed class CurrencyAdditionDisplay : CurrencyDisplay
{
    public required Label AdditionText { get; init; }

    public void SetCurrencyAddition(int amount)
    {
        AdditionText.Text = $"+{amount}";
        AdditionText.Object.Active = true;
    }
}
