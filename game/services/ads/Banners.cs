namespace Game;

public enum BannerPosition { None, All, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }

public enum BannerSize { Undefined, Small, Normal, Large, Smart }

public static class BannerUtil
{
    /// <summary>Returns the height of a banner in density-independent pixels, of which an inch has 160.</summary>
    public static float GetBannerHeightInDensityPixels(BannerSize bannerSize = BannerSize.Normal) => bannerSize switch
    {
        BannerSize.Undefined or BannerSize.Small => 50,
        BannerSize.Normal or BannerSize.Smart => Math.Min(Screen.Width, Screen.Height) / (Screen.DotsPerInch / 160) <= 720 ? 50 : 90,
        BannerSize.Large => 90,
        _ => throw new ArgumentOutOfRangeException(nameof(bannerSize)),
    };
}
