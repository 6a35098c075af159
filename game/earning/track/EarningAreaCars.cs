namespace Game;

/// <summary>
/// A road on which cars start half a lap before the finish line. Cars from a save file start in a queue, with the best car in front.
/// </summary>
public sealed class EarningAreaCars : AEarningArea
{
    const float Start = 0.5f, LengthOfQueue = 0.25f;

    protected override float GetStartPosition(int level, bool isOnLoad)
    {
        if (!isOnLoad) return Start;
        int otherUnits = -1, ahead = UnitsOnTrack.Values.Count(runner => runner.Level == level);
        foreach (var slot in GameMode.SaveData.Slots.Slots)
        {
            // Counts only units on the road. With DisableTrackInteraction, every unit is on the road.
            if (slot.Content is not UnitSO unit || !unit.IsEarning && !DisableTrackInteraction) continue;
            otherUnits++;
            if (unit.Level > level) ahead++;
        }
        return Start - LengthOfQueue * ahead / Math.Max(1, otherUnits);
    }
}
