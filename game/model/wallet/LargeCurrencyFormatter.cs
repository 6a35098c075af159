using Framework.Core.Formatting;

namespace Game.Model.Wallet;

/// <summary>Amounts in short form: 1,235K, then M, B, T, AA, AB and so on.</summary>
public static class LargeCurrencyFormatter
{
    /// <summary>Below a million all digits are shown.</summary>
    public const double FullDigits = 1_000_000;

    const string Short = " KMBT";

    /// <param name="threshold">From this number on amounts are shortened, and what is shown stays below it.</param>
    public static string Convert(double number, double threshold = FullDigits)
    {
        number = Math.Min(number, double.MaxValue); // or infinity would never end
        int thousands = 0;
        while (thousands == 0 ? number >= threshold : Math.Round(number) >= threshold)
        {
            number /= 1000;
            thousands++;
        }
        bool hasDecimal = thousands > 0 && Math.Round(number) < 10;
        return FormatHelper.FormatLargeNumber(Math.Round(number, hasDecimal ? 1 : 0), hasDecimal ? 1 : 0) + Suffix(thousands);
    }

    static string Suffix(int thousands)
    {
        if (thousands == 0) return "";
        int letters = thousands - Short.Length;
        return letters < 0 ? Short[thousands].ToString() : $"{(char)('A' + letters / 26)}{(char)('A' + letters % 26)}";
    }
}
