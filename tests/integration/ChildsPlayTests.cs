using System.Numerics;

namespace Tests;

/// <summary>A child with the mouse: wherever it presses, drags and lets go, nothing is lost and nothing sticks.</summary>
public class ChildsPlayTests : WholeGameTest
{
    /// <summary>On the island. Those in windows come on top.</summary>
    const int Moves = 5000;

    Vector2 _pointer;

    [Theory, InlineData(1), InlineData(2)]
    public void Anything_may_be_pressed_at_any_time(int seed)
    {
        var random = new Random(seed);
        WriteRemoteValues("""{"start_coins": 500000, "free_unit_box_frequency": 4}""");
        Start();
        for (int move = 0; move < Moves;)
        {
            bool isOnIsland = UnitorGame.WindowMgr!.OpenedWindows.Count == 0;
            if (isOnIsland) move++;
            Button[] buttons = [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed)];
            if (buttons.Length > 0 && random.Next(isOnIsland ? 6 : 2) == 0)
            {
                Move(_pointer, isDown: false);
                Move(PlaceOf(buttons[random.Next(buttons.Length)]), isDown: true);
                Move(_pointer, isDown: false);
            }
            else
            {
                var anywhere = new Vector2(random.Next(-200, 920), random.Next(-200, 1480));
                var target = random.Next(5) == 0 ? anywhere : PlaceOf(Slots[random.Next(Slots.Count)]);
                Move(target, isDown: random.Next(3) > 0, steps: random.Next(1, 8));
            }
            AssertConsistent();
        }
        Move(_pointer, isDown: false);
        Until(() => (SlotDragEvents.CurrentlyDraggedSlot, SlotDragEvents.IsActualDragInProgress) == (null, false)); // the automatic hand may hold one
        Assert.True(Mode.Economy.GetPlayerLevel() > 5, "It got nowhere.");
    }

    void Move(Vector2 target, bool isDown, int steps = 1)
    {
        var start = _pointer;
        for (int i = 1; i <= steps; i++)
        {
            _pointer = Vector2.Lerp(start, target, (float)i / steps);
            Pointer.Feed(_pointer, isDown);
            Advance(0.02);
        }
    }
}
