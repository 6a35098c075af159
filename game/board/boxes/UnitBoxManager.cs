namespace Game;

/// <summary>
/// Puts boxes with units on the board: a free box at regular intervals, and golden and other boxes from saved queues as soon as slots are
/// empty.
/// </summary>
public sealed class UnitBoxManager : AGameModeBehaviour
{
    const double TimeReducedPerTap = 1;

    /// <summary>The seconds between two free boxes.</summary>
    public static readonly RemoteConfigField<float> FreeUnitBoxFrequency = new("free_unit_box_frequency", 20, from: 1);

    double _nextFreeBox, _nextGoldenBox;
    int _suspended;

    SlotManager Slots => GameMode.SlotManager;
    SlotsSO Save => GameMode.SaveData.Slots;

    /// <summary>The seconds between two golden boxes, if several of them are put on the board one after the other.</summary>
    public float DelayBetweenGoldenCrates { get; init; } = 0.3f;

    /// <summary>The number of golden boxes that still have to be put on the board. 0 while no game mode is loaded.</summary>
    public int NumQueuedGoldenCrates { get => IsInitialized ? Save.NumEnqueuedGoldCrates : 0; set => Save.NumEnqueuedGoldCrates = value; }
    public int NumQueuedUnitBoxes => IsInitialized ? Save.NumQueuedUnitBoxes : 0;

    /// <summary>The seconds between the last free box and the next one, without the reduction by <see cref="ReduceFreeBoxTime"/>.</summary>
    public float NextFreeBoxSpawnDeltaTime { get; private set; }

    /// <summary>The seconds by which <see cref="ReduceFreeBoxTime"/> has shortened the wait for the next free box.</summary>
    public double TimeReducedByTapping { get; private set; }
    public double TimeSinceLastFreeBoxSpawned => Run.Clock.UnscaledNow - _nextFreeBox + NextFreeBoxSpawnDeltaTime;

    /// <summary>Dispatched when a free box is due but the board is full. That box is skipped.</summary>
    public Signal SignalBoxSpawnBlocked { get; } = new();

    /// <summary>
    /// Whether the delivery of free boxes is paused until <see cref="Resume"/> is called, for example while the player watches a video.
    /// </summary>
    public bool IsSuspended => _suspended > 0;
    public void Suspend() => _suspended++;
    public void Resume() => _suspended = Math.Max(0, _suspended - 1);

    protected override void Initialize()
    {
        SetDefaultState();
        Subscribe(UnitBoxController.OpenSignal, OnUnitBoxOpenRequest);
    }

    /// <summary>Restarts the wait for the next free box, and resumes it if it is suspended.</summary>
    public void SetDefaultState()
    {
        UpdateNextFreeBoxSpawnTime();
        _suspended = 0;
    }

    /// <summary>Discards the golden boxes that still have to be put on the board, and calls <see cref="SetDefaultState"/>.</summary>
    public void ResetData()
    {
        NumQueuedGoldenCrates = 0;
        SetDefaultState();
    }

    /// <summary>
    /// Shortens the wait for the next free box by one second. If this component is disabled, no timer runs, and the box appears at once.
    /// </summary>
    public void ReduceFreeBoxTime()
    {
        if (IsActiveAndEnabled) TimeReducedByTapping += TimeReducedPerTap;
        else SpawnTimedBox();
    }

    /// <summary>Restarts the wait for the next free box.</summary>
    public void UpdateNextFreeBoxSpawnTime()
    {
        NextFreeBoxSpawnDeltaTime = FreeUnitBoxFrequency;
        TimeReducedByTapping = 0;
        _nextFreeBox = Run.Clock.UnscaledNow + NextFreeBoxSpawnDeltaTime;
    }

    /// <summary>Restarts the wait before the next golden box is put on the board.</summary>
    public void UpdateNextGoldenBoxSpawnTime() => _nextGoldenBox = Run.Clock.UnscaledNow + DelayBetweenGoldenCrates;

