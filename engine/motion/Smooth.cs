using System.Numerics;

namespace Engine;

/// <summary>Following a goal that may move: quickly, and without ever swinging past one that stands still.</summary>
public static class Smooth
{
    /// <param name="value">Where it is now.</param>
    /// <param name="goal">Where it goes to.</param>
    /// <param name="velocity">Kept by the caller from frame to frame.</param>
    /// <param name="lag">How many seconds it trails behind a goal that moves evenly.</param>
    /// <param name="seconds">The time of this step.</param>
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
