namespace Game;

/// <summary>
/// The strip at the foot of the screen that belongs to the banner. It is there from the first screen to the end of a run, or not at all,
/// so that nothing ever moves for a banner.
/// </summary>
public sealed class BannerReservedSpace : Component
{
    const float LowestScreen = 1280;

    static readonly PerRun<float> Height = new();

    /// <summary>In units of the canvas; 0 for a run without banners.</summary>
    public static float Reserved => Height.Value;

    /// <summary>The screen grows by as much as the strip takes.</summary>
    public static void ReserveSpace(BannerSize size) => Reserve(GetBannerHeight(size));

    public static void UnreserveSpace() => Reserve(0);

    /// <summary>In units of the canvas.</summary>
    public static float GetBannerHeight(BannerSize size) => Screen.DotsPerInch / 160 * BannerUtil.GetBannerHeightInDensityPixels(size);

    static void Reserve(float height)
    {
        Height.Value = height;
        Screen.LeastHeight = LowestScreen + height;
    }

    protected override void OnLateFrame() => Object.SizeDelta = new(Object.SizeDelta.X, Reserved);
}

/// <summary>Keeps its object above the banner.</summary>
public sealed class SafeAreaWithSmartBanner : SafeAreaController
{
    protected override Area GetSafeArea() => base.GetSafeArea() with { Bottom = BannerReservedSpace.Reserved };
}
