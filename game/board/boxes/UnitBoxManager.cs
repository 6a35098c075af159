namespace Game;

/// <summary>
/// Brings boxes: a free one now and then, whose unit completes a pair if it can; golden and earned ones from a queue that is saved
/// and waits for free places.
/// </summary>
public sealed class UnitBoxManager : AGameModeBehaviour
{
    const int FreeBox = 0, GoldenBox = 2;
    const double DelayBetweenGoldenCrates = 0.3, TimeReducedPerTap = 5;

    static readonly RemoteSwitch<float> FreeUnitBoxFrequency = new("free_unit_box_frequency", 20, from: 1);

    double _nextFreeBox, _nextGoldenBox;
    int _suspended;

    SlotManager Slots => GameMode.SlotManager;
    SlotsSO Save => GameMode.SaveData.Slots;

    /// <summary>A free box was lost on a full board.</summary>
    public Signal SignalBoxSpawnBlocked { get; } = new();

    /// <summary>Free boxes pause while a video runs.</summary>
    public bool IsSuspended => _suspended > 0;
    public void Suspend() => _suspended++;
    public void Resume() => _suspended = Math.Max(0, _suspended - 1);

    protected override void Initialize()
    {
        RestartWait();
        _suspended = 0;
        Hear(UnitBoxController.OpenSignal, OnUnitBoxOpenRequest);
    }

    /// <summary>Brings the next free box nearer, for a player who taps.</summary>
    public void ReduceFreeBoxTime() => _nextFreeBox -= TimeReducedPerTap;

    void RestartWait() => _nextFreeBox = Run.Clock.UnscaledNow + FreeUnitBoxFrequency;

    protected override void OnFrame()
    {
        if (!IsInitialized) return;
        double now = Run.Clock.UnscaledNow;
        if (now >= _nextFreeBox && !IsSuspended)
        {
            if (SpawnBox(GetAdjustedFreeUnitBoxLevel(), FreeBox) == null) SignalBoxSpawnBlocked.Dispatch();
            RestartWait();
        }
        if (Save.NumEnqueuedGoldCrates > 0 && now >= _nextGoldenBox)
        {
            if (SpawnBox(GameMode.Economy.GetGoldenBoxLevel(), GoldenBox) != null) Save.NumEnqueuedGoldCrates--;
            _nextGoldenBox = now + DelayBetweenGoldenCrates;
        }
        while (Save.NumQueuedUnitBoxes > 0 && Slots.GetFirstUnoccupiedSlot() is { } slot) SpawnBox(Save.DequeueUnitBox(), slot);
    }

    /// <returns>None on a full board.</returns>
    public SlotController? SpawnBox(int level, int quality)
    {
        if (Slots.GetFirstUnoccupiedSlot() is not { } slot) return null;
        SpawnBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality }, slot);
        return slot;
    }

    void SpawnBox(UnitBoxSO box, SlotController slot) => GameMode.SlotContentManager.SpawnItemInSlot(box, slot);

    /// <summary>Never lost: it waits in the save for a free place.</summary>
    public void SpawnBoxWhenSlotAvailable(int level, int quality)
    {
        if (SpawnBox(level, quality) == null) Save.EnqueueUnitBox(new UnitBoxSO { UnitLevel = level, BoxQuality = quality });
    }

    /// <param name="announces">A pop-up tells of them.</param>
    public void RequestGoldenBoxDelivery(int count, bool announces = false)
    {
        if (announces) UnitorGame.EventAggregator?.Trigger(new EventGoldenBoxGained(count));
        Save.NumEnqueuedGoldCrates += count;
        _nextGoldenBox = Run.Clock.UnscaledNow + DelayBetweenGoldenCrates;
    }

    /// <summary>The free boxes of a time away, as long as there is room.</summary>
    public void MakeUpLostTime(double lostTimeInSeconds)
    {
        int count = (int)Math.Min(Slots.GetNumFreeSlots(), lostTimeInSeconds / FreeUnitBoxFrequency);
        for (int i = 0; i < count; i++) SpawnBox(GetAdjustedFreeUnitBoxLevel(), FreeBox);
    }

    /// <summary>Merges the board in thought and brings the lowest unit that is then without a partner.</summary>
    int GetAdjustedFreeUnitBoxLevel()
    {
        int highest = GameMode.Economy.GetFreeUnitBoxLevel();
        Span<int> counts = stackalloc int[highest + 2];
        foreach (var slot in Slots.Slots)
            if (slot.Content.OrNone() is IHasUnitLevel item && item.GetUnitLevel() <= highest) counts[item.GetUnitLevel()]++;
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
