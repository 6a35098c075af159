/*
 * Tests that key changes fed before a frame are spread over the following frames, and when a held
 * key repeats.
 */
namespace Tests;

public class KeyTests : GameTest
{
    [Fact]
    public void A_key_tapped_within_one_frame_is_released_in_the_next_and_a_held_key_repeats()
    {
        // Logs one entry per frame: v pressed, ^ released, _ down, ! typed.
        void LogKey()
        {
            Frame();
            string change = Keys.WentDown(Key.Left) ? "v" : Keys.WentUp(Key.Left) ? "^" : "";
            Log.Add(change + (Keys.IsDown(Key.Left) ? "_" : "") + (Keys.IsTyped(Key.Left) ? "!" : ""));
        }

        foreach (bool isDown in new[] { true, false, true }) Keys.Feed(Key.Left, isDown);
        for (int i = 0; i < 8; i++) LogKey();
        Keys.Feed(Key.Left, false);
        LogKey();
        // The key pressed in the third frame repeats from the seventh frame on.
        Assert.Equal("v_! ^ v_! _ _ _ _! _! ^", TakeLog());
    }
}
