using Engine;

namespace Content.Looks;

/// <summary>Recurring movements.</summary>
public static class Motion
{
    /// <summary>Plays a clip over and over.</summary>
    public static Animator Always(Clip clip) => new Animator().With(new State("Always", clip));

    /// <summary>To and fro once in the length of the clip, from the middle and back there.</summary>
    public static Clip Swing(this Clip clip, Action<float> set, float reach)
    {
        float quarter = clip.Length / 4;
        return clip.Move(set, 0, reach, 0, quarter, Eases.OutSine)
            .Move(set, reach, -reach, quarter, 3 * quarter, Eases.InOutSine)
            .Move(set, -reach, 0, 3 * quarter, ease: Eases.InSine);
    }
}
