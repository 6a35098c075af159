namespace Tests;

public class OfflineEarningsTests : WholeGameTest
{
    const double Hour = 3600;

    static OfflineEarningsWindowController? Window => SceneObject.FindFirst<OfflineEarningsWindowController>();
    static double Offered => Window?.Context!.Amount.Value ?? 0;

    void Play(params ReadOnlySpan<int> levels)
    {
        Start();
        SendOut(levels);
    }

    /// <summary>Creates units of these levels, which begin to earn at once.</summary>
    void SendOut(params ReadOnlySpan<int> levels)
    {
        for (int i = 0; i < levels.Length; i++)
            Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = levels[i], IsEarning = true }, Slots[i]);
        Advance(0.5);
    }

    void SetRemotely(string settings) => WriteRemoteValues($$"""{ "offline_earnings_settings": {{settings}} }""");

    /// <summary>The player's units earn 59 coins per second while the game runs.</summary>
    [Theory]
    [InlineData(90, 5310, 0)]
    [InlineData(181, 0, 10_620)] // by default, the window with offline earnings offers at least what the units earn in 180 s of play
    [InlineData(600, 0, 10_620)]
    [InlineData(4 * Hour, 0, 254_880)]
    [InlineData(30 * Hour, 0, 1_146_960)]
    [InlineData(4 * Hour, 0, 305_856, "", 1)]
    [InlineData(4 * Hour, 0, 339_840, """{ "VideoMultiplier": 7, "AllowInterstitialOnClose": null }""")]
    [InlineData(4 * Hour, 0, 424_800, """{ "LimitSeconds": 7200 }""")]
    [InlineData(3600, 0, 63_720, "\"abc\"")]
    [InlineData(600, 35_400, 0, """{ "LimitSeconds": 1.694915254 }""")] // with this limit, the window would offer only 100 coins, so it does not open
    [InlineData(600, 0, 101, """{ "LimitSeconds": 1.711864407 }""")]
    public void The_earnings_of_short_absences_are_paid_at_once_and_those_of_long_absences_are_offered_in_a_window(
        double seconds, double paid, double offered, string settings = "", int upgrade = 0)
    {
        if (settings != "") SetRemotely(settings);
        Play(4, 3);
        Mode.SaveData.Economy.SetUpgradeLevel(UpgradeType.OfflineEarningsMultiplier, upgrade);
        double before = Coins;
        MinimiseFor(TimeSpan.FromSeconds(seconds));
        Assert.InRange(Coins - before, paid, paid + 5);
        Advance(1);
        Assert.InRange(Offered, offered, offered * 1.001);
        Assert.Equal(0, Mode.SlotManager.GetNumFreeSlots()); // free boxes have filled the board, one for every 20 seconds
    }

    /// <summary>The player is away for four hours. The game is closed or killed after two hours.</summary>
    /// <param name="minimised">Whether the game is minimised for two hours before it is closed or killed. Otherwise, the computer sleeps
    /// for these two hours.</param>
    [Theory]
    [InlineData(false, true)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(true, false, true)]
    public void An_absence_brings_the_same_offline_earnings_whether_the_game_was_closed_or_killed(bool minimised, bool killed, bool inEvent = false)
    {
        Start();
        if (inEvent) Change(GameModes.Event);
        SendOut(4, 3);
        Advance(1.2); // until the game has saved
        if (minimised) Run.Step(1 / 60f, minimised: true);
        Time.Move(2 * Hour);
        Restart(killed);
        Time.Move(2 * Hour);
        Start();
        if (inEvent) Change(GameModes.Event);
        Until(() => Offered > 0);
        double due = inEvent ? 191_160 : 254_880; // a long absence earns less in an event
        Assert.InRange(Offered, due, due * 1.001);
        Assert.Equal(0, Mode.SlotManager.GetNumFreeSlots());
    }

    /// <summary>
    /// The player is away twice, for the same time. The second absence begins while the window with the earnings of the first one is still
    /// open.
    /// </summary>
    /// <param name="again">Whether the player closes the game once more before claiming the earnings.</param>
    [Theory]
    [InlineData("closed")]
    [InlineData("killed")]
    [InlineData("minimised")]
    [InlineData("closed", false, true)]
    [InlineData("minimised", false, true)]
    [InlineData("closed", true)]
    [InlineData("closed", false, false, 0.1)] // each absence lasts six minutes and pays the minimum: what the units earn in three minutes of play
    public void Unclaimed_offline_earnings_are_not_lost_if_the_player_leaves_again(string way, bool inEvent = false, bool again = false, double hours = 10)
    {
        Start();
        if (inEvent) Change(GameModes.Event);
        SendOut(4, 3);
        double before = Wallet(), due = 2 * 59 * Math.Max(180, 0.3 * (inEvent ? 5.5 : hours) * Hour);
        MinimiseFor(TimeSpan.FromHours(hours));
        Until(() => Window is { IsVisible: true });
        Advance(1.2); // until the game has saved
        if (way == "minimised") MinimiseFor(TimeSpan.FromHours(hours));
        else
        {
            Restart(killed: way == "killed");
            Time.Move(hours * Hour);
            Start();
            if (inEvent) Change(GameModes.Event);
        }
        if (again)
        {
            Until(() => Window is { IsVisible: true });
            Restart();
            Start();
        }
        for (int i = 0; i < (way == "minimised" && !again ? 2 : 1); i++)
        {
            Until(() => Window is { HasFocus: true, IsVisible: true });
            Advance(1);
            double paid = Wallet();
            Tap(Find("Claim"));
            Until(() => Wallet() > paid + due / 3);
        }
        Assert.InRange(Wallet() - before, due, due + 1000);

        static double Wallet() => Currency.Instance!.GetCurrency(Mode.PrimaryCurrency);
    }

    [Fact]
    public void If_the_clock_is_set_back_while_the_game_is_minimised_offline_earnings_are_still_paid_for_the_time_after_the_change()
    {
        Play(4, 3);
        Run.Step(1 / 60f, minimised: true);
        Time.Move(-3 * Hour);
        Restart();
        Time.Move(600);
        Start();
        Until(() => Offered > 0);
        Assert.InRange(Offered, 10_620, 10_700);
    }

    /// <summary>The offline earnings must be calculated before a click returns a driving car to its slot or merges it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Clicks_during_the_start_do_not_reduce_the_offline_earnings_of_driving_cars(bool merges)
    {
        Play(4, 4);
        var position = MiddleOf(merges ? SceneObject.FindFirst<MergeButtonController>()!.Object : Slots[0].Object);
        Restart();
        Time.Move(4 * Hour);
        GameStart.Begin();
        for (bool isDown = true; Offered == 0; isDown = !isDown)
        {
            Pointer.Feed(position, isDown);
            Advance(0.05);
        }
        Assert.InRange(Offered, 345_600, 345_600 * 1.001);
    }

    [Fact]
    public void Durations_of_thousands_of_years_in_the_remote_settings_are_accepted_and_never_expire()
    {
        const long never = 999_999_999_999;
        WriteRemoteValues($$$"""
            {
                "offline_earnings_settings": {"LimitSeconds": {{{never}}}, "VideoMultiplier": 0},
                "big_sale_config": {"Enabled": true, "MinUnitLevel": 1, "TriggerChance": 1, "CooldownSeconds": {{{never}}}},
                "special_offers_v2": {"SharedParameters": {"MinDelayHours": {{{never}}}, "MinShowDelayHours": {{{never}}}}},
                "slot_construction_config": {"enabled": true, "defs": [{"sec": {{{never}}}, "cost": 1}]}
            }
            """);
        Start();
        Mode.SaveData.Economy.PlayerLevel = Mode.SaveData.Economy.LastPlayerLevelRewardedFor = 2; // so that the next slot can be built
        Restart();
        Play(4, 3);
        SaveData.AppData.LastShownSpecialOfferTime = Run.Clock.LocalNow;
        Assert.False(SpecialOffersManager.Instance!.TryStartOffer());
        double before = Coins;
        Buy();
        Assert.True(Coins < before);
        Until(Build);
        Advance(5);
        Assert.Equal(4, Slots.Count);
        MinimiseFor(TimeSpan.FromHours(4));
        Until(() => Window != null);
        Assert.Equal(1, OfflineEarnings.VideoMultiplier);
    }

    [Theory]
    [InlineData(4, "4h00m / 1d")]
    [InlineData(30, "1d / 1d")]
    [InlineData(30, "2h00m (MAX) / 2h", """{ "LimitSeconds": 7200 }""")]
    public void The_window_with_offline_earnings_shows_how_much_of_the_absence_is_paid(double hours, string expected, string settings = "{}")
    {
        SetRemotely(settings);
        Play(4);
        MinimiseFor(TimeSpan.FromHours(hours));
        Advance(1);
        Assert.Equal(expected, Window!.GetInChildren<OfflineEarningsLimitDisplay>()!.OfflineDurationText.Text);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_boost_that_ends_during_an_absence_does_not_raise_the_offline_earnings(bool isTurbo, bool asleep)
    {
        Play(4);
        (isTurbo ? Mode.EarningArea.DoubleSpeed : Mode.EarningArea.EarningsMultiplier).StartTimer(3);
        double before = Coins;
        if (asleep)
        {
            Time.Move(120);
            Frame();
        }
        else MinimiseFor(TimeSpan.FromSeconds(120));
        Assert.InRange(Coins - before, 4800, 4805);
    }

    [Fact]
    public void No_offline_earnings_are_paid_for_an_empty_road_or_a_clock_that_was_set_back()
    {
        Play();
        MinimiseFor(TimeSpan.FromHours(5));
        Advance(1);
        Assert.Equal((1000, null), (Coins, Window));

        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[0]);
        MinimiseFor(TimeSpan.FromHours(-3));
        Advance(1);
        Assert.InRange(Coins, 1000, 1100);
        Assert.Null(Window);
        MinimiseFor(TimeSpan.FromMinutes(10)); // this absence is paid for, although the clock was set back before it
        Advance(1);
        Assert.InRange(Offered, 7200, 7300);
    }

    /// <param name="idle">The seconds before the units are sent out. The road is empty until then.</param>
    [Theory, InlineData(0, 240), InlineData(240, 4)]
    public void Earnings_from_before_a_crash_are_not_paid_again_as_offline_earnings(double idle, double earning)
    {
        Start();
        Advance(idle);
        SendOut(4, 3);
        Advance(earning);
        double before = Coins;
        Restart(killed: true);
        Start();
        Advance(1);
        Assert.Null(Window);
        Assert.InRange(Coins, before - 59, before + 8 * 59);
    }

    [Fact]
    public void The_best_unit_earns_during_an_absence_if_no_unit_was_on_the_road()
    {
        Play();
        foreach (int level in new[] { 2, 4, 3 }) Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = level }, Slots[level - 1]);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Advance(1);
        Assert.InRange(Offered, 40 * 600 * 0.3, 40 * 601 * 0.3);
    }

    [Theory]
    [InlineData("\"videoLoadSeconds\": 2", 2)]
    [InlineData("\"videoLoadSeconds\": 60", 5)]
    [InlineData("\"videoLoadSeconds\": 60, \"online\": false", 0)]
    public void The_start_of_the_game_waits_until_a_video_is_loaded_but_at_most_five_seconds(string settings, double seconds)
    {
        Play(4, 3);
        WriteServiceSettings($"{{ {settings} }}");
        Restart();
        Time.Move(600);
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsFinished);
        Assert.InRange(Run.Clock.UnscaledNow, seconds, seconds + 1);
    }

    [Fact]
    public void The_earnings_of_two_absences_are_offered_in_two_windows_one_after_the_other()
    {
        Play(4, 3);
        for (int i = 0; i < 2; i++)
        {
            MinimiseFor(TimeSpan.FromMinutes(10));
            Until(() => Window is { IsVisible: true });
        }
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(2 - i, Mode.SaveData.Earnings.Unpaid.Count(time => time is >= 600 and < 601));
            Until(() => Window is { HasFocus: true, IsVisible: true });
            Advance(1);
            Tap(Find("Claim"));
            Until(() => Coins > 1000 + 10_620 * (i + 1));
        }
        Assert.Empty(Mode.SaveData.Earnings.Unpaid);
    }

    /// <summary>The computer wakes up for a moment every hour. The first window then stays open until the morning.</summary>
    /// <param name="killed">Whether the game is killed in the morning, before the player has claimed anything. The next run then offers
    /// everything in one window.</param>
    /// <param name="timesAway">The texts next to the bars of the windows.</param>
    [Theory]
    [InlineData(false, "1h00m / 1d", "7h00m / 1d")]
    [InlineData(true, "8h00m / 1d")]
    public void A_computer_that_wakes_up_often_during_the_night_brings_at_most_two_windows_with_offline_earnings(bool killed, params string[] timesAway)
    {
        Play(4, 3);
        double before = Coins, due = 8 * 63_720;
        for (int i = 0; i < 8; i++)
        {
            Time.Move(Hour);
            Advance(1.2); // until the game has saved
        }
        if (killed)
        {
            Restart(killed: true);
            Start();
        }
        while (Interruptions.HasWindows)
        {
            Until(() => Window is { HasFocus: true, IsVisible: true });
            Advance(1);
            Log.Add(Window!.GetInChildren<OfflineEarningsLimitDisplay>()!.OfflineDurationText.Text);
            Tap(Find("Claim"));
            Advance(2);
        }
        Assert.Equal(string.Join(" ", timesAway), TakeLog());
        Assert.InRange(Coins - before, due, due + 60 * 59);
        Assert.Empty(Mode.SaveData.Earnings.Unpaid);
    }

    /// <summary>The computer sleeps while the game changes to an event. No window can open before the change has ended.</summary>
    [Fact]
    public void Offline_earnings_of_two_game_modes_are_not_added_up_if_both_wait_for_their_windows()
    {
        Play(4);
        Change(GameModes.Event);
        SendOut(4);
        Change(GameModes.Main);
        MainScreenController.ChangeMode(GameModes.Event);
        Advance(0.1);
        Time.Move(Hour);
        for (int i = 0; i < 2; i++)
        {
            Until(() => Window is { HasFocus: true, IsVisible: true });
            Advance(1);
            Log.Add(Window!.Context!.Amount.ID.ToString());
            Assert.InRange(Offered, 43_200, 43_300);
            Tap(Find("Claim"));
            Until(() => Window == null);
        }
        Assert.Equal("Coins EventCoins", TakeLog());
    }

    /// <summary>
    /// Earnings that the player has not claimed are offered again at the next start. Claimed earnings are already in the wallet.
    /// </summary>
    [Theory]
    [InlineData("open", true, 0, true)]
    [InlineData("open", false, 0, true)]
    [InlineData("claimed", true, 10_620, false)]
    [InlineData("claimed", false, 10_620, false)]
    [InlineData("paid", true, 10_620, false)]
    [InlineData("watched", true, 31_860, false)]
    [InlineData("watched", false, 31_860, false)]
    [InlineData("closing", false, 31_860, false)]
    [InlineData("bought", false, 53_100, false)]
    [InlineData("bought", true, 53_100, false)]
    public void Offline_earnings_are_not_lost_if_the_game_is_closed_or_killed_while_they_are_offered_or_claimed(
        string step, bool killed, double paid, bool isOfferedAgain)
    {
        Play(4, 3);
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, 30), save: true);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Until(() => Window is { IsVisible: true, HasFocus: true });
        Advance(1);
        if (step is "claimed" or "paid") Tap(Find("Claim"));
        if (step == "paid") Until(() => Coins > 7000);
        if (step == "bought") Tap(Find("Diamonds"));
        if (step is "watched" or "closing")
        {
            Tap(Find("Video"));
            Until(() => SceneObject.FindFirst<ClaimCurrencyWindowController>() is { IsVisible: true });
        }
        if (step == "closing")
        {
            Advance(1);
            UnitorGame.WindowMgr!.CloseWindow(WindowID.ClaimCurrency);
        }
        Restart(killed);
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsOnScreen);
        while (UnitorGameLoader.IsOnScreen)
        {
            Assert.Null(Window); // must not open yet, because the loading picture would appear in its background
            Advance(0.02);
        }
        Advance(1);
        Assert.InRange(Coins, 1000 + paid, 1000 + paid * 1.01 + 1000);
        Assert.Equal(step == "bought" ? 30 : 50, Diamonds);
        Assert.Equal(isOfferedAgain, Window != null);
    }

    /// <summary>During a tutorial, a green button replaces the video button.</summary>
    [Fact]
    public void During_a_tutorial_a_free_button_multiplies_offline_earnings_like_a_watched_video()
    {
        Play(4, 3);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Until(() => Window is { IsVisible: true, HasFocus: true });
        var (video, gift) = (Find("Video"), SceneObject.FindAll<Button>(inactive: true).First(button => button.Object.Name == "Gift"));
        var choice = gift.Object.Parent!.Get<ToggleState>()!;
        foreach (bool isGiven in new[] { false, true, false, true })
        {
            choice.State = isGiven;
            Assert.Equal((isGiven, !isGiven), (gift.Object.Active, video.Object.Active));
        }
        Advance(1);
        Tap(gift);
        Until(() => SceneObject.FindFirst<ClaimCurrencyWindowController>() is { IsVisible: true });
        Assert.InRange(Coins, 1000 + 31_860, 1000 + 71_800);
    }

    [Fact]
    public void Claimed_offline_earnings_are_added_at_once_but_displayed_after_the_window_has_closed()
    {
        Play(4);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Until(() => Window is { IsVisible: true, HasFocus: true });
        Advance(1);
        double shown = Currency.Instance!.GetDisplayValue(CurrencyID.Coins);
        Tap(Find("Claim"));
        Assert.InRange(Coins, shown + 7200, shown + 7300);
        Until(() => Window == null);
        Assert.InRange(Currency.Instance.GetDisplayValue(CurrencyID.Coins), shown, shown + 1000);
        Until(() => Currency.Instance.GetDisplayValue(CurrencyID.Coins) == Coins);
    }

    [Fact]
    public void The_coin_in_the_offline_earnings_window_turns_while_the_amount_rises_and_stops_with_its_front_visible()
    {
        Play(4, 3);
        MinimiseFor(TimeSpan.FromHours(1));
        Until(() => Offered > 0);
        var coin = SceneObject.FindFirst<SpriteSheet>()!.Get<Image>()!;
        var seen = new HashSet<Sprite>();
        for (int i = 0; i < 60; i++, Advance(0.1)) seen.Add(coin.Sprite!);
        Assert.Equal(9, seen.Count);
        Assert.Same(Sprites.TurningCoin(1), coin.Sprite);
    }

    [Fact]
    public void An_offer_of_offline_earnings_does_not_grow_while_its_window_is_open()
    {
        Play(4, 3);
        MinimiseFor(TimeSpan.FromMinutes(10));
        Until(() => Window is { IsVisible: true });
        Advance(120);
        Restart(killed: true);
        Start();
        Until(() => Window is { IsVisible: true });
        Assert.InRange(Offered, 10_620, 10_620 + 8 * 59); // 59 coins for each second since the last saved lap
    }

    [Fact]
    public void Free_boxes_for_an_absence_are_not_given_again_after_a_crash()
    {
        Play(3, 3); // two cars of level 3, because level 4 would unlock boost boxes, which also take up slots
        MinimiseFor(TimeSpan.FromMinutes(10));
        Until(() => Window is { IsVisible: true });
        foreach (var slot in Slots.Skip(2)) Mode.SlotContentManager.RemoveContentFromSlot(slot);
        Advance(1.2); // until the game has saved
        Restart(killed: true);
        Start();
        Until(() => Window is { IsVisible: true });
        Assert.Equal(2, Mode.SlotManager.GetNumFreeSlots());
    }

    static Button Find(string name) =>
        SceneObject.FindAll<Button>().Single(button => button.Name == name && button.GetComponentInParent<OfflineEarningsWindowController>() != null);
}
