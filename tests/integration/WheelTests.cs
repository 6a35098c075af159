/*
 * Spins the lucky wheel with chosen random numbers and checks the prizes, the animation, the free
 * spins and the remote settings. Begin starts the game, unlocks the wheel, provides diamonds and
 * listens to two events: the one at the start of a spin stores the prize in _prize and logs how it
 * was paid, the other logs "finished". Open and CloseWheel enclose each visit to the window, which
 * must be closed before Open can tap the wheel's button again. A prize is granted when the spin
 * starts, so tests that only need the prize close the window at once.
 */
using System.Numerics;

namespace Tests;

public class WheelTests : WholeGameTest
{
    static IReadOnlyList<WeightedRewardEntry> Prizes => WheelPool.Prizes.Value.Rewards;
    /// <summary>
    /// Belongs to the current game mode, so the value can change when the mode does.
    /// </summary>
    static long FreeSpins => LuckyWheel.AdsPerDay.CurrentValue;

    /// <summary>
    /// The prize of the latest spin. It is set as soon as a spin starts and stays until the next
    /// one.
    /// </summary>
    RewardInstance? _prize;

    void Begin()
    {
        Start();
        // Stops the unit boxes, so that they do not interfere with the board during long tests.
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        // A spin costs 5 diamonds, so this amount is enough for all the spins of a test.
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 1e6), save: true);
        UnitorGame.EventAggregator!.Register<EventLuckyWheelSpin>(e =>
        {
            _prize = e.Reward;
            // A spin for diamonds gives "False/5", a spin for a video "True/0".
            Log.Add($"{e.AdWatched}/{e.GemsSpent}");
        });
        UnitorGame.EventAggregator.Register<EventLuckyWheelSpinFinished>(_ => Log.Add("finished"));
    }

    LuckyWheelWindowController Open()
    {
        Tap(SceneObject.FindFirst<LuckyWheelButton>()!);
        return Opened<LuckyWheelWindowController>();
    }

    /// <summary>
    /// Makes the random numbers select the prize with this index. The number is the middle of the
    /// prize's share of the total weight, where rounding cannot lead to a neighbour. With the
    /// weights 1, 1 and 2, for example, prize 2 gets (2 + 1) / 4 = 0.75.
    /// </summary>
    static void SetNextPrize(int prize)
    {
        float before = Prizes.Take(prize).Sum(entry => entry.Weight), total = Prizes.Sum(entry => entry.Weight);
        RandomHelper.SetGlobalRng(new Script((before + Prizes[prize].Weight / 2) / total));
    }

    [Fact]
    public void Each_kind_of_prize_of_the_lucky_wheel_can_have_its_own_display_and_gives_the_displayed_amount()
    {
        Start();
        Mode.Economy.HighestLifetimeSlotsEarnings = 1e3;
        Template<LuckyRewardDisplayController> display = new(() =>
        {
            var text = new Label();
            return new SceneObject("prize") { text }.Add(new LuckyRewardDisplayController { Text = text });
        });
        var (area, wallet) = (Mode.EarningArea, Currency.Instance!);
        Check(new LuckyRewardDefinitionDiamonds { DisplayTemplate = display }, "x10", () => Diamonds, 10);
        Check(new LuckyRewardDefinitionTownTools { DisplayTemplate = display }, "x10", () => wallet.GetCurrency(CurrencyID.TownTools), 10);
        Check(new LuckyRewardDefinitionGoldenBox { DisplayTemplate = display }, "x4", () => Mode.SaveData.Slots.NumEnqueuedGoldCrates, 4);
        Check(new LuckyRewardDefinitionSpeedUp { DisplayTemplate = display }, "+150s", () => area.DoubleSpeed.GetRemainingTimeInSeconds(), 150);
        Check(new LuckyRewardDefinitionEarningsMultiplier { DisplayTemplate = display }, "+60s", () => area.EarningsMultiplier.GetRemainingTimeInSeconds(), 60);
        // The potion of 4 hours is worth the earnings of 240 minutes. They are computed before the
        // prize is applied.
        Check(new LuckyRewardDefinitionTimePotion { DisplayTemplate = display }, "4h", () => wallet.GetCurrency(CurrencyID.Coins),
            area.ComputeEarningsAfterTimeSkip(240).Currency.Value);

        // The amount is passed as a function because it is read both before and after the prize is
        // applied; only the difference counts. The newest display is the last one found, since
        // those of earlier prizes may still exist.
        static void Check(ALuckyGameRewardDefinition definition, string text, Func<double> owned, double gain)
        {
            var reward = new LuckyGameReward(definition);
            Assert.Equal(text, SceneObject.FindAll<LuckyRewardDisplayController>().Last().Text.Text);
            double before = owned();
            reward.ApplyReward();
            Assert.InRange(owned() - before, gain - 0.5, gain + 3.5); // boosts last a few seconds longer than their text says
        }
    }

    [Fact]
    public void The_lucky_wheel_stops_with_the_won_prize_at_the_pointer_whichever_prize_was_there_before_the_spin()
    {
        Begin();
        // Otherwise the first spin would win the jackpot regardless of the random number.
        Mode.Economy.SetLuckyGameIntroWon();
        var spin = Open().GetInChildren<PurchaseWithDiamondsButton>()!;
        var pointer = SceneObject.FindAll<Image>().Single(image => image.Object.Name == "Pointer").Object;
        // Each round wins all eight prizes in a different order: a step of 3, for example, wins the prizes 0, 3, 6, 1, 4, 7, 2 and 5.
        foreach (int step in (int[])[1, 3, 5])
        {
            for (int i = 0, prize = 0; i < Prizes.Count; i++, prize = (prize + step) % Prizes.Count)
            {
                SetNextPrize(prize);
                Tap(spin);
                bool hasMoved = false;
                // The log is not taken until the pointer has swung at least once, so a spin whose
                // pointer never moves cannot pass. EndsWith is needed because the entry from the
                // start of the spin may still be in the log.
                Until(() => (hasMoved |= pointer.LocalRotation.Z < -0.1f) && TakeLog().EndsWith("finished", StringComparison.Ordinal));
                Assert.Same(Prizes[prize].Reward.RewardType, _prize!.RewardType);
                var display = SceneObject.FindAll<RewardDisplay>().Single(found => found.LinkedData == _prize);
                // The direction from the centre of the display to its image shows how far the
                // wheel has turned. Atan2 with X first measures the angle from straight up: (0, 1)
                // gives 0 and (1, 1) gives 45 degrees. The image may be about 7 degrees off.
                var direction = display.GetInChildren<Image>()!.Object.Position - display.Object.Position;
                Assert.InRange(MathF.Atan2(direction.X, direction.Y) * 180 / MathF.PI, -7.01f, 7.01f);
                Assert.Equal(0, pointer.LocalRotation.Z);
            }
        }
    }

    /// <summary>The window of the lucky wheel is closed at many different moments of a spin, which takes five seconds.</summary>
    [Fact]
    public void The_prize_is_announced_at_once_if_the_player_closes_the_lucky_wheel_during_a_spin()
    {
        Begin();
        // The last moments lie after the end of the spin. There, closing the window must not
        // announce the prize a second time.
        for (double moment = 0; moment < 5.5; moment += 0.1)
        {
            var window = Open();
            Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
            // The prize already belongs to the player when the spin starts; only its announcement
            // is held back. Closing the window can therefore not lose it.
            Assert.Equal((true, true, "False/5"), (_prize!.IsClaimed, NotificationQueueManager.IsSuppressed, TakeLog()));
            Advance(moment);
            CloseWheel();
            Assert.Equal((false, "finished"), (NotificationQueueManager.IsSuppressed, TakeLog()));
            Assert.True(NotificationQueueManager.DisplayingNotification);
        }
    }

    [Fact]
    public void The_first_spin_of_the_lucky_wheel_wins_the_jackpot_except_in_a_limited_time_event()
    {
        Begin();
        // Selects an ordinary prize, so a jackpot can only come from the rule for the first spin.
        SetNextPrize(1);
        Change(GameModes.Event);
        // The spin in the event comes first, to show that it does not use up the jackpot of the
        // main game.
        Assert.False(Spin().IsJackpot);
        Change(GameModes.Main);
        double before = Diamonds;
        Assert.True(Spin().IsJackpot);
        // The spin costs 5 diamonds and the jackpot pays 100.
        Assert.Equal(before - 5 + 100, Diamonds);
        Assert.False(Spin().IsJackpot);

        RewardInstance Spin()
        {
            Tap(Open().GetInChildren<PurchaseWithDiamondsButton>()!);
            CloseWheel();
            return _prize!;
        }
    }

    [Fact]
    public void Each_game_mode_has_its_own_free_lucky_wheel_spins_which_are_refilled_even_while_the_game_is_closed()
    {
        Begin();
        AssertShown("3/3", "One video, one spin");
        for (int left = 2; left >= 0; left--)
        {
            Watch(Open().GetInChildren<VideoButton>()!.Button, Outcome.Done);
            Assert.Equal((left, "True/0"), (FreeSpins, TakeLog()));
            Until(() => TakeLog() == "finished");
            CloseWheel();
        }
        AssertShown("0/3", "59m");
        var button = Open().GetInChildren<VideoButton>()!;
        // Without free spins left, a tap on the video button must start neither a video nor a
        // spin.
        Tap(button.Button);
        Advance(1);
        Assert.Equal((0, ""), (FreeSpins, TakeLog()));
        CloseWheel();

        Change(GameModes.Event);
        Assert.Equal(3, FreeSpins);
        Change(GameModes.Main);
        Assert.Equal(0, FreeSpins);

        // Moves to half an hour before the next refill. In the two hours while the game is closed,
        // spins arrive after 0.5 and 1.5 hours, which makes 2. The next one is due at 2.5 hours,
        // so just under 30 minutes are left.
        Time.Move(LuckyWheel.AdsPerDay.GetTimeToNextRecharge()!.Value.TotalSeconds - 1800);
        Frame();
        Restart();
        Time.Move(7200);
        Start();
        AssertShown("2/3", "29m");
    }

    [Fact]
    public void Remote_values_can_limit_the_free_spins_and_hide_the_lucky_wheel()
    {
        WriteRemoteValues("""{"ads_per_day": {"InitialDeposit": 1, "RegenMax": 1, "RegenPerDay": 0}}""");
        Begin();
        AssertShown("1/1", "One video, one spin");
        Watch(Open().GetInChildren<VideoButton>()!.Button, Outcome.Done);
        // More than eleven days pass, but with a refill rate of 0 per day the only free spin does
        // not come back.
        Time.Move(1e6);
        Advance(1);
        Assert.Equal(0, FreeSpins);

        Restart();
        WriteRemoteValues("""{"hide_lucky_wheel": true}""");
        Start();
        Assert.Null(SceneObject.FindFirst<LuckyWheelButton>());

        Restart();
        // The level -1 removes the feature altogether: neither the button nor a hint about
        // unlocking it may appear.
        WriteRemoteValues("""{"unlock_lvls": {"LuckyWheel": [-1]}}""");
        Start();
        Assert.True(SceneObject.FindFirst<LuckyWheelButton>() == null && SceneObject.FindFirst<UnlockHintDisplay>() == null);
    }

    [Fact]
    public void Remote_values_can_lock_the_lucky_wheel_until_the_hundredth_merge()
    {
        WriteRemoteValues("""{"feature_conditions": {"LuckyWheel": {"$type": "MergeCountReq", "ActivationVal": 100}}}""");
        Start();
        Discover(9);
        Mode.SaveData.Statistics.TotalMergedUnits = 99;
        // A new car makes the game check its features again, but 99 merges are one too few.
        Discover(10);
        Mode.SlotInteractionManager.SignalOnMergeUnits.Dispatch(2);
        Advance(1);
        Assert.Null(SceneObject.FindFirst<LuckyWheelButton>());
        Assert.Null(SceneObject.FindFirst<UnlockHintDisplay>()); // the player already has car 9, so a hint to reach that car would be wrong
        // Listening starts only now, so the log shows just what car 11 unlocks. The dispatched
        // merge alone has not made the button appear.
        FeatureUnlockPreset.UnlockSignal.AddListener(feature => Log.Add(feature.FeatureName.Term));
        Discover(11);
        Assert.NotNull(SceneObject.FindFirst<LuckyWheelButton>());
        Assert.Equal("wheel", TakeLog());
    }

    /// <param name="count">The number of new prizes; null if they are invalid, so that the wheel keeps its built-in ones.</param>
    [Theory]
    [InlineData(
        """
        [
            {"r": {"type": "RewardTypeCurrency", "amt": 3}},
            {"r": {"type": "RewardTypeCurrency", "amt": 3}},
            {"w": 0, "r": {"type": "RewardTypeSpeedUp", "amt": 30}}
        ]
        """, 3)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"r": {"amt": 30}}]""", null)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"r": {"type": "RewardTypeMoon", "amt": 30}}]""", null)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"w": -1}]""", null)]
    [InlineData("[]", null)]
    public void Remote_values_can_replace_the_prizes_of_the_lucky_wheel_if_the_new_prizes_are_valid(string prizes, int? count)
    {
        // The prizes are inserted as a JSON array, not as a string. One invalid entry is enough to
        // reject the whole list.
        WriteRemoteValues($$"""{"lucky_wheel_prizes": {{prizes}}}""");
        Begin();
        Mode.Economy.SetLuckyGameIntroWon();
        var window = Open();
        Assert.Equal(count ?? Prizes.Count, SceneObject.FindAll<LuckyWheelSegment>().Count());
        // The images of the prizes must keep a distance of more than 40 from the sticks, also with
        // an unusual number of prizes.
        foreach (var prize in SceneObject.FindAll<RewardDisplay>())
            Assert.All(SceneObject.FindAll<Image>().Where(image => image.Object.Parent!.Name == "Stick"),
                stick => Assert.True(Vector3.Distance(stick.Object.Position, prize.GetInChildren<Image>()!.Object.Position) > 40));
        if (count == null) return;
        double before = Diamonds;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        // The prize of weight 0 has a segment but cannot be won. Both others give 3 diamonds, so
        // the result is certain without a chosen random number.
        Assert.Equal(before - 5 + 3, Diamonds);
    }

    /// <summary>
    /// Opens and closes the window itself, so it must be called while the wheel is closed. The hint
    /// is compared only at its beginning, because the remaining time goes on after the minutes.
    /// </summary>
    void AssertShown(string count, string hint)
    {
        var labels = new List<Label>();
        Open().Object.GetComponentsWithChildren(labels);
        Assert.Contains(labels, label => label.Text == count);
        Assert.Contains(labels, label => label.Text.StartsWith(hint, StringComparison.Ordinal));
        CloseWheel();
    }

    void CloseWheel()
    {
        Press(Key.Escape);
        // Waits until no window is left, since an open one would cover the button that the next
        // Open taps.
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
    }
}
