namespace Framework;

/// <summary>Hands every counter its saved count and lets the counts grow. It needs the timers' clock and waits for that.</summary>
public sealed class RegeneratingCurrenciesHelper : Singleton<RegeneratingCurrenciesHelper>
{
    /// <summary>Seconds of game time.</summary>
    const double RegenCheckInterval = 0.2;

    readonly List<RegeneratingCurrency> _regeneratingCurrencies = [];
    JsonDataStorageDirty<RegenCurrenciesSO>? _saveData;
    bool _isRead, _isLoaded;
    double _nextCheck;

    protected override void OnStarted()
    {
        _saveData = new("rgcs", "refill");
        LoadingUtility.Load(_saveData, () => _isRead = true);
    }

    protected override void OnFrame()
    {
        if (!_isLoaded && !TryAttachAll()) return;
        if (Run.Clock.Now < _nextCheck) return;
        _nextCheck = Run.Clock.Now + RegenCheckInterval;
        for (int i = 0; i < _regeneratingCurrencies.Count; i++) _regeneratingCurrencies[i].TryRecharge();
    }

    bool TryAttachAll()
    {
        if (!_isRead || TimerManager.Instance == null) return false;
        _isLoaded = true;
        for (int i = 0; i < _regeneratingCurrencies.Count; i++) Attach(_regeneratingCurrencies[i]);
        return true;
    }

    void Attach(RegeneratingCurrency currency) => currency.Attach(_saveData!.SaveObject.GetCurrencySO(currency));

    /// <summary>The counter gets its count at once, or as soon as the file is read.</summary>
    public void RegisterCurrency(RegeneratingCurrency currency)
    {
        _regeneratingCurrencies.Add(currency);
        if (_isLoaded) Attach(currency);
    }

    /// <summary>Lets go of a count. What is saved of it stays.</summary>
    public void UnregisterCurrency(RegeneratingCurrency currency) => _regeneratingCurrencies.Remove(currency);

    public static void SetDirty() => Instance?._saveData!.SetDirty(DirtyFlag.OnEndOfFrame);
}
