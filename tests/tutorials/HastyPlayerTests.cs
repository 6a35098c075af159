/*
 * Plays a quarter of an hour of game time with random but repeatable choices, and records each
 * click that lands on something other than the button it was meant for. The player picks a button,
 * waits for his reaction time and then clicks the old position, whatever lies there by then.
 * Merging cars and following the hand keep the game going, so that windows and banners do open.
 */
using System.Numerics;

namespace Tests;

/// <summary>Simulates a new player in a hurry, who clicks on buttons that were visible a moment before.</summary>
public class HastyPlayerTests : TutorialTest
{
    const double Reaction = 0.3, Pause = 0.2, QuarterOfAnHour = 900;

    readonly List<string> _stolenClicks = [];
    int _clicks;

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void A_window_or_banner_that_opens_by_itself_never_receives_a_click_that_was_meant_for_another_button(int seed)
    {
        var random = new Random(seed);
        StartForTheFirstTime();
        Button.AnyClicked += () => _clicks++;
        for (double end = Run.Clock.UnscaledNow + QuarterOfAnHour; Run.Clock.UnscaledNow < end; Advance(Pause))
        {
            // With a window open, he closes it in two of three rounds; otherwise he plays on with
            // it there.
            if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0 && random.Next(3) > 0)
            {
                Press(Key.Escape);
                Advance(Reaction); // until the player has seen the window close
            }
            var pair = random.Next(4) == 0 ? null : FindPair();
            if (pair != null) Drag(MiddleOf(pair[0].Object), () => MiddleOf(pair[1].Object));
            else if (random.Next(4) == 0 || !FollowHand()) Click(GetVisibleButtons(), random);
        }
        Assert.True(_stolenClicks.Count == 0, string.Join('\n', _stolenClicks));
        // Shows that he really got ahead; a player who is stuck would have no clicks stolen
        // either.
        Assert.InRange(Mode.Economy.LifetimeLastUnitLevelDiscovered, 6, 20);
    }

    /// <summary>
    /// Two cars of the same level that are not on the track, or null if there are none.
    /// </summary>
    static SlotController[]? FindPair() => Slots.Where(slot => slot.Content is SlotUnitController { IsOnTrack: false })
        .GroupBy(slot => ((IHasUnitLevel)slot.Content!).GetUnitLevel()).FirstOrDefault(equals => equals.Count() > 1)?.Take(2).ToArray();

    /// <summary>
    /// Without the button that quits, which would end the game, and without those whose centre is
    /// off the screen.
    /// </summary>
    static Button[] GetVisibleButtons() => [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed && button.Get<QuitGameButton>() == null
        && new Area(0, 0, Screen.Width, Screen.Height).Contains(GetCentre(button)))];

    static Vector2 GetCentre(Button button) => AreaOf(button.Object).Centre;

    void Click(Button[] buttons, Random random)
    {
        if (buttons.Length == 0) return;
        var wanted = buttons[random.Next(buttons.Length)];
        var position = GetCentre(wanted);
        Point(isDown: false);
        if (!Pointer.IsOver(wanted.Object)) return; // something already covers the button
        Advance(Reaction);
        Point(isDown: false);
        // In a tutorial, the button may be covered by the ButtonHelper, which passes the click on to the button.
        string? other = Pointer.IsOver(wanted.Object) || Pointer.Hit is { Name: "ButtonHelper" } ? null : Pointer.Hit?.Path;
        int before = _clicks;
        Point(isDown: true);
        Point(isDown: false);
        // A click on something that is no button does no harm, so it counts only if some button
        // was clicked.
        if (other != null && _clicks > before) _stolenClicks.Add($"{Run.Clock.UnscaledNow:0}: {other} took the click for {wanted.Object.Path}");

        void Point(bool isDown)
        {
            Pointer.Feed(position, isDown);
            Frame(seconds: 1 / 60f);
        }
    }
}
