namespace Game;

/// <summary>
/// Promotes other games one after the other, each for a certain time, with a pause after each. The save stores which game is being
/// promoted.
/// </summary>
public abstract class ACrossPromoRotation : AAutoGameModeBehaviour
{
    /// <summary>The delay before the next attempt if no game can be promoted, in seconds.</summary>
    const double RetryDelay = 30;

    bool _isExposed;
    double _nextUpdate;
    int _skippedPackages;

    [AliveOrNull] protected static CrossPromotionManager? Promotions => AGame.Service<CrossPromotionManager>();

    /// <summary>The index of the game that was promoted last, in the list of promoted games; -1 if there is none.</summary>
    protected abstract int PackageIndex { get; set; }
    protected abstract DateTime ExposureStart { get; set; }
    protected abstract (float Exposure, float Cooldown) Seconds { get; }

    /// <summary>Whether this component is promoting games. Also true during the pauses between two games.</summary>
    protected bool IsShowingCrossPromo { get; private set; }

    double SecondsShown => (Run.Clock.UtcNow - ExposureStart).TotalSeconds;

    protected virtual bool CanShow(InjectedAdCrossPromotionResourcePackage package) => true;

    /// <param name="package">The game to promote, or null to show none.</param>
    /// <param name="isNew">True if a new promotion begins. False if an interrupted one continues or none is shown.</param>
    public abstract void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew);

    /// <summary>
    /// Starts to promote games one after the other. An interrupted promotion is continued first, unless its time is over by now.
    /// </summary>
    public void StartShowingCrossPromo()
    {
        IsShowingCrossPromo = true;
        _isExposed = false;
        _nextUpdate = 0;
        _skippedPackages = 0;
    }

    public virtual void StopShowingCrossPromo()
    {
        if (!IsShowingCrossPromo) return;
        IsShowingCrossPromo = false;
        ShowPackage(null, isNew: false);
    }

    /// <summary>
    /// Ends the promotion of a game whose images or video could not be loaded. The next game follows at once, or after a delay if all games
    /// have failed.
    /// </summary>
    protected void SkipPackage()
    {
        ShowPackage(null, isNew: false);
        _isExposed = false;
        ExposureStart = default;
        _nextUpdate = ++_skippedPackages < Promotions!.CrossPromotionResourcePackages.Count ? 0 : Run.Clock.UnscaledNow + RetryDelay;
    }

    /// <summary>Ends the promotion of a game when its time is over, and promotes the next game after a pause.</summary>
    /// <returns>False if it is time for the next promotion, but no game can be promoted.</returns>
    protected bool UpdateRotation()
    {
        double now = Run.Clock.UnscaledNow;
        if (now < _nextUpdate) return true;
        if (_isExposed)
        {
            ShowPackage(null, isNew: false);
            _isExposed = false;
            _nextUpdate = now + Seconds.Cooldown;
            _skippedPackages = 0;
            return true;
        }
        if (TryShowCurrentPackage() || TryShowNextPackage()) return true;
        ShowPackage(null, isNew: false);
        _nextUpdate = now + RetryDelay;
        return false;
    }

    /// <summary>
    /// Continues an unfinished promotion. If the promoted game is not eligible any more, nothing is shown until the time of the promotion
    /// is over.
    /// </summary>
    public bool TryShowCurrentPackage()
    {
        var packages = Promotions?.CrossPromotionResourcePackages ?? [];
        if (SecondsShown < 0 || SecondsShown >= Seconds.Exposure) return false;
        if (PackageIndex < 0 || PackageIndex >= packages.Count || !CanShow(packages[PackageIndex])) return false;
        var package = packages[PackageIndex];
        Expose(CrossPromotionManager.IsPackageViable(package) ? package : null, isNew: false);
        return true;
    }

    public bool TryShowNextPackage()
    {
        bool isFound = TryGetNextViablePackage(PackageIndex, out int index, out var package);
        PackageIndex = index;
        if (!isFound) return false;
        ExposureStart = Run.Clock.UtcNow;
        Expose(package, isNew: true);
        return true;
    }

    void Expose(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        _isExposed = true;
        _nextUpdate = Run.Clock.UnscaledNow + Seconds.Exposure - SecondsShown;
        ShowPackage(package, isNew);
    }

    /// <summary>
    /// Finds the game to promote after the one at <paramref name="lastIndex"/>. Can find the same game again if there is no other.
    /// </summary>
    /// <param name="index">The index of the <paramref name="package"/> that was found, or -1.</param>
    public bool TryGetNextViablePackage(int lastIndex, out int index, out InjectedAdCrossPromotionResourcePackage? package)
    {
        var packages = Promotions?.CrossPromotionResourcePackages ?? [];
        for (int i = 1; i <= packages.Count; i++)
        {
            index = (Math.Max(-1, lastIndex) + i) % packages.Count;
            package = packages[index];
            if (CanShow(package) && CrossPromotionManager.IsPackageViable(package)) return true;
        }
        (index, package) = (-1, null);
        return false;
    }
}
