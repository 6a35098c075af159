namespace Benchmarks;

/// <summary>Checks that the game reuses pooled objects during thousands of opened boxes, merges, displayed earnings and laps.</summary>
static class PoolSize
{
    const int Rounds = 10_000, Cars = 10, FramesPerRound = 3;
    const float FrameSeconds = 0.1f;

    /// <summary>
    /// Compares how many pooled objects of each kind exist with the most that were in use at once. If more existed at the beginning,
    /// compares with that number instead.
    /// </summary>
    sealed class ObjectCounter
    {
        readonly (string Name, SpawnPool Pool, Func<IEnumerable<Component>> All)[] _kinds =
        [
            ("units", Pools.SlotItems, All<SlotUnitController>),
            ("boxes", Pools.SlotItems, All<UnitBoxController>),
            ("merges", Pools.MergeAnims, All<SlotUnitMergeAnim>),
            ("units on the track", Pools.UnitsOnTrack, All<EarningUnit>),
            ("amounts", Pools.CurrencyAddDisplays, All<CurrencyAddDisplay>),
        ];

        readonly int[] _maxUsed;

        public ObjectCounter() => _maxUsed = [.. _kinds.Select(kind => kind.All().Count())]; // counts all objects that exist when the measurement begins

        public void Count()
        {
            for (int i = 0; i < _kinds.Length; i++)
                _maxUsed[i] = Math.Max(_maxUsed[i], _kinds[i].All().Count(item => item.Object.Parent != _kinds[i].Pool.Object));
        }

        public void Show(string after)
        {
            Report.Title($"Objects after {after}, as a share of those created in advance or in use at once");
            for (int i = 0; i < _kinds.Length; i++)
                Report.Line(_kinds[i].Name, _kinds[i].All().Count(), _maxUsed[i], limit: 1, unit: "objects");
        }
    }

    public static void Show()
    {
        ShowManyMerges();
        ShowAutomaticHand();
    }

    static void ShowManyMerges()
    {
        using var game = new FreshGame();
        BoardCost.Open(Cars);
        int laps = 0;
        GameMode.Current!.EarningArea.OnFinishReached.AddListener(_ => laps++);
        var counter = new ObjectCounter();
        for (int round = 0; round < Rounds || laps < Rounds; round++)
        {
            Play();
            for (int frame = 0; frame < FramesPerRound; frame++)
            {
                game.Run.Step(FrameSeconds);
                counter.Count();
            }
        }
        counter.Show($"{Rounds:N0} merges and sales and {laps:N0} laps");
    }

    /// <summary>
    /// Lets the game play by itself for an hour, with the automatic hand that merges units. Every two seconds, a new box appears if a slot
    /// is free. The player never reaches a new level, because the level-up pop-up would interrupt the hand.
    /// </summary>
    static void ShowAutomaticHand()
    {
        const int seconds = 3600, framesPerBox = (int)(2 / FrameSeconds);
        using var game = new FreshGame();
        BoardCost.Open(units: 0);
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = mode.Definition.GetMaxUnitLevel();
        int merges = 0;
        mode.SlotInteractionManager.SignalOnMergeUnits.AddListener(_ => merges++);
        mode.AutoHandManager.AddSeconds(seconds);
        var counter = new ObjectCounter();
        for (int frame = 0; frame < seconds / FrameSeconds; frame++)
        {
            if (frame % framesPerBox == 0)
            {
                mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop);
                mode.Economy.State.PlayerXP = 0;
            }
            game.Run.Step(FrameSeconds);
            counter.Count();
        }
        counter.Show($"an hour with {merges:N0} automatic merges");
    }

    /// <summary>Opens two boxes, merges their units, and displays earnings as if the player had sold a unit.</summary>
    static void Play()
    {
        var mode = GameMode.Current!;
        // Empties the last slots of the board, to make room for two new boxes.
        foreach (var slot in mode.SlotManager.Slots.Skip(Cars - 1)) mode.SlotContentManager.RemoveContentFromSlot(slot);
        var (first, second) = (mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop)!, mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Shop)!);
        first.Content!.ProcessClick();
        second.Content!.ProcessClick();
        mode.SlotInteractionManager.ProcessSlotInteraction(second, first);
        SceneObject.FindFirst<TrashBin>()!.DisplayEarnings(mode.Economy.GetUnitCoinPrice(1));
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(FramesPerRound * FrameSeconds);
    }

    static List<T> All<T>() where T : class => SceneObject.FindAll<T>(inactive: true);
}
