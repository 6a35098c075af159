/*
 * Sets up the generator of random player names, which Rivals hands to the leaderboards manager.
 * Its rules give three patterns: two joined syllables, an adjective with a noun, and "Guest" with
 * a number of six digits, where the first two may also get a short number. Words and Number build
 * the token sets that the rules draw from.
 */
using System.Globalization;

namespace Content;

/// <summary>
/// Random names for rivals on the leaderboards, and as suggestions for the player. They look like the names of real players.
/// </summary>
public static class Names
{
    public static readonly Asset<BaseRandomWordGenerator> Players = new(() =>
    {
        var adjectives = Words("adjective", "Turbo Rusty Lucky Speedy Sunny Happy Tiny Wild Mighty Sleepy Golden Silver Muddy Bouncy Cosy Windy");
        var nouns = Words("noun", "Otter Gull Bumper Piston Badger Pickle Rocket Wrench Turtle Pepper Puffin Gecko Muffin Crab Walrus");
        return new()
        {
            ChanceThresholdForAllUpper = 0.05f,
            ChanceThresholdForAllLower = 0.2f,
            ChanceThresholdForFirstLower = 0.22f,
            GeneratorRules =
            [
                new()
                {
                    // Compare this with the values 3 and 1 of the other rules: they are not
                    // fractions of 1, unlike the thresholds above.
                    ChanceToUseThisRule = 6,
                    WordGeneratorTokenUnits =
                    [
                        new(Words("beginning", "Bram Vel Mir Tam Kel Lun Nim Jor Ros Zel Fin Nor Mol Tin Dal Sol Wil Per Mar Ben Jol Flor Kim Gar Hal"), 1),
                        new(Words("ending", "ko ora olo in adee a o ina y ado us ona elo ika u illa"), 1),
                        new(Number(2, 99), 1 / 3f),
                    ],
                },
                new()
                {
                    ChanceToUseThisRule = 3,
                    SpecialSymbols = [' '],
                    ChanceToPutSymbolsBetweenParts = 0.5f,
                    PreventTokensTouchingWithSameLetter = true,
                    PreventSimilarTokens = true,
                    WordGeneratorTokenUnits = [new(adjectives, 1), new(nouns, 1), new(Number(2, 9), 0.2f)],
                },
                new()
                {
                    ChanceToUseThisRule = 1,
                    AllowCaseOverride = false,
                    DisableFor = [BotProgressionBehaviourType.TOP],
                    WordGeneratorTokenUnits = [new(Words("guest", "Guest"), 1), new(Number(100_000, 999_999), 1)],
                },
            ],
        };
    });

    /// <summary>
    /// Takes the words as one string with single spaces between them. The first also serves as the
    /// example, so "Turbo Rusty" gives "Turbo"; a leading space would leave the example empty.
    /// </summary>
    static SyllableSet Words(string name, string words)
    {
        var set = new SyllableSet { TokenIdentifier = name, Example = words.Split(' ')[0], MinimizeRepetition = true };
        set.Parse(words);
        return set;
    }

    /// <summary>
    /// The example is the upper bound, written the same in every culture: Number(2, 99) gives "99".
    /// </summary>
    static RandomNumberSet Number(int from, int to) =>
        new(from, to) { TokenIdentifier = "number", Example = to.ToString(CultureInfo.InvariantCulture) };
}
