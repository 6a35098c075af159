using System.Globalization;

namespace Framework;

/// <summary>Writes the colours and the blend mode into one line of text, the colour code, and applies such a code to a graphic.</summary>
public partial class DynamicMaterial
{
    const int Parts = 9;

    /// <summary>
    /// The colour code that was applied last; empty at first. An invalid code is replaced with the result of <see cref="GetColorCode"/>.
    /// </summary>
    public string ColorCode { get; private set; } = "";

    /// <summary>A value that is only stored in the <see cref="ColorCode"/>. It does not change how anything is drawn.</summary>
    public bool MaskEnabled { get; set; }

    /// <summary>
    /// Returns the colours and the blend mode of this material as a text, without the <see cref="Offset"/> of a running animation.
    /// </summary>
    public string GetColorCode()
    {
        string mode = _layerBlendMode?.ToString() ?? _blendMode.ToString();
        var operation = _operation;
        return string.Create(CultureInfo.InvariantCulture,
            $"{(_layerBlendMode is null ? "On" : "Off")}|{mode}|{operation.Saturation:G7}|{ColorHelper.ColorToHex(Color, withAlpha: true)}|" +
            $"{operation.Hue:G7}|{operation.BrightnessAddictive:G7}|{operation.BrightnessMultiply:G7}|{operation.Contrast:G7}|{(MaskEnabled ? "On" : "Off")}");
    }

    /// <summary>
    /// Applies the colours and the blend mode in a text of the kind that <see cref="GetColorCode"/> returns. Stops with a warning at
    /// an invalid number or blend mode, but skips an invalid colour.
    /// </summary>
    public void SetColorCode(string code)
    {
        const string warning = "DYNAMIC MATERIAL INVALID COLOR CODE";
        string[] parts = code.Split('|');
        if (parts.Length != Parts) GameLog.Warn(warning + ColorCode);
        else if (SafeCall.Catch(() => Read(parts)) is { } e) GameLog.Warn($"{warning}: {ColorCode} {e.Message}");
        else
        {
            ColorCode = code;
            return;
        }
        ColorCode = GetColorCode();
    }

    void Read(string[] parts)
    {
        if (parts[0] == "On") SetBlendMode(Mode<BlendMode>());
        else LayerBlendMode = Mode<LayerBlendMode>();
        SetSaturation(Number(2));
        bool isColor = parts[3].Length is 6 or 8 && uint.TryParse(parts[3], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out _);
        if (isColor) Color = ColorHelper.ConvertStringToColor(parts[3]);
        SetHue(Number(4));
        SetBrightnessAddictive(Number(5));
        SetBrightnessMultiply(Number(6));
        SetContrast(Number(7));
        MaskEnabled = parts[8] == "On";

        // Enum.Parse alone would also accept numbers, even if no blend mode has such a number.
        T Mode<T>() where T : struct, Enum => Enum.GetNames<T>().Contains(parts[1], StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<T>(parts[1], ignoreCase: true)
            : throw new FormatException($"unknown blend mode \"{parts[1]}\"");

        float Number(int part) => float.Parse(parts[part], CultureInfo.InvariantCulture);
    }
}
