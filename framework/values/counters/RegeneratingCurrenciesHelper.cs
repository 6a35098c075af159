namespace Framework;

/// <summary>Loads the saved state of all regenerating currencies and lets them regenerate, once the timers are available.</summary>
public sealed class RegeneratingCurrenciesHelper : Singleton<RegeneratingCurrenciesHelper>
{
    /// <summary>The time between two checks whether currencies have regenerated, in seconds of game time.</summary>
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

    /// <summary>
    /// Registers a currency. The currency gets its saved state at once, or as soon as the save file and the timers are available.
    /// </summary>
    public void RegisterCurrency(RegeneratingCurrency currency)
    {
        _regeneratingCurrencies.Add(currency);
        if (_isLoaded) Attach(currency);
    }

    /// <summary>Stops regenerating a currency. Its saved state is kept.</summary>
    public void UnregisterCurrency(RegeneratingCurrency currency) => _regeneratingCurrencies.Remove(currency);

    public static void SetDirty() => Instance?._saveData!.SetDirty(DirtyFlag.OnEndOfFrame);
}
