/*
 * Checks events in which units earn in their slots instead of on a road. GoToReef enters such an
 * event, while the last test starts in an event with a road and has it switched off by a remote
 * flag. Most results are read from Board, which shows the slots as text, and from Shells, the
 * money of the event.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests events without a road, where the units earn in their slots.</summary>
public class NoRoadTests : WholeGameTest
{
    static double Shells => Currency.Instance!.GetCurrency(CurrencyID.EventCoins);
    /// <summary>
    /// The slots are listed in order, with a dot for one that holds no unit level: ". 2 . ." is a
    /// level 2 unit in the second of four slots.
    /// </summary>
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() is IHasUnitLevel unit ? $"{unit.GetUnitLevel()}" : "."));

    void GoToReef()
    {
        EventManager.RefreshEventSkin(Reef.Event);
        Change(Reef.Event.Value.GameModeDefinition);
        // Suspended unit boxes cannot fill slots that a test expects to be empty.
        Mode.UnitBoxManager.Suspend();
    }

    [Fact]
    public void In_an_event_without_a_road_a_unit_also_earns_while_it_is_dragged()
    {
        Start();
        GoToReef();
        Buy();
        Tap(Slots[0].Object);
        Until(() => SceneObject.FindFirst<EarningUnit>() != null);
        var laps = SceneObject.FindAll<EarningUnit>().Single();
        // The drag lasts exactly one loop. Starting at 0.8 to 0.9 of a loop, well away from its
        // end, makes sure that the unit is paid once during the drag and not twice or not at all.
        Until(() => laps.CurrentPosition is > 0.8f and < 0.9f);
        double before = Shells;
        Drag(Slots[0].Object, Slots[3].Object, laps.SecPerLoop);
        Assert.Equal(before + laps.SecPerLoop * Mode.Economy.GetUnitEarnings(1), Shells, tolerance: 1e-3);
        Assert.Equal(". . . 1", Board);
    }

    /// <summary>The merge must work even if the remote flag that tolerates inaccurate drops is off.</summary>
    [Theory]
    [InlineData(1, ". 2 . .")]
    [InlineData(3, "3 1 . .")]
    public void A_unit_that_is_dropped_right_next_to_another_unit_merges_with_that_unit_if_both_are_equal(int level, string expected)
    {
        const float distance = 15;
        WriteRemoteValues("""{"allow_merge_tolerance_assist": false}""");
        Start();
        GoToReef();
        Mode.SlotContentManager.AddUnitToSlot(level, Slots[0]);
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[1]);
        Advance(1);
        var neighbour = AreaOf(Slots[1].Object);
        // The drop point lies 15 units to the right of the neighbour, outside its area. Two units
        // of level 1 still become one of level 2, while a level 3 unit returns to its slot.
        Drag(MiddleOf(Slots[0].Object), () => new Vector2(neighbour.Right + distance, neighbour.Centre.Y));
        Assert.Equal(expected, Board);
    }

    [Fact]
    public void In_an_event_without_a_road_neither_level_rewards_nor_the_help_hand_refer_to_a_road()
    {
        Start();
        Assert.Contains("+1", GetRewardTexts());
        GoToReef();
        Assert.DoesNotContain("+1", GetRewardTexts());
        // Without shells, the hand has no reason to point at the buy button.
        Currency.Instance!.SetCurrency(new(CurrencyID.EventCoins, 0));
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = 1 }, Slots[1]);
        Assert.False(FollowHand(seconds: 4));

        static List<string> GetRewardTexts()
        {
            var rewards = new List<LevelUpRewardDisplay>();
            // The pop-up is not open, so its displays are searched even if inactive. Initialize
            // then decides which of them are active for level 4 in the given mode, and the others
            // are left out.
            SceneObject.FindFirst<LevelUpPopUp>()!.Object.GetComponentsWithChildren(rewards, inactive: true);
            foreach (var reward in rewards) reward.Initialize(4, Mode);
            return [.. rewards.Where(reward => reward.Object.Active).Select(reward => reward.GetInChildren<Label>(inactive: true)!.Text)];
        }
    }

    [Fact]
    public void The_tutorial_about_events_without_a_road_appears_only_at_the_first_visit_to_such_an_event()
    {
        Start();
        var tutorials = AGame.Service<ITutorialsManager>()!;
        // Clearing the flag makes this the first visit as far as the tutorial can tell.
        tutorials.SetTutorialFlagCompleted(NoRoadTutorial.NoRoadTutorialFlag, false);
        GoToReef();
        Until(() => tutorials.IsTutorialActive);
        Advance(2);
        Pointer.Feed(Screen.Size / 2, isDown: true);
        // A frame between press and release lets the game notice the tap that ends the tutorial.
        Frame();
        Pointer.Feed(Screen.Size / 2, isDown: false);
        Until(() => !tutorials.IsTutorialActive);
        Change(GameMode.Main!);
        GoToReef();
        Advance(2);
        Assert.False(tutorials.IsTutorialActive);
    }

    [Fact]
    public void An_event_keeps_its_units_and_earnings_when_its_road_is_switched_off_remotely()
    {
        Start();
        GoToFriends();
        // Setting IsEarning sends the unit onto the track, which the type checked next confirms.
        Mode.SlotContentManager.AddUnitToSlot(2, Slots[1])!.IsEarning = true;
        Assert.IsType<AnimalUnitOnTrack>(SceneObject.FindFirst<EarningUnit>());
        Advance(1);
        // The flag is written before the restart, so the next start already runs without the track
        // and has to load a save made with one.
        WriteRemoteValues("""{"disable_track_interaction": true}""");
        Restart();
        Start();
        GoToFriends();
        Assert.Equal(". 2 . .", Board);
        Assert.IsType<DummyEarningArea>(Mode.EarningArea);
        // A quest to fill the track could not be completed without a track, so none may be on
        // offer.
        Assert.All(Assets.All<QuestFillTrackDefinition>(), quest => Assert.False(quest.IsViable()));
        double before = Shells;
        Advance(8);
        Assert.True(Shells > before);

        void GoToFriends()
        {
            EventManager.RefreshEventSkin(OldFriends.Event);
            Change(OldFriends.Event.Value.GameModeDefinition);
            Mode.UnitBoxManager.Suspend();
        }
    }
}
