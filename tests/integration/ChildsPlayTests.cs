using System.Numerics;

namespace Tests;

/// <summary>Clicks and drags at random, like a child with the mouse, and checks that the board stays consistent.</summary>
public class ChildsPlayTests : WholeGameTest
{
    /// <summary>The number of random moves on the board. Moves while a window is open are not counted.</summary>
    const int Moves = 5000;

    Vector2 _pointer;

    [Theory, InlineData(1), InlineData(2)]
    public void Random_clicks_and_drags_neither_damage_the_board_nor_block_the_game(int seed)
    {
        var random = new Random(seed);
        WriteRemoteValues("""{"start_coins": 500000, "free_unit_box_frequency": 4}""");
        Start();
        for (int move = 0; move < Moves;)
        {
            bool isOnBoard = UnitorGame.WindowMgr!.OpenedWindows.Count == 0;
            if (isOnBoard) move++;
            Button[] buttons = [.. SceneObject.FindAll<Button>().Where(button => button.CanBePressed)];
            if (buttons.Length > 0 && random.Next(isOnBoard ? 6 : 2) == 0)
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
        // auto-merge may still be dragging a car
        Until(() => (SlotDragEvents.CurrentlyDraggedSlot, SlotDragEvents.IsActualDragInProgress) == (null, false));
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
