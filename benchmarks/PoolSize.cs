namespace Benchmarks;

/// <summary>
/// What comes from a pool goes back there: thousands of boxes, merges, sales and laps need no more copies than one moment does.
/// </summary>
static class PoolSize
{
    const int Rounds = 10_000, Cars = 10, FramesPerRound = 3;
    const float FrameSeconds = 0.1f;

    /// <summary>The copies of each kind, and how many were in use at once.</summary>
    sealed class Copies
    {
        readonly (string Name, SpawnPool Pool, Func<IEnumerable<Component>> All)[] _kinds =
        [
            ("units", Pools.SlotItems, All<SlotUnitController>),
            ("boxes", Pools.SlotItems, All<UnitBoxController>),
            ("merges", Pools.MergeAnims, All<SlotUnitMergeAnim>),
            ("units on the road", Pools.UnitsOnTrack, All<EarningUnit>),
            ("amounts", Pools.CurrencyAddDisplays, All<CurrencyAddDisplay>),
        ];

        readonly int[] _most;

        public Copies() => _most = [.. _kinds.Select(kind => kind.All().Count())]; // made ahead

        public void Count()
        {
            for (int i = 0; i < _kinds.Length; i++)
                _most[i] = Math.Max(_most[i], _kinds[i].All().Count(copy => copy.Object.Parent != _kinds[i].Pool.Object));
        }

        public void Tell(string after)
        {
            Report.Title($"Copies after {after}, as a share of those made ahead or in use at once");
            for (int i = 0; i < _kinds.Length; i++)
                Report.Line(_kinds[i].Name, _kinds[i].All().Count(), _most[i], limit: 1, unit: "copies");
        }
    }

    public static void Show()
    {
        ShowManyMerges();
        ShowPlayingHand();
    }

    static void ShowManyMerges()
    {
        using var game = new FreshGame();
        BoardCost.Open(Cars);
        int laps = 0;
        GameMode.Current!.EarningArea.OnFinishReached.AddListener(_ => laps++);
        var copies = new Copies();
        for (int round = 0; round < Rounds || laps < Rounds; round++)
        {
            Play();
            for (int frame = 0; frame < FramesPerRound; frame++)
            {
                game.Run.Step(FrameSeconds);
                copies.Count();
            }
        }
        copies.Tell($"{Rounds:N0} merges and sales and {laps:N0} laps");
    }

    /// <summary>A box comes every other second, and nothing that would have to be tapped away.</summary>
    static void ShowPlayingHand()
    {
        const int seconds = 3600, framesPerBox = (int)(2 / FrameSeconds);
        using var game = new FreshGame();
        BoardCost.Open(units: 0);
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = mode.Definition.GetMaxUnitLevel();
        int merges = 0;
        mode.SlotInteractionManager.SignalOnMergeUnits.AddListener(_ => merges++);
        mode.AutoHandManager.AddSeconds(seconds);
        var copies = new Copies();
        for (int frame = 0; frame < seconds / FrameSeconds; frame++)
        {
            if (frame % framesPerBox == 0)
            {
                mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop);
                mode.Economy.State.PlayerXP = 0;
            }
            game.Run.Step(FrameSeconds);
            copies.Count();
        }
        copies.Tell($"an hour in which a hand has merged {merges:N0} times");
    }

    /// <summary>Two boxes are opened, their units merged, and what comes of them is sold.</summary>
    static void Play()
    {
        var mode = GameMode.Current!;
        foreach (var slot in mode.SlotManager.Slots.Skip(Cars - 1)) mode.SlotContentManager.RemoveContentFromSlot(slot); // also a bonus
        var (first, second) = (mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop)!, mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop)!);
        first.Content!.ProcessClick();
        second.Content!.ProcessClick();
        mode.SlotInteractionManager.ProcessSlotInteraction(second, first);
        SceneObject.FindFirst<TrashBin>()!.DisplayEarnings(mode.Economy.GetUnitCoinPrice(1));
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(FramesPerRound * FrameSeconds);
    }

    static List<T> All<T>() where T : class => SceneObject.FindAll<T>(inactive: true);
}
