namespace Game;

/// <summary>The network's banners. One is loaded for its place and size alone.</summary>
public sealed class MediationBannerAds : Component, IBannerAds
{
    bool _isLoaded, _isLoading;
    (BannerPosition Position, BannerSize Size) _place;

    public bool IsShown { get; private set; }

    public bool IsLoaded(BannerPosition position, BannerSize size = BannerSize.Normal) => _isLoaded && _place == (position, size);

    public void Preload(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        Load(position, size);
        Hide();
    }

    /// <summary>One that is not there yet is seen as soon as it comes.</summary>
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
        _place = (position, size);
        _isLoaded = false;
        if (_isLoading) return; // the answer sees that it comes for another place
        _isLoading = true;
        AdvertNetwork.LoadBanner(position == BannerPosition.Top ? Side.Top : Side.Bottom, BannerReservedSpace.GetBannerHeight(size), isThere =>
        {
            _isLoading = false;
            if (_place != (position, size))
            {
                Load(_place.Position, _place.Size);
                return;
            }
            _isLoaded = isThere;
            AdvertNetwork.SetBannerShown(IsShown);
        });
    }
}
