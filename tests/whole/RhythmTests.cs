/*
 * Plays the game at one move every two seconds of its own clock and checks when each step forward
 * comes. Begin starts the game and lets Reach note the first time of each car, level and place.
 * Play then repeats the given move until the last milestone or its deadline, and compares the
 * notes with the table. Move is the plain player, and TakeOfferOrMove tries videos before it. The
 * test of the mine has its own loop and looks only at the best unit of each day.
 */
using Content.Modes;
using Engine;
using Framework.Persistence.Timers;
using Framework.View.Windows;
using Game.Board.Boxes;
using Game.Board.Items;
using Game.Board.Slots;
using Game.Earning.Boosts;
using Game.Earning.Buying;
using Game.Earning.Road;
using Game.Model.Events;
using Game.Model.Root;
using Game.Model.Wallet;
using Game.Shop;
using Game.Windows.Features;
using Game.Windows.Hud;

namespace Tests;

/// <summary>A steady player has the whole game before him: he never waits long for something new, and no coin goes astray.</summary>
public class RhythmTests : WholeGameTest
{
    /// <summary>
    /// Tolerance is a share of the time due: what is due after 90 s may come from 67.5 to 112.5 s.
    /// </summary>
    const double SecondsPerMove = 2, DragSeconds = 0.05, Tolerance = 0.25;

    /// <summary>
    /// Keys are such as "car 5", values are seconds since _start.
    /// </summary>
    readonly Dictionary<string, double> _reached = [];
    double _start, _earned, _spent;

    /// <summary>Each mode has its own.</summary>
    static double Money => Currency.Instance!.GetCurrency(Mode.Economy.PrimaryCurrency);

    [Fact]
    public void An_hour_of_steady_play()
    {
        Begin();
        double coins = Coins;
        Mode.EarningArea.OnFinishReached.AddListener(amount => _earned += amount);
        // Rewards without coins add 0.
        Mode.Economy.SignalOnPlayerLevelChanged.AddListener((_, rewards) => _earned += rewards.GetValueOrDefault("Coins"));
        Play(Move, ("car 2", 6), ("car 3", 20), ("level 2", 30), ("car 5", 90), ("place 6", 150), ("level 5", 240), ("car 8", 6.2 * 60),
            ("place 9", 10 * 60), ("car 10", 10 * 60), ("place 10", 16 * 60), ("place 11", 33 * 60), ("car 15", 47 * 60));
        // Every coin must be explained by a finished lap, a reward or a purchase. The tolerance is
        // for the rounding of doubles.
        Assert.Equal(coins + _earned - _spent, Coins, tolerance: 0.001);
    }

    /// <summary>Every video that is offered brings him on, and none of them makes the cars between worthless.</summary>
    [Fact]
    public void Whoever_takes_every_offer_is_faster()
    {
        WriteServiceSettings("""{"videoSupply": 1000000}"""); // in real life they run out
        Begin();
        Play(TakeOfferOrMove, ("car 15", 31 * 60), ("car 20", 67 * 60));
    }

    /// <summary>An event lasts three days. Whoever comes often reaches the last gem, but not on the first evening.</summary>
    /// <param name="visits">On each day, of ten minutes.</param>
    [Theory]
    [InlineData(3, 13, 15, 16)]
    [InlineData(1, 9, 12, 13)]
    public void Three_days_in_the_mine(int visits, params int[] gems)
    {
        Start();
        Change(GameModes.Event);
        var best = new List<int>();
        // One round is one day, so the length of gems sets the number of days, and each number is
        // the best level due when its day ends.
        foreach (int _ in gems)
        {
            for (int visit = 0; visit < visits; visit++)
            {
                for (double end = Run.Clock.UnscaledNow + 600; Run.Clock.UnscaledNow < end;)
                {
                    double next = Run.Clock.UnscaledNow + SecondsPerMove;
                    // The window about earnings while away waits after an absence. Closing it
                    // costs the player a move.
                    if (SceneObject.First<OfflineEarningsWindowController>() != null) Press(Key.Escape);
                    else if (!TakeBoost()) Move();
                    Wait(next - Run.Clock.UnscaledNow);
                }
                // Three visits lie 8 hours apart, a single one 24.
                Away(TimeSpan.FromHours(24.0 / visits));
            }
            best.Add(Mode.Economy.CurrentLastUnitLevelDiscovered);
        }
        // A day may miss its level by one either way.
        Assert.All(gems.Zip(best), day => Assert.InRange(day.Second, day.First - 1, day.First + 1));
    }

