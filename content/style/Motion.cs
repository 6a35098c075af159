namespace Content;

/// <summary>Recurring movements.</summary>
public static class Motion
{
    /// <summary>Plays a clip over and over.</summary>
    public static Animator Loop(Clip clip) => new Animator().With(new State("Always", clip));

    /// <summary>Plays a clip each time its object is switched on.</summary>
    public static Animator PlayOnEnable(Clip clip) => Loop(clip);

    /// <summary>Springs to its size each time it is switched on, as a window does.</summary>
    public static Animator Spring(SceneObject sceneObject) => PlayOnEnable(new Clip(0.28f).Move(sceneObject.SetScale, 0.85f, 1, ease: Eases.OutBack));

    public static void SetScale(this SceneObject sceneObject, float scale) => sceneObject.LocalScale = new(scale);
    public static void SetX(this SceneObject sceneObject, float x) => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { X = x };
    public static void SetY(this SceneObject sceneObject, float y) => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { Y = y };

    /// <param name="degrees">Anticlockwise.</param>
    public static SceneObject SetAngle(this SceneObject sceneObject, float degrees)
    {
        sceneObject.LocalAngles = new(0, 0, degrees);
        return sceneObject;
    }

    /// <summary>For rays behind a prize.</summary>
    public static Animator TurnSlowly(SceneObject sceneObject) =>
        Loop(new Clip(30, loop: true).Move(angle => sceneObject.LocalAngles = new(0, 0, angle), 0, -360));

    /// <summary>From nothing beyond its size and back to it.</summary>
    public static Clip Pop(this Clip clip, SceneObject sceneObject, float beyond, float start, float end) =>
        clip.Pop(sceneObject.SetScale, beyond, start, end);

    public static Clip Pop(this Clip clip, Action<float> setScale, float beyond, float start, float end)
    {
        const float peak = 0.6f;
        return clip.Move(setScale, 0, 1, start, end, way => way < peak
            ? beyond * Eases.OutQuad(way / peak)
            : beyond + (1 - beyond) * Eases.InOutQuad((way - peak) / (1 - peak)));
    }

    /// <summary>Swells and goes back.</summary>
    public static Clip Pulse(this Clip clip, SceneObject sceneObject, float growth, float start, float end)
    {
        float middle = (start + end) / 2;
        return clip.Move(sceneObject.SetScale, 1, 1 + growth, start, middle, Eases.OutQuad)
            .Move(sceneObject.SetScale, 1 + growth, 1, middle, end, Eases.InQuad);
    }

    /// <summary>As a box does from the beginning of the clip until it opens.</summary>
    public static Clip Shake(this Clip clip, Action<float> turn, float seconds)
    {
        const int times = 8;
        const float tilt = 4;
        for (int i = 0; i < times; i++)
            clip.Move(turn, i % 2 == 0 ? -tilt : tilt, i % 2 == 0 ? tilt : -tilt, i * seconds / times, (i + 1) * seconds / times);
        return clip.Move(turn, 0, 0, seconds);
    }

    /// <summary>Up from the ground and down again.</summary>
    public static Clip Hop(this Clip clip, Action<float> setY, float ground, float height, float start, float end)
    {
        float top = (start + end) / 2;
        return clip.Move(setY, ground, ground + height, start, top, Eases.OutQuad)
            .Move(setY, ground + height, ground, top, end, Eases.InQuad);
    }

    /// <summary>Leads a value softly through all of its keys.</summary>
    /// <param name="times">In seconds.</param>
    public static Clip Keys(this Clip clip, Action<float> set, float[] times, params float[] values)
    {
        var curve = new Curve([.. times.Select((time, i) => new CurveKey(time, values[i], Slope(i), Slope(i)))]);
        return clip.Move(time => set(curve.At(time)), 0, clip.Length);

        // At its turning points a value rests for a moment. The end of a loop is its beginning.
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

    /// <summary>To and fro once in the length of the clip, from the middle and back there.</summary>
    public static Clip Swing(this Clip clip, Action<float> set, float reach)
    {
        float quarter = clip.Length / 4;
        return clip.Move(set, 0, reach, 0, quarter, Eases.OutSine)
            .Move(set, reach, -reach, quarter, 3 * quarter, Eases.InOutSine)
            .Move(set, -reach, 0, 3 * quarter, ease: Eases.InSine);
    }
}
