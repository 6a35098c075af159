namespace Framework;

public sealed record RegeneratingCurrencyConfig
{
    [Within(0)] public long InitialDeposit { get; init; }
    [Within(0)] public long RegenMax { get; init; }
    [Within(0)] public double RegenPerDay { get; init; }
}

/// <summary>
/// A saved amount that increases by 1 at a fixed interval until it reaches its maximum, also while the game is closed. Until the saves are
/// loaded, the amount is 0 and cannot be changed.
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

    /// <summary>The amount of this currency that a player starts with.</summary>
    public long InitialDeposit { get; private set; }
    public long RegenMax { get; private set; }

    /// <summary>How much of the currency regenerates per day. At 0 or below, it does not regenerate.</summary>
    public double RegenPerDay { get; private set; }

    public Signal SignalOnValueChanged { get; } = new();

    /// <summary>Dispatched when the currency has regenerated, by 1 or more at once.</summary>
    public Signal SignalOnRegenerated { get; } = new();

    /// <summary>The number of hours in which the currency regenerates by 1.</summary>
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

    /// <summary>
    /// Returns the time until the currency next regenerates by 1, or null if no regeneration is scheduled. Negative if the regeneration is
    /// overdue, for example because other code has filled the currency up to its maximum.
    /// </summary>
    public TimeSpan? GetTimeToNextRecharge() => Interval != null && _data?.NextRecharge is { } due ? due - Now : null;

    /// <summary>Adds the amount of the currency that has regenerated since the last call.</summary>
    /// <returns>Whether the amount of the currency has increased.</returns>
    public bool TryRecharge()
    {
        if (_data == null) return false;
        Schedule(_data);
        var now = Now;
        if (_data.NextRecharge is not { } due || _data.Value >= RegenMax || Interval is not { } interval || due >= now) return false;
        long regenerated = (long)Math.Min(Math.Ceiling((now - due) / interval), RegenMax - _data.Value);
        _data.NextRecharge = _data.Value + regenerated < RegenMax ? due + regenerated * interval : null;
        CurrentValue += regenerated;
        SignalOnRegenerated.Dispatch();
        return true;
    }

    /// <summary>
    /// Replaces the settings of the currency. If the initial deposit changes, the player's present amount changes by the same difference,
    /// but not below 0.
    /// </summary>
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

    /// <summary>Gives the currency another id, and continues with the amount that is saved under that id.</summary>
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

    /// <summary>
    /// Schedules the next regeneration if none is scheduled, or if the scheduled one is more than one interval away, for example because
    /// the clock was set back.
    /// </summary>
    void Schedule(RegeneratingCurrencySO data)
    {
        if (data.Value >= RegenMax || Interval is not { } interval || data.NextRecharge - Now <= interval) return;
        data.NextRecharge = Now + interval;
        RegeneratingCurrenciesHelper.SetDirty();
    }
}
