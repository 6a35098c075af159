namespace Game;

/// <summary>Recommends other titles in turn, each for a while, with a pause between them. The save keeps whose turn it is.</summary>
public abstract class ACrossPromoRotation : AAutoGameModeBehaviour
{
    /// <summary>Until the next look for a title, when there is none.</summary>
    const double Patience = 30;

    bool _isExposed;
    double _nextLook;
    int _passedOn;

    [AliveOrNullAttribute] protected static CrossPromotionManager? Titles => AGame.Service<CrossPromotionManager>();

    /// <summary>Place in the list, or -1.</summary>
    protected abstract int PackageIndex { get; set; }
    protected abstract DateTime ExposureStart { get; set; }
    protected abstract (float Exposure, float Cooldown) Seconds { get; }

    /// <summary>The titles take their turns.</summary>
    protected bool IsShowingCrossPromo { get; private set; }

    double SecondsShown => (Run.Clock.UtcNow - ExposureStart).TotalSeconds;

    protected virtual bool CanShow(InjectedAdCrossPromotionResourcePackage package) => true;

    /// <param name="package">None for the pause.</param>
    /// <param name="isNew">Its turn begins just now.</param>
    public abstract void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew);

    /// <summary>The title whose turn it is comes back, if its time is not over yet.</summary>
    public void StartShowingCrossPromo() => (IsShowingCrossPromo, _isExposed, _nextLook, _passedOn) = (true, false, 0, 0);

    public virtual void StopShowingCrossPromo()
    {
        if (!IsShowingCrossPromo) return;
        IsShowingCrossPromo = false;
        ShowPackage(null, isNew: false);
    }

    /// <summary>What belongs to the title did not come, so the next one takes its turn. Where none has anything, all rest for a while.</summary>
    protected void PassOn()
    {
        ShowPackage(null, isNew: false);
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
            ShowPackage(null, isNew: false);
            (_isExposed, _nextLook, _passedOn) = (false, now + Seconds.Cooldown, 0);
            return true;
        }
        if (TryShowCurrentPackage() || TryShowNextPackage()) return true;
        ShowPackage(null, isNew: false);
        _nextLook = now + Patience;
        return false;
    }

    /// <summary>The title whose turn it is, unless its time is over. Where it cannot be offered any more, its place stays empty until then.</summary>
    public bool TryShowCurrentPackage()
    {
        var packages = Titles?.CrossPromotionResourcePackages ?? [];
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
        (_isExposed, _nextLook) = (true, Run.Clock.UnscaledNow + Seconds.Exposure - SecondsShown);
        ShowPackage(package, isNew);
    }

    /// <summary>After the last one; that comes again when there is no other.</summary>
    /// <param name="index">-1 when there is none.</param>
    public bool TryGetNextViablePackage(int lastIndex, out int index, out InjectedAdCrossPromotionResourcePackage? package)
    {
        var packages = Titles?.CrossPromotionResourcePackages ?? [];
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
