namespace Framework;

public sealed record RegeneratingCurrencyConfig
{
    [Within(0)] public long InitialDeposit { get; init; }
    [Within(0)] public long RegenMax { get; init; }
    [Within(0)] public double RegenPerDay { get; init; }
}

/// <summary>
/// A saved count that each use lowers and that comes back one by one, at a fixed interval, up to its maximum. Below the maximum the next
/// one is always on its way, also while the game is closed. Until the saves are read it stands at 0 and cannot be changed.
/// </summary>
public sealed class RegeneratingCurrency
{
    const double LongestIntervalHours = 24 * 365 * 100;

    RegeneratingCurrencySO? _data;
    RegeneratingCurrencyConfig? _waitingOverride;

    public RegeneratingCurrency(string uniqueIdentifier, RegeneratingCurrencyConfig config)
        : this(uniqueIdentifier, config.InitialDeposit, config.RegenMax, config.RegenPerDay) { }

    public RegeneratingCurrency(string uniqueIdentifier, long initialDeposit, long regenMax, double regenPerDay)
    {
        UniqueIdentifier = uniqueIdentifier;
        (InitialDeposit, RegenMax, RegenPerDay) = (initialDeposit, regenMax, regenPerDay);
        Singleton.GetInstance<RegeneratingCurrenciesHelper>()?.RegisterCurrency(this);
    }

    public string UniqueIdentifier { get; private set; }

    /// <summary>What a new player starts with.</summary>
    public long InitialDeposit { get; private set; }
    public long RegenMax { get; private set; }

    /// <summary>Nothing comes back at 0 and below.</summary>
    public double RegenPerDay { get; private set; }

    public Signal SignalOnValueChanged { get; } = new();

    /// <summary>Once for all that came back together.</summary>
    public Signal SignalOnRegenerated { get; } = new();

    /// <summary>From one to the next.</summary>
    public double RegenIntervalHours => 24 / RegenPerDay;

    TimeSpan? Interval => RegenIntervalHours is > 0 and < LongestIntervalHours and var hours ? TimeSpan.FromHours(hours) : null;

    static DateTime Now => TimerManager.Instance!.Tm.GetCurrentDateTime();

    public long CurrentValue
    {
        get => _data?.Value ?? 0;
        set
        {
            if (_data == null || _data.Value == value) return;
            _data.Value = value;
            Schedule(_data);
            RegeneratingCurrenciesHelper.SetDirty();
            SignalOnValueChanged.Dispatch();
        }
    }

    /// <summary>None while nothing is on its way.</summary>
    public TimeSpan? GetTimeToNextRecharge() => Interval != null && _data?.NextRecharge is { } due ? due - Now : null;

    /// <summary>Pays what has come back since the last look.</summary>
    /// <returns>Whether it was anything.</returns>
    public bool TryRecharge()
    {
        if (_data == null) return false;
        Schedule(_data);
        var now = Now;
        if (_data.NextRecharge is not { } due || _data.Value >= RegenMax || Interval is not { } interval || due >= now) return false;
        long back = (long)Math.Min(Math.Ceiling((now - due) / interval), RegenMax - _data.Value);
        _data.NextRecharge = _data.Value + back < RegenMax ? due + back * interval : null;
        CurrentValue += back;
        SignalOnRegenerated.Dispatch();
        return true;
    }

    /// <summary>Takes other settings. The player gets or loses the difference between the deposits.</summary>
    public void Override(long initialDeposit, long maxRegen, double regenPerDay)
    {
        if (_data == null)
        {
            _waitingOverride = new() { InitialDeposit = initialDeposit, RegenMax = maxRegen, RegenPerDay = regenPerDay };
            return;
        }
        long before = _data.InitialDeposit == 0 ? InitialDeposit : _data.InitialDeposit;
        long difference = _data.InitialDeposit == initialDeposit ? 0 : initialDeposit - before;
        if (_data.InitialDeposit != initialDeposit) RegeneratingCurrenciesHelper.SetDirty();
        _data.InitialDeposit = initialDeposit;
        (InitialDeposit, RegenMax, RegenPerDay) = (initialDeposit, maxRegen, regenPerDay);
        Schedule(_data);
        CurrentValue = Math.Max(CurrentValue + difference, 0);
    }

    /// <summary>Goes on with the saved count of another id.</summary>
    public void Reinitialize(string newUniqueId)
    {
        long before = CurrentValue;
        var helper = Singleton.GetInstance<RegeneratingCurrenciesHelper>();
        helper?.UnregisterCurrency(this);
        (UniqueIdentifier, _data) = (newUniqueId, null);
        helper?.RegisterCurrency(this);
        if (CurrentValue != before) SignalOnValueChanged.Dispatch();
    }

    internal void Attach(RegeneratingCurrencySO data)
    {
        _data = data;
        if (_waitingOverride is { } config) Override(config.InitialDeposit, config.RegenMax, config.RegenPerDay);
        _waitingOverride = null;
        Schedule(data);
    }

    /// <summary>Also anew, when the clock was set back.</summary>
    void Schedule(RegeneratingCurrencySO data)
    {
        if (data.Value >= RegenMax || Interval is not { } interval || data.NextRecharge - Now <= interval) return;
        data.NextRecharge = Now + interval;
        RegeneratingCurrenciesHelper.SetDirty();
    }
}
