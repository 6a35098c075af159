/*
 * Checks the length, positions and directions that a Spline returns for a distance along its path.
 * CreateRoad builds the closed track used by two of the tests; the third builds a short line and
 * then replaces one of its nodes.
 */
using System.Numerics;

namespace Tests;

public class SplineTests : GameTest
{
    /// <summary>
    /// Creates a closed road with straight sides and round corners. The node at which the road starts and ends has no Bézier handles.
    /// </summary>
    static Spline CreateRoad()
    {
        // The road runs clockwise from the middle of the right side. A node consists of its
        // position and the handle towards the next node. At the corners the handles are 110 long,
        // about 0.55 times the radius of 200, which brings a Bézier curve close to a quarter
        // circle.
        var road = new Spline();
        void Add(float x, float y, float toX, float toY) => road.Add(new(new(x, y, 0), new(toX, toY, 0)));
        Add(300, 0, 300, 0);
        Add(300, -200, 300, -310);
        Add(100, -400, -10, -400);
        Add(-100, -400, -210, -400);
        Add(-300, -200, -300, -90);
        Add(-300, 200, -300, 310);
        Add(-100, 400, 10, 400);
        Add(100, 400, 210, 400);
        Add(300, 200, 300, 90);
        Add(300, 0, 300, 0);
        return road;
    }

    [Fact]
    public void Increasing_the_argument_of_Spline_At_in_equal_steps_moves_the_returned_position_by_equal_distances_even_in_curves()
    {
        var road = CreateRoad();
        const int steps = 800;
        float step = road.Length / steps;
        var last = road.At(0).Position;
        for (int i = 1; i <= steps; i++)
        {
            var next = road.At(i * step).Position;
            // The distance is measured straight across, so in a curve it is slightly shorter than
            // the step along the road. Hence the wider tolerance below.
            Assert.InRange(Vector3.Distance(last, next), step * 0.99f, step * 1.001f);
            last = next;
        }
        Assert.Equal(0, Vector3.Distance(new(300, 0, 0), last), 0.01f);
    }

    [Theory]
    [InlineData(0.02f, 0, -1)]
    [InlineData(0.25f, -1, 0)]
    [InlineData(0.5f, 0, 1)]
    [InlineData(0.75f, 1, 0)]
    [InlineData(0.95f, 0, -1)]
    public void An_image_that_moves_along_a_spline_lies_flat_and_its_lower_edge_points_forwards(float fraction, float x, float y)
    {
        var road = CreateRoad();
        // The right-hand rotation is applied first: it lays the image flat before the orientation
        // of the road turns it.
        var turn = road.At(fraction * road.Length).Orientation * Angles.ToRotation(new(90, 0, 180));
        Assert.Equal(0, Vector3.Distance(new(x, y, 0), Vector3.Transform(-Vector3.UnitY, turn)), 0.01f);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitZ, Vector3.Transform(Vector3.UnitZ, turn)), 0.01f);
    }

    [Fact]
    public void Moving_a_control_point_of_a_spline_changes_the_path_of_the_spline()
    {
        var line = new Spline();
        line.Add(new(default, default));
        // A single node makes a path without length, and a distance beyond its end still gives the
        // position of the node.
        Assert.Equal((0, Vector3.Zero), (line.Length, line.At(5).Position));
        line.Add(new(new(10, 0, 0), new(10, 0, 0)));
        Assert.Equal(10, line.Length, 3);
        line[1] = new(new(0, 20, 0), new(0, 20, 0));
        // The line now points upwards and is 20 long. At counts distance: a Bézier parameter of 5
        // / 20 = 0.25 would give a height of about 3.1, because the line has no handles.
        Assert.Equal(5, line.At(5).Position.Y, 3);
    }
}
