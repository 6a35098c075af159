/*
 * Checks values that change over time: a Curve through key points, a Gradient with separate keys
 * for colour and opacity, and Smooth.Follow, which carries its velocity from call to call.
 */
using System.Numerics;

namespace Tests;

public class CurveTests
{
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 2)]
    [InlineData(0.5f, 3)]
    [InlineData(1, 4)]
    [InlineData(2, 5)]
    [InlineData(3, 6)]
    [InlineData(9, 6)]
    public void A_curve_runs_through_its_key_points_and_is_constant_before_the_first_and_after_the_last_key_point(float time, float value)
    {
        // The second segment rises from 4 to 6 in 2 units of time, a slope of 1 as at both its
        // ends, so time 2 gives 5.
        var curve = new Curve(new(0, 2), new(1, 4, SlopeOut: 1), new(3, 6, SlopeIn: 1)); // a smooth segment, then a straight one
        Assert.Equal(value, curve.At(time), 5);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0.5f, 1, 0.5f)]
    [InlineData(0.75f, 0.5f, 0.75f)]
    [InlineData(2, 0, 1)]
    public void The_colour_and_the_opacity_of_a_gradient_change_independently(float time, float red, float alpha)
    {
        // At 0.75 the colour is halfway from white to black, but the opacity is already 0.75.
        var gradient = new Gradient([(0.5f, Color.White), (1, Color.Black)], [(0, 0), (1, 1)]);
        Assert.Equal(new Color(red, red, red, alpha), gradient.At(time));
    }

    [Fact]
    public void A_value_that_smoothly_follows_a_moving_goal_lags_behind_and_stops_without_overshooting()
    {
        var (value, velocity, goal) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        for (int i = 0; i < 300; i++) value = Smooth.Follow(value, goal += new Vector2(1, 0), ref velocity, 0.2f, 0.01f);
        // The goal moves 1 per 0.01 s, so 100 per second, and a smoothing time of 0.2 s leaves the
        // value 20 behind.
        Assert.Equal(goal.X - 20, value.X, 0.6f);
        for (int i = 0; i < 300; i++)
        {
            value = Smooth.Follow(value, goal, ref velocity, 0.2f, 0.01f);
            Assert.True(value.X <= goal.X + 0.01f);
        }
        Assert.Equal(goal.X, value.X, 0.01f);
        Assert.Equal(new Vector2(5, 5), Smooth.Follow(default, new(5, 5), ref velocity, 0, 0.01f));
    }
}
