/*
 * Compares appending a thousand lines to a plain file, an ordinary game step, and a step with a
 * thousand logged events while a server is open.
 */
namespace Benchmarks;

/// <summary>What it costs to note how the game is played.</summary>
static class RecordCost
{
    const int Turns = 25, Notes = 1000;

    public static void Show()
    {
        using var game = new FreshGame();
        using var server = ServedGame.Open(game.Folder);
        FreshGame.OpenMainScreen();
        var record = SceneObject.FindFirst<MultiAnalyticsManager>()!;
        string plain = Path.Combine(game.Folder, "plain.txt");
        // Has to run before the next line, which reads the activity file and takes its last lines
        // as the text for the plain file.
        Note();
        string[] text = [.. File.ReadAllLines(Directory.GetFiles(Path.Combine(game.Folder, "services", "activity"))[0]).TakeLast(Notes)];
        var costs = Cost.Of(Turns, 1, () => File.AppendAllLines(plain, text), () => game.Run.Step(), Note);
        Report.Title($"{Notes:N0} notes in a frame, also for a server, as a share of writing their {text.Sum(line => line.Length) / 1000} KB of text");
        Report.Line("the text alone", costs[0].Milliseconds, costs[0].Milliseconds);
        // Subtracts the ordinary step, so that only the notes count: with 5, 2 and 16 ms, the
        // ratio is (16 - 2) / 5 = 2.8.
        Report.Line("noted", costs[2].Milliseconds - costs[1].Milliseconds, costs[0].Milliseconds, limit: 7);

        void Note()
        {
            for (int i = 0; i < Notes; i++)
                record.LogEvent("userAction", new("actName", "main_turbo"), null, new("gemsSpent", 3.0), new("actReward", "120"), new("turboSpeed", 2.0),
                    new("timeInGame", 12345L), new("currentUnitLevel", i));
            Run.Current.Step();
        }
    }
}
