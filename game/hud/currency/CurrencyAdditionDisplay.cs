namespace Game;

/// <summary>Tells beside the amount what comes on top of it.</summary>
public sealed class CurrencyAdditionDisplay : CurrencyDisplay
{
    public required Label AdditionText { get; init; }

    public void SetCurrencyAddition(int amount)
    {
        AdditionText.Text = $"+{amount}";
        AdditionText.Object.Active = true;
    }
}
