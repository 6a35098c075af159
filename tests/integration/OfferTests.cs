namespace Tests;

/// <summary>Free cars, better cars, several cars for one, hours at once.</summary>
public class OfferTests : WholeGameTest
{
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() switch
    {
        SlotUnitController unit => $"{unit.Level}",
        UnitBoxController box => $"b{box.GetUnitLevel()}",
        PromoCodeBoxController => "?",
        _ => ".",
    }));

    /// <param name="best">The best car that the player has found.</param>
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

    /// <summary>With car 8 it is car 5, or a lower one when the player has had many.</summary>
    [Theory]
    [InlineData(2, 24, "1 2 . .", Outcome.Done, "1 2 b5 .", 5)]
    [InlineData(1, 24, "1 2 . .", Outcome.Done, "1 2 b5 .", 4)]
    [InlineData(0, 1, "1 2 . .", Outcome.Done, "1 2 b4 .", 3)]
    [InlineData(0, 0, "1 2 . .", Outcome.Done, "1 2 b3 .", 3)]
    [InlineData(1, 24, "1 2 3 4", Outcome.Done, "b5 2 3 4", 4)]
    [InlineData(1, 24, "1 2 3 4", Outcome.Cancelled, "1 2 3 4", 5)]
    [InlineData(1, 24, "8 8 7 7", Outcome.Done, "8 8 7 7", 5)]
    public void A_car_for_a_video(int best, int lower, string board, Outcome outcome, string then, int next)
    {
        WriteRemoteValues($$"""
            {"free_unit_primary": {"InitialDeposit": {{best}}, "RegenMax": 6 }, "free_unit_secondary": {"InitialDeposit": {{lower}}, "RegenMax": 24 } }
            """);
        Begin(8, [.. board.Split(' ').Select(unit => unit == "." ? 0 : int.Parse(unit, null))]);
        Advance(6);
        Watch(SceneObject.FindFirst<InstantFreeUnitVideoButton>()!.Button, outcome);
        Assert.Equal((then, next), (Board, Mode.FreeUnitOfferManager!.GetBestAvailableFreeUnitLevel()));
        Mode.UnitBoxManager.Resume(); // that of the test
        Assert.False(Mode.UnitBoxManager.IsSuspended);
    }

    [Fact]
    public void No_world_offers_the_cars_of_another()
    {
        Begin(8);
        Advance(6);
        Assert.NotNull(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
        Change(GameModes.Event);
        Assert.Null(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
        Change(GameModes.Main);
        Assert.NotNull(SceneObject.FindFirst<InstantFreeUnitVideoButton>());
    }

    [Theory]
    [InlineData(true, 1, "b1 b1 b1 b1", 3)]
    [InlineData(true, 0, "b1 . . .", 0)]
    [InlineData(false, 0, "b1 . . .", 0)]
    public void A_sale_takes_the_purchase_over(bool isOn, int accepted, string board, double diamonds)
    {
        WriteRemoteValues($$"""{"big_sale_config": {"Enabled": {{(isOn ? "true" : "false")}}, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Begin(1);
        double coins = Coins, before = Diamonds;
        Buy();
        if (isOn)
        {
            var window = Opened<BigSaleOfferWindowController>();
            Frame();
            Assert.Equal(new Area(-251, -367, 251, 351), window.Object.GetInChildren<TextureImage>()!.Hole); // the card lies before it
            Tap(accepted > 0 ? window.GetInChildren<PurchaseWithDiamondsButton>()! : window.GetInChildren<Button>()!);
            Assert.Equal((board, diamonds), (Board, before - Diamonds)); // at once, whatever happens to the window
        }
        Assert.Equal((board, 200, diamonds), (Board, coins - Coins, before - Diamonds));
    }

    [Fact]
    public void A_sale_from_a_clock_that_was_ahead_delays_the_next_one_no_longer_than_usual()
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
    public void A_full_board_comes_before_any_sale()
    {
        WriteRemoteValues("""{"big_sale_config": {"Enabled": true, "TriggerChance": 1, "MinUnitLevel": 1 } }""");
        Begin(8, 8, 7, 6, 5);
        double coins = Coins;
        Buy();
        Assert.Equal((coins, "8 7 6 5", 0), (Coins, Board, UnitorGame.WindowMgr!.OpenedWindows.Count));
        Assert.Equal("All places are taken", SceneObject.FindFirst<HintMessageController>()!.GetInChildren<Label>()!.Text);
    }

    /// <summary>Nobody has to find the bin: at car 8 the button brings car 4.</summary>
    [Theory]
    [InlineData("8 7 6 1", "8 7 6 b4")]
    [InlineData("1 7 6 1", "1 7 6 1")] // he can merge
    [InlineData("8 7 1 ?", "8 7 b4 ?")]
    [InlineData("8 7 6 ?", "8 7 6 b4")] // the locked box comes again
    [InlineData("8 7 7 ?", "8 7 7 ?")]
    [InlineData("8 7 2 ?", "8 7 2 ?", 500)] // with more coins the 2 would go
    public void On_a_full_board_coins_help_on_where_no_merge_can(string board, string then, double has = 1e9)
    {
        Begin(8, [.. board.Split(' ').Select(unit => unit == "?" ? 0 : int.Parse(unit, null))]);
        if (board.EndsWith('?')) Mode.SlotContentManager.SpawnItemInSlot(new PromoCodeBoxSO(), Slots[3]);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, has));
        double coins = Coins;
        Buy();
        Assert.Equal((then, then != board), (Board, Coins < coins));
    }

    [Fact]
    public void Cars_of_a_sale_that_find_no_room_come_later()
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

    /// <summary>On a full board a free box gives way to what is bought, and to nothing else.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_sale_that_is_left_takes_nothing(bool isLeft)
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

    /// <summary>From the shop. On a full board nothing is sold, and nothing is offered.</summary>
    [Theory]
    [InlineData(true, "8 7 6 b7", 3)]
    [InlineData(false, "8 7 6 b4", 0)]
    public void A_better_car_takes_the_place_of_a_bought_one(bool isAccepted, string board, double diamonds)
    {
        Begin(10, 8, 7, 6);
        double before = Diamonds;
        while (UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.FreeUpgrade) == null) // one in five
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
    public void A_time_potion_pays_what_all_cars_earn()
    {
        Begin(9, 3, 2, 1);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot("TimePotions")!.WindowController;
        Opened<TimePotionsWindowController>();
        double coins = Coins, before = Diamonds;
        Tap(window.GetInChildren<PurchaseWithDiamondsButton>()!);
        Assert.Equal(((19 + 9 + 4) * 3600, 10), (Coins - coins, before - Diamonds));
    }
}
