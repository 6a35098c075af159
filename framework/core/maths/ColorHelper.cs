using System.Globalization;

namespace Framework;

public static class ColorHelper
{
    /// <summary>The factor that converts a colour channel from a byte to a fraction.</summary>
    public const float OneOver255 = 1 / 255f;

    public static readonly Color
        COLOR_DISABLED = ConvertStringToColor("80808080"),
        COLOR_DISABLED2 = ConvertStringToColor("C8C8C880"),
        COLOR_WHITE = ConvertStringToColor("FFFFFFFF"),
        COLOR_AG = ConvertStringToColor("ff0000"),
        COLOR_SG = ConvertStringToColor("fffc00"),
        COLOR_HG = ConvertStringToColor("00ffff"),
        COLOR_MG = ConvertStringToColor("00ff00");

    /// <summary>Formats a colour as RRGGBB or RRGGBBAA.</summary>
    public static string ColorToHex(Rgba color, bool withAlpha = false) =>
        $"{color.R:X2}{color.G:X2}{color.B:X2}{(withAlpha ? $"{color.A:X2}" : "")}";

    /// <summary>Reads a colour in the form RRGGBB or RRGGBBAA, with or without "#" or "0x" in front.</summary>
    public static Color ConvertStringToColor(string hex)
    {
        string digits = hex.Replace("0x", "").Replace("#", "");
        return new(Channel(0), Channel(2), Channel(4), digits.Length == 8 ? Channel(6) : 1);

        float Channel(int index) =>
            byte.Parse(digits.AsSpan(index, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) * OneOver255;
    }
}
