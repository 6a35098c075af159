using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Tests;

/// <summary>
/// Another version of the game may write what this one cannot make sense of. The player comes to his island all the same, at the fourth
/// start at the latest, and misses no more than that.
/// </summary>
public class OddMemberTests : SteadyPlayerTest
{
    const int MostStarts = 4;

    static readonly int Oddities = int.Parse(Environment.GetEnvironmentVariable("ODDITIES") ?? "20", CultureInfo.InvariantCulture);

    static readonly (string Save, string KeyWord)[] Saves =
    [
        ("appdata", "sunflower"), ("casy", "clock"), ("curr", "gold"), ("eventdata", "quarries"), ("quests", "berry"), ("townstate", "riverbank"),
        ("mainecostate", "maineconomics"), ("mainofflineearnings", "mainwhileyouslept"), ("mainslotdata", "mainboard"),
        ("mainstatistics", "mainscorebooks"),
    ];

    static readonly string[] OddValues = ["null", "true", "-1", "1E+300", "\"x\"", "[]", "[null]", "{}", "{\"x\":null}"];

    [Fact]
    public void An_odd_member_of_a_save_costs_no_more_than_itself()
    {
        var random = new Random(1);
        Start();
        Play(MoveOrPress, seconds: 600);
        double coins = Coins; // without what they earn meanwhile
        Restart();
        var files = ReadFiles();
        Assert.True(TryStart());
        var whole = Own();
        int[] starts = new int[MostStarts + 1];
        for (int i = 0; i < Oddities; i++)
        {
            Restart(killed: true);
            WriteFiles(files);
            var (save, keyWord) = Saves[random.Next(Saves.Length)];
            var (odd, isValue) = SpoilMember(save, keyWord, random);
            int start = 1;
            for (; !TryStart(); start++)
            {
                Assert.True(start < MostStarts, $"No island with {odd}");
                Run.Faults.Clear();
                Restart(killed: true);
            }
            starts[start]++;
            if (start == MostStarts)
            {
                Run.Faults.Clear();
                Restart(killed: true);
                Assert.True(TryStart(), $"Only one island with {odd}");
            }
            Run.Faults.Clear();
            string[] lost = [.. whole.Except(Own())];
            Assert.True(save == "curr" || Coins >= coins, $"{coins} coins, then {Coins} with {odd}");
            Assert.True(lost.Length <= (isValue ? 1 : lost.Count(thing => thing.StartsWith(save, StringComparison.Ordinal))),
                $"{string.Join(", ", lost)} lost with {odd}");
        }
        TestContext.Current.TestOutputHelper?.WriteLine($"Islands at the first to fourth start: {string.Join(' ', starts[1..])}");
    }

    /// <returns>False when it stands still.</returns>
    bool TryStart()
    {
        GameStart.Begin();
        for (double end = Run.Clock.UnscaledNow + 21; Run.Clock.UnscaledNow < end; Frame(seconds: 1 / 60f))
            if (SceneObject.FindFirst<MainScreenController>() is { Ready: true } && UnitorGameLoader.IsFinished) return true;
        return false;
    }

    (string What, bool IsValue) SpoilMember(string save, string keyWord, Random random)
    {
        string file = Path.Combine(Folder, save + ".dat");
        Assert.True(DataStorageUtils.ReadData(file, Device.Id, keyWord, out string? text));
        var tree = JObject.Parse(text);
        var members = tree.Descendants().Where(static token => token is not JProperty).ToList();
        if (members.Count == 0) return (save, true);
        var member = members[random.Next(members.Count)];
        string odd = OddValues[random.Next(OddValues.Length)], path = member.Path;
        member.Replace(JToken.Parse(odd));
        File.WriteAllText(file, DataStorageUtils.MakeCrypt(Device.Id, keyWord).Encrypt(tree.ToString(Newtonsoft.Json.Formatting.None)));
        return ($"{save} {path}: {odd}", member is JValue);
    }

    /// <summary>By the save that holds it.</summary>
    static HashSet<string> Own()
    {
        var save = GameModeSaveData.Main;
        return
        [
            $"curr {Currency.Instance!.GetCurrency(CurrencyID.Diamonds)} diamonds",
            .. save.Slots.Slots.Index().Where(static slot => slot.Item.Content is UnitSO)
                .Select(static slot => $"mainslotdata {slot.Index}: level {((UnitSO)slot.Item.Content!).Level}"),
            .. Mode.Economy.GetDefinedShopUpgrades().Select(upgrade => $"mainecostate {upgrade.Type}: {save.Economy.GetUpgradeLevelByType(upgrade.Type)}"),
            $"appdata {SaveData.AppData.PlayerName}",
        ];
    }
}
