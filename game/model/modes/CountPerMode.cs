namespace Game;

/// <summary>
/// How often the player can still use a limited offer, such as a unit for a video. By default, one use is added per hour. There is one
/// count for the main mode, and another one for all events.
/// </summary>
public sealed class CountPerMode(string id, int max)
{
    readonly RemoteConfigField<RegeneratingCurrencyConfig> _settings =
        new(id, new() { InitialDeposit = max, RegenMax = max, RegenPerDay = 24 });

    RegeneratingCurrency? _count;

    /// <summary>
    /// How often the player can still use a limited offer, such as a unit for a video, in the current game mode. Must not be used before
    /// <see cref="FollowMode"/> was called.
    /// </summary>
    public RegeneratingCurrency Count => _count!;

    /// <summary>The value of <see cref="Count"/>. It never falls below 0, even if the offer is used more often.</summary>
    public long Left { get => Count.CurrentValue; set => Count.CurrentValue = Math.Max(value, 0); }

    /// <summary>Lets <see cref="Count"/> return the count for the current game mode. To be called after each change of the mode.</summary>
    public void FollowMode()
    {
        string uniqueId = GameMode.Current!.IsMainGameMode ? id : "event_" + id;
        if (_count != null) _count.Reinitialize(uniqueId);
        else
        {
            _count = new(uniqueId, (RegeneratingCurrencyConfig)_settings.DefaultValue!);
            var settings = _settings.Value;
            _count.Override(settings.InitialDeposit, settings.RegenMax, settings.RegenPerDay);
        }
        Left = _count.CurrentValue; // raises a negative count, which older versions of the game could save, to 0
    }
}
