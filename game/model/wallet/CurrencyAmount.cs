using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>An amount of one currency, for example a price or a reward.</summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct CurrencyAmount([property: JsonProperty] CurrencyID ID, [property: JsonProperty] double Value)
{
    public static CurrencyAmount operator *(double factor, CurrencyAmount amount) => amount with { Value = amount.Value * factor };

    /// <summary>Returns the currency and the value as text, such as Diamonds:2.5.</summary>
    public string ToCustomString() => string.Create(CultureInfo.CurrentCulture, $"{ID}:{Value}");

    /// <summary>Adds an amount to a list that has one entry for each currency. Amounts that are not above 0 are ignored.</summary>
    public static void AddCurrencyAmount(List<CurrencyAmount> list, CurrencyAmount amount)
    {
        if (!(amount.Value > 0)) return;
        int index = list.FindIndex(entry => entry.ID == amount.ID);
        if (index < 0) list.Add(amount);
        else list[index] = amount with { Value = list[index].Value + amount.Value };
    }
}
