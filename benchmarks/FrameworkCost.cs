/*
 * Runs four groups of measurements one after another in the same fresh game. Each group uses
 * Cost.Of, which keeps the lowest result of 25 turns, and has a baseline of its own: a plain file
 * write, separate saves, plain additions, or frames before timers and counters are added. The
 * plain file lies in the game's folder and is deleted with it.
 */
using Newtonsoft.Json;

namespace Benchmarks;

/// <summary>
/// Measures how long the game needs for saves, timers, regenerating currencies, events, and numbers that are masked in memory.
/// </summary>
static class FrameworkCost
{
    const int Turns = 25;

    sealed class Slots : AJsonSaveObjectDirty
    {
        [JsonProperty] public List<Slot> Items = [];

        public override void WriteDefaults() => Items = [];
    }

    sealed record Slot(int Level, double Value);

    sealed class News : IEvent;

    sealed class Listener
    {
        public int Count;

        public void OnNews(News news) => Count++;
    }

    public static void Show()
    {
        using var game = new FreshGame();
        ShowSaving(Path.Combine(game.Folder, "plain.txt"));
        ShowTransaction();
        ShowMaskedNumbers();
        ShowIdleFrames();
    }

    static void ShowSaving(string plainFile)
    {
        const int records = 400, saves = 20;
        var storage = new JsonDataStorageDirty<Slots>("slots", "sesam");
        // Levels repeat from 0 to 49 while values keep growing: record 51 gets level 1 and value
        // 76.5.
        for (int i = 0; i < records; i++) storage.SaveObject.Items.Add(new(i % 50, i * 1.5));
        // The text is made once, before the timing starts, so the baseline contains only the file
        // write.
        string text = storage.ExternalSaveData(disableEncryption: true);
        var costs = Cost.Of(Turns, saves, () => File.WriteAllText(plainFile, text), () => storage.Save());
        Report.Title($"{saves} times {records} records, as a share of writing their {text.Length / 1000} KB of text");
        Report.Line("the text alone", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("saved", costs[1].Milliseconds, costs[0].Milliseconds, limit: 7);
    }

    /// <summary>
    /// Both sides run the same SaveAll, so the difference is what the transaction adds. With 20
    /// calls for four storages, each measurement makes 80 calls of Save.
    /// </summary>
    static void ShowTransaction()
    {
        const int saves = 20;
        string[] names = ["a", "b", "c", "d"];
        var storages = Array.ConvertAll(names, static name => new JsonDataStorageDirty<Slots>(name, "sesam"));
        foreach (var storage in storages)
            for (int i = 0; i < 12; i++) storage.SaveObject.Items.Add(new(i, i * 1.5));
        var costs = Cost.Of(Turns, saves, SaveAll, () => SaveTransaction.Try(SaveAll));
        Report.Title($"{saves} times four files, as a share of saving them one by one");
        Report.Line("one by one", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("together", costs[1].Milliseconds, costs[0].Milliseconds, limit: 1.5);

        void SaveAll()
        {
            foreach (var storage in storages) storage.Save();
        }
    }

    static void ShowMaskedNumbers()
    {
        double plain = 0;
        SDouble masked = 0;
        var costs = Cost.Of(
            Turns,
            1,
            () =>
            {
                for (int i = 0; i < 1_000_000; i++) plain += 1.5;
            },
            () =>
            {
                for (int i = 0; i < 1_000_000; i++) masked += 1.5;
            });
        // Multiples of 1.5 are exact in a double at this size, so no tolerance is needed. The sums
        // run on through all turns, and both should reach 25 * 1,000,000 * 1.5 = 37,500,000.
        if (plain != masked) throw new InvalidOperationException("The sums differ.");
        Report.Title("A million additions");
        Report.Line("of plain numbers", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("of masked numbers", costs[1], costs[0], limit: 6);
    }

    static void ShowIdleFrames()
    {
        const int frames = 1000, timers = 100, counters = 20, listeners = 10;
        // Measured before anything is added, because the timers and counters stay in the same game
        // and would raise the baseline.
        var empty = Cost.Of(Turns, frames, () => Run.Current.Step())[0];

        var bus = new EventAggregator();
        var news = new News();
        for (int i = 0; i < listeners; i++) bus.Register<News>(new Listener().OnNews);
        var manager = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { manager, new TimerManager { Tm = manager } });
        // The shortest timer has 100,000 seconds, more than 27 hours, so that none becomes due
        // during the measurement.
        for (int i = 0; i < timers; i++) manager.CreateTimer($"timer {i}", seconds: 1e5f + i);
        for (int i = 0; i < counters; i++) _ = new RegeneratingCurrency($"counter {i}", initialDeposit: 1, regenMax: 3, regenPerDay: 1);
        // Steps at least once before looking at the number of running processes. Loading that went
        // on into the measurement would count as a cost of the timers.
        do Run.Current.Step();
        while (LoadingUtility.NumProcessesRunning > 0);
        // The second function steps no frame. Its 1,000 events for ten listeners are compared with
        // 1,000 frames of the empty game.
        var costs = Cost.Of(Turns, frames, () => Run.Current.Step(), () => bus.Trigger(news));

        Report.Title($"{frames} frames while nothing is due");
        Report.Line("of an empty game", empty, empty);
        Report.Line($"with {timers} timers, {counters} counters", costs[0], empty);
        Report.Line($"as many events for {listeners} listeners", costs[1], empty);
    }
}
