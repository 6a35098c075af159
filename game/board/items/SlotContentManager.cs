using Game.Model.Modes;
using Game.Model.Saves;

namespace Game.Board.Items;

/// <summary>Puts things on places and takes them away.</summary>
public sealed class SlotContentManager : AGameModeBehaviour
{
    protected override void ResetState() { }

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
