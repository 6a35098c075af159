using System.Numerics;

namespace Tests;

/// <summary>Somebody in a hurry, from the first minute on. He presses what he saw a moment before.</summary>
public class HastyPlayerTests : TutorialTest
{
    const double Reaction = 0.3, Pause = 0.2, QuarterOfAnHour = 900;

    readonly List<string> _taken = [];
    int _clicks;

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void What_opens_by_itself_takes_no_click_that_was_meant_for_something_else(int seed)
    {
        var random = new Random(seed);
        StartForTheFirstTime();
        Button.AnyClicked += () => _clicks++;
        for (double end = Run.Clock.UnscaledNow + QuarterOfAnHour; Run.Clock.UnscaledNow < end; Advance(Pause))
        {
            if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0 && random.Next(3) > 0)
            {
                Press(Key.Escape);
                Advance(Reaction); // he sees it go
            }
            var pair = random.Next(4) == 0 ? null : FindPair();
            if (pair != null) Drag(MiddleOf(pair[0].Object), () => MiddleOf(pair[1].Object));
            else if (random.Next(4) == 0 || !FollowHand()) Click(Seen(), random);
        }
        Assert.True(_taken.Count == 0, string.Join('\n', _taken));
        Assert.InRange(Mode.Economy.LifetimeLastUnitLevelDiscovered, 6, 20);
    }

    static SlotController[]? FindPair() => Slots.Where(slot => slot.Content is SlotUnitController { IsOnTrack: false })
        .GroupBy(slot => ((IHasUnitLevel)slot.Content!).GetUnitLevel()).FirstOrDefault(equals => equals.Count() > 1)?.Take(2).ToArray();

    static Button[] Seen() => [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed && button.Get<QuitGameButton>() == null
        && new Area(0, 0, Screen.Width, Screen.Height).Contains(PlaceOf(button)))];

    static Vector2 PlaceOf(Button button) => AreaOf(button.Object).Centre;

    void Click(Button[] seen, Random random)
    {
        if (seen.Length == 0) return;
        var wanted = seen[random.Next(seen.Length)];
        var position = PlaceOf(wanted);
        Point(isDown: false);
        if (!Pointer.IsOver(wanted.Object)) return; // something lies over it already
        Advance(Reaction);
        Point(isDown: false);
        // A lesson hands the click on to the button that it lights up.
        string? other = Pointer.IsOver(wanted.Object) || Pointer.Hit is { Name: "ButtonHelper" } ? null : Pointer.Hit?.Path;
        int before = _clicks;
        Point(isDown: true);
        Point(isDown: false);
        if (other != null && _clicks > before) _taken.Add($"{Run.Clock.UnscaledNow:0}: {other} took the click for {wanted.Object.Path}");

        void Point(bool isDown)
        {
            Pointer.Feed(position, isDown);
            Frame(seconds: 1 / 60f);
        }
    }
}
