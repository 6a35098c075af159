namespace Game;

/// <summary>
/// Brings boxes: a free one now and then, whose unit completes a pair if it can; golden and earned ones from a queue that is saved
/// and waits for free places.
/// </summary>
public sealed class UnitBoxManager : AGameModeBehaviour
{
    const double TimeReducedPerTap = 1;

    /// <summary>In seconds.</summary>
    public static readonly RemoteConfigField<float> FreeUnitBoxFrequency = new("free_unit_box_frequency", 20, from: 1);

    double _nextFreeBox, _nextGoldenBox;
    int _suspended;

    SlotManager Slots => GameMode.SlotManager;
    SlotsSO Save => GameMode.SaveData.Slots;

    /// <summary>In seconds. Those from the queue come one by one.</summary>
    public float DelayBetweenGoldenCrates { get; init; } = 0.3f;

    /// <summary>0 while no mode is played, as the other one.</summary>
    public int NumQueuedGoldenCrates { get => IsInitialized ? Save.NumEnqueuedGoldCrates : 0; set => Save.NumEnqueuedGoldCrates = value; }
    public int NumQueuedUnitBoxes => IsInitialized ? Save.NumQueuedUnitBoxes : 0;

    /// <summary>The seconds from one free box to the next.</summary>
    public float NextFreeBoxSpawnDeltaTime { get; private set; }

    /// <summary>How many of them the player has saved by tapping.</summary>
    public double TimeReducedByTapping { get; private set; }
    public double TimeSinceLastFreeBoxSpawned => Run.Clock.UnscaledNow - _nextFreeBox + NextFreeBoxSpawnDeltaTime;

    /// <summary>A free box was lost on a full board.</summary>
    public Signal SignalBoxSpawnBlocked { get; } = new();

    /// <summary>Free boxes pause while a video runs.</summary>
    public bool IsSuspended => _suspended > 0;
    public void Suspend() => _suspended++;
    public void Resume() => _suspended = Math.Max(0, _suspended - 1);

    protected override void Initialize()
    {
        SetDefaultState();
        Subscribe(UnitBoxController.OpenSignal, OnUnitBoxOpenRequest);
    }

    /// <summary>Waits for a free box from the beginning, whoever had suspended it.</summary>
    public void SetDefaultState()
    {
        UpdateNextFreeBoxSpawnTime();
        _suspended = 0;
    }

    /// <summary>Forgets the golden boxes that are still to come, too.</summary>
    public void ResetData()
    {
        NumQueuedGoldenCrates = 0;
        SetDefaultState();
    }

    /// <summary>Brings the next free box nearer, for a player who taps. While no boxes come by themselves it brings one at once.</summary>
    public void ReduceFreeBoxTime()
    {
        if (IsActiveAndEnabled) TimeReducedByTapping += TimeReducedPerTap;
        else SpawnTimedBox();
    }

    /// <summary>The wait for a free box begins anew.</summary>
    public void UpdateNextFreeBoxSpawnTime()
    {
        (NextFreeBoxSpawnDeltaTime, TimeReducedByTapping) = (FreeUnitBoxFrequency, 0);
        _nextFreeBox = Run.Clock.UnscaledNow + NextFreeBoxSpawnDeltaTime;
    }

    /// <summary>The next golden box from the queue waits for its whole delay.</summary>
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

    /// <summary>The free box, ahead of its time.</summary>
    /// <inheritdoc cref="SpawnBox(int, BoxQuality)"/>
    public SlotController? SpawnTimedBox() => SpawnBox(GetAdjustedFreeUnitBoxLevel(), BoxQuality.Free);

    /// <inheritdoc cref="SpawnBox(int, BoxQuality)"/>
    public SlotController? SpawnGoldenBox() => SpawnBox(GameMode.Economy.GetGoldenBoxLevel(), BoxQuality.Golden);

    /// <returns>None on a full board.</returns>
    public SlotController? SpawnBox(int level, BoxQuality quality)
    {
        if (Slots.GetFirstUnoccupiedSlot() is not { } slot) return null;
        SpawnBox(level, quality, slot);
        return slot;
    }

    public void SpawnBox(int level, BoxQuality quality, SlotController slot) =>
        SpawnBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality }, slot);

    public void SpawnBox(UnitBoxSO box, SlotController slot) => GameMode.SlotContentManager.SpawnItemInSlot(box, slot);

    /// <summary>Never lost: it waits in the save for a free place.</summary>
    public void SpawnBoxWhenSlotAvailable(int level, BoxQuality quality)
    {
        if (SpawnBox(level, quality) == null) Save.EnqueueUnitBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality });
    }

    /// <param name="announces">A pop-up tells of them.</param>
    public void RequestGoldenBoxDelivery(int count, bool announces = false)
    {
        if (announces) UnitorGame.EventAggregator?.Trigger(new EventGoldenBoxGained(count));
        NumQueuedGoldenCrates += count;
        UpdateNextGoldenBoxSpawnTime();
    }

    /// <summary>The free boxes of a time away, as long as there is room. None while no boxes come by themselves.</summary>
    public void MakeUpLostTime(double lostTimeInSeconds)
    {
        if (!IsActiveAndEnabled) return;
        int count = (int)Math.Min(Slots.GetNumFreeSlots(), lostTimeInSeconds / FreeUnitBoxFrequency);
        for (int i = 0; i < count; i++) SpawnTimedBox();
    }

    /// <summary>Merges the board in thought and brings the lowest unit that is then without a partner.</summary>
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

    /// <summary>The unit takes the place at once; the box opens above it.</summary>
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
