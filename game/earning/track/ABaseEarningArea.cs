using System.Numerics;

namespace Game;

/// <summary>
/// The track on which units earn money. Each earning unit of the board is represented by an <see cref="EarningUnit"/> here, and the player
/// is paid for each of its laps. Speed upgrades and turbo shorten the laps, but do not change the payment per lap.
/// </summary>
public abstract class ABaseEarningArea : AGameModeBehaviour
{
    public static readonly RemoteFlag DisableTrackInteractionByRemoteConfig = new("disable_track_interaction", false);

    float _speedPermanentMultiplier = 1;

    /// <summary>
    /// Maps each unit on the board that earns money to the object that represents it on the track. The unit that was added first comes
    /// first.
    /// </summary>
    protected OrderedDictionary<SlotUnitController, EarningUnit> UnitsOnTrack { get; } = [];

    /// <summary>The turbo, which makes all units of the game mode faster for some time.</summary>
    public required SpeedMultiplier DoubleSpeed { get; init; }
    public required TemporaryMultiplier EarningsMultiplier { get; init; }

    /// <summary>Shows the payment of each lap. Null if each unit shows its own payments in its slot.</summary>
    public FinishLine? FinishLine { get; init; }

    /// <summary>Whether the game mode has no track to which the player could send units.</summary>
    public bool ForceDisableTrackInteraction { get; init; }

    /// <summary>Dispatched when the earnings per second may have changed.</summary>
    public Signal OnEarningsPerSecondChanged { get; } = new();

    /// <summary>Dispatched with the speed factor of all permanent upgrades, after it was updated.</summary>
    public Signal<float> OnSpeedMultiplierUpdated { get; } = new();

    /// <summary>Dispatched with the paid amount whenever a lap was paid.</summary>
    public Signal<double> OnFinishReached { get; } = new();

    /// <summary>Whether all units earn by themselves, so that the player can neither send them out nor call them back.</summary>
    public bool DisableTrackInteraction => ForceDisableTrackInteraction || DisableTrackInteractionByRemoteConfig;

    public bool IsFull() => DisableTrackInteractionByRemoteConfig || GetNumberOfUnitsOnRoad() >= GameMode.Economy.RoadSlots;

    public int GetNumberOfUnitsOnRoad() => UnitsOnTrack.Count;

    /// <summary>Returns the object that represents a unit on the track, or null while the unit does not earn.</summary>
    public EarningUnit? GetEarningUnit(SlotUnitController unit) => UnitsOnTrack.GetValueOrDefault(unit);

    /// <param name="distance">The largest distance that counts as near, in world units.</param>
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

    /// <summary>Removes all units from the track. On the board, these units still count as earning.</summary>
    public void ClearUnitsOnTrack()
    {
        foreach (var runner in UnitsOnTrack.Values) DespawnUnit(runner);
        UnitsOnTrack.Clear();
    }

    /// <summary>Updates the speed factor that the units have from permanent upgrades.</summary>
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
        DoubleSpeed.DispatchNitroChange();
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

    /// <summary>
    /// Returns the earnings for skipping this many minutes. They are calculated from the highest sum so far of what all units on the board
    /// can earn per second, without speed upgrades and temporary boosts.
    /// </summary>
    public TimeSkipComputationResult ComputeEarningsAfterTimeSkip(float minutesToSkip)
    {
        double rate = Math.Max(GameMode.Economy.HighestLifetimeSlotsEarnings, GetCurrentEarningsSumFromAllSlots());
        return new(new(GameMode.Economy.PrimaryCurrency, rate * minutesToSkip * 60), minutesToSkip);
    }

    /// <summary>
    /// Returns what all units on the board together would earn per second if each of them were earning, without speed upgrades and
    /// temporary boosts.
    /// </summary>
    double GetCurrentEarningsSumFromAllSlots()
    {
        double sum = 0;
        foreach (var slot in GameMode.SaveData.Slots.Slots)
            if (slot.Content is UnitSO unit) sum += GameMode.Economy.GetUnitEarnings(unit.Level);
        return sum;
    }

