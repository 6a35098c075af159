namespace Game;

/// <summary>The network's banners. It has one size, at the lower edge.</summary>
public sealed class MediationBannerAds : Component, IBannerAds
{
    bool _isLoaded, _isLoading;

    public bool IsShown { get; private set; }

    public bool IsLoaded(BannerPosition position, BannerSize size = BannerSize.Normal) => _isLoaded;

    public void Preload(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        if (!IsShown) Load();
    }

    /// <summary>One that is not there yet is seen as soon as it comes.</summary>
    public bool ShowIfReady(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        IsShown = true;
        if (_isLoaded) AdvertNetwork.SetBannerShown(true);
        else Load();
        return true;
    }

    public void Hide(BannerPosition position = BannerPosition.All)
    {
        IsShown = false;
        AdvertNetwork.SetBannerShown(false);
    }

    public void DestroyBanner()
    {
        _isLoaded = IsShown = false;
        AdvertNetwork.DestroyBanner();
    }

    void Load()
    {
        if (_isLoading || _isLoaded) return;
        _isLoading = true;
        AdvertNetwork.LoadBanner(isThere =>
        {
            (_isLoading, _isLoaded) = (false, isThere);
            AdvertNetwork.SetBannerShown(IsShown);
        });
    }
}
