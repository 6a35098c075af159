/*
 * Checks the balloons of the air show event, which pay once when tapped and can pay again after
 * their section of the scenery has been reused. Enter selects the event skin and then changes to
 * its mode, and the test does this twice to show that leaving the mode does not renew a balloon.
 */
namespace Tests;

public class AirShowTests : WholeGameTest
{
    static double Badges => Currency.Instance!.GetCurrency(CurrencyID.EventCoins);

    [Fact]
    public void A_tapped_balloon_pays_one_to_two_minutes_of_earnings_but_pays_again_only_after_it_has_left_the_screen()
    {
        Start();
        Enter();
        Mode.SlotContentManager.AddUnitToSlot(3, Slots[0]);
        // Earnings per second of the level 3 unit just added, times 60. The payment must lie
        // between one and two of these minutes.
        double minute = 60 * Mode.Economy.GetUnitEarnings(3), before = Badges;
        var balloon = SceneObject.FindFirst<ClickableBonus>()!;
        balloon.Section.SetRightEdgePosition(-600);
        Tap(balloon);
        Assert.InRange(Badges - before, minute, 2 * minute);

        before = Badges;
        balloon.Button.Press();
        Change(GameMode.Main!);
        Enter();
        // The same object is still in use after the change of mode, so the next press meets a
        // balloon that has already paid.
        Assert.Same(balloon, SceneObject.FindFirst<ClickableBonus>());
        balloon.Button.Press();
        Assert.Equal(before, Badges);

        // moves the balloons beyond the right edge of the screen, so that their sections of the scenery are used again
        foreach (var bonus in SceneObject.FindAll<ClickableBonus>()) bonus.Section.SetRightEdgePosition(1000);
        Frame();
        balloon.Section.SetRightEdgePosition(-600);
        Tap(balloon);
        Assert.InRange(Badges - before, minute, 2 * minute);
    }

    void Enter()
    {
        // The skin of the event is set before the change to the mode that belongs to it.
        EventManager.RefreshEventSkin(AirShow.Event);
        Change(AirShow.Event.Value.GameModeDefinition);
    }
}
