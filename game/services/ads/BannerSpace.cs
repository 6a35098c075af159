namespace Game;

/// <summary>
/// The strip at the bottom of the screen that is reserved for the advert banner. The strip keeps its height until the game is closed, so
/// that the layout does not move.
/// </summary>
public sealed class BannerReservedSpace : Component
{
    const float LowestScreen = 1280;

    static readonly PerRun<float> Height = new();

    /// <summary>The height of the strip that is reserved for the advert banner, in canvas units; 0 if no space is reserved.</summary>
    public static float Reserved => Height.Value;

    /// <summary>
    /// Reserves space for the advert banner at the bottom of the screen, and increases the minimum height of the canvas by the same amount.
    /// </summary>
    public static void ReserveSpace(BannerSize size) => Reserve(GetBannerHeight(size));

    public static void UnreserveSpace() => Reserve(0);

    /// <summary>Returns the height of an advert banner in canvas units.</summary>
    public static float GetBannerHeight(BannerSize size) => Screen.DotsPerInch / 160 * BannerUtil.GetBannerHeightInDensityPixels(size);

    static void Reserve(float height)
    {
        Height.Value = height;
        Screen.LeastHeight = LowestScreen + height;
    }

    protected override void OnLateFrame() => Object.SizeDelta = new(Object.SizeDelta.X, Reserved);
}

/// <summary>Limits the layout to the part of the screen above the strip that is reserved for the advert banner.</summary>
public sealed class SafeAreaWithSmartBanner : SafeAreaController
{
    protected override Area GetSafeArea() => base.GetSafeArea() with { Bottom = BannerReservedSpace.Reserved };
}
