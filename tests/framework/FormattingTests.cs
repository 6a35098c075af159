/*
 * Checks helpers that turn JSON, durations, numbers, prices and other texts into display text, or
 * take such text apart. They are static methods that need no scene or frames, so the class does
 * not derive from GameTest. Nearly all cases are rows of input and exact output.
 */
namespace Tests;

public class FormattingTests
{
    const double Hour = 3600, Day = 24 * Hour;

    /// <summary>
    /// A row without a second text expects its input back unchanged: invalid JSON, JSON followed by
    /// other text, an empty text, or a single value. Date-like strings must stay as they are and
    /// not be parsed and rewritten.
    /// </summary>
    [Theory]
    [InlineData("""{"a":[]}""", "{\n  \"a\": []\n}")]
    [InlineData("""["2031-05-04T12:00:00Z"]""", "[\n  \"2031-05-04T12:00:00Z\"\n]")]
    [InlineData("\"/Date(9999999999999999)/\"")]
    [InlineData("null")]
    [InlineData("[] and more")]
    [InlineData("")]
    public void PrettifyJsonString_indents_JSON_without_changing_its_values_and_returns_other_texts_unchanged(string json, string? pretty = null) =>
        Assert.Equal(pretty ?? json, JsonUtils.PrettifyJsonString(json).ReplaceLineEndings("\n"));

    /// <summary>
    /// Lower units are cut off, not rounded: 7199 seconds is "1h59m" or "1h". Yet 59.9996 counts as
    /// a full minute. The third format leaves out units that are zero, while the clock keeps them
    /// between others. Negative durations show only in the first two formats. The largest input is
    /// capped at 500,000,000,000 seconds: 5787037 days and 3200 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, "0s", "0s", "", "00:00")]
    [InlineData(59, "59s", "59s", "59s", "00:59")]
    [InlineData(59.9996, "1m00s", "1m", "1m", "01:00")]
    [InlineData(61, "1m01s", "1m", "1m1s", "01:01")]
    [InlineData(2 * Hour - 1, "1h59m", "1h", "1h59m59s", "01:59:59")]
    [InlineData(Day + Hour, "1d01h", "1d", "1d1h", "01:01:00:00")]
    [InlineData(Day + 184, "1d00h", "1d", "1d3m4s", "01:00:03:04")]
    [InlineData(-5, "-5s", "-5s", "", "00:00")]
    [InlineData(999_999_999_999, "5787037d00h", "5787037d", "5787037d53m20s", "5787037:00:53:20")]
    public void A_duration_can_be_formatted_with_one_or_two_or_all_units_or_like_a_digital_clock(
        double seconds, string highest2, string highest, string relevant, string digital)
    {
        Assert.Equal(highest2, DateTimeHelper.TimeToStringHighest2(seconds));
        Assert.Equal(highest, DateTimeHelper.TimeToStringHighestOne(seconds));
        Assert.Equal(relevant, DateTimeHelper.TimeToStringRelevantValues(seconds));
        Assert.Equal(digital, DateTimeHelper.TimeToIntervalDigital(seconds));
    }

    [Fact]
    public void In_the_text_of_a_duration_separators_appear_only_between_two_parts_such_as_minutes_and_seconds_and_not_at_the_end()
    {
        Assert.Equal("1d 1m 1s", DateTimeHelper.TimeToStringRelevantValues(Day + 61, " "));
        Assert.Equal("1m 01s", DateTimeHelper.TimeToStringHighest2(61, " "));
        // TimeToString shows all four units even when they are zero, and leaves out the letter of
        // the seconds.
        Assert.Equal("00d:00h:01m:01", DateTimeHelper.TimeToString(61, ":"));
        // Hours run past 24 here, whereas TimeToIntervalDigital turns them into days.
        Assert.Equal("25:00:00", DateTimeHelper.FormatTimeIntervalDigital(25 * 3600));
        Assert.Throws<ArgumentException>(() => DateTimeHelper.TimeToStringHighest2(double.NaN));
    }

