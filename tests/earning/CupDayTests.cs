/*
 * Plays the football event and checks that a lap pays once, when the ball hits the goal. Enter
 * starts the game, switches to the event's mode and fills two records: Paid with the amounts, and
 * Log with shots and sounds. The tests then let time pass and compare these records. The last test
 * does not call Enter and samples the random targets of a goal directly.
 */
using System.Numerics;

namespace Tests;

public class CupDayTests : WholeGameTest
{
    List<double> Paid { get; } = [];

    /// <summary>
    /// Single throws unless exactly one player is on the track, so read this only while one is
    /// running.
    /// </summary>
    static PuppetOnTrack Runner => SceneObject.FindAll<PuppetOnTrack>().Single();

    SlotUnitController[] Enter(int players = 1)
    {
        Start();
        EventManager.RefreshEventSkin(CupDay.Event);
        Change(CupDay.Event.Value.GameModeDefinition);
        Mode.EarningArea.OnFinishReached.AddListener(Paid.Add);
        PuppetOnTrack.SignalShootAtGoal.AddListener((_, _) => Log.Add("shot"));
        Sound.Played += playback => Log.Add(playback.Clip.Name);
        var units = Enumerable.Range(0, players).Select(index => Mode.SlotContentManager.AddUnitToSlot(1, Slots[index])!).ToArray();
        units[0].IsEarning = true;
        return units;
    }

    [Fact]
    public void A_football_players_lap_is_paid_when_the_ball_hits_the_goal_and_not_again_when_the_lap_ends()
    {
        Enter();
        Until(() => Log.Contains("shot"));
        Assert.Empty(Paid);
        Advance(1);
        Assert.Single(Paid);
        Assert.Contains(Log, sound => sound is "ball-hit-goal" or "ball-hit-bar");
        // The position falls below 0.3 again when the next lap has begun, so a second payment at
        // the finish would show here.
        Until(() => Runner.CurrentPosition < 0.3f);
        Assert.Single(Paid);
    }

    /// <param name="isReplaced">Whether another football player is sent onto the track as soon as the first one was called back.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void The_ball_of_a_football_player_who_was_called_back_flies_on_without_sound_or_payment(bool isReplaced)
    {
        var players = Enter(players: 2);
        Until(() => Log.Contains("shot"));
        players[0].IsEarning = false;
        if (isReplaced) players[1].IsEarning = true;
        var ball = SceneObject.FindFirst<ShotOnGoal>()!.Object;
        var start = ball.Position;
        Advance(1);
        Assert.True(Vector3.Distance(start, ball.Position) > 100);
        Assert.DoesNotContain(Log, sound => sound.StartsWith("ball-hit", StringComparison.Ordinal));
        Assert.Empty(Paid);
        // The second player may shoot too, so the check for a leftover ball works only without
        // one.
        if (isReplaced) return;
        Advance(4);
        Assert.Null(SceneObject.FindFirst<ShotOnGoal>());
    }

    [Theory, InlineData(0), InlineData(99)]
    public void Each_lap_of_a_football_player_is_paid_once_however_fast_he_runs(float speed)
    {
        const int frames = 300;
        Enter();
        Mode.Economy.SetPrestigeUpgradeValue(PrestigeUpgradeType.Speed, speed);
        // 300 frames of 0.2 seconds make 60 seconds. At speed 1 and 6 seconds per loop that is 10
        // laps, and 9 to 12 payments pass.
        double laps = frames * 0.2 * Mode.EarningArea.GetSpeedWithTurbo() / Runner.SecPerLoop;
        Frame(frames, 0.2f);
        Assert.InRange(Paid.Count, laps - 1, laps + 2);
    }

    /// <summary>The left wall is on the goalkeeper's left. The goalkeeper faces the viewer, who sees this wall on the right.</summary>
    [Fact]
    public void In_the_football_world_most_balls_hit_the_net_and_some_the_left_wall_and_few_the_crossbar_and_all_end_in_the_goal()
    {
        const int shots = 6500, high = 50, back = 10;
        // The upper corners are the ground points with the height added to y: the back corner
        // (100, 10) has its top at (100, 60).
        var goal = new SoccerGoal(new(new(100, 0), new(0, 0), new(100, high), new(0, high),
            new(100, back), new(0, back), new(100, back + high), new(0, back + high)));
        var targets = Enumerable.Range(0, shots).Select(_ => goal.GetRandomTarget()).ToList();
        int bar = targets.Count(target => target.IsBarHit && IsAt(target.GroundCoordinates.Y, 0) && IsAt(target.VerticalOffset, high));
        int net = targets.Count(target => !target.IsBarHit && IsAt(target.GroundCoordinates.Y, back));
        // Balls that reach the back right beside the wall count as net, so no shot is counted
        // twice and the three sums can add up to all shots.
        int wall = targets.Count(target => !target.IsBarHit && IsAt(target.GroundCoordinates.X, 100) && !IsAt(target.GroundCoordinates.Y, back));
        Assert.Equal(shots, bar + wall + net);
        // The range is centred on 500, one shot in 13, and leaves room for chance.
        Assert.InRange(bar, 430, 570);
        Assert.InRange(wall, 900, 1100);
        Assert.All(targets, target =>
        {
            Assert.InRange(target.BounceCoordinates.X, target.GroundCoordinates.X - 0.01f, 100.01f);
            Assert.InRange(target.BounceCoordinates.Y, 0, back);
        });

        static bool IsAt(float value, float expected) => MathF.Abs(value - expected) < 0.001f;
    }
}
