namespace Engine;

/// <summary>From the share of time to the share of the way.</summary>
public delegate float Ease(float t);

/// <summary>All but the flash go from 0 to 1, and all stay finite a little beyond both ends.</summary>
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

    /// <summary>Swings back first, by a tenth of the way at 1.70158.</summary>
    public static Ease Back(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>Turns a movement round: it begins as the other one ends.</summary>
    public static Ease Out(Ease ease) => t => 1 - ease(1 - t);

    /// <summary>Half of the way in, the other half out.</summary>
    public static Ease InOut(Ease ease) => t => t < 0.5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

    /// <summary>Goes there and back that many times.</summary>
    public static Ease Flash(int times) => t => (1 - MathF.Cos(2 * MathF.PI * times * t)) / 2;

    /// <summary>Falls to the end and jumps up three times, each jump half as long as the one before.</summary>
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
