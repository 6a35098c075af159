using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Framework;

public static partial class StringHelper
{
    /// <summary>Returns random letters and digits.</summary>
    public static string GetGloballyUniqueID(int length = 15)
    {
        if (length > 22) throw new ArgumentOutOfRangeException(nameof(length), $"Max Guid length is 22! Entered: {length}");
        while (true)
        {
            string id = Convert.ToBase64String(Guid.NewGuid().ToByteArray()).Replace("=", "").Replace("+", "").Replace("/", "");
            if (id.Length >= length) return id[..length];
        }
    }

    /// <summary>Pads a text on its left up to the given length.</summary>
    public static string AddLeadingChars(string str, char c, int length) => str.PadLeft(Math.Max(length, 0), c);

    /// <summary>Pads a text on its left up to the given length, and appends it to a <see cref="StringBuilder"/>.</summary>
    public static void AddLeadingChars(string str, char c, int length, StringBuilder stringBuilder) =>
        stringBuilder.Append(c, Math.Max(length - str.Length, 0)).Append(str);

    /// <summary>Returns a hash of the text up to its first null character. It is the same in every run and on every machine.</summary>
    public static int StableHash(string text) => Hash(text.Split('\0')[0], 5381);

    /// <summary>
    /// Returns a hash of the whole text. It is the same in every run and on every machine, but not the same as the result of
    /// <see cref="StableHash"/>.
    /// </summary>
    public static int GetDeterministicHashCode(string text) => Hash(text, 352654597);

    static int Hash(string text, int start)
    {
        int even = start, odd = start;
        unchecked
        {
            for (int i = 0; i < text.Length; i += 2)
            {
                even = even * 33 ^ text[i];
                if (i + 1 < text.Length) odd = odd * 33 ^ text[i + 1];
            }
            return even + odd * 1566083941;
        }
    }

    public static string GetStringSha256Hash(string text) => text == "" ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Returns the number in a price, including commas and points but without the currency.</summary>
    public static string GetPriceStringFromMarketPriceAndCurrency(string price) => NotInNumber.Replace(price, "");

    public static string GetCurrencySymbol(string price) => InNumber.Replace(price, "");

    /// <summary>Whether the currency precedes the number in a price.</summary>
    public static bool IsCurrencyLeading(string price) =>
        price.FirstOrDefault(static letter => letter is not (' ' or ',' or '.'), '0') is not (>= '0' and <= '9');

    public static string TrimParenthesisText(string text) => InParentheses.Replace(text, "");

    /// <summary>Formats an ordinal number, such as "1st", "12th" or "23rd".</summary>
    public static string AddOrdinal(int number) => number + (number, number % 100, number % 10) switch
    {
        ( <= 0, _, _) => "",
        (_, >= 11 and <= 13, _) => "th",
        (_, _, 1) => "st",
        (_, _, 2) => "nd",
        (_, _, 3) => "rd",
        _ => "th",
    };

    /// <summary>Formats a number in a short form, such as "1.2K".</summary>
    public static string FormatNumberToShortString(double value) => value.ToString(value switch
    {
        >= 1e9 => "0,,,.#B",
        >= 1e6 => "0,,.#M",
        >= 1e3 => "0,.#K",
        _ => "#,##0",
    }, CultureInfo.InvariantCulture);

    public static string GetStartingPunctuations(string text) => string.Concat(text.TakeWhile(char.IsPunctuation));

    public static string GetEndingPunctuations(string text) => string.Concat(text.Reverse().TakeWhile(char.IsPunctuation).Reverse());

    public static string TrimPunctuation(string text)
    {
        string rest = text[GetStartingPunctuations(text).Length..];
        return rest[..^GetEndingPunctuations(rest).Length];
    }

    [GeneratedRegex(@"[^0-9,.]")]
    private static partial Regex NotInNumber { get; }

    [GeneratedRegex("[ ,.0-9]+")]
    private static partial Regex InNumber { get; }

    [GeneratedRegex(@"\(.*?\)")]
    private static partial Regex InParentheses { get; }
}
