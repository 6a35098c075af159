using System.Numerics;

namespace Framework;

/// <summary>How densely the screen shows its pixels, and what follows from that for sizes.</summary>
public static class ScreenSizeHelper
{
    /// <summary>Of a screen whose dots are as large as those of a page.</summary>
    const float UsualDpi = 160;

    static readonly (float Dpi, double Ratio)[] Ratios = [(120, 1), (160, 0.75), (240, 1), (320, 1.5), (480, 2), (640, 3)];

    /// <summary>That of the canvas that was fitted to a screen last.</summary>
    public static Vector3 GetCanvasScale() => CanvasScalerCustom.LastScale;

    public static float GetDpi() => Screen.DotsPerInch;

    public static float GetDPIWitdth(float width, float reference) => width / reference * Screen.Width / (GetDpi() / UsualDpi);

    public static float GetDPIHeight(float height, float reference) => height / reference * Screen.Height / (GetDpi() / UsualDpi);

    public static double GetDevicePixelRatio() => GetDevicePixelRatio(GetDpi());

    public static double GetDevicePixelRatio(float dpi)
    {
        foreach (var (limit, ratio) in Ratios)
            if (dpi <= limit) return ratio;
        return 4;
    }
}
