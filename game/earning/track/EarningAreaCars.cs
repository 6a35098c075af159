namespace Game;

/// <summary>
/// A road on which cars start opposite the finish line. Cars from a save file start in a queue: the best car is opposite the finish line,
/// and the others are behind it.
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
            // Only units on the road count. With DisableTrackInteraction, these are all units.
            if (slot.Content is not UnitSO unit || !unit.IsEarning && !DisableTrackInteraction) continue;
            otherUnits++;
            if (unit.Level > level) ahead++;
        }
        return Start - LengthOfQueue * ahead / Math.Max(1, otherUnits);
    }
}