    /// <summary>
    /// `decimals` is a minimum: 12 gets a zero added, but 1234.125 keeps its third digit. The sum
    /// 0.1 + 0.2 is slightly above 0.3 as a double, and that error must not be visible.
    /// </summary>
    [Theory]
    [InlineData(999, 0, "999")]
    [InlineData(1000000, 0, "1,000,000")]
    [InlineData(1e18, 0, "1,000,000,000,000,000,000")]
    [InlineData(-500, 0, "-500")]
    [InlineData(0.1 + 0.2, 0, "0.3")]
    [InlineData(0.00001, 0, "0.00001")]
    [InlineData(12, 1, "12.0")]
    [InlineData(1234.125, 2, "1,234.125")]
    public void Numbers_are_formatted_with_thousands_separators_and_without_an_exponent(double amount, int decimals, string text) =>
        Assert.Equal(text, FormatHelper.FormatLargeNumber(amount, decimals));

    /// <summary>
    /// Zero is the empty text in both directions, and 4000 simply repeats M, as no larger numeral
    /// is used.
    /// </summary>
    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(4000, "MMMM")]
    [InlineData(0, "")]
    public void Numbers_are_converted_to_Roman_numerals_and_back(int number, string roman)
    {
        Assert.Equal(roman, RomanNumberConverter.ToRoman(number));
        Assert.Equal(number, RomanNumberConverter.FromRoman(roman));
    }

    /// <summary>
    /// Numbers ending in 11, 12 or 13 take "th", so 112 differs from 2, while 21 follows 1. Zero
    /// gets no suffix.
    /// </summary>
    [Theory]
    [InlineData("0 1st 2nd 3rd 4th 11th 12th 13th 21st 112th", 0, 1, 2, 3, 4, 11, 12, 13, 21, 112)]
    public void Ordinal_numbers_get_the_matching_English_suffix(string texts, params int[] numbers) =>
        Assert.Equal(texts, string.Join(' ', numbers.Select(StringHelper.AddOrdinal)));

    /// <summary>
    /// At most one decimal remains, and it is dropped when it is zero: 1234 becomes "1.2K" but a
    /// million "1M".
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1234, "1.2K")]
    [InlineData(1e6, "1M")]
    [InlineData(2.5e9, "2.5B")]
    public void Large_numbers_are_shortened_with_a_letter_such_as_K_or_M(double number, string text) =>
        Assert.Equal(text, StringHelper.FormatNumberToShortString(number));

    /// <summary>
    /// The number stays text with its own separators, so no culture has to interpret "12,99".
    /// </summary>
    [Theory]
    [InlineData("$1,234.50", "1,234.50", "$", true)]
    [InlineData("12,99 kr", "12,99", "kr", false)]
    [InlineData("", "", "", false)]
    public void A_price_text_is_split_into_its_number_and_currency_symbol(string price, string number, string symbol, bool isLeading) =>
        Assert.Equal((number, symbol, isLeading),
            (StringHelper.GetPriceStringFromMarketPriceAndCurrency(price), StringHelper.GetCurrencySymbol(price), StringHelper.IsCurrencyLeading(price)));

    /// <summary>
    /// A text of punctuation alone counts as both start and end and leaves an empty middle.
    /// Punctuation between letters is untouched.
    /// </summary>
    [Theory]
    [InlineData("...hi!?", "...", "hi", "!?")]
    [InlineData("!!!", "!!!", "", "!!!")]
    [InlineData("a.b", "", "a.b", "")]
    public void StringHelper_splits_a_text_into_leading_punctuation_middle_and_trailing_punctuation(string text, string start, string middle, string end) =>
        Assert.Equal((start, middle, end),
            (StringHelper.GetStartingPunctuations(text), StringHelper.TrimPunctuation(text), StringHelper.GetEndingPunctuations(text)));
}
