namespace Engine;

/// <summary>A colour as a painter looks for it. All parts go from 0 to 1; red is at both ends of the hues.</summary>
public readonly record struct HueColor(float Hue, float Saturation, float Brightness, float Alpha = 1)
{
    public static implicit operator Color(HueColor color)
    {
        return new(Channel(5), Channel(3), Channel(1), color.Alpha);

        float Channel(int shift)
        {
            float place = (shift + 6 * color.Hue) % 6;
            return color.Brightness * (1 - color.Saturation * Math.Clamp(Math.Min(place, 4 - place), 0, 1));
        }
    }

    /// <summary>A grey has the hue of red.</summary>
    public static implicit operator HueColor(Color color)
    {
        var (r, g, b, alpha) = color;
        float most = Math.Max(r, Math.Max(g, b)), range = most - Math.Min(r, Math.Min(g, b));
        float sixths = range == 0 ? 0 : most == r ? (g - b) / range + 6 : most == g ? (b - r) / range + 2 : (r - g) / range + 4;
        return new(sixths % 6 / 6, most == 0 ? 0 : range / most, most, alpha);
    }
}
