namespace Game;

/// <summary>The laps of one unit that earns.</summary>
public class EarningUnit : Component, IPooled
{
    public const float StartBoostMultiplier = 2;

    static readonly PerRun<Signal<EarningUnit>> FinishReached = new(() => new());

    /// <summary>Once for each lap, which it pays.</summary>
    public static Signal<EarningUnit> OnFinishReachedByAnyUnit => FinishReached.Value;

    /// <summary>What the lap has paid.</summary>
    public Signal<CurrencyAmount> OnFinishReachedByThisUnit { get; } = new();

    public Particles? StartBoostParticles { get; init; }

    public int Level { get; private set; }
    public float SecPerLoop { get; private set; }

    /// <summary>The done part of the lap, from 0 to 1.</summary>
    public float CurrentPosition { get; private set; }

    public bool IsTurboActive { get; private set; }
    public bool IsStartBoostActive { get; private set; }

    /// <summary>Less than 1 while it has to hold back. A start boost goes before that.</summary>
    public float Pace { get; set; } = 1;

    public virtual void OnSpawned() { }
    public virtual void OnDespawned() { }

    /// <param name="isOnLoad">It was out already when the game was left, and starts without a boost.</param>
    public void Initialize(GameMode mode, int level, float startPosition, bool isTurboActive, bool isOnLoad)
    {
        (Level, SecPerLoop) = (level, GetUnitSpeed(mode, level));
        (CurrentPosition, IsTurboActive) = (startPosition, isTurboActive);
        SetStartBoostActive(!isTurboActive && !isOnLoad);
        Simulate(0);
    }

    /// <summary>Seconds for a lap.</summary>
    public virtual float GetUnitSpeed(GameMode mode, int level) => mode.Economy.GetUnitSpeed(level);

    /// <summary>Drives on; however far that is, no lap is lost.</summary>
    public virtual void Simulate(float timeDelta)
    {
        CurrentPosition += (IsStartBoostActive ? StartBoostMultiplier : Pace) * timeDelta / SecPerLoop;
        while (CurrentPosition > 1)
        {
            CurrentPosition--;
            SetStartBoostActive(false);
            OnRoundFinished();
        }
    }

    protected virtual void OnRoundFinished() => OnFinishReachedByAnyUnit.Dispatch(this);

    /// <summary>The unit drives faster until its lap ends.</summary>
    protected void SetStartBoostActive(bool active)
    {
        IsStartBoostActive = active;
        if (active) StartBoostParticles.OrNull()?.Play();
        else StartBoostParticles.OrNull()?.Stop();
        SetTurboVisualsActive(IsTurboActive || active);
    }

    /// <summary>Turbo takes the place of the start boost.</summary>
    public void SetTurboActive(bool active)
    {
        IsTurboActive = active;
        if (active) IsStartBoostActive = false;
        SetTurboVisualsActive(active || IsStartBoostActive);
    }

    protected virtual void SetTurboVisualsActive(bool active) { }
}
