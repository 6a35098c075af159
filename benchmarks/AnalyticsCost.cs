/*
 * Logs 1,000 events through the analytics manager and times this against appending the same lines
 * to a plain file. The first run of LogEvents fills the activity log, from which the text for the
 * comparison is read, so it has to come before the measurement. Cost.Of then takes turns between
 * the plain write, a bare step of the game and the logging.
 */
namespace Benchmarks;

/// <summary>Measures how long the game needs to log analytics events, compared with writing the same text to a file.</summary>
static class AnalyticsCost
{
    const int Turns = 25, Events = 1000;

    public static void Show()
    {
        using var game = new FreshGame();
        using var server = ServedGame.Open(game.Folder);
        FreshGame.OpenMainScreen();
        var analytics = SceneObject.FindFirst<MultiAnalyticsManager>()!;
        string plain = Path.Combine(game.Folder, "plain.txt");
        LogEvents();
        string[] text = [.. File.ReadAllLines(Directory.GetFiles(Path.Combine(game.Folder, "services", "activity"))[0]).TakeLast(Events)];
        var costs = Cost.Of(Turns, 1, () => File.AppendAllLines(plain, text), () => game.Run.Step(), LogEvents);
        Report.Title($"{Events:N0} analytics events, also for a server, as a share of writing their {text.Sum(line => line.Length) / 1000} KB of text");
        Report.Line("the text alone", costs[0].Milliseconds, costs[0].Milliseconds);
        // LogEvents contains a step of the game, so the cost of a bare step is subtracted.
        Report.Line("logged", costs[2].Milliseconds - costs[1].Milliseconds, costs[0].Milliseconds, limit: 7);

        void LogEvents()
        {
            for (int i = 0; i < Events; i++)
                analytics.LogEvent("userAction", new("actName", "main_turbo"), null, new("gemsSpent", 3.0), new("actReward", "120"), new("turboSpeed", 2.0),
                    new("timeInGame", 12345L), new("currentUnitLevel", i));
            Run.Current.Step();
        }
    }
}
