/*
 * Writes and reads Roman numbers with one table, going down its values to write and looking up its
 * single letters to read.
 */
using System.Collections.Frozen;
using System.Text;

namespace Framework;

public static class RomanNumberConverter
{
    /// <summary>
    /// Must stay in descending order, because ToRoman takes each value as often as it fits: 1994
    /// gives M, CM, XC, IV.
    /// </summary>
    static readonly (int Value, string Text)[] Numerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"),
        (4, "IV"), (1, "I"),
    ];

    /// <summary>
    /// Must stay below Numerals, because static fields are initialised in textual order.
    /// </summary>
    static readonly FrozenDictionary<char, int> Letters =
        Numerals.Where(numeral => numeral.Text.Length == 1).ToFrozenDictionary(numeral => numeral.Text[0], numeral => numeral.Value);

    /// <summary>Returns the Roman number, or an empty text for 0 and negative numbers.</summary>
    public static string ToRoman(int number)
    {
        var text = new StringBuilder();
        foreach (var (value, numeral) in Numerals)
            for (; number >= value; number -= value) text.Append(numeral);
        return text.ToString();
    }

    /// <summary>Reads a Roman number, also in unusual forms such as IIII.</summary>
    public static int FromRoman(string roman)
    {
        int sum = 0, previous = int.MaxValue;
        foreach (char letter in roman)
        {
            // Other characters, including lower-case letters, throw a KeyNotFoundException.
            int value = Letters[letter];
            // The smaller letter was already added, so it is subtracted twice: for IX, the sum
            // goes from 1 to -1 to 9.
            if (previous < value) sum -= 2 * previous;
            sum += value;
            previous = value;
        }
        return sum;
    }
}
