using Engine;
using Game.Board.Boxes;
using Game.Board.Hand;
using Game.Board.Items;
using Game.Earning.Road;
using Game.Model.Modes;
using Game.Model.Util;
using Game.Windows.Hud;

namespace Benchmarks;

/// <summary>
/// What comes from a pool goes back there: thousands of boxes, merges, sales and laps need no more copies than one moment does.
/// </summary>
static class PoolSize
{
    const int Rounds = 10_000, Cars = 10, FramesPerRound = 3;
    const float FrameSeconds = 0.1f;

    public static void Show()
    {
        using var game = new FreshGame();
        BoardCost.Open(Cars);
        int laps = 0;
        GameMode.Current!.EarningArea.OnFinishReached.AddListener(_ => laps++);
        (string Name, SpawnPool Pool, Func<IEnumerable<Component>> All)[] kinds =
        [
            ("units", Pools.SlotItems, All<SlotUnitController>),
            ("boxes", Pools.SlotItems, All<UnitBoxController>),
            ("merges", Pools.MergeAnims, All<SlotUnitMergeAnim>),
            ("units on the road", Pools.UnitsOnTrack, All<EarningUnit>),
            ("amounts", Pools.CurrencyAddDisplays, All<CurrencyAddDisplay>),
        ];
        int[] most = [.. kinds.Select(kind => kind.All().Count())]; // made ahead
        for (int round = 0; round < Rounds || laps < Rounds; round++)
        {
            Play();
            for (int frame = 0; frame < FramesPerRound; frame++)
            {
                game.Run.Step(FrameSeconds);
                for (int i = 0; i < kinds.Length; i++)
                    most[i] = Math.Max(most[i], kinds[i].All().Count(copy => copy.Object.Parent != kinds[i].Pool.Object));
            }
        }
        Report.Title($"Copies after {Rounds:N0} merges and sales and {laps:N0} laps, as a share of those made ahead or in use at once");
        for (int i = 0; i < kinds.Length; i++) Report.Line(kinds[i].Name, kinds[i].All().Count(), most[i], limit: 1, unit: "copies");
    }

    /// <summary>Two boxes are opened, their units merged, and what comes of them is sold.</summary>
    static void Play()
    {
        var mode = GameMode.Current!;
        foreach (var place in mode.SlotManager.Slots.Skip(Cars - 1)) mode.SlotContentManager.RemoveContentFromSlot(place); // also a bonus
        var (first, second) = (mode.UnitBoxManager.SpawnBox(level: 1, quality: 1)!, mode.UnitBoxManager.SpawnBox(level: 1, quality: 1)!);
        first.Content!.ProcessClick();
        second.Content!.ProcessClick();
        mode.SlotInteractionManager.ProcessSlotInteraction(second, first);
        SceneObject.First<TrashBin>()!.DisplayEarnings(mode.Economy.GetUnitCoinPrice(1));
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(FramesPerRound * FrameSeconds);
    }

    static List<T> All<T>() where T : class => SceneObject.All<T>(inactive: true);
}
