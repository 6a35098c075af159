namespace Game;

/// <summary>Cars begin opposite the finish line. Those that come back with the game are a queue that ends there, the best ahead.</summary>
public sealed class EarningAreaCars : AEarningArea
{
    const float Start = 0.5f, LengthOfQueue = 0.25f;

    protected override float GetStartPosition(int level, bool isOnLoad)
    {
        if (!isOnLoad) return Start;
        int others = -1, ahead = UnitsOnTrack.Values.Count(runner => runner.Level == level);
        foreach (var slot in GameMode.SaveData.Slots.Slots)
        {
            if (slot.Content is not UnitSO unit || !unit.IsEarning && !DisableTrackInteraction) continue; // on a closed road all are out
            others++;
            if (unit.Level > level) ahead++;
        }
        return Start - LengthOfQueue * ahead / Math.Max(1, others);
    }
}
