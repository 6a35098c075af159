using System.Globalization;

namespace Tests;

/// <summary>
/// A board of four places, written as "1 2 b1 .": units by their levels, "b" for a box around one, "*" for one that is out.
/// </summary>
public abstract class BoardTest : ModeTest
{
    /// <param name="building">What places cost. None for what the game takes.</param>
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
            Advance(0.7); // boxes have landed
            Log.Clear();
        }
    }

    internal static string Describe(ASlotItemSO? item) => item switch
    {
        UnitSO unit => $"{unit.Level}{(unit.IsEarning ? "*" : "")}",
        UnitBoxSO box => $"b{box.UnitLevel}",
        _ => ".",
    };

    /// <summary>What stands on the places is what the save says, and each thing stands on one of them only.</summary>
    protected void AssertConsistent()
    {
        foreach (var slot in Slots) Assert.Same(slot.Data.Content, slot.Content?.AData);
        int shown = Slots.Count(slot => slot.IsOccupied);
        Assert.Equal(shown, SceneObject.FindAll<ASlotItemController>(inactive: true).Count(item => item.AData != null));
    }
}
