using System.Numerics;

namespace Game;

/// <summary>The one place that puts items on the board and takes them away. The saved board is the truth; the items mirror it.</summary>
public sealed class SlotContentManager : AGameModeBehaviour
{
    /// <summary>How long a new unit flies to its place.</summary>
    public float TweenToSlotDuration { get; init; } = 0.3f;

    IReadOnlyList<SlotController> Slots => GameMode.SlotManager.Slots;

    public bool SlotsOccupied => GameMode.SlotManager.AreSlotsOccupied();

    /// <summary>The board is full, and no two things on it can merge.</summary>
    public bool IsSlotsJammed
    {
        get
        {
            var levels = new HashSet<int>();
            int last = GameMode.Definition.GetMaxUnitLevel();
            return Slots.All(slot => slot.IsOccupied
                && (slot.Content.OrNull() is not IHasUnitLevel unit || unit.GetUnitLevel() == last || levels.Add(unit.GetUnitLevel())));
        }
    }

    protected override void Initialize()
    {
        if (!GameMode.EarningArea.DisableTrackInteraction) CallSurplusHome();
        foreach (var slot in Slots)
        {
            if (slot.Data.Content is not { } data) continue;
            if (GetTemplateByType(data.GetType()) != null) SpawnItemInSlot(data, slot, isOnLoad: true);
            else GameLog.Warn($"nothing can show the {data.GetType().Name} at {slot.Object.Path}: it is left alone");
        }
    }

    /// <summary>More units are out than the road has places, if it was closed when the game was left.</summary>
    void CallSurplusHome()
    {
        var outside = Slots.Select(slot => slot.Data.Content).OfType<UnitSO>().Where(unit => unit.IsEarning);
        foreach (var unit in outside.OrderByDescending(unit => unit.Level).Skip(GameMode.Economy.RoadSlots).ToList()) unit.IsEarning = false;
    }

    /// <summary>The items go home; the saved board stays as it is for the next visit.</summary>
    protected override void ResetState()
    {
        foreach (var slot in Slots)
        {
            if (slot.Content.OrNull() is not { } item) continue;
            slot.ResetContent();
            Pools.SlotItems.Despawn(item.Object);
        }
    }

    /// <returns>None for records that nothing here can show.</returns>
    public Template? GetTemplateByType(Type dataType) => GameMode.SlotItemTemplates.GetTemplate(dataType);

    public ASlotItemController SpawnItemInSlot(ASlotItemSO data, SlotController slot, bool isOnLoad = false)
    {
        var item = Pools.SlotItems.Spawn(GetTemplateByType(data.GetType())!, slot.ContentParent).Get<ASlotItemController>()!;
        item.Object.LocalPosition = Vector3.Zero;
        item.Initialize(data, GameMode, isOnLoad);
        slot.Content = item;
        return item;
    }

    /// <summary>Into the first free place. A level that the mode has not seen yet is announced.</summary>
    /// <param name="origin">Where it flies from, if anywhere.</param>
    /// <returns>None on a full board.</returns>
    public SlotController? AddUnit(int level, Vector3? origin = null)
    {
        if (GameMode.SlotManager.GetFirstUnoccupiedSlot() is not { } slot) return null;
        AddUnitToSlot(level, slot, origin);
        if (level <= GameMode.Economy.CurrentLastUnitLevelDiscovered) return slot;
        GameMode.Economy.CurrentLastUnitLevelDiscovered = level;
        UnitorGame.EventAggregator?.Trigger(new EventNewUnitLevelReached(level, GameMode.Definition));
        UnitorGame.EventAggregator?.Trigger(new EventNewUnitLevelDiscovered(level, GameMode.Definition));
        return slot;
    }

    /// <returns>None when the place is taken.</returns>
    public SlotUnitController? AddUnitToSlot(int level, SlotController slot, Vector3? origin = null)
    {
        if (slot.IsOccupied) return null;
        var unit = (SlotUnitController)SpawnItemInSlot(new UnitSO { Level = level }, slot);
        if (origin is { } position) unit.TweenFrom(position, TweenToSlotDuration);
        return unit;
    }

    public void RemoveContentFromSlot(SlotController slot)
    {
        if (slot.Content.OrNull() is not { } item) return;
        item.WillRemoveFromSlot();
        slot.Content = null;
        Pools.SlotItems.Despawn(item.Object);
    }

    /// <summary>Wherever it lies.</summary>
    public void RemoveContentFromSlot(ASlotItemController item)
    {
        if (GameMode.SlotManager.GetSlotByContent(item) is { } slot) RemoveContentFromSlot(slot);
    }

    /// <summary>Only the boxes stay that ask for a rating or a code.</summary>
    public void ClearAllSlots()
    {
        foreach (var slot in Slots)
            if (slot.Content.OrNull() is not (RateBoxController or PromoCodeBoxController)) RemoveContentFromSlot(slot);
    }

    /// <summary>
    /// The places of all units and boxes: the index is their level. Within a level those come first that are not out on the road.
    /// Refills the lists: while a player waits for coins, a hint asks every frame.
    /// </summary>
    public void GetUnitSlotsByLevel(List<List<SlotController>> levels, bool draggableOnly = false, bool unitsOnly = false)
    {
        foreach (var list in levels) list.Clear();
        for (int i = 0; i < Slots.Count; i++) // makes nothing, unlike a foreach here
        {
            var slot = Slots[i];
            if (slot.Content.OrNull() is not IHasUnitLevel item || draggableOnly && !slot.IsCurrentlyDraggable) continue;
            var unit = item as SlotUnitController;
            if (unitsOnly && unit is null) continue;
            int level = item.GetUnitLevel();
            while (levels.Count <= level) levels.Add([]);
            levels[level].Insert(unit is { IsEarning: true } ? levels[level].Count : 0, slot);
        }
    }

    /// <summary>How many units and boxes there are of each level, from 1 to the best that the player ever had.</summary>
    public int[] GetUnitCountsByLevel()
    {
        var counts = new int[GameMode.Economy.LifetimeLastUnitLevelDiscovered];
        foreach (var slot in GameMode.SaveData.Slots.Slots)
        {
            int level = slot.Content switch { UnitSO unit => unit.Level, UnitBoxSO box => box.UnitLevel, _ => 0 };
            if (level > 0 && level <= counts.Length) counts[level - 1]++;
        }
        return counts;
    }
}
