/*
 * Builds an exhibit of two panels in which each row shows one conversion of the text typed above
 * it. Panel hooks every row's function to the field's change event, so a change of the text
 * recomputes them all. Functions that need a figure go through Number, and the lower panel narrows
 * it with Level to a level that the tables of Mine cover. Plate and Dice seed their random source
 * from their argument, so equal input gives equal output.
 */
using System.Globalization;

namespace Content;

public static class Writing
{
    const int LastLevel = 30;

    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 16, Title = "Texts and numbers", Template = new(Build) });

    public static readonly Asset<PrestigeSystemSettings> Prestige = new(() => new());

    /// <summary>
    /// The lists begin with level 1 but are indexed from 0, which is why callers pass Level(text) -
    /// 1. Level 12 sits at index 11: 5 * 144 = 720 gold bars, 2 + 12 = 14 diamonds, and 60 * (30 +
    /// 180) = 12,600 seconds, or three and a half hours.
    /// </summary>
    static readonly PerRun<BuildingCurrencyGeneratorData> Mine = new(static () => new()
    {
        CurrencyToGenerate = CurrencyID.Diamonds,
        MaxLevel = LastLevel,
        GoldBarCosts = [.. Levels.Select(static level => 5 * Math.Pow(level, 2))],
        MaxGeneratedAmounts = [.. Levels.Select(static level => 2.0 + level)],
        SecondsToGenerateMaxAmounts = [.. Levels.Select(static level => 60 * (30 + 15 * level))],
    });

    static IEnumerable<int> Levels => Enumerable.Range(1, LastLevel);

    static SceneObject Build()
    {
        // A hash longer than this is cut to 14 characters and three dots; null or a shorter text
        // shows as nothing.
        const int shown = 14;
        return new("Exhibit", Rect.Fill())
        {
            Panel(0, 522, "$1,234.50 (new!)",
            [
                ("Price", StringHelper.GetPriceStringFromMarketPriceAndCurrency),
                ("Sign", static text => StringHelper.GetCurrencySymbol(StringHelper.TrimParenthesisText(text))
                    + (StringHelper.IsCurrencyLeading(text) ? ", before it" : ", behind it")),
                ("Short number", static text => StringHelper.FormatNumberToShortString(Number(text))),
                ("As memory holds it", static text => $"{new SLong((long)Number(text)).ProtectedValue:X}"),
                ("Ordinal", static text => StringHelper.AddOrdinal((int)Math.Clamp(Number(text), 0, int.MaxValue))),
                ("Without brackets", StringHelper.TrimParenthesisText),
                ("Without its ends", StringHelper.TrimPunctuation),
                ("Its ends", static text => $"{StringHelper.GetStartingPunctuations(text)}  {StringHelper.GetEndingPunctuations(text)}"),
                ("Hash", static text => $"{StringHelper.GetDeterministicHashCode(text)}"),
                ("Dice that it throws", static text => Dice(StringHelper.GetDeterministicHashCode(text))),
                ("Long hash", static text => StringHelper.GetStringSha256Hash(text) is { Length: > shown } hash ? hash[..shown] + "..." : ""),
            ]),
            Panel(538, 302, "12",
            [
                ("Giving up such a car", static text => Sacrifice(Level(text))),
                ("A mine of that level costs", static text => $"{Mine.Value.GetGoldBarCost(Level(text) - 1)} gold bars"),
                ("It brings", static text => $"{Mine.Value.GetMaxGeneratedAmount(Level(text) - 1)} {Mine.Value.CurrencyToGenerate}"),
                ("In", static text => DateTimeHelper.TimeSpanToStringHighest2(TimeSpan.FromSeconds(Mine.Value.GetSecondsToGenerateMaxAmount(Level(text) - 1)))),
                ("On the plate of its car", static text => Plate(Level(text))),
            ]),
        };
    }

    /// <summary>Returns three rolls of a die. The same seed always gives the same numbers.</summary>
    static string Dice(int seed)
    {
        // The cast keeps the bits of a negative hash, so -1 becomes 4,294,967,295. The three draws
        // then advance the one generator from left to right.
        var luck = RandomXS.GetNewWithZeroCheck((uint)seed);
        return $"{luck.NextInt(1, 7)} {luck.NextInt(1, 7)} {luck.NextInt(1, 7)}";
    }

    /// <summary>
    /// Returns the text of a car's number plate: a random word or number. Cars of the same level always have the same text.
    /// </summary>
    static string Plate(int level)
    {
        // Has to live until the word is drawn; it is disposed only after the return expression has
        // been evaluated.
        using var lot = Chance.WithSeed(level);
        return new MultiGenerationSet(
            new(new SyllableSet("Turbo", "Lucky", "Rusty", "Sunny")),
            new(new RandomNumberSet(1, 999) { MinDigits = 3 })).GetRandomWordPart();
    }

    static string Sacrifice(int level) => level < Prestige.Value.BaseRequiredPrestigeUnitLevel
        ? $"from car {Prestige.Value.BaseRequiredPrestigeUnitLevel} on"
        : $"{FormatHelper.FormatLargeNumber(Prestige.Value.GetSacrificeToolRewardByUnitLevel(level))} town tools";

    /// <summary>
    /// Clamping comes before the cast, so a huge number cannot overflow. A text without a number
    /// counts as 0 and gives level 1, a value of 12.7 gives 12, and 99 gives 30, the end of the
    /// tables.
    /// </summary>
    static int Level(string text) => (int)Math.Clamp(Number(text), 1, Mine.Value.MaxLevel);

    /// <summary>Returns the number in a text, or 0 if there is none.</summary>
    static double Number(string text) => double.TryParse(StringHelper.GetPriceStringFromMarketPriceAndCurrency(StringHelper.TrimPunctuation(text)),
        NumberStyles.Number, CultureInfo.InvariantCulture, out double number) ? number : 0;

    /// <summary>Creates a text field, and a row for each result that is computed from its text.</summary>
    static SceneObject Panel(float y, float height, string first, IReadOnlyList<(string Name, Func<string, string> Convert)> rows)
    {
        const float rowHeight = 38;
        var field = Ui.Field("Field", Rect.FromTopLeft(16, 16, 568, 66), new TextStyle(30).OnCream);
        var panel = new SceneObject("Panel", Rect.FromTopLeft(0, y, 600, height)) { Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset), field };
        foreach (var (i, (name, convert)) in rows.Index())
        {
            // The eleventh row of the upper panel stands at 118 + 10 * 38 = 498 of 522, the fifth
            // of the lower one at 270 of 302. One more row in either needs a higher panel.
            float foot = 118 + i * rowHeight;
            var caption = Ui.Line("Name", 24, foot, 290, new TextStyle(23).OnCream with { Color = Colors.QuietText });
            var result = Ui.Line("Result", 320, foot, 264, new TextStyle(25).OnCream);
            (caption.Text, result.IsLiteral) = (name, true);
            panel.Add(caption);
            panel.Add(result);
            field.Changed += text => result.Text = convert(text);
        }
        // Set last, when the rows have subscribed, so that the first text reaches them too.
        field.Text = first;
        return panel;
    }
}
