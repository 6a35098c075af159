/*
 * Checks objects that follow a path of points, and fish that turn with their shoal. Each test puts
 * the points and the moving object into the active scene, advances the game by frames of 0.1
 * seconds and compares the position with the distance that speed and time allow. DIRECTION_CHANGE
 * reports the difference between two points, not a unit vector.
 */
namespace Tests;

public class ShoalTests : GameTest
{
    static SceneObject Point(float x, float y) => new("point", Rect.Centre(0, 0, x, y));

    [Theory]
    [InlineData(false, false, "10,0 10,0 0,10", 10, 10)]
    [InlineData(true, false, "10,0 0,10", 10, 10)]
    [InlineData(true, true, "10,0 0,10 -10,-10 10,0", 5, 0)]
    public void An_object_that_moves_from_point_to_point_reports_each_new_direction(bool isSetThere, bool loops, string directions, float x, float y)
    {
        SceneObject[] way = [Point(0, 0), Point(10, 0)];
        var move = new PointsMove { Positions = way, Speed = 10, FirstPositionSet = isSetThere, Loop = loops };
        move.AddPosition(new(10, 10, 0));
        move.DIRECTION_CHANGE += direction => Log.Add($"{direction.X:0},{direction.Y:0}");
        Scenes.Active.Add(new SceneObject("sea") { way[0], way[1], new SceneObject("walker", Rect.Centre(0, 0, -10)) { move } });
        // At 1 unit per frame the looping case covers 39 units: 10 + 10 + 14.14 for one lap and
        // 4.86 of the first side, so x rounds to 5. The other cases need at most 30 units and then
        // rest at the last point.
        Frame(loops ? 39 : 40);
        Assert.Equal((directions, x, y), (TakeLog(), MathF.Round(move.Object.Position.X), MathF.Round(move.Object.Position.Y)));
    }

    /// <summary>The object moves for 0.1 seconds along a square with sides of 10 units.</summary>
    /// <param name="turns">The object is stopped after this many changes of direction. The start of its movement counts as the first
    /// one.</param>
    [Theory]
    [InlineData(4, 250, false, 9, 5, 10)]
    [InlineData(4, 1e9f, false, 9, 0, 10)]
    [InlineData(4, 450, true, 9, 5, 0)]
    [InlineData(4, 1250, true, 9, 5, 0)]
    [InlineData(4, float.PositiveInfinity, true, 99, 0, 0)]
    [InlineData(4, 450, true, 3, 10, 10)]
    [InlineData(1, 250, true, 9, 0, 0)]
    public void A_fast_object_can_pass_many_points_of_its_path_in_one_frame(int points, float speed, bool loops, int turns, float x, float y)
    {
        SceneObject[] way = [Point(0, 0), Point(10, 0), Point(10, 10), Point(0, 10)];
        var move = new PointsMove { Positions = way[..points], Speed = speed, FirstPositionSet = true, Loop = loops };
        // A speed of 1250 covers 125 units, which is three laps of 40 and 5 more. If every corner
        // were reported, the ninth change would stop the object at (0, 0), so the expected (5, 0)
        // requires whole laps to be skipped.
        move.DIRECTION_CHANGE += _ => move.Enabled = --turns > 0;
        Scenes.Active.Add(new SceneObject("sea") { way[0], way[1], way[2], way[3], new SceneObject("walker") { move } });
        Frame();
        Assert.Equal(0, System.Numerics.Vector3.Distance(new(x, y, 0), move.Object.Position), 1e-3f);
    }

    [Fact]
    public void Fish_face_the_direction_in_which_they_swim_but_are_never_upside_down()
    {
        SceneObject[] way = [Point(0, 0), Point(100, 0), Point(100, 100), Point(0, 100)];
        SceneObject fish = new("fish", Rect.Centre(10, 10, 20)), shoal = new("shoal")
        {
            new PointsMove { Positions = way, Speed = 50, Loop = true, FirstPositionSet = true }, new Shoal { Fish = [fish] }, fish,
        };
        Scenes.Active.Add(new SceneObject("sea") { way[0], way[1], way[2], way[3], shoal });
        Frame(15);
        // Each further 20 frames cover 100 units, one side's length. Swimming left mirrors the X
        // scale without a tilt, and swimming straight up or down tilts the fish by only 50
        // degrees.
        foreach (var (x, y, side, tilt) in new[] { (75, 0, 1, 0), (100, 75, 1, 50), (25, 100, -1, 0), (0, 25, 1, -50), (75, 0, 1, 0) })
        {
            Assert.InRange(System.Numerics.Vector3.Distance(new(x, y, 0), shoal.Position), 0, 3);
            Assert.Equal(side, fish.LocalScale.X, 0.1f);
            float turn = Angles.Of(fish.Rotation).Z;
            Assert.Equal(tilt, turn > 180 ? turn - 360 : turn, 3f);
            Frame(20);
        }
    }
}
