namespace Game;

/// <summary>Counts the laps of one earning unit.</summary>
public class EarningUnit : Component, IPooled
{
    public const float StartBoostMultiplier = 2;

    static readonly PerRun<Signal<EarningUnit>> FinishReached = new(() => new());

    /// <summary>Dispatched when the player has to be paid for a lap of any unit.</summary>
    public static Signal<EarningUnit> OnFinishReachedByAnyUnit => FinishReached.Value;

    /// <summary>Dispatched with the paid amount after a lap of this unit was paid.</summary>
    public Signal<CurrencyAmount> OnFinishReachedByThisUnit { get; } = new();

    public Particles? StartBoostParticles { get; init; }

    public int Level { get; private set; }
    public float SecPerLoop { get; private set; }

    /// <summary>The finished part of the current lap, from 0 to 1.</summary>
    public float CurrentPosition { get; private set; }

    public bool IsTurboActive { get; private set; }
    public bool IsStartBoostActive { get; private set; }

    /// <summary>A speed factor, below 1 while the unit has to keep its distance from another one. Ignored during a start boost.</summary>
    public float Pace { get; set; } = 1;

    public virtual void OnSpawned() { }
    public virtual void OnDespawned() { }

    /// <param name="isOnLoad">Whether the unit was loaded from a save file. It then starts without a boost.</param>
    public void Initialize(GameMode mode, int level, float startPosition, bool isTurboActive, bool isOnLoad)
    {
        Level = level;
        SecPerLoop = GetUnitSpeed(mode, level);
        CurrentPosition = startPosition;
        IsTurboActive = isTurboActive;
        SetStartBoostActive(!isTurboActive && !isOnLoad);
        Simulate(0);
    }

    /// <summary>Returns the seconds that a unit takes for a lap without upgrades and boosts.</summary>
    public virtual float GetUnitSpeed(GameMode mode, int level) => mode.Economy.GetUnitSpeed(level);

    /// <summary>
    /// Moves the unit by this many seconds of driving, at the speed without upgrades and turbo. Counts each finished lap, even if there are
    /// several.
    /// </summary>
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

    /// <summary>Starts or ends the start boost, which makes the unit faster until the end of its lap at the latest.</summary>
    protected void SetStartBoostActive(bool active)
    {
        IsStartBoostActive = active;
        if (active) StartBoostParticles.OrNull()?.Play();
        else StartBoostParticles.OrNull()?.Stop();
        SetTurboVisualsActive(IsTurboActive || active);
    }

    /// <summary>Shows the unit with or without the effects of turbo. When turbo begins, a start boost of the unit ends.</summary>
    public void SetTurboActive(bool active)
    {
        IsTurboActive = active;
        if (active) IsStartBoostActive = false;
        SetTurboVisualsActive(active || IsStartBoostActive);
    }

    protected virtual void SetTurboVisualsActive(bool active) { }
}
