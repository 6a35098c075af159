using System.Numerics;

namespace Tests;

/// <summary>A world whose units earn where they are.</summary>
public class NoRoadTests : WholeGameTest
{
    static double Shells => Currency.Instance!.GetCurrency(CurrencyID.EventCoins);
    static string Board => string.Join(' ', Slots.Select(slot => slot.Content.OrNull() is IHasUnitLevel unit ? $"{unit.GetUnitLevel()}" : "."));

    void GoToReef()
    {
        EventManager.RefreshEventSkin(Reef.Event);
        Change(Reef.Event.Value.GameModeDefinition);
        Mode.UnitBoxManager.Suspend();
    }

    [Fact]
    public void A_unit_is_paid_also_while_it_is_dragged_about()
    {
        Start();
        GoToReef();
        Buy();
        Tap(Slots[0].Object);
        Until(() => SceneObject.FindFirst<EarningUnit>() != null);
        var laps = SceneObject.FindAll<EarningUnit>().Single();
        Until(() => laps.CurrentPosition is > 0.8f and < 0.9f);
        double before = Shells;
        Drag(Slots[0].Object, Slots[3].Object, laps.SecPerLoop);
        Assert.Equal(before + laps.SecPerLoop * Mode.Economy.GetUnitEarnings(1), Shells, tolerance: 1e-3);
        Assert.Equal(". . . 1", Board);
    }

    /// <summary>Also where nothing else helps the player to aim.</summary>
    [Theory]
    [InlineData(1, ". 2 . .")]
    [InlineData(3, "3 1 . .")]
    public void Who_drops_a_unit_beside_its_twin_means_the_twin(int level, string then)
    {
        const float beside = 15;
        WriteRemoteValues("""{"allow_merge_tolerance_assist": false}""");
        Start();
        GoToReef();
        Mode.SlotContentManager.AddUnitToSlot(level, Slots[0]);
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[1]);
        Advance(1);
        var twin = AreaOf(Slots[1].Object);
        Drag(MiddleOf(Slots[0].Object), () => new Vector2(twin.Right + beside, twin.Centre.Y));
        Assert.Equal(then, Board);
    }

    [Fact]
    public void Nobody_is_told_to_call_a_unit_home_and_no_level_promises_room_on_the_road()
    {
        Start();
        Assert.Contains("+1", Promised());
        GoToReef();
        Assert.DoesNotContain("+1", Promised());
        Currency.Instance!.SetCurrency(new(CurrencyID.EventCoins, 0));
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = 1 }, Slots[1]);
        Assert.False(FollowHand(seconds: 4));

        static List<string> Promised()
        {
            var rewards = new List<LevelUpRewardDisplay>();
            SceneObject.FindFirst<LevelUpPopUp>()!.Object.GetComponentsWithChildren(rewards, inactive: true);
            foreach (var reward in rewards) reward.Initialize(4, Mode);
            return [.. rewards.Where(reward => reward.Object.Active).Select(reward => reward.GetInChildren<Label>(inactive: true)!.Text)];
        }
    }

    [Fact]
    public void The_first_visit_brings_a_lesson()
    {
        Start();
        var tutorials = AGame.Service<ITutorialsManager>()!;
        tutorials.SetTutorialFlagCompleted(NoRoadTutorial.NoRoadTutorialFlag, false);
        GoToReef();
        Until(() => tutorials.IsTutorialActive);
        Advance(2);
        Pointer.Feed(Screen.Size / 2, isDown: true);
        Frame();
        Pointer.Feed(Screen.Size / 2, isDown: false);
        Until(() => !tutorials.IsTutorialActive);
        Change(GameMode.Main!);
        GoToReef();
        Advance(2);
        Assert.False(tutorials.IsTutorialActive);
    }

    [Fact]
    public void Old_friends_run_and_where_nobody_can_be_sent_out_they_rest_on_the_same_board()
    {
        Start();
        GoToFriends();
        Mode.SlotContentManager.AddUnitToSlot(2, Slots[1])!.IsEarning = true;
        Assert.IsType<AnimalUnitOnTrack>(SceneObject.FindFirst<EarningUnit>());
        Advance(1);
        WriteRemoteValues("""{"disable_track_interaction": true}""");
        Restart();
        Start();
        GoToFriends();
        Assert.Equal(". 2 . .", Board);
        Assert.IsType<DummyEarningArea>(Mode.EarningArea);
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
