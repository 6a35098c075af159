using System.Numerics;

namespace Game;

/// <summary>
/// Where units earn money. Each unit that is out has a runner here; every lap of it pays. Faster units only end their laps sooner, so
/// that a unit earns what its level says, times all that speeds it up.
/// </summary>
public abstract class ABaseEarningArea : AGameModeBehaviour
{
    public static readonly RemoteFlag DisableTrackInteractionByRemoteConfig = new("disable_track_interaction", false);

    float _speedPermanentMultiplier = 1;

    /// <summary>In the order in which they were sent out.</summary>
    protected OrderedDictionary<SlotUnitController, EarningUnit> UnitsOnTrack { get; } = [];

    /// <summary>The turbo of the mode.</summary>
    public required SpeedMultiplier DoubleSpeed { get; init; }
    public required TemporaryMultiplier EarningsMultiplier { get; init; }

    /// <summary>Where all laps pay. None when each unit has a place of its own for that.</summary>
    public FinishLine? FinishLine { get; init; }

    /// <summary>There is nowhere to send a unit.</summary>
    public bool ForceDisableTrackInteraction { get; init; }

    /// <summary>Something happened that may have changed what the road earns in a second.</summary>
    public Signal OnEarningsPerSecondChanged { get; } = new();

    /// <summary>The units have become faster for good; with the new factor.</summary>
    public Signal<float> OnSpeedMultiplierUpdated { get; } = new();

    /// <summary>What a lap has paid.</summary>
    public Signal<double> OnFinishReached { get; } = new();

    /// <summary>All units earn by themselves, and nobody can send or recall one.</summary>
    public bool DisableTrackInteraction => ForceDisableTrackInteraction || DisableTrackInteractionByRemoteConfig;

    public bool IsFull() => DisableTrackInteractionByRemoteConfig || GetNumberOfUnitsOnRoad() >= GameMode.Economy.RoadSlots;

    public int GetNumberOfUnitsOnRoad() => UnitsOnTrack.Count;

    /// <summary>The laps of a unit; none while it does not earn.</summary>
    public EarningUnit? GetEarningUnit(SlotUnitController unit) => UnitsOnTrack.GetValueOrDefault(unit);

    /// <param name="distance">In the world's units.</param>
    public bool IsAnyUnitNear(Vector3 position, float distance)
    {
        foreach (var runner in UnitsOnTrack.Values)
            if (Vector3.DistanceSquared(runner.Object.Position, position) < distance * distance) return true;
        return false;
    }

    protected override void Initialize()
    {
        Subscribe(SlotUnitController.OnIsEarningStateChanged, OnUnitEarningStateChanged);
        Subscribe(EarningUnit.OnFinishReachedByAnyUnit, OnUnitReachedFinish);
        Subscribe(DoubleSpeed.SignalOnTimerStateChange, OnTurboStateChanged);
        Subscribe(EarningsMultiplier.SignalOnTimerStateChange, OnEarningsMultiplierStateChanged);
        Subscribe(GameMode.Economy.SignalOnUpdateEarnings, RecordEarnings);
        Subscribe(GameMode.Economy.SignalOnUpdateSpeed, UpdateSpeedValue);
        if (GameMode.Economy.HighestLifetimeSlotsEarnings <= 0) GameMode.Economy.ResetHighestLifetimeSlotsEarnings();
        UpdateSpeedValue();
        UpdateMusic(DoubleSpeed.IsActive);
    }

    protected override void ResetState() => ClearUnitsOnTrack();

    /// <summary>The units of the board stay out, as far as they know.</summary>
    public void ClearUnitsOnTrack()
    {
        foreach (var runner in UnitsOnTrack.Values) DespawnUnit(runner);
        UnitsOnTrack.Clear();
    }

