namespace Framework;

/// <summary>How a <see cref="TimeControler"/> leads its value from 0 to 1. The two named after the sine lead it back as well.</summary>
public static class EaseFunctions
{
    public static readonly Ease Linear = Eases.Linear, QuaterSin = Eases.OutSine, InCubic = Eases.InCubic;

    /// <summary>To 1 and back: like a ball that is thrown up.</summary>
    public static readonly Ease HalfSin = t => MathF.Sin(MathF.PI * t);

    /// <summary>To 1 and back, softly at both ends.</summary>
    public static readonly Ease Sin = Eases.Flash(1);

    public static readonly Ease OutQuint = t => 1 + MathF.Pow(t - 1, 5);

    /// <summary>Swings past the end a few times.</summary>
    public static readonly Ease OutElastic = t => 1 + MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.0875f) * MathF.Tau / 0.35f);

    /// <summary>Steeper than <see cref="Eases.InOutCubic"/>.</summary>
    public static readonly Ease InOutCubic = Eases.InOut(static t => t * t * t * t);

    /// <summary>1 in the first half, 0 in the second.</summary>
    public static readonly Ease Digital = t => t < 0.5f ? 1 : 0;
}
