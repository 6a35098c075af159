namespace Game;

/// <summary>A dwarf who mines while units are on the track. Merging units, getting new ones and opening boxes makes him faster.</summary>
public sealed class DwarfMiner : AAutoGameModeBehaviour
{
    /// <summary>The names of the parameters that control the animation of a mining dwarf in the scenery.</summary>
    public const string IsWorkingParameter = "IsWorking", SpeedParameter = "SpeedMultiplier";

    float _currentSpeed = 1, _turbo = 1;
    bool _isWorking;

    public required Animator Animator { get; init; }
    public required Particles Rocks { get; init; }
    public float BaseSpeed { get; init; } = 0.5f;
    public float SpeedIncrementOnAction { get; init; } = 0.12f;
    public float MaxSpeed { get; init; } = 1;
    public float SpeedDecrementPerSecond { get; init; } = 0.12f;
    public int ParticlesPerHit { get; init; } = 10;

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.EarningArea.OnEarningsPerSecondChanged, OnEarningsPerSecondChanged);
        Subscribe(GameMode.SlotInteractionManager.SignalOnMergeUnits, OnUnitsMerged);
        Subscribe(GameMode.UnitStore.OnUnitPurchased, OnUnitPurchased);
        Subscribe(GameMode.UnitStore.OnFreeUnitGranted, OnFreeUnitGranted);
        Subscribe(UnitBoxController.OpenSignal, OnBoxOpened);
        OnEarningsPerSecondChanged();
    }

    void OnUnitsMerged(int level) => SpeedUp();
    void OnUnitPurchased(int level, BoxQuality box, CurrencyAmount price) => SpeedUp();
    void OnFreeUnitGranted(int level, BoxQuality box) => SpeedUp();
    void OnBoxOpened(UnitBoxController box, bool immediately) => SpeedUp();

    void SpeedUp() => _currentSpeed = Math.Min(_currentSpeed + SpeedIncrementOnAction, MaxSpeed);

    /// <summary>
    /// Makes the dwarf faster after a blow of his pickaxe, up to <see cref="BaseSpeed"/> + <see cref="SpeedIncrementOnAction"/>.
    /// </summary>
    public void AddPickaxeHitSpeed() =>
        _currentSpeed = Math.Max(_currentSpeed, Math.Min(_currentSpeed + SpeedIncrementOnAction, BaseSpeed + SpeedIncrementOnAction));

    public void EmitRockParticles()
    {
        Rocks.Emit(ParticlesPerHit);
        Sound.Play(GameMode?.GameModeSkin.SoundModel.PickaxeHit, pitch: Chance.Range(0.8f, 1.2f));
    }

    protected override void OnFrame()
    {
        Animator.Set(SpeedParameter, _turbo * _currentSpeed);
        _currentSpeed = Math.Max(_currentSpeed - Run.Clock.Delta * SpeedDecrementPerSecond, BaseSpeed);
    }

    void OnEarningsPerSecondChanged()
    {
        var area = GameMode!.EarningArea;
        _turbo = area.DoubleSpeed.IsActive ? area.DoubleSpeed.MultiplierValue : 1;
        bool isWorking = area.GetNumberOfUnitsOnRoad() > 0;
        if (isWorking == _isWorking) return;
        _isWorking = isWorking;
        Animator.Set(IsWorkingParameter, isWorking);
    }
}