    void Begin()
    {
        Start();
        _start = Run.Clock.UnscaledNow;
        UnitorGame.EventAggregator!.Register<EventNewUnitLevelReached>(e => Reach("car", e.UnitLevel));
        Mode.Economy.SignalOnPlayerLevelReached.AddListener(level => Reach("level", level));
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => Reach("place", Places.Count));
    }

    /// <summary>
    /// Add throws on a key that is there already, so a milestone that is told twice shows up as an
    /// error.
    /// </summary>
    void Reach(string what, int level) => _reached.Add($"{what} {level}", Run.Clock.UnscaledNow - _start);

    /// <param name="rhythm">When each car, each player level and each place of the board comes, in seconds.</param>
    void Play(Action move, params ReadOnlySpan<(string What, double After)> rhythm)
    {
        // The last entry says both when to stop and how long to play at most, so it has to be the
        // latest: 47 minutes give 47 * 1.25 = 58.75.
        var (last, end) = rhythm[^1];
        while (!_reached.ContainsKey(last) && Run.Clock.UnscaledNow < _start + end * (1 + Tolerance))
        {
            // Taken before the move, so that the time a drag or a video needs counts towards the
            // two seconds. A move that takes longer is followed by no wait.
            double next = Run.Clock.UnscaledNow + SecondsPerMove;
            move();
            Wait(next - Run.Clock.UnscaledNow);
        }
        string all = string.Join(", ", _reached.Select(reached => $"{reached.Key}: {reached.Value:0} s"));
        // A milestone that never came reads as 0, which is off by the whole time due and fails.
        foreach (var (what, after) in rhythm)
            Assert.True(Math.Abs(_reached.GetValueOrDefault(what) - after) <= Tolerance * after, $"{what} is due after {after} s. It went {all}");
    }

    /// <summary>In long frames, so that an hour takes seconds.</summary>
    void Wait(double seconds)
    {
        const float frame = 0.2f;
        // After a drag of 0.05 s, 1.95 s are left: 9.75 frames, rounded to 10.
        if (seconds > 0) Frame((int)Math.Round(seconds / frame), frame);
    }

    /// <summary>The first thing that a player would see to. Boxes open in the hand.</summary>
    void Move()
    {
        // Each call does one thing at most and returns. The order is the player's order of
        // preference: clear the screen, build, merge, send a car to the road, buy.
        if (TapInterludeAway()) return;
        if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0)
        {
            if (SceneObject.First<CloseWindowButton>() is { } close) Tap(close); // the map closes by itself
            return;
        }
        // Build tells only whether it built, so its price is read from the fall of the balance.
        double before = Coins;
        if (Build())
        {
            _spent += before - Coins;
            return;
        }
        // Sorted from the lowest level up, and the groups keep that order. Of the levels 1, 2, 2,
        // 3, 3 the twos are merged first.
        var cars = Places.Where(place => place.Content is IHasUnitLevel).OrderBy(Level).ToList();
        if (cars.GroupBy(Level).FirstOrDefault(equals => equals.Count() > 1) is { } pair)
        {
            Drag(pair.First().Object, pair.Last().Object, DragSeconds);
            return;
        }
        var road = (AEarningArea)Mode.EarningArea;
        // Last in the sorted list is the best car that does not earn yet.
        if (!road.IsFull() && cars.LastOrDefault(place => place.Content is not SlotUnitController { IsEarning: true }) is { } best)
        {
            Drag(best.Object, road.InteractableZones[0].Object, DragSeconds);
            return;
        }
        var buying = Mode.UnitInstantBuyController!.Button;
        // With too little money or a full board the move passes unused.
        if (!buying.Button.CanBePressed || Mode.SlotManager.AreSlotsOccupied()) return;
        // Read before the tap, because a purchase can raise the price of the next one.
        double price = Mode.Economy.GetUnitShopPrice(buying.Level).Value;
        Tap(buying.Button);
        _spent += price;
    }

    /// <summary>
    /// Only for places whose content has a level. An empty one throws.
    /// </summary>
    static int Level(SlotController place) => ((IHasUnitLevel)place.Content!).GetUnitLevel();

    void TakeOfferOrMove()
    {
        // The first offer that is taken ends the move.
        if (!TakeUnit() && !TakeBoost()) Move();
    }

    /// <summary>
    /// Reading this can act: with no window open it taps an interlude away, and then answers false.
    /// </summary>
    bool CanWatch => UnitorGame.WindowMgr!.OpenedWindows.Count == 0 && !TapInterludeAway() && AdvertNetwork.IsVideoAvailable;

    /// <returns>False when there is none.</returns>
    bool TakeUnit()
    {
        if (!CanWatch) return false;
        // A free car needs an empty place, so a full board passes on to the boxes.
        if (SceneObject.First<InstantFreeUnitVideoButton>() is { Button.CanBePressed: true } freeCar && !Mode.SlotManager.AreSlotsOccupied())
            Watch(freeCar);
        else if (Places.FirstOrDefault(place => place.Content is BoostBoxController) is { } box)
        {
            Tap(box);
            Watch(Opened<BoxWindowController>().GetDown<VideoButton>()!);
        }
        else if (Places.FirstOrDefault(place => place.Content is PromoCodeBoxController) is { } chest)
        {
            Tap(chest);
            Watch(Opened<PromoCodeOfferWindowController>().GetDown<VideoButton>()!);
            Press(Key.Escape);
        }
        else return false;
        return true;
    }

    /// <summary>Turbo or an upgrade.</summary>
    /// <returns>False when there is none.</returns>
    bool TakeBoost()
    {
        if (!CanWatch) return false;
        if (SceneObject.First<SpeedUpButton>() != null && HasRoomForTurbo())
        {
            Mode.EarningArea.OpenSpeedUpWindow();
            Watch(Opened<SpeedUpWindowController>().GetDown<VideoButton>()!);
            Press(Key.Escape);
        }
        else if (SceneObject.First<ShopButton>() != null && Mode.Economy.GetNumAffordableUpgradeTypes(Money) > 0)
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot("Upgrades");
            Opened<UpgradesWindowController>();
            // Paid with a video and not with coins, so _spent stays as it is. First finds a row
            // because the condition above counted at least one.
            Watch(SceneObject.All<ShopUpgradeEntryDisplay>().First(row => row.IsAffordable).PurchaseButtonAd);
            Press(Key.Escape);
        }
        else return false;
        return true;

        // Another activation must fit below the maximum with something to spare. With a maximum of
        // 100 s and 30 s for each, 69 s left allow one more and 70 s do not.
        static bool HasRoomForTurbo() =>
            SpeedMultiplier.MaxDuration - Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds() > SpeedMultiplier.SecondsPerActivation;
    }

    void Watch(VideoButton button)
    {
        Tap(button.Button);
        // One second beyond the length of the video, so that its reward has arrived before the
        // next step.
        Wait(ServiceSettings.Current.VideoSeconds + 1);
    }
}
