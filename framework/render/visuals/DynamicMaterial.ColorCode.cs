using System.Globalization;

namespace Framework;

/// <summary>All that it is set to as one line, which another one can take over.</summary>
public partial class DynamicMaterial
{
    const int Parts = 9;

    /// <summary>The last one that it took over.</summary>
    public string ColorCode { get; private set; } = "";

    /// <summary>As it looks at rest. The last field belongs to masks, which need no material.</summary>
    public string GetColorCode()
    {
        string mode = _layerBlendMode?.ToString() ?? _blendMode.ToString();
        var look = _operation;
        return string.Create(CultureInfo.InvariantCulture,
            $"{(_layerBlendMode is null ? "On" : "Off")}|{mode}|{look.Saturation:G7}|{ColorHelper.ColorToHex(Color, withAlpha: true)}|" +
            $"{look.Hue:G7}|{look.BrightnessAddictive:G7}|{look.BrightnessMultiply:G7}|{look.Contrast:G7}|Off");
    }

    /// <summary>From one that cannot be read it takes what stands before the mistake.</summary>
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
        if (parts[0] == "On") SetBlendMode(Enum.Parse<BlendMode>(parts[1], ignoreCase: true));
        else LayerBlendMode = Enum.Parse<LayerBlendMode>(parts[1], ignoreCase: true);
        SetSaturation(Number(2));
        bool isColor = parts[3].Length is 6 or 8 && uint.TryParse(parts[3], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out _);
        if (isColor) Color = ColorHelper.ConvertStringToColor(parts[3]);
        SetHue(Number(4));
        SetBrightnessAddictive(Number(5));
        SetBrightnessMultiply(Number(6));
        SetContrast(Number(7));

        float Number(int part) => float.Parse(parts[part], CultureInfo.InvariantCulture);
    }
}
