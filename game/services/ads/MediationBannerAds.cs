namespace Game;

/// <summary>The banners of the advert network. A banner has to be loaded again for another position or size.</summary>
public sealed class MediationBannerAds : Component, IBannerAds
{
    bool _isLoaded, _isLoading;
    (BannerPosition Position, BannerSize Size) _requested;

    public bool IsShown { get; private set; }

    public bool IsLoaded(BannerPosition position, BannerSize size = BannerSize.Normal) => _isLoaded && _requested == (position, size);

    public void Preload(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        Load(position, size);
        Hide();
    }

    /// <summary>Shows the banner at once if it is loaded. Otherwise, loads it and shows it as soon as it is ready.</summary>
    public bool ShowIfReady(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        IsShown = true;
        if (IsLoaded(position, size)) AdvertNetwork.SetBannerShown(true);
        else Load(position, size);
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

    void Load(BannerPosition position, BannerSize size)
    {
        if (IsLoaded(position, size)) return;
        _requested = (position, size);
        _isLoaded = false;
        if (_isLoading) return; // when the running request ends, its callback loads the banner that was requested last
        _isLoading = true;
        AdvertNetwork.LoadBanner(position == BannerPosition.Top ? Side.Top : Side.Bottom, BannerReservedSpace.GetBannerHeight(size), isLoaded =>
        {
            _isLoading = false;
            if (_requested != (position, size))
            {
                Load(_requested.Position, _requested.Size);
                return;
            }
            _isLoaded = isLoaded;
            AdvertNetwork.SetBannerShown(IsShown);
        });
    }
}
