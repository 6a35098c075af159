using System.Globalization;

namespace Framework;

public static class ColorHelper
{
    /// <summary>As #RRGGBB or #RRGGBBAA, for the tags of rich text.</summary>
    public static string ConvertColorToString(Color color, bool withAlpha = false)
    {
        string hex = $"#{Channel(color.R):X2}{Channel(color.G):X2}{Channel(color.B):X2}";
        return withAlpha ? $"{hex}{Channel(color.A):X2}" : hex;

        static int Channel(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }

    /// <summary>From RRGGBB or RRGGBBAA, with or without "#".</summary>
    public static Color ConvertStringToColor(string hex)
    {
        string digits = hex.Replace("#", "");
        return new(Channel(0), Channel(2), Channel(4), digits.Length == 8 ? Channel(6) : 1);

        float Channel(int place) =>
            byte.Parse(digits.AsSpan(place, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) / 255f;
    }
}
