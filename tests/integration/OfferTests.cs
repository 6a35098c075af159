namespace Tests;

/// <summary>Tests the offers of free and better cars, of several cars for the price of one, and of time potions.</summary>
public class OfferTests : WholeGameTest
{
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => $"{unit.Level}",
        UnitBoxController box => $"b{box.GetUnitLevel()}",
        PromoCodeBoxController => "?",
        _ => ".",
    }));

    /// <param name="best">The level of the best car that the player has discovered.</param>
    void Begin(int best, params ReadOnlySpan<int> units)
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = best;
        for (int i = 0; i < units.Length; i++)
            if (units[i] > 0) Mode.SlotContentManager.AddUnitToSlot(units[i], Slots[i]);
        Currency.Instance!.AddCurrency(new(CurrencyID.Coins, 1e9), save: true);
        Mode.FreeUnitOfferManager!.ForceRefresh();
    }

    /// <summary>
    /// The player's best car is car 8. A video brings car 5 while such free cars are left, then car 4, and finally car 3.
    /// </summary>
    /// <param name="bestLeft">How many free cars of level 5 the player can still get.</param>
    /// <param name="lowerLeft">How many free cars of level 4 the player can get when no more cars of level 5 are left.</param>
    /// <param name="boardAfter">The board after the video. For example, "b5" is a box with car 5. If no slot is empty, the box replaces a
    /// weaker car.</param>
    [Theory]
    [InlineData(2, 24, "1 2 . .", Outcome.Done, "1 2 b5 .", 5)]
    [InlineData(1, 24, "1 2 . .", Outcome.Done, "1 2 b5 .", 4)]
    [InlineData(0, 1, "1 2 . .", Outcome.Done, "1 2 b4 .", 3)]
    [InlineData(0, 0, "1 2 . .", Outcome.Done, "1 2 b3 .", 3)]
    [InlineData(1, 24, "1 2 3 4", Outcome.Done, "b5 2 3 4", 4)]
    [InlineData(1, 24, "1 2 3 4", Outcome.Cancelled, "1 2 3 4", 5)]
    [InlineData(1, 24, "8 8 7 7", Outcome.Done, "8 8 7 7", 5)]
    public void Watching_a_whole_video_brings_a_free_car_and_after_many_such_videos_the_free_car_has_a_lower_level_than_before(
        int bestLeft, int lowerLeft, string board, Outcome outcome, string boardAfter, int nextLevel)
    {
        WriteRemoteValues($$"""
            {"free_unit_primary": {"InitialDeposit": {{bestLeft}}, "RegenMax": 6 }, "free_unit_secondary": {"InitialDeposit": {{lowerLeft}}, "RegenMax": 24 } }
            """);
        Begin(8, [.. board.Split(' ').Select(unit => unit == "." ? 0 : int.Parse(unit, null))]);
        Advance(6);
        Watch(SceneObject.FindFirst<InstantFreeUnitVideoButton>()!.Button, outcome);
        Assert.Equal((boardAfter, nextLevel), (Board, Mode.FreeUnitOfferManager!.GetBestAvailableFreeUnitLevel()));
        // Begin has called Suspend only once, so a single call of Resume must be enough, even after a video
        Mode.UnitBoxManager.Resume();
        Assert.False(Mode.UnitBoxManager.IsSuspended);
    }

    [Fact]
    public void The_offer_of_a_free_car_is_hidden_while_the_player_is_in_an_event()
    {
        Begin(8);
        Advance(6);
        Assert.NotNull(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
        Change(GameModes.Event);
        Assert.Null(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
        Change(GameModes.Main);
        Assert.NotNull(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
    }

    /// <summary>Free cars are also counted before a remote value limits them.</summary>
    [Fact]
    public void If_free_cars_are_limited_after_the_player_has_got_many_of_them_the_next_one_comes_within_an_hour()
    {
        const string count = "\"free_unit_instant\": {\"InitialDeposit\": 0, \"RegenMax\": 3, \"RegenPerDay\": 24}";
        WriteRemoteValues($"{{{count}}}");
        PlayEvent();
        Watch(SceneObject.FindFirst<InstantFreeUnitVideoButton>()!.Button, Outcome.Done);
        var left = new RegeneratingCurrency("event_free_unit_instant", initialDeposit: 0, regenMax: 3, regenPerDay: 24);
        Assert.Equal(0, left.CurrentValue);
        left.CurrentValue = -3; // as in a save of an older version

        WriteRemoteValues($"{{{count}, \"use_instant_free_unit_limit\": true}}");
        Restart();
        PlayEvent();
        Assert.Null(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
        Time.Move(3600);
        Advance(1);
        Assert.Equal("1", SceneObject.FindFirst<InstantFreeUnitVideoButton>()!.HintLimitNumber.Text);

        void PlayEvent()
        {
            Begin(8);
            Change(GameModes.Event);
            Mode.Economy.CurrentLastUnitLevelDiscovered = 8;
            Advance(6);
        }
    }

    [Theory]
    [InlineData(true, 1, "b1 b1 b1 b1", 3)]
    [InlineData(true, 0, "b1 . . .", 0)]
    [InlineData(false, 0, "b1 . . .", 0)]
    public void Buying_one_car_delivers_four_cars_if_the_player_accepts_the_offer_of_extra_cars_for_diamonds_and_otherwise_one_car(
        bool isOn, int accepted, string board, double diamonds)
    {
        WriteRemoteValues($$"""{"big_sale_config": {"Enabled": {{(isOn ? "true" : "false")}}, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Begin(1);
        double coins = Coins, before = Diamonds;
        Buy();
        if (isOn)
        {
            var window = Opened<BigSaleOfferWindowController>();
            Frame();
            // the window covers this part of the blurred background, which is therefore not drawn
            Assert.Equal(new Area(-251, -367, 251, 351), window.Object.GetInChildren<TextureImage>()!.Hole);
            Tap(accepted > 0 ? window.GetInChildren<PurchaseWithDiamondsButton>()! : window.GetInChildren<Button>()!);
            Assert.Equal((board, diamonds), (Board, before - Diamonds)); // the cars are delivered and paid for before the window has closed
        }
        Assert.Equal((board, 200, diamonds), (Board, coins - Coins, before - Diamonds));
    }

    [Fact]
    public void If_the_last_offer_of_extra_cars_was_saved_with_a_future_date_the_next_offer_is_delayed_only_by_the_configured_cooldown()
    {
        WriteRemoteValues("""{"big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1, "CooldownSeconds": 10 } }""");
        Begin(1);
        Mode.SaveData.Economy.LastBigSaleOfferTriggerTime = Run.Clock.UtcNow.AddDays(30);
        Buy();
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Advance(11);
        Buy();
        Opened<BigSaleOfferWindowController>();
    }

    [Fact]
    public void A_failed_purchase_on_a_full_board_shows_a_hint_but_does_not_open_a_sale()
    {
        WriteRemoteValues("""{"big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Begin(8, 8, 7, 6, 5);
        double coins = Coins;
        Buy();
        Assert.Equal((coins, "8 7 6 5", 0), (Coins, Board, UnitorGame.WindowMgr!.OpenedWindows.Count));
        Assert.Equal("All places are taken", SceneObject.FindFirst<HintMessageController>()!.GetInChildren<Label>()!.Text);
    }

    /// <summary>
    /// If car 8 is the best one, the buy button buys car 4. The new car replaces a weaker item, so the player need not use the trash bin.
    /// </summary>
    [Theory]
    [InlineData("8 7 6 1", "8 7 6 b4")]
    [InlineData("1 7 6 1", "1 7 6 1")] // nothing is bought, because two cars can merge
    [InlineData("8 7 1 ?", "8 7 b4 ?")]
    [InlineData("8 7 6 ?", "8 7 6 b4")] // all cars on the board are better than the new one, so it replaces the locked box ("?")
    [InlineData("8 7 7 ?", "8 7 7 ?")]
    [InlineData("8 7 2 ?", "8 7 2 ?", 500)] // 500 coins buy no car that is better than the weakest one on the board, which has level 2
    public void A_purchase_on_a_full_board_replaces_a_weaker_item_if_nothing_can_merge(string board, string boardAfter, double money = 1e9)
    {
        Begin(8, [.. board.Split(' ').Select(unit => unit == "?" ? 0 : int.Parse(unit, null))]);
        if (board.EndsWith('?')) Mode.SlotContentManager.SpawnItemInSlot(new PromoCodeBoxSO(), Slots[3]);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, money));
        double coins = Coins;
        Buy();
        Assert.Equal((boardAfter, boardAfter != board), (Board, Coins < coins));
    }

    [Fact]
    public void Cars_from_a_sale_that_do_not_fit_on_the_board_come_when_slots_are_free()
    {
        WriteRemoteValues("""{"big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Begin(5, 5, 4, 3);
        Buy();
        Tap(Opened<BigSaleOfferWindowController>().GetInChildren<PurchaseWithDiamondsButton>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal("5 4 3 b1", Board);
        Restart();
        Start();
        foreach (var slot in Slots.Take(3)) Mode.SlotContentManager.RemoveContentFromSlot(slot);
        Until(() => Slots.All(slot => slot.Content.OrNull() is UnitBoxController));
        Assert.Equal("b1 b1 b1 b1", Board);
    }

    /// <param name="isLeft">Whether the player presses the back key, which buys nothing. Otherwise, the player presses the button that buys
    /// a single car.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sale_takes_coins_and_changes_the_board_only_if_the_player_buys_a_car(bool isLeft)
    {
        WriteRemoteValues("""
            {"allow_overwrite_low_units": "true", "big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1 } }
            """);
        Begin(8, 8, 7, 6);
        Mode.UnitBoxManager.SpawnBox(level: 1, BoxQuality.Free);
        var (coins, board) = (Coins, Board);
        Buy();
        var window = Opened<BigSaleOfferWindowController>();
        Assert.Equal((coins, board), (Coins, Board));
        if (isLeft) window.HandleBackKeyPress();
        else Tap(window.GetInChildren<Button>()!);
        Assert.Equal((isLeft, isLeft), (Coins == coins, Board == board));
    }

    /// <summary>
    /// This test also checks that the shop sells nothing if the board is full and has no car weaker than the one for sale.
    /// </summary>
    [Theory]
    [InlineData(true, "8 7 6 b7", 3)]
    [InlineData(false, "8 7 6 b4", 0)]
    public void An_accepted_offer_of_a_better_car_replaces_the_car_that_was_just_bought_in_the_shop(bool isAccepted, string board, double diamonds)
    {
        Begin(10, 8, 7, 6);
        double before = Diamonds;
        while (UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.FreeUpgrade) == null) // one in five purchases opens the window with the offer of a better car
        {
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[3]);
            Assert.Equal(PurchaseUnitResult.Success, BuyInShop());
        }
        double coins = Coins;
        Assert.Equal((PurchaseUnitResult.AllSlotsOccupied, coins), (BuyInShop(), Coins));
        var window = Opened<FreeUpgradeWindowController>();
        var answers = new List<bool>();
        Event.Of<EventFreeUpgradeResult>()!.AddListener(answer => answers.Add(!answer.IsCancel));
        if (isAccepted) Tap(window.DiamondRewardButton.PurchaseButton);
        else Press(Key.Escape);
        Assert.Equal((board, diamonds, coins), (Board, before - Diamonds, Coins));
        Assert.Equal([isAccepted], answers);

        static PurchaseUnitResult BuyInShop() => Mode.UnitStore.Buy(4, BoxQuality.Shop, default, offersUpgrade: true);
    }

    [Fact]
    public void A_time_potion_pays_what_all_cars_earn_in_an_hour()
    {
        Begin(9, 3, 2, 1);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot("TimePotions")!.WindowController;
        Opened<TimePotionsWindowController>();
        double coins = Coins, before = Diamonds;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        Assert.Equal(((19 + 9 + 4) * 3600, 10), (Coins - coins, before - Diamonds));
    }
}
