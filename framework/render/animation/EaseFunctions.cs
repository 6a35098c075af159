namespace Framework;

/// <summary>
/// Easing functions for a <see cref="TimeControler"/>. <see cref="HalfSin"/>, <see cref="Sin"/> and <see cref="Digital"/> end at 0, the
/// others at 1.
/// </summary>
public static class EaseFunctions
{
    public static readonly Ease Linear = Eases.Linear, QuaterSin = Eases.OutSine, InCubic = Eases.InCubic;

    /// <summary>Rises to 1 and returns to 0, like the height of a thrown ball.</summary>
    public static readonly Ease HalfSin = t => MathF.Sin(MathF.PI * t);

    /// <summary>Rises from 0 to 1 and returns to 0. Begins and ends slowly.</summary>
    public static readonly Ease Sin = Eases.Flash(1);

    public static readonly Ease OutQuint = t => 1 + MathF.Pow(t - 1, 5);

    /// <summary>Overshoots and swings around 1 a few times.</summary>
    public static readonly Ease OutElastic = t => 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.0875f) * MathF.Tau / 0.35f);

    /// <summary>Uses the fourth power, despite its name, and so is steeper than <see cref="Eases.InOutCubic"/>.</summary>
    public static readonly Ease InOutCubic = Eases.InOut(static t => t * t * t * t);

    /// <summary>Returns 1 in the first half and 0 in the second half.</summary>
    public static readonly Ease Digital = t => t < 0.5f ? 1 : 0;
}
