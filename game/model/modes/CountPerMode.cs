namespace Game;

/// <summary>A count that comes back over the day, one an hour. Each mode has its own, and all have the same remote settings.</summary>
public sealed class CountPerMode(string id, int most)
{
    readonly RemoteConfigField<RegeneratingCurrencyConfig> _settings =
        new(id, new() { InitialDeposit = most, RegenMax = most, RegenPerDay = 24 });

    RegeneratingCurrency? _count;

    /// <summary>That of the mode that was followed last.</summary>
    public RegeneratingCurrency Count => _count!;
    public long Left { get => Count.CurrentValue; set => Count.CurrentValue = value; }

    /// <summary>Goes on with the count of the mode that is played.</summary>
    public void FollowMode()
    {
        string own = GameMode.Current!.IsMainGameMode ? id : "event_" + id;
        if (_count != null)
        {
            _count.Reinitialize(own);
            return;
        }
        _count = new(own, (RegeneratingCurrencyConfig)_settings.DefaultValue!);
        var settings = _settings.Value;
        _count.Override(settings.InitialDeposit, settings.RegenMax, settings.RegenPerDay);
    }
}
