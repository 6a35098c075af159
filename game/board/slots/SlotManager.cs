using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// Manages the slots of the board, and special cells next to them, such as the construction site of the next slot. The player builds new
/// slots; if that is disabled, the player's level determines their number.
/// </summary>
public class SlotManager : AGameModeBehaviour
{
    /// <summary>Whether the board is filled from its last slot instead of its first one.</summary>
    public static readonly RemoteFlag ReverseSlotPriorityOrder = new("reverse_slots_priority_order", false);

    readonly List<SlotController> _slots = [];
    readonly List<ISpecialSlot> _specialSlots = [];
    readonly List<SceneObject> _cells = [];
    Routine? _addingSlots;
    int _transitions;
    Vector2 _boardSize;

    public required SceneObject SlotsParent { get; init; }
    public required ASlotLayoutCalculator SlotGridCalculator { get; init; }

    /// <summary>The timer of the slot that is being built. An expired timer remains until the player collects the slot.</summary>
    public required GameModeTimerController SlotConstructionTimer { get; init; }

    /// <summary>
    /// Whether the tutorial shows its character at the top of the screen, instead of below the board, while it explains merging.
    /// </summary>
    public bool UseAltTutorPositionForFirstMerge { get; init; }

    public IReadOnlyList<SlotController> Slots => _slots;
    public Signal SignalOnSlotCountChanged { get; } = new();

    /// <summary>
    /// Dispatched before a slot is added. The argument is true if the player has just earned the slot, and false while the board is being
    /// set up.
    /// </summary>
    public Signal<bool> SignalOnWillAddNewSlot { get; } = new();

    /// <summary>Whether slots are moving to new positions, for example to make room for a new one.</summary>
    public bool IsTransitionInProgress => _transitions > 0;

    /// <summary>Creates the saved slots, and further slots that the player should already have. Creates one slot per frame.</summary>
    protected override IEnumerator InitializationRoutine()
    {
        SlotGridCalculator.Initialize();
        var economy = GameMode.Economy;
        bool isBuilt = NextSlotPlaceholder.Config.Enabled;
        if (!isBuilt) Subscribe(economy.SignalOnPlayerLevelChanged, OnLevelChanged);
        int count = Math.Max(GameMode.SaveData.Slots.Slots.Count, isBuilt ? economy.StartingMergeSlots : economy.AvailableMergeSlots);
        while (_slots.Count < count)
        {
            yield return null;
            AddSlotController(save: false);
        }
        SignalOnSlotCountChanged.Dispatch();
        yield return null;
    }

    protected override void ResetState()
    {
        _addingSlots?.Stop();
        _addingSlots = null;
        foreach (var slot in _slots) slot.Object.Destroy();
        _slots.Clear();
        SignalOnSlotCountChanged.Dispatch();
    }

