using System.Numerics;

namespace Tests;

public class WheelTests : WholeGameTest
{
    static IReadOnlyList<WeightedRewardEntry> Prizes => WheelPool.Prizes.Value.Rewards;
    static long FreeSpins => LuckyWheel.AdsPerDay.CurrentValue;
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    RewardInstance? _won;

    void Begin()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Discover(9);
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 1e6), save: true);
        UnitorGame.EventAggregator!.Register<EventLuckyWheelSpin>(e =>
        {
            _won = e.Reward;
            Log.Add($"{e.AdWatched}/{e.GemsSpent}");
        });
        UnitorGame.EventAggregator.Register<EventLuckyWheelSpinFinished>(_ => Log.Add("finished"));
    }

    LuckyWheelWindowController Open()
    {
        Tap(SceneObject.FindFirst<LuckyWheelButton>()!);
        return Opened<LuckyWheelWindowController>();
    }

    static void LetWin(int prize)
    {
        float before = Prizes.Take(prize).Sum(entry => entry.Weight), total = Prizes.Sum(entry => entry.Weight);
        RandomHelper.SetGlobalRng(new Script((before + Prizes[prize].Weight / 2) / total));
    }

    [Fact]
    public void Prizes_with_a_display_of_their_own_say_and_bring_what_they_are()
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
        Check(new LuckyRewardDefinitionTimePotion { DisplayTemplate = display }, "4h", () => wallet.GetCurrency(CurrencyID.Coins),
            area.ComputeEarningsAfterTimeSkip(240).Currency.Value);

        static void Check(ALuckyGameRewardDefinition definition, string text, Func<double> owned, double gain)
        {
            var reward = new LuckyGameReward(definition);
            Assert.Equal(text, SceneObject.FindAll<LuckyRewardDisplayController>().Last().Text.Text);
            double before = owned();
            reward.ApplyReward();
            Assert.InRange(owned() - before, gain - 0.5, gain + 3.5); // boosts last a little longer than they say
        }
    }

    [Fact]
    public void Each_prize_stops_at_the_pointer_wherever_the_wheel_has_rested()
    {
        Begin();
        Mode.Economy.SetLuckyGameIntroWon();
        var spin = Open().GetInChildren<PurchaseWithDiamondsButton>()!;
        var pointer = SceneObject.FindAll<Image>().Single(image => image.Object.Name == "Pointer").Object;
        foreach (int step in (int[])[1, 3, 5]) // each prize comes after three different ones
        {
            for (int i = 0, prize = 0; i < Prizes.Count; i++, prize = (prize + step) % Prizes.Count)
            {
                LetWin(prize);
                Tap(spin);
                bool hasMoved = false;
                Until(() => (hasMoved |= pointer.LocalRotation.Z < -0.1f) && TakeLog().EndsWith("finished", StringComparison.Ordinal));
                Assert.Same(Prizes[prize].Reward.RewardType, _won!.RewardType);
                var place = SceneObject.FindAll<RewardDisplay>().Single(display => display.LinkedData == _won);
                var way = place.GetInChildren<Image>()!.Object.Position - place.Object.Position;
                Assert.InRange(MathF.Atan2(way.X, way.Y) * 180 / MathF.PI, -7.01f, 7.01f);
                Assert.Equal(0, pointer.LocalRotation.Z);
            }
        }
    }

    /// <summary>A spin takes five seconds.</summary>
    [Fact]
    public void Closed_at_any_moment_the_window_holds_nothing_back()
    {
        Begin();
        for (double moment = 0; moment < 5.5; moment += 0.1)
        {
            var window = Open();
            Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
            Assert.Equal((true, true, "False/5"), (_won!.IsClaimed, NotificationQueueManager.IsSuppressed, TakeLog()));
            Advance(moment);
            CloseWheel();
            Assert.Equal((false, "finished"), (NotificationQueueManager.IsSuppressed, TakeLog()));
            Assert.True(NotificationQueueManager.DisplayingNotification);
        }
    }

    [Fact]
    public void The_first_spin_of_all_wins_the_jackpot_but_not_in_an_event()
    {
        Begin();
        LetWin(1);
        Change(GameModes.Event);
        Assert.False(Spin().IsJackpot);
        Change(GameModes.Main);
        double before = Diamonds;
        Assert.True(Spin().IsJackpot);
        Assert.Equal(before - 5 + 100, Diamonds);
        Assert.False(Spin().IsJackpot);

        RewardInstance Spin()
        {
            Tap(Open().GetInChildren<PurchaseWithDiamondsButton>()!);
            CloseWheel();
            return _won!;
        }
    }

    [Fact]
    public void Free_spins_run_out_and_come_back_while_the_game_is_closed_in_each_mode_on_its_own()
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
        Tap(button.Button);
        Advance(1);
        Assert.Equal((0, ""), (FreeSpins, TakeLog()));
        CloseWheel();

        Change(GameModes.Event);
        Assert.Equal(3, FreeSpins);
        Change(GameModes.Main);
        Assert.Equal(0, FreeSpins);

        Time.Move(LuckyWheel.AdsPerDay.GetTimeToNextRecharge()!.Value.TotalSeconds - 1800);
        Frame();
        Restart();
        Time.Move(7200);
        Start();
        AssertShown("2/3", "29m");
    }

    [Fact]
    public void Whoever_runs_the_game_can_end_free_spins_and_hide_the_wheel()
    {
        WriteRemoteValues("""{"ads_per_day": {"InitialDeposit": 1, "RegenMax": 1, "RegenPerDay": 0}}""");
        Begin();
        AssertShown("1/1", "One video, one spin");
        Watch(Open().GetInChildren<VideoButton>()!.Button, Outcome.Done);
        Time.Move(1e6);
        Advance(1);
        Assert.Equal(0, FreeSpins);

        Restart();
        WriteRemoteValues("""{"hide_lucky_wheel": true}""");
        Start();
        Assert.Null(SceneObject.FindFirst<LuckyWheelButton>());

        Restart();
        WriteRemoteValues("""{"unlock_lvls": {"LuckyWheel": [-1]}}""");
        Start();
        Assert.True(SceneObject.FindFirst<LuckyWheelButton>() == null && SceneObject.FindFirst<UnlockHintDisplay>() == null);
    }

    [Fact]
    public void Whoever_runs_the_game_can_keep_the_wheel_closed_until_the_hundredth_merge()
    {
        WriteRemoteValues("""{"feature_conditions": {"LuckyWheel": {"$type": "MergeCountReq", "ActivationVal": 100}}}""");
        Start();
        Discover(9);
        Mode.SaveData.Statistics.TotalMergedUnits = 99;
        Discover(10);
        Mode.SlotInteractionManager.SignalOnMergeUnits.Dispatch(2);
        Advance(1);
        Assert.Null(SceneObject.FindFirst<LuckyWheelButton>());
        Assert.Null(SceneObject.FindFirst<UnlockHintDisplay>()); // its lock promised car 9
        FeatureUnlockPreset.UnlockSignal.AddListener(feature => Log.Add(feature.FeatureName.Term));
        Discover(11);
        Assert.NotNull(SceneObject.FindFirst<LuckyWheelButton>());
        Assert.Equal("wheel", TakeLog());
    }

    [Theory]
    [InlineData(
        """
        [
            {"r": {"type": "RewardTypeCurrency", "amt": 3}},
            {"r": {"type": "RewardTypeCurrency", "amt": 3}},
            {"w": 0, "r": {"type": "RewardTypeSpeedUp", "amt": 30}}
        ]
        """, 3)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"r": {"amt": 30}}]""", 8)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"r": {"type": "RewardTypeMoon", "amt": 30}}]""", 8)]
    [InlineData("""[{"r": {"type": "RewardTypeCurrency", "amt": 3}}, {"w": -1}]""", 8)]
    [InlineData("[]", 8)]
    public void Whoever_runs_the_game_can_put_other_prizes_on_the_wheel(string prizes, int count)
    {
        WriteRemoteValues($$"""{"lucky_wheel_prizes": {{prizes}}}""");
        Begin();
        Mode.Economy.SetLuckyGameIntroWon();
        var window = Open();
        Assert.Equal(count, SceneObject.FindAll<LuckyWheelSegment>().Count());
        foreach (var prize in SceneObject.FindAll<RewardDisplay>())
            Assert.All(SceneObject.FindAll<Image>().Where(image => image.Object.Parent!.Name == "Stick"),
                stick => Assert.True(Vector3.Distance(stick.Object.Position, prize.GetInChildren<Image>()!.Object.Position) > 40));
        if (count > 3) return;
        double before = Diamonds;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        Assert.Equal(before - 5 + 3, Diamonds);
    }

    void AssertShown(string count, string beside)
    {
        var labels = new List<Label>();
        Open().Object.GetComponentsWithChildren(labels);
        Assert.Contains(labels, label => label.Text == count);
        Assert.Contains(labels, label => label.Text.StartsWith(beside, StringComparison.Ordinal));
        CloseWheel();
    }

    void CloseWheel()
    {
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
    }
}
