using System.Globalization;

namespace Game;

/// <summary>Formats prices in real currencies as is usual in the countries that use them.</summary>
public static class LocalPrices
{
    static readonly PerRun<Dictionary<string, NumberFormatInfo?>> Known = new(() => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>
    /// Returns a price with the sign of its currency. The ISO code replaces the sign if the currency is unknown or the font lacks the sign.
    /// </summary>
    public static string Write(decimal amount, string isoCurrencyCode, FontFace font)
    {
        return FindFormat(isoCurrencyCode) is { } format && font.Has(format.CurrencySymbol)
            ? amount.ToString("C", format)
            : string.Create(CultureInfo.InvariantCulture, $"{amount} {isoCurrencyCode}");
    }

    /// <summary>Returns what the product would cost without the discount.</summary>
    public static decimal BeforeDiscount(decimal price, int percent) =>
        percent >= 100 ? price : Math.Max(Math.Round(price * (100m / (100 - percent))) - 0.01m, price);

    /// <summary>
    /// Returns the number format of a currency, or null if the currency is unknown. The first call takes longer than a frame, so it should
    /// be made before a window shows prices.
    /// </summary>
    public static NumberFormatInfo? FindFormat(string isoCurrencyCode)
    {
        if (!Known.Value.TryGetValue(isoCurrencyCode, out var format)) Known.Value[isoCurrencyCode] = format = Search(isoCurrencyCode);
        return format;
    }

    static NumberFormatInfo? Search(string isoCurrencyCode) => CultureInfo.GetCultures(CultureTypes.SpecificCultures)
        .FirstOrDefault(culture => culture.Name != ""
            && string.Equals(new RegionInfo(culture.Name).ISOCurrencySymbol, isoCurrencyCode, StringComparison.OrdinalIgnoreCase))?.NumberFormat;
}
