namespace Game;

/// <summary>Turbo: all units on the road drive faster. Who has saved up much of it drives faster still, on nitro.</summary>
public sealed class SpeedMultiplier : TemporaryMultiplier
{
    static readonly RemoteConfigField<int> ActivationSeconds = new("speedup_sec_per_activation", 150, from: 1);

    float _lastMultiplierValue;

    public float NitroFactor { get; init; } = 3;

    public static float SecondsPerActivation => ActivationSeconds;

    /// <summary>More cannot be saved up, in seconds.</summary>
    public static float MaxDuration => 12 * SecondsPerActivation;

    /// <summary>In seconds: where nitro begins without upgrades, and where at best.</summary>
    public static float DefaultNitroThreshold => 6 * SecondsPerActivation;
    public static float MinNitroThreshold => 2 * SecondsPerActivation;

    public bool IsNitroActive => this.GetRemainingTimeInSeconds() >= GetNitroThreshold();

    public override float MultiplierValue => IsNitroActive ? NitroFactor : Factor;

    /// <summary>Nitro is on while at least so many seconds are left.</summary>
    public static float GetNitroThreshold() => GameMode.Current is { } mode
        ? Math.Max(MinNitroThreshold, DefaultNitroThreshold - SecondsPerActivation * mode.Economy.ShopNitroUpgrade)
        : MaxDuration;

    public override void AddTimeOrStart(float seconds)
    {
        if (!IsActive) _lastMultiplierValue = Factor;
        float extra = MathF.Round(GameMode.Current?.Economy.PrestigeTurboTimeUpgrade ?? 0);
        float room = MaxDuration - (float)this.GetRemainingTimeInSeconds();
        if (room > 0) base.AddTimeOrStart(MathF.Min(seconds + extra, room)); // what is in a tank that has become smaller stays in it
        TellOfNitro();
    }

    /// <summary>When nitro has begun or ended, tells the listeners of the timer, as if that had changed. For whoever lets time pass.</summary>
    public void TellOfNitro()
    {
        if (!IsActive || MathF.Abs(MultiplierValue - _lastMultiplierValue) <= 0.1f) return;
        bool begins = _lastMultiplierValue == Factor; // else it was on when the game started
        _lastMultiplierValue = MultiplierValue; // first: the listeners come back here
        this.SignalOnTimerStateChange.Dispatch(this.State);
        if (begins) UnitorGame.EventAggregator?.Trigger(new EventNitroActivated());
    }

    /// <summary>A pop-up tells of the turbo that has just been added.</summary>
    public void Announce() => UnitorGame.EventAggregator?.Trigger(new EventSpeedUpNotify(IsNitroActive));
}
