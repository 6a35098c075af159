namespace Content;

/// <summary>Animations that many parts of the user interface use.</summary>
public static class Motion
{
    /// <summary>Creates an animator that plays a clip each time its object is activated. The clip repeats if it is a loop.</summary>
    public static Animator Play(Clip clip) => new Animator().With(new State("Always", clip));

    /// <summary>Creates an animator that lets an object spring to its full size each time it is activated, as windows do.</summary>
    public static Animator Spring(SceneObject sceneObject) => Play(new Clip(0.28f).Move(sceneObject.SetScale, 0.85f, 1, ease: Eases.OutBack));

    public static void SetScale(this SceneObject sceneObject, float scale) => sceneObject.LocalScale = new(scale);
    public static void SetX(this SceneObject sceneObject, float x) => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { X = x };
    public static void SetY(this SceneObject sceneObject, float y) => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { Y = y };

    /// <param name="degrees">The new angle, anticlockwise.</param>
    public static SceneObject SetAngle(this SceneObject sceneObject, float degrees)
    {
        sceneObject.LocalAngles = new(0, 0, degrees);
        return sceneObject;
    }

    /// <summary>
    /// Creates an animator that turns an object clockwise, such as the rays behind a prize. A full turn takes 30 seconds.
    /// </summary>
    public static Animator TurnSlowly(SceneObject sceneObject) =>
        Play(new Clip(30, loop: true).Move(angle => sceneObject.LocalAngles = new(0, 0, angle), 0, -360));

    /// <summary>Lets an object grow from nothing to the scale <paramref name="beyond"/>, and shrink to its normal size.</summary>
    public static Clip Pop(this Clip clip, SceneObject sceneObject, float beyond, float start, float end) =>
        clip.Pop(sceneObject.SetScale, beyond, start, end);

    public static Clip Pop(this Clip clip, Action<float> setScale, float beyond, float start, float end)
    {
        const float peak = 0.6f;
        return clip.Move(setScale, 0, 1, start, end, way => way < peak
            ? beyond * Eases.OutQuad(way / peak)
            : beyond + (1 - beyond) * Eases.InOutQuad((way - peak) / (1 - peak)));
    }

    /// <summary>Lets an object grow by a fraction of its size, and shrink back to its normal size.</summary>
    public static Clip Pulse(this Clip clip, SceneObject sceneObject, float growth, float start, float end)
    {
        float middle = (start + end) / 2;
        return clip.Move(sceneObject.SetScale, 1, 1 + growth, start, middle, Eases.OutQuad)
            .Move(sceneObject.SetScale, 1 + growth, 1, middle, end, Eases.InQuad);
    }

    /// <summary>Shakes an object by turning it to the left and right for the given time, from the beginning of the clip.</summary>
    public static Clip Shake(this Clip clip, Action<float> turn, float seconds)
    {
        const int times = 8;
        const float tilt = 4;
        for (int i = 0; i < times; i++)
            clip.Move(turn, i % 2 == 0 ? -tilt : tilt, i % 2 == 0 ? tilt : -tilt, i * seconds / times, (i + 1) * seconds / times);
        return clip.Move(turn, 0, 0, seconds);
    }

    /// <summary>Lets an object jump up from the ground and land again, by changing its vertical position.</summary>
    public static Clip Hop(this Clip clip, Action<float> setY, float ground, float height, float start, float end)
    {
        float top = (start + end) / 2;
        return clip.Move(setY, ground, ground + height, start, top, Eases.OutQuad)
            .Move(setY, ground + height, ground, top, end, Eases.InQuad);
    }

    /// <summary>Moves a value smoothly through several keyframes.</summary>
    /// <param name="times">The times of the keyframes, in seconds.</param>
    public static Clip Keys(this Clip clip, Action<float> set, float[] times, params float[] values)
    {
        var curve = new Curve([.. times.Select((time, i) => new CurveKey(time, values[i], Slope(i), Slope(i)))]);
        return clip.Move(time => set(curve.At(time)), 0, clip.Length);

        // Returns the slope of the curve at a key. The slope is 0 at turning points, and at both ends of a clip that does not loop. In a
        // loop, the first and the last key have the same slope.
        float Slope(int i)
        {
            int last = values.Length - 1;
            bool isEnd = i == 0 || i == last;
            if (isEnd && !clip.Loops) return 0;
            var (before, after) = isEnd ? (last - 1, 1) : (i - 1, i + 1);
            float come = values[i == 0 ? last : i] - values[before], go = values[after] - values[i == last ? 0 : i];
            return come * go <= 0 ? 0 : (come + go) / (times[i == 0 ? last : i] - times[before] + times[after] - times[i == last ? 0 : i]);
        }
    }

    /// <summary>
    /// Moves a value once from 0 to <paramref name="reach"/>, then to its negative, and back to 0. This takes the whole clip.
    /// </summary>
    public static Clip Swing(this Clip clip, Action<float> set, float reach)
    {
        float quarter = clip.Length / 4;
        return clip.Move(set, 0, reach, 0, quarter, Eases.OutSine)
            .Move(set, reach, -reach, quarter, 3 * quarter, Eases.InOutSine)
            .Move(set, -reach, 0, 3 * quarter, ease: Eases.InSine);
    }
}
