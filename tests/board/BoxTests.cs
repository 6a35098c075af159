namespace Tests;

public class BoxTests : BoardTest
{
    [Theory]
    [InlineData(". . . .", 20.1, "b1 . . .")]
    [InlineData("1 . . .", 20.1, "1 b1 . .")]
    [InlineData("3 4 5 6", 60, "3 4 5 6")] // without room it is lost
    [InlineData("b3 . . .", 8, "b3 . . .")]
    [InlineData("b3 . . .", 9.2, "3 . . .")] // it opens by itself
    public void Boxes_come_and_open_in_their_time(string board, double seconds, string then)
    {
        Board = board;
        Mode.UnitBoxManager.RequestResetState();
        Mode.UnitBoxManager.Initialize(Mode); // the wait begins now
        Advance(seconds);
        Assert.Equal(then, Board);
    }

    [Theory]
    [InlineData(4, "1 1 2 .", "1 1 2 b3")]
    [InlineData(3, "1 b2 . .", "1 b2 b1 .")]
    [InlineData(3, "4 1 1* .", "4 1 1* b2")]
    [InlineData(3, ". 3 3 4", "b3 3 3 4")] // none lacks a partner
    public void A_free_box_completes_a_pair(int freeUnit, string board, string then)
    {
        Play(Skins.Cars, economy: SmallEconomy(freeUnit: freeUnit));
        Board = board;
        Mode.UnitBoxManager.MakeUpLostTime(21);
        Assert.Equal(then, Board);
    }

