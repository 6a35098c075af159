/*
 * Follows unit boxes through their life on a four-slot board: arrival by timer, purchase or gift,
 * waiting in queues, opening, and removal to make room. Most tests write a board as text, call the
 * box manager, the unit store or the slot content manager, and compare the resulting text. That
 * text is read from the slots' saved content, so tests that care about the visible objects look
 * them up separately. Setting a board lets 0.7 seconds pass and empties the log.
 */
namespace Tests;

public class BoxTests : BoardTest
{
    /// <summary>
    /// The times lie just past the limits: 20.1 seconds shows a new box that is still closed, 8
    /// seconds is too short for a box to open, and 9.2 is enough. On the full board, 60 seconds
    /// span several waits without any effect.
    /// </summary>
    [Theory]
    [InlineData(". . . .", 20.1, "b1 . . .")]
    [InlineData("1 . . .", 20.1, "1 b1 . .")]
    [InlineData("3 4 5 6", 60, "3 4 5 6")] // no free box arrives on a full board
    [InlineData("b3 . . .", 8, "b3 . . .")]
    [InlineData("b3 . . .", 9.2, "3 . . .")] // the box opens by itself
    public void A_free_box_appears_on_the_board_after_20_seconds_and_opens_by_itself_after_9_more_seconds(string board, double seconds, string boardAfter)
    {
        Board = board;
        // Setting the board has already used up 0.7 seconds, which would otherwise count towards
        // the 20.
        Mode.UnitBoxManager.RequestResetState();
        Mode.UnitBoxManager.Initialize(Mode); // restarts the wait for the next free box
        Advance(seconds);
        Assert.Equal(boardAfter, Board);
    }

    /// <summary>
    /// Merges that are still possible count as done. In the first case 1 and 1 make a 2, which
    /// makes a 3 with the other 2, so the box holds a 3. In the third, the 1s make a single 2, so
    /// it holds a 2. Units in boxes or on the road count too.
    /// </summary>
    [Theory]
    [InlineData(4, "1 1 2 .", "1 1 2 b3")]
    [InlineData(3, "1 b2 . .", "1 b2 b1 .")]
    [InlineData(3, "4 1 1* .", "4 1 1* b2")]
    [InlineData(3, ". 3 3 4", "b3 3 3 4")] // the box cannot contain a merge partner for the 4, because the highest level in free boxes is 3 here
    public void A_free_box_contains_a_merge_partner_for_a_unit_that_cannot_merge_otherwise(int freeUnit, string board, string boardAfter)
    {
        Play(Skins.Cars, economy: SmallEconomy(freeUnit: freeUnit));
        Board = board;
        // 21 seconds cover one wait of 20, so one box arrives without any frame being run.
        Mode.UnitBoxManager.MakeUpLostTime(21);
        Assert.Equal(boardAfter, Board);
    }

