namespace Game;

/// <summary>Shows an amount and, in a second label, an addition such as "+5".</summary>
public sealed class CurrencyAdditionDisplay : CurrencyDisplay
{
    public required Label AdditionText { get; init; }

    public void SetCurrencyAddition(int amount)
    {
        AdditionText.Text = $"+{amount}";
        AdditionText.Object.Active = true;
    }
}
