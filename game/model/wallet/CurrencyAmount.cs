using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>A price or a reward.</summary>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct CurrencyAmount([property: JsonProperty] CurrencyID ID, [property: JsonProperty] double Value)
{
    public static CurrencyAmount operator *(double factor, CurrencyAmount amount) => amount with { Value = amount.Value * factor };

    /// <summary>For notes: Diamonds:2.5.</summary>
    public string ToCustomString() => string.Create(CultureInfo.CurrentCulture, $"{ID}:{Value}");

    /// <summary>Keeps one entry for each currency.</summary>
    public static void AddCurrencyAmount(List<CurrencyAmount> list, CurrencyAmount amount)
    {
        if (!(amount.Value > 0)) return;
        int index = list.FindIndex(entry => entry.ID == amount.ID);
        if (index < 0) list.Add(amount);
        else list[index] = amount with { Value = list[index].Value + amount.Value };
    }
}
