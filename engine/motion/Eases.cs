namespace Engine;

/// <summary>From the share of time to the share of the way.</summary>
public delegate float Ease(float t);

public static class Eases
{
    public static readonly Ease Linear = t => t;
    public static readonly Ease InQuad = t => t * t, OutQuad = Out(t => t * t), InOutQuad = InOut(t => t * t);
    public static readonly Ease InCubic = t => t * t * t, OutCubic = Out(t => t * t * t), InOutCubic = InOut(t => t * t * t);
    public static readonly Ease InBack = Back(1.70158f), OutBack = Out(Back(1.70158f)), InOutBack = InOut(Back(1.70158f * 1.525f));

    /// <summary>Swings back first.</summary>
    public static Ease Back(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>The same movement from its other end.</summary>
    public static Ease Out(Ease ease) => t => 1 - ease(1 - t);

    public static Ease InOut(Ease ease) => t => t < 0.5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;
}
