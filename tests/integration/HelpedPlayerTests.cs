namespace Tests;

/// <summary>Tests when the help hand appears, and how far a new player gets by doing what the hand shows.</summary>
public class HelpedPlayerTests : WholeGameTest
{
    static string GameState => string.Join(' ',
    [
        $"{UnitorGame.WindowMgr!.OpenedWindows.Count}",
        $"{Mode.NextSlotPlaceholder!.CurrentInstance!.CurrentState}",
        .. Slots.Select(slot => slot.Content switch
        {
            SlotUnitController unit => $"{unit.Level}{unit.IsEarning}",
            UnitBoxController => "box",
            null => "",
            _ => "present",
        }),
    ]);

    [Theory]
    [InlineData("""{"Interval": 4}""", 4)]
    [InlineData("""{"PrestigeCooldown": 4}""", 2)]
    public void A_remote_setting_can_change_the_time_after_which_the_help_hand_appears(string settings, double seconds)
    {
        WriteRemoteValues($$"""{"help_hand_config": {{settings}}}""");
        Start();
        Buy();
        double start = Run.Clock.UnscaledNow;
        var hand = Mode.HelpHandManager.HelpHand;
        Until(() => hand.IsRunning);
        Assert.Equal(seconds, Run.Clock.UnscaledNow - start, tolerance: 0.1);
    }

    /// <summary>
    /// The new unit earns nothing until it is sent to the road. Without the help hand, the player would not know why the income has
    /// dropped.
    /// </summary>
    [Fact]
    public void After_the_merge_button_was_used_the_help_hand_immediately_shows_the_next_move()
    {
        Start();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2; // so that the new unit opens no window
        for (int i = 0; i < 2; i++) Mode.SlotContentManager.AddUnitToSlot(1, Slots[i])!.IsEarning = true;
        Tap(SceneObject.FindFirst<MergeButtonController>()!);
        double start = Run.Clock.UnscaledNow;
        Until(() => Slots.Any(slot => slot.Content is SlotUnitController { Level: 2 }) && Mode.HelpHandManager.HelpHand.IsRunning);
        Assert.InRange(Run.Clock.UnscaledNow - start, 0, 1.5);
    }

    [Fact]
    public void A_player_who_follows_the_help_hand_discovers_the_sixth_car_within_ten_minutes()
    {
        Start();
        for (double end = Run.Clock.UnscaledNow + 600; Run.Clock.UnscaledNow < end; Advance(0.3))
        {
            if (TapInterruptionAway()) continue;
            var (before, couldBuy) = (GameState, Mode.UnitInstantBuyController!.Button.Button.CanBePressed);
            bool isHelped = FollowHand(seconds: 5);
            Advance(0.2);
            if (TapInterruptionAway()) continue; // a pop-up has appeared, so the help hand is not checked this time
            string after = GameState;
            if (!isHelped && Slots.FirstOrDefault(slot => slot.Content is not (null or SlotUnitController or UnitBoxController)) is { } present)
            {
                Tap(present.Object); // the player must open presents without help, because the help hand does not point at them
                Advance(0.5);
                Press(Key.Escape);
                continue;
            }
            if (isHelped) Assert.True(after != before, $"The hand shows what cannot be done: {before}");
            else Assert.True(after != before || before.Contains("box") || !couldBuy, $"The hand rests: {before}");
        }
        Assert.True(Mode.Economy.CurrentLastUnitLevelDiscovered > 5);
    }
}
