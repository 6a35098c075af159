using System.Globalization;

namespace Tests;

/// <summary>
/// Tests on a board with four slots, written as "1 2* b3 .": a unit of level 1, a unit of level 2 on the road, a box with a unit of level
/// 3, and a free slot.
/// </summary>
public abstract class BoardTest : ModeTest
{
    /// <param name="building">The remote value with the prices and durations of new slots, as JSON. Null for the values of the
    /// game.</param>
    protected BoardTest(string? building = null)
    {
        if (building != null) SetRemotely("slot_construction_config", building);
        Mode = Play(Skins.Cars);
        Sound.Played += playback => Log.Add(playback.Clip.Name);
    }

    protected GameMode Mode { get; }

    protected IReadOnlyList<SlotController> Slots => Mode.SlotManager.Slots;

    protected string Board
    {
        get => string.Join(' ', Slots.Select(slot => Describe(slot.Data.Content)));
        set
        {
            foreach (var (slot, item) in Slots.Zip(value.Split(' ')))
            {
                Mode.SlotContentManager.RemoveContentFromSlot(slot);
                if (item == ".") continue;
                int level = int.Parse(item.Trim('b', '*'), CultureInfo.InvariantCulture);
                if (item[0] == 'b') Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = level }, slot);
                else Mode.SlotContentManager.AddUnitToSlot(level, slot)!.IsEarning = item.EndsWith('*');
            }
            Advance(0.7); // until new boxes have landed
            Log.Clear();
        }
    }

    internal static string Describe(ASlotItemSO? item) => item switch
    {
        UnitSO unit => $"{unit.Level}{(unit.IsEarning ? "*" : "")}",
        UnitBoxSO box => $"b{box.UnitLevel}",
        _ => ".",
    };

    /// <summary>Checks that each slot shows the item that is saved for it, and that no items exist outside the slots.</summary>
    protected void AssertConsistent()
    {
        foreach (var slot in Slots) Assert.Same(slot.Data.Content, slot.Content?.AData);
        int shown = Slots.Count(slot => slot.IsOccupied);
        Assert.Equal(shown, SceneObject.FindAll<ASlotItemController>(inactive: true).Count(item => item.AData != null));
    }
}
