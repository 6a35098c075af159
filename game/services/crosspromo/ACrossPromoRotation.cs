namespace Game;

/// <summary>Recommends other titles in turn, each for a while, with a pause between them. The save keeps whose turn it is.</summary>
public abstract class ACrossPromoRotation : AAutoGameModeBehaviour
{
    /// <summary>Until the next look for a title, when there is none.</summary>
    const double Patience = 30;

    bool _isExposed;
    double _nextLook;
    int _passedOn;

    [LivingOrNone] protected static CrossPromotionManager? Titles => AGame.Service<CrossPromotionManager>();

    /// <summary>Place in the list, or -1.</summary>
    protected abstract int PackageIndex { get; set; }
    protected abstract DateTime ExposureStart { get; set; }
    protected abstract (float Exposure, float Cooldown) Seconds { get; }

    protected virtual bool CanShow(InjectedAdCrossPromotionResourcePackage package) => true;

    /// <param name="package">None for the pause.</param>
    /// <param name="isNew">Its turn begins just now.</param>
    protected abstract void Show(InjectedAdCrossPromotionResourcePackage? package, bool isNew);

    /// <summary>The title whose turn it is comes back, if its time is not over yet.</summary>
    protected void Restart() => (_isExposed, _nextLook, _passedOn) = (false, 0, 0);

    /// <summary>What belongs to the title did not come, so the next one takes its turn. Where none has anything, all rest for a while.</summary>
    protected void PassOn()
    {
        Show(null, isNew: false);
        (_isExposed, ExposureStart) = (false, default);
        _nextLook = ++_passedOn < Titles!.CrossPromotionResourcePackages.Count ? 0 : Run.Clock.UnscaledNow + Patience;
    }

    /// <summary>Whenever there is something to look for.</summary>
    /// <returns>False when there is no title to show.</returns>
    protected bool Step()
    {
        double now = Run.Clock.UnscaledNow;
        if (now < _nextLook) return true;
        if (_isExposed)
        {
            Show(null, isNew: false);
            (_isExposed, _nextLook, _passedOn) = (false, now + Seconds.Cooldown, 0);
            return true;
        }
        var packages = Titles?.CrossPromotionResourcePackages ?? [];
        double shown = (Run.Clock.UtcNow - ExposureStart).TotalSeconds;
        bool isNew = shown < 0 || shown >= Seconds.Exposure || PackageIndex < 0 || PackageIndex >= packages.Count || !CanShow(packages[PackageIndex]);
        if (isNew)
        {
            PackageIndex = FindNext(packages);
            if (PackageIndex < 0)
            {
                Show(null, isNew: false);
                _nextLook = now + Patience;
                return false;
            }
            (ExposureStart, shown) = (Run.Clock.UtcNow, 0);
        }
        var package = packages[PackageIndex];
        Show(CrossPromotionManager.IsPackageViable(package) ? package : null, isNew);
        (_isExposed, _nextLook) = (true, now + Seconds.Exposure - shown);
        return true;
    }

    /// <summary>After the last one; that comes again when there is no other.</summary>
    int FindNext(IReadOnlyList<InjectedAdCrossPromotionResourcePackage> packages)
    {
        for (int i = 1; i <= packages.Count; i++)
        {
            int index = (Math.Max(-1, PackageIndex) + i) % packages.Count;
            if (CanShow(packages[index]) && CrossPromotionManager.IsPackageViable(packages[index])) return index;
        }
        return -1;
    }
}
