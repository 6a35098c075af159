using Engine;
using Framework.View.Windows;
using Game.Board.Items;
using Game.Board.Slots;
using Game.Earning.Road;
using Game.Model.Events;
using Game.Model.Root;

namespace Tests;

/// <summary>A steady player has the whole game before him: he never waits long for something new, and no coin goes astray.</summary>
public class RhythmTests : WholeGameTest
{
    const double PlayedSeconds = 660, SecondsPerMove = 2, Tolerance = 0.25;

    /// <summary>When each car and each player level comes, in seconds.</summary>
    static readonly (string What, double After)[] Rhythm =
        [("car 2", 6), ("car 3", 20), ("level 2", 30), ("car 5", 90), ("level 5", 240), ("car 8", 360), ("car 10", 600)];

    readonly Dictionary<string, double> _reached = [];
    double _start, _earned, _spent;

    [Fact]
    public void Eleven_minutes_of_steady_play()
    {
        Start();
        double coins = Coins;
        _start = Run.Clock.UnscaledNow;
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelReached>(e => Reach("car", e.UnitLevel));
        Mode.Economy.SignalOnPlayerLevelReached.AddListener(level => Reach("level", level));
        Mode.EarningArea.OnFinishReached.AddListener(amount => _earned += amount);
        Mode.Economy.SignalOnPlayerLevelChanged.AddListener((_, rewards) => _earned += rewards.GetValueOrDefault("Coins"));

        for (double next = _start; next < _start + PlayedSeconds; next += SecondsPerMove)
        {
            Move();
            Advance(next + SecondsPerMove - Run.Clock.UnscaledNow);
        }
        string all = string.Join(", ", _reached.Select(reached => $"{reached.Key}: {reached.Value:0} s"));
        foreach (var (what, after) in Rhythm)
            Assert.True(Math.Abs(_reached.GetValueOrDefault(what) - after) <= Tolerance * after, $"{what} is due after {after} s. It went {all}");
        Assert.Equal(coins + _earned - _spent, Coins, tolerance: 0.001);
    }

    void Reach(string what, int level) => _reached.Add($"{what} {level}", Run.Clock.UnscaledNow - _start);

    /// <summary>The first thing that a player would see to. Boxes open in the hand.</summary>
    void Move()
    {
        if (TapInterludeAway()) return;
        if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0)
        {
            if (SceneObject.First<CloseWindowButton>() is { } close) Tap(close); // the map closes by itself
            return;
        }
        double before = Coins;
        if (Build())
        {
            _spent += before - Coins;
            return;
        }
        var cars = Places.Where(place => place.Content is IHasUnitLevel).OrderBy(Level).ToList();
        if (cars.GroupBy(Level).FirstOrDefault(equals => equals.Count() > 1) is { } pair)
        {
            Drag(pair.First().Object, pair.Last().Object);
            return;
        }
        var road = (AEarningArea)Mode.EarningArea;
        if (!road.IsFull() && cars.LastOrDefault(place => place.Content is not SlotUnitController { IsEarning: true }) is { } best)
        {
            Drag(best.Object, road.InteractableZones[0].Object);
            return;
        }
        var buying = Mode.UnitInstantBuyController!.Button;
        if (!buying.Button.CanBePressed || Mode.SlotManager.AreSlotsOccupied()) return;
        double price = Mode.Economy.GetUnitShopPrice(buying.Level).Value;
        Tap(buying.Button);
        _spent += price;
    }

    static int Level(SlotController place) => ((IHasUnitLevel)place.Content!).GetUnitLevel();
}
