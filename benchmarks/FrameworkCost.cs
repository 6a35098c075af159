using System.Diagnostics;
using Engine;
using Framework.Core.Events;
using Framework.Persistence.Saving;
using Framework.Persistence.Storages;
using Framework.Persistence.Timers;
using Framework.Values.Counters;
using Framework.Values.Masked;
using Newtonsoft.Json;

namespace Benchmarks;

/// <summary>What saves, masked money, timers, counters and events cost.</summary>
static class FrameworkCost
{
    const int Turns = 25;

    readonly record struct Cost(double Milliseconds, long Bytes);

    sealed class Slots : AJsonSaveObjectDirty
    {
        [JsonProperty] public List<Slot> Items = [];

        public override void WriteDefaults() => Items = [];
    }

    sealed record Slot(int Level, double Value);

    sealed class News : IEvent;

    sealed class Listener
    {
        public int Heard;

        public void Hear(News news) => Heard++;
    }

    public static void Show()
    {
        string folder = Directory.CreateTempSubdirectory("unitor-framework-").FullName;
        using (new Run(new RunOptions { DataFolder = folder }))
        {
            ShowSaving(Path.Combine(folder, "plain.txt"));
            ShowMaskedMoney();
            ShowRest();
        }
        Directory.Delete(folder, recursive: true);
    }

    static void ShowSaving(string plainFile)
    {
        const int records = 400, saves = 20;
        var storage = new JsonDataStorageDirty<Slots>("slots", "sesam");
        for (int i = 0; i < records; i++) storage.SaveObject.Items.Add(new(i % 50, i * 1.5));
        string text = storage.ExternalSaveData(disableEncryption: true);
        var costs = Measure(saves, () => File.WriteAllText(plainFile, text), () => storage.Save());
        Report.Title($"{saves} times {records} records, as a share of writing their {text.Length / 1000} KB of text");
        Report.Line("the text alone", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("saved", costs[1].Milliseconds, costs[0].Milliseconds, limit: 6);
    }

    static void ShowMaskedMoney()
    {
        double plain = 0;
        SDouble masked = 0;
        var costs = Measure(
            1,
            () =>
            {
                for (int i = 0; i < 1_000_000; i++) plain += 1.5;
            },
            () =>
            {
                for (int i = 0; i < 1_000_000; i++) masked += 1.5;
            });
        if (plain != masked) throw new InvalidOperationException("The sums differ.");
        Report.Title("A million sums");
        Report.Line("of plain numbers", costs[0].Milliseconds, costs[0].Milliseconds);
        Report.Line("of masked numbers", costs[1].Milliseconds, costs[0].Milliseconds, limit: 6, costs[1].Bytes);
    }

    static void ShowRest()
    {
        const int frames = 1000, timers = 100, counters = 20, listeners = 10;
        var empty = Measure(frames, () => Run.Current.Step())[0];

        var bus = new EventAggregator();
        var news = new News();
        for (int i = 0; i < listeners; i++) bus.Register<News>(new Listener().Hear);
        var manager = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { manager, new TimerManager { Tm = manager } });
        for (int i = 0; i < timers; i++) manager.CreateTimer($"timer {i}", seconds: 1e5f + i);
        for (int i = 0; i < counters; i++) _ = new RegeneratingCurrency($"counter {i}", initialDeposit: 1, regenMax: 3, regenPerDay: 1);
        do Run.Current.Step();
        while (LoadingUtility.NumProcessesRunning > 0);
        var costs = Measure(frames, () => Run.Current.Step(), () => bus.Trigger(news));

        Report.Title($"{frames} frames while nothing is due");
        Report.Line("of an empty game", empty.Milliseconds, empty.Milliseconds, bytes: empty.Bytes);
        Report.Line($"with {timers} timers, {counters} counters", costs[0].Milliseconds, empty.Milliseconds, bytes: costs[0].Bytes);
        Report.Line($"as many events for {listeners} listeners", costs[1].Milliseconds, empty.Milliseconds, bytes: costs[1].Bytes);
    }

    /// <summary>Of all the calls together. The works take turns, and the best of each counts: other programs disturb some.</summary>
    static Cost[] Measure(int calls, params Action[] works)
    {
        var costs = new Cost[works.Length];
        Array.Fill(costs, new(double.PositiveInfinity, long.MaxValue));
        for (int turn = 0; turn < Turns * works.Length; turn++)
        {
            int now = turn % works.Length;
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            for (int i = 0; i < calls; i++) works[now]();
            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            costs[now] = new(Math.Min(costs[now].Milliseconds, milliseconds), Math.Min(costs[now].Bytes, bytes));
        }
        return costs;
    }
}