    /// <summary>
    /// Updates the highest earnings per second so far, and notifies listeners that the current earnings may have changed.
    /// </summary>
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

    /// <summary>Opens the window in which the player can add turbo time.</summary>
    public void OpenSpeedUpWindow() =>
        UnitorGame.WindowExt?.OpenOnTop(WindowID.SpeedUp, new SpeedUpWindowContext(DoubleSpeed), static closed =>
        {
            if (closed.Result is SpeedUpWindowResult { SpeedUpActivated: true } result)
                UnitorGame.EventAggregator?.Trigger(new EventSpeedUpNotify(result.IsNitro));
        });

    /// <param name="includeMultipliers">Whether to include speed upgrades, turbo and the temporary earnings multiplier.</param>
    public double GetEarningsPerSec(bool includeMultipliers) =>
        includeMultipliers ? GetRawEarningsPerSec() * GetSpeedWithTurbo() * GetEarningsFactor() : GetRawEarningsPerSec();

    public double GetRawEarningsPerSec()
    {
        double earnings = 0;
        foreach (var runner in UnitsOnTrack.Values) earnings += GameMode.Economy.GetUnitEarnings(runner.Level);
        return earnings;
    }

    /// <summary>Returns the speed factor of the units from permanent upgrades, without turbo.</summary>
    public float GetSpeedMultiplier() => _speedPermanentMultiplier;

    /// <summary>Returns the speed factor of the units from permanent upgrades and turbo, or 1 if there is neither.</summary>
    public float GetSpeedWithTurbo() => DoubleSpeed.IsActive ? _speedPermanentMultiplier * DoubleSpeed.MultiplierValue : _speedPermanentMultiplier;

    float GetEarningsFactor() => EarningsMultiplier.IsActive ? EarningsMultiplier.MultiplierValue : 1;

    protected override void OnFrame()
    {
        if (!IsInitialized) return;
        KeepDistance();
        DoubleSpeed.DispatchNitroChange();
        SimulateStep(Run.Clock.Delta * GetSpeedWithTurbo());
    }

    /// <summary>Moves all units on the track by this many seconds of driving, at the speed without upgrades and turbo.</summary>
    public void SimulateStep(float timeStep)
    {
        foreach (var runner in UnitsOnTrack.Values) runner.Simulate(timeStep);
    }

    /// <summary>
    /// Sets the speed factor of each unit, so that the units keep their distance from each other. Called in each frame before the units
    /// move.
    /// </summary>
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

    /// <summary>
    /// Creates the object that represents a unit on the track. The caller has to move the object, and to return it with
    /// <see cref="DespawnUnit"/>.
    /// </summary>
    /// <param name="unit">The unit on the board that the new object represents.</param>
    /// <param name="startingPosition">The position at which the unit starts on the track, in laps.</param>
    /// <param name="isOnLoad">Whether the unit was loaded from a save file. False if it has just been sent to the track.</param>
    public virtual EarningUnit SpawnUnit(SlotUnitController unit, float startingPosition, bool isOnLoad)
    {
        var runner = Pools.UnitsOnTrack.Spawn(GetUnitOnTrackTemplate(unit.Level), Object).Get<EarningUnit>()!;
        runner.Initialize(GameMode, unit.Level, startingPosition, DoubleSpeed.IsActive, isOnLoad);
        return runner;
    }

    public void DespawnUnit(EarningUnit runner) => Pools.UnitsOnTrack.Despawn(runner.Object);

    /// <summary>
    /// Returns the template for units on the track. By default, units of all levels have the same template, which the game mode's skin
    /// defines.
    /// </summary>
    public virtual Template GetUnitOnTrackTemplate(int unitLevel) => GameMode.GameModeSkin.UnitOnTrackTemplate;

    /// <summary>
    /// Returns where a unit starts on the track, in laps. Units from a save start at different positions, so that their laps are not all
    /// paid at once.
    /// </summary>
    protected virtual float GetStartPosition(int level, bool isOnLoad) => isOnLoad ? Chance.Range(0.25f, 0.5f) : 0.5f;
}
