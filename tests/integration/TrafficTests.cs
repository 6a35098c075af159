namespace Tests;

public class TrafficTests : WholeGameTest
{
    /// <summary>
    /// Cars of neighbouring levels have almost the same speed. If they started at the same position, they would overlap for some time.
    /// </summary>
    [Fact]
    public void Cars_are_spread_along_the_road_after_a_restart_and_hardly_overlap()
    {
        const float car = 90;
        Start();
        Mode.SaveData.Economy.PlayerLevel = Mode.SaveData.Economy.LastPlayerLevelRewardedFor = 16; // allows eight cars on the road
        while (Slots.Count < 8) Mode.SlotManager.AddSlotController(save: true);
        foreach (var (slot, level) in Slots.Zip([3, 8, 5, 4, 8, 6, 2, 7])) Mode.SlotContentManager.AddUnitToSlot(level, slot)!.IsEarning = true;
        Restart();
        Start();

        var cars = SceneObject.FindAll<UnitOnTrack>().OrderByDescending(static car => car.CurrentPosition).ToList();
        Assert.Equal([8, 8, 7, 6, 5, 4, 3, 2], cars.Select(static car => car.Level));
        double length = ((AEarningArea)Mode.EarningArea).TrackSpline.Length, overlaps = 0;
        const int frames = 3600;
        for (int i = 0; i < frames; i++)
        {
            Frame(seconds: 1 / 60f);
            int now = cars.Sum(a => cars.Count(b => b != a && Math.Abs(Math.IEEERemainder(a.CurrentPosition - b.CurrentPosition, 1)) * length < car)) / 2;
            if (i < 900) Assert.Equal(0, now);
            overlaps += now;
        }
        Assert.InRange(overlaps / frames, 0, 1);
    }
}
