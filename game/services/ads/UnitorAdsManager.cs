/*
 * Reads from the loaded save whether adverts were removed, and if not, preloads a banner and
 * reserves its space.
 */
namespace Game;

/// <summary>Manages the adverts of this game. After an advert, the player's sound and music settings apply again.</summary>
public sealed class UnitorAdsManager : PriorityAdsManager
{
    public BannerPosition BannerPosition { get; init; } = BannerPosition.Bottom;
    public BannerSize BannerSize { get; init; } = BannerSize.Normal;

    protected override void OnStarted()
    {
        base.OnStarted();
        SaveData.DoWhenLoaded(ReadRemoveAds, CallOrderPriority.Early);
    }

    void ReadRemoveAds()
    {
        HasRemoveAds = SaveData.AppData.HasRemoveAds;
        // PreloadBanner returns true once a network offers banners, even if none has loaded yet,
        // so without such a network no space is reserved.
        if (!HasRemoveAds && PreloadBanner(BannerPosition, BannerSize)) BannerReservedSpace.ReserveSpace(BannerSize);
    }

    protected override void MuteSoundsAndMusic() => Sound.Muted = Music.Muted = true;

    protected override void UnmuteSoundsAndMusic()
    {
        // Plain unmuting would ignore a saved SoundsEnabled of false.
        Sound.Muted = !SaveData.AppData.SoundsEnabled;
        Music.Muted = !SaveData.AppData.MusicEnabled;
    }
}
