namespace Game;

/// <summary>Formats large amounts in short form, such as 1,235K. The suffixes are K, M, B, T, AA, AB and so on.</summary>
public static class LargeCurrencyFormatter
{
    /// <summary>The default limit for the short form. Smaller amounts are shown with all their digits.</summary>
    public const double FullDigits = 1_000_000;

    const string Suffixes = " KMBT";

    /// <param name="threshold">The lowest amount that gets a suffix such as K. The number before the suffix is kept below this limit,
    /// too.</param>
    public static string Convert(double number, double threshold = FullDigits)
    {
        (number, int decimals, int thousands) = Shorten(number, threshold);
        return FormatHelper.FormatLargeNumber(number, decimals) + Suffix(thousands);
    }

    /// <summary>Formats an amount of <see cref="CurrencyID.TownTools"/>, which is shortened from 1,000 on.</summary>
    public static string ConvertTools(double number) => Convert(number, 1000);

    /// <summary>Whether two amounts are formatted as the same text.</summary>
    public static bool ReadAlike(double one, double other) => Shorten(one, FullDigits) == Shorten(other, FullDigits);

    /// <summary>
    /// Returns how a number is shown: its rounded value, the number of decimals, and the exponent of 1,000 for the suffix.
    /// </summary>
    static (double Number, int Decimals, int Thousands) Shorten(double number, double threshold)
    {
        number = Math.Min(number, double.MaxValue); // infinity never gets smaller, so the loop would not end
        int thousands = 0;
        while (thousands == 0 ? number >= threshold : Math.Round(number) >= threshold)
        {
            number /= 1000;
            thousands++;
        }
        int decimals = thousands > 0 && Math.Round(number) < 10 ? 1 : 0;
        return (Math.Round(number, decimals), decimals, thousands);
    }

    static string Suffix(int thousands) => thousands switch
    {
        0 => "",
        _ when thousands < Suffixes.Length => Suffixes[thousands].ToString(),
        _ => GetGenericNotation(thousands - Suffixes.Length),
    };

    /// <summary>Returns the suffix AA for 0, AB for 1, and so on.</summary>
    public static string GetGenericNotation(int index) => $"{(char)('A' + index / 26)}{(char)('A' + index % 26)}";
}
