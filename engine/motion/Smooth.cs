using System.Numerics;

namespace Engine;

/// <summary>Lets a value follow a goal quickly and smoothly, without swinging around a goal that stands still.</summary>
public static class Smooth
{
    /// <param name="value">The current position.</param>
    /// <param name="goal">The position to reach.</param>
    /// <param name="velocity">The current velocity. The caller has to keep it until the next call.</param>
    /// <param name="lag">How many seconds the value stays behind a goal that moves at a constant speed.</param>
    /// <param name="seconds">The time since the last call.</param>
    public static Vector2 Follow(Vector2 value, Vector2 goal, ref Vector2 velocity, float lag, float seconds)
    {
        if (lag <= 0)
        {
            velocity = Vector2.Zero;
            return goal;
        }
        float stiffness = 2 / lag, fading = MathF.Exp(-stiffness * seconds);
        var way = value - goal;
        var push = (velocity + way * stiffness) * seconds;
        velocity = (velocity - push * stiffness) * fading;
        return goal + (way + push) * fading;
    }
}
