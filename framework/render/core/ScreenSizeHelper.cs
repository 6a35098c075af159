using System.Numerics;

namespace Framework;

/// <summary>The resolution of the screen in dots per inch, sizes that depend on it, and the scale of the canvas.</summary>
public static class ScreenSizeHelper
{
    /// <summary>The screen resolution, in dots per inch, at which sizes need no correction.</summary>
    const float UsualDpi = 160;

    static readonly (float Dpi, double Ratio)[] Ratios = [(120, 1), (160, 0.75), (240, 1), (320, 1.5), (480, 2), (640, 3)];

    /// <summary>Returns the scale that was last calculated by a <see cref="CanvasScalerCustom"/>.</summary>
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