    /// <summary>Reads how much faster the units are by upgrades that last.</summary>
    void UpdateSpeedValue()
    {
        var economy = GameMode.Economy;
        _speedPermanentMultiplier =
            1 + (float)economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType.Speed) + Math.Max(0, economy.PrestigeSpeedUpgrade);
        OnSpeedMultiplierUpdated.Dispatch(_speedPermanentMultiplier);
        RecordEarnings();
    }

    void OnTurboStateChanged(TimerState state)
    {
        DoubleSpeed.TellOfNitro();
        RecordEarnings();
        bool isActive = state == TimerState.Running;
        SetTurboTrailsActive(isActive);
        UpdateMusic(isActive);
    }

    public void SetTurboTrailsActive(bool active)
    {
        foreach (var runner in UnitsOnTrack.Values) runner.SetTurboActive(active);
    }

    void OnEarningsMultiplierStateChanged(TimerState state) => RecordEarnings();

    void UpdateMusic(bool isTurboActive)
    {
        var skin = GameMode.GameModeSkin;
        SoundClip[] songs = [.. (isTurboActive ? skin.TurboMusic : skin.Music).Select(song => song.SongAudioClip)];
        RandomHelper.ShuffleList(songs);
        Music.Play(songs);
    }

    /// <summary>What all units of the board earn in that time, as well as they ever did.</summary>
    public TimeSkipComputationResult ComputeEarningsAfterTimeSkip(float minutesToSkip)
    {
        double rate = Math.Max(GameMode.Economy.HighestLifetimeSlotsEarnings, GetCurrentEarningsSumFromAllSlots());
        return new(new(GameMode.Economy.PrimaryCurrency, rate * minutesToSkip * 60), minutesToSkip);
    }

    /// <summary>In a second, whether they are out or not, without boosts.</summary>
    double GetCurrentEarningsSumFromAllSlots()
    {
        double sum = 0;
        foreach (var slot in GameMode.SaveData.Slots.Slots)
            if (slot.Content is UnitSO unit) sum += GameMode.Economy.GetUnitEarnings(unit.Level);
        return sum;
    }

    /// <summary>Writes the record, which follows what stands on the board, and tells that the road may earn something else.</summary>
    void RecordEarnings()
    {
        GameMode.Economy.HighestLifetimeSlotsEarnings = GetCurrentEarningsSumFromAllSlots();
        OnEarningsPerSecondChanged.Dispatch();
    }

    public void ActivateEarningsMultiplier(float seconds)
    {
        EarningsMultiplier.AddTimeOrStart(seconds);
        UnitorGame.EventAggregator?.Trigger(new EventEarningMultiplierGained());
    }

    /// <summary>Where the player adds turbo.</summary>
    public void OpenSpeedUpWindow() =>
        UnitorGame.WindowExt?.OpenOnTop(WindowID.SpeedUp, new SpeedUpWindowContext(DoubleSpeed), static closed =>
        {
            if (closed.Result is SpeedUpWindowResult { SpeedUpActivated: true } result)
                UnitorGame.EventAggregator?.Trigger(new EventSpeedUpNotify(result.IsNitro));
        });

    /// <param name="includeMultipliers">As the player gets it; else what the units alone would earn.</param>
    public double GetEarningsPerSec(bool includeMultipliers) =>
        includeMultipliers ? GetRawEarningsPerSec() * GetSpeedWithTurbo() * GetEarningsFactor() : GetRawEarningsPerSec();

    public double GetRawEarningsPerSec()
    {
        double earnings = 0;
        foreach (var runner in UnitsOnTrack.Values) earnings += GameMode.Economy.GetUnitEarnings(runner.Level);
        return earnings;
    }

    /// <summary>How much faster the units are by upgrades that last.</summary>
    public float GetSpeedMultiplier() => _speedPermanentMultiplier;

    /// <summary>Of everything that goes with the units, beside a road without upgrades and turbo.</summary>
    public float GetSpeedWithTurbo() => DoubleSpeed.IsActive ? _speedPermanentMultiplier * DoubleSpeed.MultiplierValue : _speedPermanentMultiplier;

    float GetEarningsFactor() => EarningsMultiplier.IsActive ? EarningsMultiplier.MultiplierValue : 1;

    protected override void OnFrame()
    {
        if (!IsInitialized) return;
        KeepDistance();
        DoubleSpeed.TellOfNitro();
        SimulateStep(Run.Clock.Delta * GetSpeedWithTurbo());
    }

    /// <summary>Lets all units drive on for so many seconds.</summary>
    public void SimulateStep(float timeStep)
    {
        foreach (var runner in UnitsOnTrack.Values) runner.Simulate(timeStep);
    }

    /// <summary>Sets the pace of each unit, before any of them moves.</summary>
    protected virtual void KeepDistance() { }

    void OnUnitReachedFinish(EarningUnit runner)
    {
        var economy = GameMode.Economy;
        double earnings = economy.GetUnitEarnings(runner.Level) * runner.SecPerLoop * GetEarningsFactor();
        var amount = new CurrencyAmount(economy.PrimaryCurrency, earnings);
        Currency.Instance!.AddCurrency(amount, Currency.NoFlyIn);
        FinishLine.OrNull()?.FinishReached(amount);
        OnFinishReached.Dispatch(amount.Value);
        runner.OnFinishReachedByThisUnit.Dispatch(amount);
    }

    void OnUnitEarningStateChanged(SlotUnitController unit, bool isEarning, bool isOnLoad)
    {
        if (isEarning)
        {
            UnitsOnTrack.Add(unit, SpawnUnit(unit, GetStartPosition(unit.Level, isOnLoad), isOnLoad));
        }
        else if (UnitsOnTrack.Remove(unit, out var runner))
        {
            ReturnToSlot(unit, runner);
            DespawnUnit(runner);
        }
        RecordEarnings();
    }

    protected virtual void ReturnToSlot(SlotUnitController unit, EarningUnit runner) { }

    /// <summary>Makes the laps of a unit. Whoever calls it lets them pass, and puts them away.</summary>
    /// <param name="unit">On the board.</param>
    /// <param name="startingPosition">In laps.</param>
    /// <param name="isOnLoad">It was out already when the game was left.</param>
    public virtual EarningUnit SpawnUnit(SlotUnitController unit, float startingPosition, bool isOnLoad)
    {
        var runner = Pools.UnitsOnTrack.Spawn(GetUnitOnTrackTemplate(unit.Level), Object).Get<EarningUnit>()!;
        runner.Initialize(GameMode, unit.Level, startingPosition, DoubleSpeed.IsActive, isOnLoad);
        return runner;
    }

    public void DespawnUnit(EarningUnit runner) => Pools.UnitsOnTrack.Despawn(runner.Object);

    /// <summary>That of the mode's look, whatever the level. A road can have others.</summary>
    public virtual Template GetUnitOnTrackTemplate(int unitLevel) => GameMode.GameModeSkin.UnitOnTrackTemplate;

    /// <summary>In laps. Those that come back with the game do not all pay at once.</summary>
    protected virtual float GetStartPosition(int level, bool isOnLoad) => isOnLoad ? Chance.Range(0.25f, 0.5f) : 0.5f;
}
