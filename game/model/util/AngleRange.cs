namespace Game;

/// <summary>A range of angles in degrees. It can include 0, as from 350 to 10.</summary>
public readonly record struct AngleRange(float From, float To)
{
    /// <summary>Returns whether the angle is within the range, including both ends.</summary>
    public bool Contains(float angle)
    {
        float from = To360Range(From), to = To360Range(To);
        angle = To360Range(angle);
        return from <= to ? from <= angle && angle <= to : angle >= from || angle <= to;
    }

    /// <summary>Returns the same direction as an angle from 0 to less than 360 degrees.</summary>
    public static float To360Range(float angle) => (angle % 360 + 360) % 360;
}
