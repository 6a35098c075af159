using System.Globalization;

namespace Framework;

/// <summary>Displays a whole number with a prefix, such as "x3".</summary>
public sealed class ValueDisplay : Component
{
    public required Label AmountText { get; init; }
    public string Prefix { get; init; } = "";

    public void UpdateAmountText(int amount) => AmountText.Text = Prefix + amount.ToString(CultureInfo.InvariantCulture);
}
