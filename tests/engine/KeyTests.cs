namespace Tests;

public class KeyTests : GameTest
{
    [Fact]
    public void A_tap_within_one_frame_takes_two_and_a_held_key_is_typed_again()
    {
        void Look()
        {
            Frame();
            string change = Keys.WentDown(Key.Left) ? "v" : Keys.WentUp(Key.Left) ? "^" : "";
            Log.Add(change + (Keys.IsDown(Key.Left) ? "_" : "") + (Keys.IsTyped(Key.Left) ? "!" : ""));
        }

        foreach (bool isDown in new[] { true, false, true }) Keys.Feed(Key.Left, isDown);
        for (int i = 0; i < 8; i++) Look();
        Keys.Feed(Key.Left, false);
        Look();
        Assert.Equal("v_! ^ v_! _ _ _ _! _! ^", TakeLog());
    }
}
