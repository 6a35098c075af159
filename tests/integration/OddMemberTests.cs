/*
 * Damages one random member of a save file per round, starts the game until it can be played, and
 * compares the player's possessions with those before. The intact files are read once and written
 * back at the start of each round, so damage does not add up. A damaged single value may cost one
 * possession; a damaged object or array may cost several, but only from its own save file.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Tests;

/// <summary>
/// Puts invalid values into save files, as another version of the game might write them. The game must be playable at the fourth start at
/// the latest, and only the invalid value may be lost.
/// </summary>
public class OddMemberTests : SteadyPlayerTest
{
    const int MaxStarts = 4;

    /// <summary>
    /// The random seed is fixed, so a higher number repeats the same rounds and adds new ones.
    /// </summary>
    static readonly int Repetitions = int.Parse(Environment.GetEnvironmentVariable("ODDITIES") ?? "20", CultureInfo.InvariantCulture);

    /// <summary>
    /// The key word and the device's ID are needed to read a file and to encrypt it again, so each
    /// must match the one the game uses.
    /// </summary>
    static readonly (string Save, string KeyWord)[] Saves =
    [
        ("appdata", "sunflower"), ("casy", "clock"), ("curr", "gold"), ("eventdata", "quarries"), ("quests", "berry"), ("townstate", "riverbank"),
        ("mainecostate", "maineconomics"), ("mainofflineearnings", "mainwhileyouslept"), ("mainslotdata", "mainboard"),
        ("mainstatistics", "mainscorebooks"),
    ];

    /// <summary>
    /// A value may happen to be valid where it lands, such as true in a Boolean member. The round
    /// then passes without a loss.
    /// </summary>
    static readonly string[] InvalidValues = ["null", "true", "-1", "1E+300", "\"x\"", "[]", "[null]", "{}", "{\"x\":null}"];

    [Fact]
    public void An_invalid_value_in_a_save_file_costs_the_player_no_more_than_that_value()
    {
        var random = new Random(1);
        Start();
        Play(MoveOrPress, seconds: 600);
        double coins = Coins; // the player must have at least this many later, because the units also earn while the game is closed
        Restart();
        var files = ReadFiles();
        Assert.True(TryStart());
        var before = GetPossessions();
        // Index 0 stays unused, so that starts[n] counts the rounds that needed n starts.
        int[] starts = new int[MaxStarts + 1];
        for (int i = 0; i < Repetitions; i++)
        {
            // The game is stopped before the files are replaced, so that the running game cannot
            // overwrite them.
            Restart(killed: true);
            WriteFiles(files);
            var (save, keyWord) = Saves[random.Next(Saves.Length)];
            var (invalid, isValue) = SpoilMember(save, keyWord, random);
            int start = 1;
            for (; !TryStart(); start++)
            {
                Assert.True(start < MaxStarts, $"No island with {invalid}");
                Run.Faults.Clear();
                Restart(killed: true);
            }
            starts[start]++;
            // A round that needed the last permitted start must also survive one more, which shows
            // that the recovery lasts.
            if (start == MaxStarts)
            {
                Run.Faults.Clear();
                Restart(killed: true);
                Assert.True(TryStart(), $"Only one island with {invalid}");
            }
            Run.Faults.Clear();
            string[] lost = [.. before.Except(GetPossessions())];
            // The amount may drop only if the wallet's own file was damaged.
            Assert.True(save == "curr" || Coins >= coins, $"{coins} coins, then {Coins} with {invalid}");
            // For a container, the limit is the number of lost entries from the damaged file, so a
            // single loss from another file fails the test.
            Assert.True(lost.Length <= (isValue ? 1 : lost.Count(thing => thing.StartsWith(save, StringComparison.Ordinal))),
                $"{string.Join(", ", lost)} lost with {invalid}");
        }
        TestContext.Current.TestOutputHelper?.WriteLine($"Islands at the first to fourth start: {string.Join(' ', starts[1..])}");
    }

    /// <returns>False if the game is not ready to be played within 21 seconds.</returns>
    bool TryStart()
    {
        GameStart.Begin();
        // The limit follows the simulated clock: 21 seconds are about 1,260 frames of 1/60 second.
        for (double end = Run.Clock.UnscaledNow + 21; Run.Clock.UnscaledNow < end; Frame(seconds: 1 / 60f))
            if (SceneObject.FindFirst<MainScreenController>() is { Ready: true } && UnitorGameLoader.IsFinished) return true;
        return false;
    }

    (string What, bool IsValue) SpoilMember(string save, string keyWord, Random random)
    {
        string file = Path.Combine(Folder, save + ".dat");
        Assert.True(DataStorageUtils.ReadData(file, Device.Id, keyWord, out string? text));
        var tree = JObject.Parse(text);
        // Properties are left out because a bare value cannot take the place of a name with its
        // value; the values inside them remain in the list.
        var members = tree.Descendants().Where(static token => token is not JProperty).ToList();
        if (members.Count == 0) return (save, true);
        var member = members[random.Next(members.Count)];
        // The path is read before the replacement, while the member still belongs to the tree.
        string invalid = InvalidValues[random.Next(InvalidValues.Length)], path = member.Path;
        member.Replace(JToken.Parse(invalid));
        File.WriteAllText(file, DataStorageUtils.MakeCrypt(Device.Id, keyWord).Encrypt(tree.ToString(Newtonsoft.Json.Formatting.None)));
        // The variable still holds the old token, so this tells whether a single value or a whole
        // container was replaced.
        return ($"{save} {path}: {invalid}", member is JValue);
    }

    /// <summary>Returns what the player owns. Each entry begins with the name of the save file that contains it.</summary>
    static HashSet<string> GetPossessions()
    {
        var save = GameModeSaveData.Main;
        return
        [
            $"curr {Diamonds} diamonds",
            .. save.Slots.Slots.Index().Where(static slot => slot.Item.Content is UnitSO)
                .Select(static slot => $"mainslotdata {slot.Index}: level {((UnitSO)slot.Item.Content!).Level}"),
            .. Mode.Economy.GetDefinedShopUpgrades().Select(upgrade => $"mainecostate {upgrade.Type}: {save.Economy.GetUpgradeLevelByType(upgrade.Type)}"),
            $"appdata {SaveData.AppData.PlayerName}",
        ];
    }
}
