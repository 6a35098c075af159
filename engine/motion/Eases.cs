namespace Engine;

/// <summary>Converts the fraction of time that has passed into the fraction of a movement that is done.</summary>
public delegate float Ease(float t);

/// <summary>
/// The speed curves of movements. All except <see cref="Flash"/> go from 0 to 1. They also accept times slightly below 0 and above 1.
/// </summary>
public static class Eases
{
    public static readonly Ease Linear = t => t;
    public static readonly Ease InSine = t => 1 - MathF.Cos(t * MathF.PI / 2), OutSine = Out(InSine), InOutSine = InOut(InSine);
    public static readonly Ease InQuad = t => t * t, OutQuad = Out(InQuad), InOutQuad = InOut(InQuad);
    public static readonly Ease InCubic = t => t * t * t, OutCubic = Out(InCubic), InOutCubic = InOut(InCubic);
    public static readonly Ease InExpo = t => (MathF.Pow(2, 10 * t) - 1) / 1023, OutExpo = Out(InExpo), InOutExpo = InOut(InExpo);
    public static readonly Ease InBack = Back(Overshoot), OutBack = Out(InBack), InOutBack = InOut(Back(Overshoot * 1.525f));
    public static readonly Ease OutBounce = Bounce, InBounce = Out(OutBounce), InOutBounce = InOut(InBounce);

    const float Overshoot = 1.70158f;

    /// <summary>Returns an ease that moves back before it moves forward: by a tenth of the way if the overshoot is 1.70158.</summary>
    public static Ease Back(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>Returns the reverse of an ease: if the given one starts slowly, the result ends slowly.</summary>
    public static Ease Out(Ease ease) => t => 1 - ease(1 - t);

    /// <summary>Returns an ease that uses the given one for the first half of the way and its reverse for the second half.</summary>
    public static Ease InOut(Ease ease) => t => t < 0.5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

    /// <summary>Returns an ease that goes from 0 to 1 and back this many times.</summary>
    public static Ease Flash(int times) => t => (1 - MathF.Cos(2 * MathF.PI * times * t)) / 2;

    /// <summary>
    /// An ease like a falling ball: it reaches the end and bounces three times. Each bounce takes half as long as the one before.
    /// </summary>
    static float Bounce(float t)
    {
        const float fall = 1 / 2.75f;
        float top = 0, half = fall;
        for (int jump = 0; jump < 3 && t > top + half; jump++)
        {
            top += 1.5f * half;
            half /= 2;
        }
        float height = half / fall, way = (t - top) / fall;
        return 1 - height * height + way * way;
    }
}
