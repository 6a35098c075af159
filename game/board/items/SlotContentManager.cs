using System.Numerics;

namespace Game;

/// <summary>Adds items to the board and removes them. The save file determines what is on the board, and the items display it.</summary>
public sealed class SlotContentManager : AGameModeBehaviour
{
    /// <summary>The seconds in which a new unit flies to its slot.</summary>
    public float TweenToSlotDuration { get; init; } = 0.3f;

    IReadOnlyList<SlotController> Slots => GameMode.SlotManager.Slots;

    public bool SlotsOccupied => GameMode.SlotManager.AreSlotsOccupied();

    /// <summary>Whether the board is full and no two items on it can merge.</summary>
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
        if (!GameMode.EarningArea.DisableTrackInteraction) RecallSurplusUnits();
        foreach (var slot in Slots)
        {
            if (slot.Data.Content is not { } data) continue;
            if (GetTemplateByType(data.GetType()) != null) SpawnItemInSlot(data, slot, isOnLoad: true);
            else GameLog.Warn($"nothing can show the {data.GetType().Name} at {slot.Object.Path}: it is left alone");
        }
    }

    /// <summary>
    /// Calls the weakest units back from the road if more units were saved on the road than fit on it. This happens if
    /// <see cref="ABaseEarningArea.DisableTrackInteractionByRemoteConfig"/> was on in the last run, because all units are on the road then.
    /// </summary>
    void RecallSurplusUnits()
    {
        var outside = Slots.Select(slot => slot.Data.Content).OfType<UnitSO>().Where(unit => unit.IsEarning);
        foreach (var unit in outside.OrderByDescending(unit => unit.Level).Skip(GameMode.Economy.RoadSlots).ToList()) unit.IsEarning = false;
    }

    /// <summary>Removes the units and boxes from the board. Their saved records stay, so that the board can be restored later.</summary>
    protected override void ResetState()
    {
        foreach (var slot in Slots)
        {
            if (slot.Content.OrNull() is not { } item) continue;
            slot.ResetContent();
            Pools.SlotItems.Despawn(item.Object);
        }
    }

    /// <returns>The template for slot items with this type of data, or null if the game mode has none.</returns>
    public Template? GetTemplateByType(Type dataType) => GameMode.SlotItemTemplates.GetTemplate(dataType);

    public ASlotItemController SpawnItemInSlot(ASlotItemSO data, SlotController slot, bool isOnLoad = false)
    {
        var item = Pools.SlotItems.Spawn(GetTemplateByType(data.GetType())!, slot.ContentParent).Get<ASlotItemController>()!;
        item.Object.LocalPosition = Vector3.Zero;
        item.Initialize(data, GameMode, isOnLoad);
        slot.Content = item;
        return item;
    }

    /// <summary>
    /// Adds a unit to an empty slot. Raises the events for a new unit level if the game mode has not had this level before.
    /// </summary>
    /// <param name="origin">The world position from which the unit flies to its slot; null if it appears there at once.</param>
    /// <returns>The slot of the unit, or null if the board is full.</returns>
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

    /// <returns>The new unit, or null if the slot is occupied.</returns>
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

    public void RemoveContentFromSlot(ASlotItemController item)
    {
        if (GameMode.SlotManager.GetSlotByContent(item) is { } slot) RemoveContentFromSlot(slot);
    }

    /// <summary>Empties all slots, except those with a box that asks for a rating or a promo code.</summary>
    public void ClearAllSlots()
    {
        foreach (var slot in Slots)
            if (slot.Content.OrNull() is not (RateBoxController or PromoCodeBoxController)) RemoveContentFromSlot(slot);
    }

    /// <summary>
    /// Finds the slots of units and of boxes with units. The index in <paramref name="levels"/> is the unit level. In each list, units on
    /// the road come last.
    /// </summary>
    public void GetUnitSlotsByLevel(List<List<SlotController>> levels, bool draggableOnly = false, bool unitsOnly = false)
    {
        foreach (var list in levels) list.Clear();
        for (int i = 0; i < Slots.Count; i++) // avoids the enumerator that a foreach would allocate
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

    /// <summary>
    /// Returns how many units and boxes of each level are on the board. The first number is for level 1, the last one for the highest level
    /// that the player has ever reached.
    /// </summary>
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
