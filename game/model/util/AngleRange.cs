namespace Game;

/// <summary>A part of the circle, in degrees. It may go across 0.</summary>
public readonly record struct AngleRange(float From, float To)
{
    /// <summary>Both ends belong to it.</summary>
    public bool Contains(float angle)
    {
        float from = To360Range(From), to = To360Range(To);
        angle = To360Range(angle);
        return from <= to ? from <= angle && angle <= to : angle >= from || angle <= to;
    }

    /// <summary>The same direction, from 0 to less than 360.</summary>
    public static float To360Range(float angle) => (angle % 360 + 360) % 360;
}
