namespace Engine;

/// <summary>Colours that change along a range from 0 to 1. Colour and alpha have separate keys, each in the order of their times.</summary>
public sealed class Gradient((float Time, Color Color)[] colors, (float Time, float Alpha)[] alphas)
{
    /// <summary>Creates a gradient with a single, opaque colour.</summary>
    public Gradient(Color color) : this([(0, color)], [(0, 1)]) { }

    /// <summary>Returns a gradient with the same alphas, but a single colour.</summary>
    public Gradient In(Color color) => new([(0, color)], alphas);

    public Color At(float time)
    {
        int next = 1;
        while (next < colors.Length && colors[next].Time < time) next++;
        var (from, to) = (colors[next - 1], colors[Math.Min(next, colors.Length - 1)]);
        var color = Color.Lerp(from.Color, to.Color, Fraction(from.Time, to.Time, time));

        next = 1;
        while (next < alphas.Length && alphas[next].Time < time) next++;
        var (thin, thick) = (alphas[next - 1], alphas[Math.Min(next, alphas.Length - 1)]);
        return color with { A = thin.Alpha + (thick.Alpha - thin.Alpha) * Fraction(thin.Time, thick.Time, time) };
    }

    static float Fraction(float from, float to, float time) => to <= from ? 0 : Math.Clamp((time - from) / (to - from), 0, 1);
}
