namespace Tests;

/// <summary>Somebody who has never seen the game does only what the hand shows, and taps celebrations away.</summary>
public class HelpedPlayerTests : WholeGameTest
{
    static string Everything => string.Join(' ',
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
    public void A_remote_value_gives_the_player_more_time_to_think(string settings, double seconds)
    {
        WriteRemoteValues($$"""{"help_hand_config": {{settings}}}""");
        Start();
        Buy();
        double start = Run.Clock.UnscaledNow;
        var hand = Mode.HelpHandManager.HelpHand;
        Until(() => hand.IsRunning);
        Assert.Equal(seconds, Run.Clock.UnscaledNow - start, tolerance: 0.1);
    }

    /// <summary>Else the income would drop, and nothing would say why.</summary>
    [Fact]
    public void After_the_merge_button_the_hand_sends_the_new_unit_out_at_once()
    {
        Start();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2; // nothing is celebrated
        for (int i = 0; i < 2; i++) Mode.SlotContentManager.AddUnitToSlot(1, Slots[i])!.IsEarning = true;
        Tap(SceneObject.FindFirst<MergeButtonController>()!);
        double start = Run.Clock.UnscaledNow;
        Until(() => Slots.Any(slot => slot.Content is SlotUnitController { Level: 2 }) && Mode.HelpHandManager.HelpHand.IsRunning);
        Assert.InRange(Run.Clock.UnscaledNow - start, 0, 1.5);
    }

    [Fact]
    public void The_hand_leads_through_the_first_ten_minutes()
    {
        Start();
        for (double end = Run.Clock.UnscaledNow + 600; Run.Clock.UnscaledNow < end; Advance(0.3))
        {
            if (TapInterruptionAway()) continue;
            var (before, couldBuy) = (Everything, Mode.UnitInstantBuyController!.Button.Button.CanBePressed);
            bool isHelped = FollowHand(seconds: 5);
            Advance(0.2);
            if (TapInterruptionAway()) continue; // it has come between
            string after = Everything;
            if (!isHelped && Slots.FirstOrDefault(slot => slot.Content is not (null or SlotUnitController or UnitBoxController)) is { } present)
            {
                Tap(present.Object); // it asks for that by itself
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