    [Fact]
    public void Promised_boxes_wait_for_room_also_over_a_restart()
    {
        Board = "1 2 3 .";
        Mode.UnitBoxManager.RequestGoldenBoxDelivery(2);
        Mode.UnitBoxManager.SpawnBoxWhenSlotAvailable(5, BoxQuality.Shop);
        Assert.Equal("1 2 3 b5", Board);
        Mode.UnitBoxManager.SpawnBoxWhenSlotAvailable(6, BoxQuality.Shop);
        Advance(1);
        Assert.Equal((2, 1), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.SaveData.Slots.NumQueuedUnitBoxes));
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]);
        Advance(0.1);
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        Advance(0.4);
        Assert.Equal("b6 b3 3 b5", Board); // golden ones come one after the other
    }

    [Fact]
    public void An_opened_box_goes_home_when_its_lid_has_flown()
    {
        Board = "b1 . . .";
        Tap(Slots[0].Object);
        Assert.Equal("1 . . .", Board);
        Advance(1);
        Assert.Empty(Engine.SceneObject.FindAll<UnitBoxController>());
    }

    /// <summary>Boxes come from a pool: this one had a lid before.</summary>
    [Fact]
    public void A_box_without_a_lid_is_seen_closed()
    {
        Board = "b1 . . .";
        var box = GlobalData.Get<GameModeSkinIDs>()!.BoxSkins[0];
        Play(Skins.Complete(new GameModeSkin
        {
            EventGameModePrefix = "test",
            MultiTemplatesDefinition = Landscapes.All,
            PrimaryCurrencySkin = Currencies.Coins,
            Elements = new() { { box.ClosedSpriteID!, Sprites.Box("free-box") }, { box.OpenSpriteID!, Sprites.Box("free-box-base") } },
            UnitSkins = [new CarSkinDefinition { Number = 1, DisplayName = "" }],
        }));
        Board = "b1 . . .";
        var parts = Engine.SceneObject.FindFirst<UnitBoxController>()!.Parts;
        Assert.Equal((Sprites.Box("free-box"), Sprite.Empty), (parts.BoxImage.Sprite, parts.CoverImage.Sprite));
    }

    [Theory]
    [InlineData("1 1 1 1", 1000, 1, "AllSlotsOccupied", 0, "1 1 1 1")]
    [InlineData("1 1 1 .", 99, 1, "InsufficientFunds", 0, "1 1 1 .")]
    [InlineData("1 1 1 .", 100, 1, "Success", 100, "1 1 1 b1")]
    public void What_a_purchase_does(string board, double coins, int level, string result, double paid, string then)
    {
        Board = board;
        Wallet.SetCurrency(new(CurrencyID.Coins, coins));
        var answer = Mode.UnitStore.PurchaseUnit(level, BoxQuality.Shop, default, raisesPrice: true, out var slot);
        Assert.Equal((result, coins - paid, then), (answer.ToString(), Wallet.GetCurrency(CurrencyID.Coins), Board));
        Assert.Equal(answer == PurchaseUnitResult.Success, slot != null);
        Assert.Equal(answer == PurchaseUnitResult.Success ? 1 : 0, Mode.Economy.GetNumUnitsBought(1));
    }

    [Theory]
    [InlineData("1 . 1 1", BoxQuality.None, "1 5 1 1")]
    [InlineData("1 . 1 1", BoxQuality.Golden, "1 b5 1 1")]
    [InlineData("1 2 1 1", BoxQuality.Golden, "1 2 1 1")]
    public void A_unit_for_nothing_is_announced_when_it_stands(string board, BoxQuality boxType, string then)
    {
        Board = board;
        var told = new List<int>();
        UnitorGame.EventAggregator!.Register<EventUnitRewardReceived>(reward => told.Add(reward.UnitLevel));
        bool isGranted = Mode.UnitStore.GrantFreeUnit(5, boxType, default) != null;
        Assert.Equal((then, board != then), (Board, isGranted));
        Assert.Equal(isGranted ? [5] : [], told);

        Mode.UnitStore.OverwriteSlotContentWithUnit(6, boxType, Slots[0], default);
        Assert.Equal((then[1..], 6), (Board[Board.IndexOf(' ', StringComparison.Ordinal)..], told[^1]));
        AssertConsistent();
    }

    [Theory]
    [InlineData("b2 1 . .", "b5 1 . .")]
    [InlineData("2 1 . .", "b5 1 . .")] // its box has opened
    [InlineData("3 1 . .", "3 1 b5 .")]
    [InlineData(". 1 3 4", "b5 1 3 4")]
    public void A_better_unit_takes_the_place_of_the_bought_one_only(string board, string then)
    {
        Board = board;
        Mode.UnitStore.UpgradePurchase(boughtLevel: 2, level: 5, BoxQuality.Shop, Slots[0]);
        Assert.Equal(then, Board);
    }

    [Theory]
    [InlineData("1 2 b3 4", true)]
    [InlineData("1 2 b2 4", false)]
    [InlineData("1 2 b3 .", false)]
    [InlineData("1 20 20 4", true)] // the best ones
    public void A_full_board_without_a_pair_is_jammed(string board, bool isJammed)
    {
        Board = board;
        Assert.Equal(isJammed, Mode.SlotContentManager.IsSlotsJammed);
    }

    [Theory]
    [InlineData("b2 1 3 4", Removable.Everything, ". 1 3 4")] // a box first
    [InlineData("5 1 1 4", Removable.Units, "5 1 . 4")] // of equal ones the last
    [InlineData("b3 1 2 b3", Removable.FreeBoxes, "b3 1 2 .")]
    [InlineData("b2 6 7 8", Removable.GoldBoxes | Removable.ShopBoxes, "b2 6 7 8")]
    [InlineData("5 6 7 8", Removable.Everything, "5 6 7 8")]
    [InlineData("b2 1 3 4", Removable.Nothing, "b2 1 3 4")]
    public void Room_for_something_better(string board, Removable removable, string then)
    {
        Board = board;
        Assert.Equal(board != then, Mode.UnitStore.TryFreeUpSlot(5, removable));
        Assert.Equal(then, Board);
    }

    [Fact]
    public void A_bought_box_that_gives_way_to_a_better_one_comes_back_once_there_is_room()
    {
        Board = ". 1 3 4";
        Mode.UnitBoxManager.SpawnBox(level: 2, BoxQuality.Shop);
        Assert.True(Mode.UnitStore.TryFreeUpSlot(5, Removable.Everything));
        Mode.UnitBoxManager.SpawnBox(level: 5, BoxQuality.Shop);
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        Frame();
        Assert.Equal("b5 b2 3 4", Board);
    }
}