    protected override void OnFrame()
    {
        if (!IsInitialized) return;
        double now = Run.Clock.UnscaledNow;
        if (now + TimeReducedByTapping >= _nextFreeBox && !IsSuspended)
        {
            if (SpawnTimedBox() == null) SignalBoxSpawnBlocked.Dispatch();
            UpdateNextFreeBoxSpawnTime();
        }
        if (NumQueuedGoldenCrates > 0 && now >= _nextGoldenBox)
        {
            if (SpawnGoldenBox() != null) NumQueuedGoldenCrates--;
            UpdateNextGoldenBoxSpawnTime();
        }
        while (NumQueuedUnitBoxes > 0 && Slots.GetFirstUnoccupiedSlot() is { } slot) SpawnBox(Save.DequeueUnitBox(), slot);
    }

    /// <summary>Puts a free box on the board, whether it is due or not.</summary>
    /// <inheritdoc cref="SpawnBox(int, BoxQuality)"/>
    public SlotController? SpawnTimedBox() => SpawnBox(GetAdjustedFreeUnitBoxLevel(), BoxQuality.Free);

    /// <inheritdoc cref="SpawnBox(int, BoxQuality)"/>
    public SlotController? SpawnGoldenBox() => SpawnBox(GameMode.Economy.GetGoldenBoxLevel(), BoxQuality.Golden);

    /// <returns>The slot of the box, or null if the board is full.</returns>
    public SlotController? SpawnBox(int level, BoxQuality quality)
    {
        if (Slots.GetFirstUnoccupiedSlot() is not { } slot) return null;
        SpawnBox(level, quality, slot);
        return slot;
    }

    public void SpawnBox(int level, BoxQuality quality, SlotController slot) =>
        SpawnBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality }, slot);

    public void SpawnBox(UnitBoxSO box, SlotController slot) => GameMode.SlotContentManager.SpawnItemInSlot(box, slot);

    /// <summary>Puts a box on the board. If the board is full, the box waits in a saved queue until a slot is free.</summary>
    public void SpawnBoxWhenSlotAvailable(int level, BoxQuality quality)
    {
        if (SpawnBox(level, quality) == null) Save.EnqueueUnitBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality });
    }

    /// <param name="announces">Whether a pop-up tells the player about the boxes.</param>
    public void RequestGoldenBoxDelivery(int count, bool announces = false)
    {
        if (announces) UnitorGame.EventAggregator?.Trigger(new EventGoldenBoxGained(count));
        NumQueuedGoldenCrates += count;
        UpdateNextGoldenBoxSpawnTime();
    }

    /// <summary>
    /// Adds the free boxes that the player has missed during an absence, as long as there are empty slots. Does nothing if this manager is
    /// disabled.
    /// </summary>
    public void MakeUpLostTime(double lostTimeInSeconds)
    {
        if (!IsActiveAndEnabled) return;
        int count = (int)Math.Min(Slots.GetNumFreeSlots(), lostTimeInSeconds / FreeUnitBoxFrequency);
        for (int i = 0; i < count; i++) SpawnTimedBox();
    }

    /// <summary>
    /// Returns the unit level for a free box: if possible, a level at which the new unit can later merge with another one. The random
    /// result of <see cref="Economy.GetFreeUnitBoxLevel"/> is the upper limit.
    /// </summary>
    public int GetAdjustedFreeUnitBoxLevel()
    {
        int highest = GameMode.Economy.GetFreeUnitBoxLevel();
        Span<int> counts = stackalloc int[highest + 2];
        foreach (var slot in Slots.Slots)
            if (slot.Content.OrNull() is IHasUnitLevel item && item.GetUnitLevel() <= highest) counts[item.GetUnitLevel()]++;
        for (int level = 1; level <= highest; level++)
        {
            counts[level + 1] += counts[level] / 2;
            if (counts[level] % 2 == 1) return level;
        }
        return highest;
    }

    /// <summary>Puts the unit into the slot at once, while the opening animation of the box still plays in front of it.</summary>
    void OnUnitBoxOpenRequest(UnitBoxController box, bool immediately)
    {
        if (Slots.GetSlotByContent(box) is not { } slot) return;
        int level = box.GetUnitLevel();
        slot.Content = null;
        var unit = GameMode.SlotContentManager.AddUnitToSlot(level, slot)!;
        unit.PlayShowUpAnimation(delayed: !immediately);
        if (immediately) unit.OnPreDragStart();
        box.Object.Index = box.Object.Parent!.ChildCount;
    }
}
