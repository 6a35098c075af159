/*
 * Checks the vector helpers with small whole numbers that can be recalculated by hand. The tests
 * cover replacing, adding, multiplying and clamping components, projecting points onto lines, and
 * testing whether a point is in a triangle.
 */
using System.Numerics;

namespace Tests;

public class VectorTests
{
    [Fact]
    public void Vector_helpers_change_only_the_components_in_their_names()
    {
        Vector3 v = new(1, 2, 3);
        Assert.Equal(
            [new(2, 2, 5), new(1, 3, 5), new(2, 4, 3), new(4, 2, 15), new(1, 8, 15), new(4, 10, 3)],
            [v.WithAddXZ(1, 2), v.WithAddYZ(1, 2), v.WithAddXY(1, 2), v.WithMultXZ(4, 5), v.WithMultYZ(4, 5), v.WithMultXY(4, 5)]);
        Assert.Equal([new(9, 2, 8), new(1, 9, 8), new(9, 8, 3)], [v.WithXZ(9, 8), v.WithYZ(9, 8), v.WithXY(9, 8)]);
        // The letters set the order of the result: zx of (1, 2, 3) is (3, 1).
        Assert.Equal([new(3, 1), new(3, 2), new(2, 1)], [v.zx, v.zy, v.yx]);
        Assert.Equal(new(0, 0.5f, 1), new Vector3(-1, 0.5f, 2).ClampAll(new Vector2(0, 1)));
        // The limits are given as a pair for X and then a pair for Z: 1 is clamped to -1..0 and 3
        // to 4..5, while Y is untouched.
        Assert.Equal(new(0, 2, 4), v.ClampXZ(-1, 0, 4, 5));
        Assert.Equal(1, new Vector3(-3, 2, -1).MinAbsComponent);
    }

    [Fact]
    public void A_point_is_projected_onto_an_axis_or_another_line()
    {
        // The vector before the call is the axis through the origin, and its length of 2 does not
        // affect the result.
        Assert.Equal(new(0, 4, 0), new Vector3(0, 2, 0).NearestPointOnAxis(new(3, 4, 5)));
        Assert.Equal(new(1, 4, 1), new Vector3(0, 2, 0).NearestPointOnLine(new(3, 4, 5), new(1, 1, 1)));
        // The dot product 12 divided by the squared length 18 is 2/3, and 2/3 of (3, 3) is (2, 2).
        Assert.Equal(new(2, 2), new Vector2(4, 0).ProjectOn(new(3, 3)));
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(2, 2, true)]
    [InlineData(0, 2, true)]
    [InlineData(2, 0, true)]
    [InlineData(4, 0, true)]
    [InlineData(5, 0, false)]
    [InlineData(3, 2, false)]
    [InlineData(-1, 1, false)]
    [InlineData(1, -1, false)]
    public void PointInTriangle2D_includes_the_edges_and_accepts_corners_in_any_order(float x, float y, bool isInside)
    {
        // The slanted edge is x + y = 4, so (2, 2) lies on it and (3, 2) lies outside. Swapping b
        // and c reverses the direction in which the corners are listed.
        Vector2 point = new(x, y), a = new(0, 0), b = new(4, 0), c = new(0, 4);
        Assert.Equal((isInside, isInside), (point.PointInTriangle2D(a, b, c), point.PointInTriangle2D(a, c, b)));
    }
}