    [Fact]
    public void Golden_and_bought_boxes_wait_in_saved_queues_until_a_slot_is_free()
    {
        Board = "1 2 3 .";
        Mode.UnitBoxManager.RequestGoldenBoxDelivery(2);
        Mode.UnitBoxManager.SpawnBoxWhenSlotAvailable(5, BoxQuality.Shop);
        // The shop box takes the last slot at once, although the golden boxes were requested
        // earlier.
        Assert.Equal("1 2 3 b5", Board);
        Mode.UnitBoxManager.SpawnBoxWhenSlotAvailable(6, BoxQuality.Shop);
        Advance(1);
        // A full second on a full board must neither deliver nor lose a box. The counts come from
        // the save data, where the queues have to be kept.
        Assert.Equal((2, 1), (Mode.SaveData.Slots.NumEnqueuedGoldCrates, Mode.SaveData.Slots.NumQueuedUnitBoxes));
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]);
        Advance(0.1);
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        // Longer than the 0.3 seconds between golden boxes, so one of the two arrives. The other
        // finds no free slot.
        Advance(0.4);
        Assert.Equal("b6 b3 3 b5", Board); // the bought box (b6) arrived before the golden one (b3), because golden boxes arrive only every 0.3 seconds
    }

    [Fact]
    public void An_opened_box_disappears_after_its_animation()
    {
        Board = "b1 . . .";
        Tap(Slots[0].Object);
        // The saved content changes with the tap, before the animation is over, so this says
        // nothing yet about the box object itself.
        Assert.Equal("1 . . .", Board);
        Advance(1);
        Assert.Empty(Engine.SceneObject.FindAll<UnitBoxController>());
    }

    /// <summary>The box comes from a pool, and had a lid in the skin that was used before.</summary>
    [Fact]
    public void A_reused_box_looks_closed_and_has_no_lid_if_the_new_skin_has_none()
    {
        Board = "b1 . . .";
        var box = GlobalData.Get<GameModeSkinIDs>()!.BoxSkins[0];
        // Only the closed and the open sprite are mapped here. A cover sprite left over from the
        // first skin would therefore show up below as something other than Sprite.Empty.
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

    /// <summary>
    /// The first case has plenty of coins, so only the full board can stop it. 99 and 100 coins lie
    /// on both sides of the price.
    /// </summary>
    [Theory]
    [InlineData("1 1 1 1", 1000, 1, "AllSlotsOccupied", 0, "1 1 1 1")]
    [InlineData("1 1 1 .", 99, 1, "InsufficientFunds", 0, "1 1 1 .")]
    [InlineData("1 1 1 .", 100, 1, "Success", 100, "1 1 1 b1")]
    public void Buying_a_unit_needs_a_free_slot_and_enough_coins(string board, double coins, int level, string result, double paid, string boardAfter)
    {
        Board = board;
        Wallet.SetCurrency(new(CurrencyID.Coins, coins));
        var answer = Mode.UnitStore.PurchaseUnit(level, BoxQuality.Shop, default, raisesPrice: true, out var slot);
        Assert.Equal((result, coins - paid, boardAfter), (answer.ToString(), Wallet.GetCurrency(CurrencyID.Coins), Board));
        Assert.Equal(answer == PurchaseUnitResult.Success, slot != null);
        // A refused purchase must not raise the count of bought units, just as it must not cost
        // coins.
        Assert.Equal(answer == PurchaseUnitResult.Success ? 1 : 0, Mode.Economy.GetNumUnitsBought(1));
    }

    /// <summary>
    /// Without a box type the unit stands on the board at once (5); with one it arrives in a box
    /// (b5). On the full board nothing is granted, so the text stays the same and no level is
    /// announced.
    /// </summary>
    [Theory]
    [InlineData("1 . 1 1", BoxQuality.None, "1 5 1 1")]
    [InlineData("1 . 1 1", BoxQuality.Golden, "1 b5 1 1")]
    [InlineData("1 2 1 1", BoxQuality.Golden, "1 2 1 1")]
    public void Listeners_are_notified_of_a_free_unit_only_if_the_unit_gets_a_slot_on_the_board(string board, BoxQuality boxType, string boardAfter)
    {
        Board = board;
        var announcedLevels = new List<int>();
        UnitorGame.EventAggregator!.Register<EventUnitRewardReceived>(reward => announcedLevels.Add(reward.UnitLevel));
        bool isGranted = Mode.UnitStore.GrantFreeUnit(5, boxType, default) != null;
        Assert.Equal((boardAfter, board != boardAfter), (Board, isGranted));
        Assert.Equal(isGranted ? [5] : [], announcedLevels);

        // Unlike the grant above, this replaces whatever is in slot 0, so it also succeeds and is
        // announced on the full board.
        Mode.UnitStore.OverwriteSlotContentWithUnit(6, boxType, Slots[0], default);
        // Compares only slots 1 to 3, since slot 0 now holds 6 or b6. Cutting one character from
        // boardAfter works because its slot 0 is a single digit: "1 b5 1 1" becomes " b5 1 1".
        Assert.Equal((boardAfter[1..], 6), (Board[Board.IndexOf(' ', StringComparison.Ordinal)..], announcedLevels[^1]));
        AssertConsistent();
    }

    /// <summary>
    /// Slot 0 is replaced only while it holds level 2, boxed or not. A 3 there is another item, so
    /// it stays and the upgrade goes to the free slot 2.
    /// </summary>
    [Theory]
    [InlineData("b2 1 . .", "b5 1 . .")]
    [InlineData("2 1 . .", "b5 1 . .")] // the free upgrade (b5) replaces the bought unit (2), although that unit has already left its box
    [InlineData("3 1 . .", "3 1 b5 .")]
    [InlineData(". 1 3 4", "b5 1 3 4")]
    public void A_free_upgrade_of_a_bought_unit_replaces_that_unit_but_no_other_item(string board, string boardAfter)
    {
        Board = board;
        Mode.UnitStore.UpgradePurchase(boughtLevel: 2, level: 5, BoxQuality.Shop, Slots[0]);
        Assert.Equal(boardAfter, Board);
    }

    /// <summary>
    /// Boxes count by the level inside them: b2 can still merge with the 2, b3 has no partner. A
    /// free slot alone is enough to rule out a jam.
    /// </summary>
    [Theory]
    [InlineData("1 2 b3 4", true)]
    [InlineData("1 2 b2 4", false)]
    [InlineData("1 2 b3 .", false)]
    [InlineData("1 20 20 4", true)] // units of the highest level cannot merge
    public void A_full_board_counts_as_jammed_only_if_no_two_items_can_merge(string board, bool isJammed)
    {
        Board = board;
        Assert.Equal(isJammed, Mode.SlotContentManager.IsSlotsJammed);
    }

    /// <summary>
    /// Only units below the wanted level 5 may go, so 5 6 7 8 stays whole. Boxes that the Board
    /// setter creates count as free boxes, which is why the flags for gold and shop boxes leave b2
    /// alone.
    /// </summary>
    [Theory]
    [InlineData("b2 1 3 4", Removable.Everything, ". 1 3 4")] // boxes are removed before units
    [InlineData("5 1 1 4", Removable.Units, "5 1 . 4")] // of several equal units, the last one is removed
    [InlineData("b3 1 2 b3", Removable.FreeBoxes, "b3 1 2 .")]
    [InlineData("b2 6 7 8", Removable.GoldBoxes | Removable.ShopBoxes, "b2 6 7 8")]
    [InlineData("5 6 7 8", Removable.Everything, "5 6 7 8")]
    [InlineData("b2 1 3 4", Removable.Nothing, "b2 1 3 4")]
    public void To_make_room_for_a_better_unit_a_box_is_removed_or_the_weakest_unit_if_there_is_no_removable_box(
        string board, Removable removable, string boardAfter)
    {
        Board = board;
        // The method must return true exactly when the board changes.
        Assert.Equal(board != boardAfter, Mode.UnitStore.TryFreeUpSlot(5, removable));
        Assert.Equal(boardAfter, Board);
    }

    [Fact]
    public void A_bought_box_that_was_removed_for_a_better_one_returns_when_a_slot_is_free()
    {
        Board = ". 1 3 4";
        Mode.UnitBoxManager.SpawnBox(level: 2, BoxQuality.Shop);
        Assert.True(Mode.UnitStore.TryFreeUpSlot(5, Removable.Everything));
        // No frame runs between the removal and this call, so the new box gets slot 0 before the
        // removed one can return. That one then takes slot 1 in the first frame after it is
        // emptied.
        Mode.UnitBoxManager.SpawnBox(level: 5, BoxQuality.Shop);
        Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        Frame();
        Assert.Equal("b5 b2 3 4", Board);
    }
}
