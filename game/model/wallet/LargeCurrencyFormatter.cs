namespace Game;

/// <summary>Amounts in short form: 1,235K, then M, B, T, AA, AB and so on.</summary>
public static class LargeCurrencyFormatter
{
    /// <summary>Below a million all digits are shown.</summary>
    public const double FullDigits = 1_000_000;

    const string Short = " KMBT";

    /// <param name="threshold">From this number on amounts are shortened, and what is shown stays below it.</param>
    public static string Convert(double number, double threshold = FullDigits)
    {
        (number, int decimals, int thousands) = Shorten(number, threshold);
        return FormatHelper.FormatLargeNumber(number, decimals) + Suffix(thousands);
    }

    /// <summary>Tools are few and their displays small: three digits at most.</summary>
    public static string ConvertTools(double number) => Convert(number, 1000);

    /// <summary>Whether both are shown by the same text.</summary>
    public static bool ReadAlike(double one, double other) => Shorten(one, FullDigits) == Shorten(other, FullDigits);

    /// <summary>All that is seen of a number.</summary>
    static (double Number, int Decimals, int Thousands) Shorten(double number, double threshold)
    {
        number = Math.Min(number, double.MaxValue); // or infinity would never end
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
        _ when thousands < Short.Length => Short[thousands].ToString(),
        _ => GetGenericNotation(thousands - Short.Length),
    };

    /// <summary>AA for 0, AB for 1, and so on.</summary>
    public static string GetGenericNotation(int index) => $"{(char)('A' + index / 26)}{(char)('A' + index % 26)}";
}
