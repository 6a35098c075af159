/*
 * Checks the tools for whoever works on the game: a button that brings the next car and a key that
 * speeds up time. ToolsTests starts the game with them, NoToolsTests without, where the same key
 * must do nothing.
 */
using Engine;
using Game.Tools;

namespace Tests;

/// <summary>What whoever works on the game has at hand.</summary>
public class ToolsTests() : WholeGameTest(hasTools: true)
{
    /// <summary>
    /// Single throws when no button or more than one has the name.
    /// </summary>
    static Button Find(string name) => SceneObject.All<Button>().Single(button => button.Object.Name == name);

    [Fact]
    public void One_click_makes_the_next_car_up_to_the_last()
    {
        Start();
        // The first car is there from the start, so the first click must bring level 2.
        for (int level = 2; level <= Mode.Definition.GetMaxUnitLevel(); level++)
        {
            Advance(0.4); // sooner it counts as the second half of a double click
            Tap(Find("NextCar"));
            Assert.Equal(level, Mode.Economy.CurrentLastUnitLevelDiscovered);
        }
        string board = Describe();
        // At the highest level one more click must leave the board as it was.
        Tap(Find("NextCar"));
        Assert.Equal(board, Describe());
        AssertInStep();

        static string Describe() => string.Join(' ', Places.Select(place => BoardTest.Describe(place.Data.Content)));
    }

    [Fact]
    public void Time_runs_while_the_space_key_is_held_and_heard()
    {
        Start();
        Assert.Equal(1, SpeedWith(held: false));
        Assert.Equal(5, SpeedWith(held: true));
        Run.Clock.Scale = 0; // somebody stops the game meanwhile
        Assert.Equal(0, SpeedWith(held: false));
        Assert.Equal(0, SpeedWith(held: true));
        // Letting go must bring back the 0 from before, not the usual 1.
        Assert.Equal(0, SpeedWith(held: false));

        float SpeedWith(bool held)
        {
            Keys.Feed(Key.Space, held);
            // Gives the fed key time to take effect before the scale is read.
            Frame(2);
            return Run.Clock.Scale;
        }
    }
}

public class NoToolsTests : WholeGameTest
{
    [Fact]
    public void A_player_has_no_tools()
    {
        Start();
        Keys.Feed(Key.Space, isDown: true);
        Frame(2);
        Assert.Equal(1, Run.Clock.Scale);
        Assert.DoesNotContain(SceneObject.All<Button>(), button => button.Object.GetUp<PlatformObjectDisabler>() != null);
    }
}
