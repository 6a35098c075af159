namespace Game;

/// <summary>The turbo: makes all units on the track faster, and even faster (nitro) while much turbo time is saved up.</summary>
public sealed class SpeedMultiplier : TemporaryMultiplier
{
    static readonly RemoteConfigField<int> ActivationSeconds = new("speedup_sec_per_activation", 150, from: 1);

    float _lastMultiplierValue;

    public float NitroFactor { get; init; } = 3;

    public static float SecondsPerActivation => ActivationSeconds;

    /// <summary>The remaining turbo time above which no more can be added, in seconds.</summary>
    public static float MaxDuration => 12 * SecondsPerActivation;

    /// <summary>
    /// While at least this many seconds of turbo remain, nitro is active, which is even faster. Upgrades can lower this number to
    /// <see cref="MinNitroThreshold"/>.
    /// </summary>
    public static float DefaultNitroThreshold => 6 * SecondsPerActivation;
    public static float MinNitroThreshold => 2 * SecondsPerActivation;

    public bool IsNitroActive => this.GetRemainingTimeInSeconds() >= GetNitroThreshold();

    public override float MultiplierValue => IsNitroActive ? NitroFactor : Factor;

    /// <summary>Returns how many seconds of turbo must remain for nitro, which is even faster, to be active.</summary>
    public static float GetNitroThreshold() => GameMode.Current is { } mode
        ? Math.Max(MinNitroThreshold, DefaultNitroThreshold - SecondsPerActivation * mode.Economy.ShopNitroUpgrade)
        : MaxDuration;

    public override void AddTimeOrStart(float seconds)
    {
        if (!IsActive) _lastMultiplierValue = Factor;
        float extra = MathF.Round(GameMode.Current?.Economy.PrestigeTurboTimeUpgrade ?? 0);
        float room = MaxDuration - (float)this.GetRemainingTimeInSeconds();
        if (room > 0) base.AddTimeOrStart(MathF.Min(seconds + extra, room)); // a remaining time above the maximum must not be shortened
        DispatchNitroChange();
    }

    /// <summary>
    /// Notifies the listeners of the turbo's timer when nitro begins or ends, because units are even faster during nitro. To be called
    /// every frame.
    /// </summary>
    public void DispatchNitroChange()
    {
        if (!IsActive || MathF.Abs(MultiplierValue - _lastMultiplierValue) <= 0.1f) return;
        // The speed factor has just changed. If it was the normal factor of the turbo before, nitro has begun, which is even faster.
        bool hasNitroBegun = _lastMultiplierValue == Factor;
        _lastMultiplierValue = MultiplierValue; // before the dispatch, because a listener calls this method again
        this.SignalOnTimerStateChange.Dispatch(this.State);
        if (hasNitroBegun) UnitorGame.EventAggregator?.Trigger(new EventNitroActivated());
    }

    /// <summary>Shows a pop-up about the turbo that the player has just received.</summary>
    public void Announce() => UnitorGame.EventAggregator?.Trigger(new EventSpeedUpNotify(IsNitroActive));
}
