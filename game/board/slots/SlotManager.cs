using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// The places of the board, in their order, and special slots among them. The player builds places himself; where he cannot, there are as
/// many as his level allows.
/// </summary>
public class SlotManager : AGameModeBehaviour
{
    /// <summary>The board is filled and counted from its last place.</summary>
    public static readonly RemoteFlag ReverseSlotPriorityOrder = new("reverse_slots_priority_order", false);

    readonly List<SlotController> _slots = [];
    readonly List<ISpecialSlot> _specialSlots = [];
    readonly List<SceneObject> _cells = [];
    Routine? _growth;
    int _transitions;
    Vector2 _room;

    public required SceneObject SlotsParent { get; init; }
    public required ASlotLayoutCalculator SlotGridCalculator { get; init; }

    /// <summary>Runs while a place is being built, and stays until that is collected.</summary>
    public required GameModeTimerController SlotConstructionTimer { get; init; }

    /// <summary>The lesson about merging keeps away from the lower edge of this board.</summary>
    public bool UseAltTutorPositionForFirstMerge { get; init; }

    public IReadOnlyList<SlotController> Slots => _slots;
    public Signal SignalOnSlotCountChanged { get; } = new();

    /// <summary>Whether the player has won the place just now.</summary>
    public Signal<bool> SignalOnWillAddNewSlot { get; } = new();

    /// <summary>Places are gliding to where they belong.</summary>
    public bool IsTransitionInProgress => _transitions > 0;

    /// <summary>One place a frame, first those of the save.</summary>
    protected override IEnumerator InitializationRoutine()
    {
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
        _growth?.Stop();
        _growth = null;
        foreach (var slot in _slots) slot.Object.Destroy();
        _slots.Clear();
        SignalOnSlotCountChanged.Dispatch();
    }

    /// <summary>Goes on with places that were still to come when the board was switched off.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_growth != null) BeginToGrow();
    }

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) => BeginToGrow();

    void BeginToGrow()
    {
        _growth?.Stop();
        _growth = StartRoutine(Grow());
    }

    IEnumerator Grow()
    {
        while (_slots.Count < GameMode.Economy.AvailableMergeSlots)
        {
            yield return null;
            AddSlotController(save: true);
        }
    }

    /// <param name="save">A new place, won just now: the others make room, and it appears with a flash.</param>
    public virtual void AddSlotController(bool save)
    {
        SignalOnWillAddNewSlot.Dispatch(save);
        var slot = AddSlotController(GameMode.SaveData.Slots.GetOrCreateSlot(_slots.Count, save));
        float seconds = RecalculatePositions(animate: save);
        if (!save) return;
        slot.StartRoutine(PlaySlotArrivalAnim(slot, seconds)); // it ends with its place
        SignalOnSlotCountChanged.Dispatch();
    }

    /// <summary>The place of a record. It has no position yet, and nobody hears of it.</summary>
    public SlotController AddSlotController(SlotDataSO data)
    {
        var slot = GameMode.GameModeSkin.SlotTemplate.Copy(SlotsParent, before: slot => slot.Initialize(data));
        _slots.Add(slot);
        return slot;
    }

    /// <summary>For developers. What lies there is lost.</summary>
    /// <returns>False when there are so few that the game could not go on.</returns>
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

    /// <returns>The seconds until all stand where they belong.</returns>
    public virtual float RecalculatePositions(bool animate)
    {
        _cells.Clear();
        foreach (var slot in _slots) _cells.Add(slot.Object);
        _specialSlots.Sort(static (a, b) => a.Priority.CompareTo(b.Priority));
        foreach (var special in _specialSlots)
            _cells.Insert(SlotGridCalculator.SpecialSlotOrder == SpecialSlotOrder.Before ? 0 : _cells.Count, special.Object);
        _room = SlotsParent.Size;
        return SlotGridCalculator.Recalculate(_cells, _room, animate);
    }

    /// <summary>The board grows and shrinks with the window.</summary>
    protected override void OnFrame()
    {
        if (IsInitialized && SlotsParent.Size != _room) RecalculatePositions(animate: false);
    }

    /// <summary>The places make room, then it appears.</summary>
    public void RegisterSpecialSlot(ISpecialSlot special, bool animatePositions)
    {
        if (!_specialSlots.Contains(special)) _specialSlots.Add(special);
        special.Object.SetParent(SlotsParent);
        special.Object.Index = 0; // whatever glides passes above it
        StartRoutine(Appear(special, RecalculatePositions(animatePositions)));
    }

    /// <summary>It goes, then the others close up.</summary>
    public void UnregisterSpecialSlot(ISpecialSlot special)
    {
        var fade = special.FadeVisible(false);
        if (_specialSlots.Remove(special) && IsActiveAndEnabled) StartRoutine(CloseUp(special, fade));
    }

    IEnumerator Appear(ISpecialSlot special, float seconds)
    {
        try
        {
            yield return Glide(seconds);
        }
        finally
        {
            if (_specialSlots.Contains(special)) special.FadeVisible(true);
        }
    }

    IEnumerator CloseUp(ISpecialSlot special, Tween fade)
    {
        while (!fade.IsDone) yield return null;
        if (IsInitialized && !_specialSlots.Contains(special)) yield return Glide(RecalculatePositions(animate: true));
    }

    IEnumerator Glide(float seconds)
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

    /// <summary>The place appears with a flash, unless something lies there already. Stopped at any moment, it leaves the place whole.</summary>
    /// <param name="slot">The others make room for it.</param>
    /// <param name="delay">Until they have.</param>
    public IEnumerator PlaySlotArrivalAnim(SlotController slot, float delay)
    {
        var look = slot.Object.Child(0).Get<CanvasGroup>()!;
        look.Alpha = 0;
        try
        {
            yield return MakeRoom(slot, delay);
            if (!slot.IsOccupied) yield return Arrive(slot);
        }
        finally
        {
            look.Alpha = 1;
        }
    }

    IEnumerator MakeRoom(SlotController slot, float seconds)
    {
        var place = slot.Get<CanvasGroup>()!;
        _transitions++;
        place.BlocksPointer = false; // others still glide over it
        try
        {
            yield return WaitWhileFree(slot, seconds);
        }
        finally
        {
            place.BlocksPointer = true;
            _transitions--;
        }
    }

    IEnumerator Arrive(SlotController slot)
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

    /// <param name="index">Counted from where the board begins to fill.</param>
    public SlotController GetSlotController(int index) => ReverseSlotPriorityOrder ? _slots[^(index + 1)] : _slots[index];

    /// <summary>For whoever fills it. The board fills from its first place, or from its last.</summary>
    public virtual SlotController? GetFirstUnoccupiedSlot() =>
        ReverseSlotPriorityOrder ? _slots.FindLast(slot => !slot.IsOccupied) : _slots.Find(slot => !slot.IsOccupied);

    public bool AreSlotsOccupied() => !_slots.Exists(static slot => !slot.IsOccupied);

    public int GetNumFreeSlots() => _slots.Count(slot => !slot.IsOccupied);

    public SlotController? GetSlotByContent(ASlotItemController item) => _slots.Find(slot => ReferenceEquals(slot.Content, item));
}