    /// <summary>Continues to add slots if the board was disabled before all of them were added.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_addingSlots != null) StartAddingSlots();
    }

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) => StartAddingSlots();

    void StartAddingSlots()
    {
        _addingSlots?.Stop();
        _addingSlots = StartRoutine(AddMissingSlots());
    }

    IEnumerator AddMissingSlots()
    {
        while (_slots.Count < GameMode.Economy.AvailableMergeSlots)
        {
            yield return null;
            AddSlotController(save: true);
        }
    }

    /// <param name="save">Whether the player has just earned the slot. If so, the slot is saved, and appears with an animation after the
    /// other slots have made room.</param>
    public virtual void AddSlotController(bool save)
    {
        SignalOnWillAddNewSlot.Dispatch(save);
        var slot = AddSlotController(GameMode.SaveData.Slots.GetOrCreateSlot(_slots.Count, save));
        float seconds = RecalculatePositions(animate: save);
        if (!save) return;
        slot.StartRoutine(PlaySlotArrivalAnim(slot, seconds)); // started on the slot, so that the routine ends if the slot is destroyed
        SignalOnSlotCountChanged.Dispatch();
    }

    /// <summary>Creates the slot for a saved record, but neither determines its position nor dispatches a signal.</summary>
    public SlotController AddSlotController(SlotDataSO data)
    {
        var slot = GameMode.GameModeSkin.SlotTemplate.Copy(SlotsParent, before: slot => slot.Initialize(data));
        _slots.Add(slot);
        return slot;
    }

    /// <summary>Removes the last slot together with its content. Only for development tools.</summary>
    /// <returns>False if the board has only the minimum number of slots left.</returns>
    public virtual bool TryRemoveLastSlot()
    {
        const int fewest = 4;
        if (_slots.Count <= fewest) return false;
        var slot = _slots[^1];
        GameMode.SlotContentManager.RemoveContentFromSlot(slot);
        GameMode.SaveData.Slots.RemoveSlot(slot.Data);
        _slots.Remove(slot);
        slot.Object.Destroy();
        RecalculatePositions(animate: true);
        SignalOnSlotCountChanged.Dispatch();
        return true;
    }

    /// <returns>The seconds until all slots have reached their positions.</returns>
    public virtual float RecalculatePositions(bool animate)
    {
        _cells.Clear();
        foreach (var slot in _slots) _cells.Add(slot.Object);
        _specialSlots.Sort(static (a, b) => a.Priority.CompareTo(b.Priority));
        foreach (var special in _specialSlots)
            _cells.Insert(SlotGridCalculator.SpecialSlotOrder == SpecialSlotOrder.Before ? 0 : _cells.Count, special.Object);
        _boardSize = SlotsParent.Size;
        return SlotGridCalculator.Recalculate(_cells, _boardSize, animate);
    }

    /// <summary>Repositions the slots when the size of the board changes, for example because the window was resized.</summary>
    protected override void OnFrame()
    {
        if (IsInitialized && SlotsParent.Size != _boardSize) RecalculatePositions(animate: false);
    }

    /// <summary>
    /// Adds a cell that is not a normal slot, such as the construction site of the next slot. It appears after the slots have made room.
    /// </summary>
    public void RegisterSpecialSlot(ISpecialSlot special, bool animatePositions)
    {
        if (!_specialSlots.Contains(special)) _specialSlots.Add(special);
        special.Object.SetParent(SlotsParent);
        special.Object.Index = 0; // draws the special slot behind the other slots, which may move across it
        StartRoutine(ShowSpecialSlot(special, RecalculatePositions(animatePositions)));
    }

    /// <summary>
    /// Removes a cell that was added with <see cref="RegisterSpecialSlot"/>. The slots close the gap after the cell has faded out.
    /// </summary>
    public void UnregisterSpecialSlot(ISpecialSlot special)
    {
        var fade = special.FadeVisible(false);
        if (_specialSlots.Remove(special) && IsActiveAndEnabled) StartRoutine(CloseGap(special, fade));
    }

    IEnumerator ShowSpecialSlot(ISpecialSlot special, float seconds)
    {
        try
        {
            yield return WaitForTransition(seconds);
        }
        finally
        {
            if (_specialSlots.Contains(special)) special.FadeVisible(true);
        }
    }

    IEnumerator CloseGap(ISpecialSlot special, Tween fade)
    {
        while (!fade.IsDone) yield return null;
        if (IsInitialized && !_specialSlots.Contains(special)) yield return WaitForTransition(RecalculatePositions(animate: true));
    }

    IEnumerator WaitForTransition(float seconds)
    {
        _transitions++;
        try
        {
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            _transitions--;
        }
    }

    /// <summary>
    /// Plays the animation with which a new slot appears, unless the slot is already occupied. If the routine is stopped, the slot is fully
    /// visible.
    /// </summary>
    /// <param name="delay">The seconds until the other slots have made room.</param>
    public IEnumerator PlaySlotArrivalAnim(SlotController slot, float delay)
    {
        var content = slot.Object.Child(0).Get<CanvasGroup>()!;
        content.Alpha = 0;
        try
        {
            yield return MakeRoom(slot, delay);
            if (!slot.IsOccupied) yield return PlayArrival(slot);
        }
        finally
        {
            content.Alpha = 1;
        }
    }

    IEnumerator MakeRoom(SlotController slot, float seconds)
    {
        var group = slot.Get<CanvasGroup>()!;
        _transitions++;
        group.BlocksPointer = false; // so that the pointer reaches other slots that still move across this one
        try
        {
            yield return WaitWhileFree(slot, seconds);
        }
        finally
        {
            group.BlocksPointer = true;
            _transitions--;
        }
    }

    IEnumerator PlayArrival(SlotController slot)
    {
        var template = GameMode.GameModeSkin.SlotArrivalTemplate ?? GameMode.GameModeSkin.MultiTemplatesDefinition
            ?.GetTemplateByUnitLevel(MultiTemplateType.SlotArrival, GameMode.Economy.LifetimeLastUnitLevelDiscovered);
        if (template == null) yield break;
        var arrival = Pools.SlotArrivalAnimPool.Spawn(template, slot.Object);
        arrival.LocalScale = slot.Object.Child(0).LocalScale;
        try
        {
            yield return WaitWhileFree(slot, arrival.Get<Animator>()!.StateLength);
        }
        finally
        {
            Pools.SlotArrivalAnimPool.Despawn(arrival);
        }
    }

    static IEnumerator WaitWhileFree(SlotController slot, float seconds)
    {
        for (double due = Run.Clock.Now + seconds; Run.Clock.Now < due && !slot.IsOccupied;) yield return null;
    }

    /// <param name="index">0 for the slot that is filled first.</param>
    public SlotController GetSlotController(int index) => ReverseSlotPriorityOrder ? _slots[^(index + 1)] : _slots[index];

    /// <summary>
    /// Returns the empty slot to be filled next, or null if the board is full. In the zoo, this also moves the slot, so do not call it just
    /// to check for free slots.
    /// </summary>
    public virtual SlotController? GetFirstUnoccupiedSlot() =>
        ReverseSlotPriorityOrder ? _slots.FindLast(slot => !slot.IsOccupied) : _slots.Find(slot => !slot.IsOccupied);

    public bool AreSlotsOccupied() => !_slots.Exists(static slot => !slot.IsOccupied);

    public int GetNumFreeSlots() => _slots.Count(slot => !slot.IsOccupied);

    public SlotController? GetSlotByContent(ASlotItemController item) => _slots.Find(slot => ReferenceEquals(slot.Content, item));
}
