using System.Globalization;

namespace Game;

/// <summary>Writes amounts of real currencies as the people do who pay with them.</summary>
public static class LocalPrices
{
    static readonly PerRun<Dictionary<string, NumberFormatInfo?>> Known = new(() => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>For a currency that nobody knows, or whose sign the letters lack, with its code.</summary>
    public static string Write(decimal amount, string isoCurrencyCode, FontFace letters)
    {
        return FindFormat(isoCurrencyCode) is { } format && letters.Has(format.CurrencySymbol)
            ? amount.ToString("C", format)
            : string.Create(CultureInfo.InvariantCulture, $"{amount} {isoCurrencyCode}");
    }

    /// <summary>What the product would cost without the discount.</summary>
    public static decimal BeforeDiscount(decimal price, int percent) =>
        percent >= 100 ? price : Math.Max(Math.Round(price * (100m / (100 - percent))) - 0.01m, price);

    /// <summary>The first search takes longer than a frame: the game has it done when the store opens.</summary>
    public static NumberFormatInfo? FindFormat(string isoCurrencyCode)
    {
        if (!Known.Value.TryGetValue(isoCurrencyCode, out var format)) Known.Value[isoCurrencyCode] = format = Search(isoCurrencyCode);
        return format;
    }

    static NumberFormatInfo? Search(string isoCurrencyCode) => CultureInfo.GetCultures(CultureTypes.SpecificCultures)
        .FirstOrDefault(culture => culture.Name != ""
            && string.Equals(new RegionInfo(culture.Name).ISOCurrencySymbol, isoCurrencyCode, StringComparison.OrdinalIgnoreCase))?.NumberFormat;
}
