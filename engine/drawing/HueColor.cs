namespace Engine;

/// <summary>A colour as hue, saturation and brightness, all from 0 to 1. Both the hue 0 and the hue 1 are red.</summary>
public readonly record struct HueColor(float Hue, float Saturation, float Brightness, float Alpha = 1)
{
    public static implicit operator Color(HueColor color)
    {
        return new(Channel(5), Channel(3), Channel(1), color.Alpha);

        float Channel(int shift)
        {
            float sixths = (shift + 6 * color.Hue) % 6;
            return color.Brightness * (1 - color.Saturation * Math.Clamp(Math.Min(sixths, 4 - sixths), 0, 1));
        }
    }

    /// <summary>Converts a colour. Greys get the hue 0, which is red.</summary>
    public static implicit operator HueColor(Color color)
    {
        var (r, g, b, alpha) = color;
        float most = Math.Max(r, Math.Max(g, b)), range = most - Math.Min(r, Math.Min(g, b));
        float sixths = range == 0 ? 0 : most == r ? (g - b) / range + 6 : most == g ? (b - r) / range + 2 : (r - g) / range + 4;
        return new(sixths % 6 / 6, most == 0 ? 0 : range / most, most, alpha);
    }
}
