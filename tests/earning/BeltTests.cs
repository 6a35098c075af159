using System.Numerics;

namespace Tests;

public class BeltTests : ModeTest
{
    [Fact]
    public void Three_arrows_on_the_conveyor_belt_pass_each_second_and_six_during_turbo()
    {
        var timers = new LocalTimerManager();
        Scenes.Active.Add(new SceneObject("timers") { timers, new TimerManager { Tm = timers } });
        var mode = Play(Workshop.Look, CurrencyID.EventCoins);
        SceneObject[] arrows = [.. SceneObject.FindAll<Image>().Select(image => image.Object.Parent!).Where(sceneObject => sceneObject.Name == "Arrow")];
        Assert.Equal(19, arrows.Length);
        Frame();
        Assert.Equal(0.3f, GetPassedArrows(0.1f), 0.01f);
        mode.EarningArea.DoubleSpeed.RestartController();
        mode.EarningArea.DoubleSpeed.AddTimeOrStart(60);
        Assert.Equal(0.3f, GetPassedArrows(0.05f), 0.01f);

        // Returns how many arrows pass a point of the conveyor belt in this time.
        float GetPassedArrows(float seconds)
        {
            Vector3[] before = [.. arrows.Select(arrow => arrow.Position)];
            Frame(seconds: seconds);
            // The largest distance is used, because arrows in curves move farther than the straight distance shows.
            float distance = arrows.Zip(before, (arrow, position) => Vector3.Distance(arrow.Position, position)).Max();
            return distance * arrows.Length / Find<Spline>().Length;
        }
    }
}
