using System.Numerics;

namespace Game;

/// <summary>
/// Lets the balls that football players shoot fly into the goal. A hit earns money, unless the football player has left the track since the
/// shot.
/// </summary>
public sealed class GoalShootingController : Component
{
    /// <summary>The trigger of the football goal's animator that is set when a ball hits the goal.</summary>
    public const string Impact = "Impact";

    public required SoccerGoal Goal { get; init; }

    /// <summary>The objects that draw the goal. All of them shake when a ball hits the goal.</summary>
    public required IReadOnlyList<SceneObject> GoalGraphicTransforms { get; init; }
    public required Animator GoalAnimator { get; init; }
    public float PunchPositionDuration { get; init; } = 0.2f;
    public float PunchPositionStrength { get; init; } = 2;
    public int PunchPositionVibrato { get; init; } = 1;
    public float PunchPositionElasticity { get; init; } = 1;

    /// <summary>The range of directions in which a ball pushes the football goal when it hits, in degrees: 0 is up, 90 is right.</summary>
    public MinMaxPair PunchPositionAngle { get; init; } = new(190, 250);

    public required SpawnPool Pool { get; init; }
    public required Template<ShotOnGoal> ShotOnGoalTemplate { get; init; }

    protected override void OnCreated() => Subscribe(PuppetOnTrack.SignalShootAtGoal, OnShotRequested);

    /// <summary>
    /// Shoots a ball from a position in the world to a random point of the goal. The ball becomes a child of this object.
    /// </summary>
    public void OnShotRequested(PuppetOnTrack shooter, Vector3 start)
    {
        int outing = shooter.Outing;
        Pool.Spawn(ShotOnGoalTemplate, Object).Shoot(start, Goal.GetRandomTarget(), OnHit, OnFinished);

        void OnHit(bool isBarHit)
        {
            if (shooter.Outing != outing) return;
            GoalAnimator.Trigger(Impact);
            RoadSounds.Play(isBarHit ? static sounds => sounds.BallHitBar : static sounds => sounds.BallHitGoal);
            float angle = PunchPositionAngle.RandomValue * MathF.PI / 180;
            var punch = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * PunchPositionStrength;
            foreach (var part in GoalGraphicTransforms)
                part.TweenBlendablePunchPosition(punch, PunchPositionDuration, PunchPositionVibrato, PunchPositionElasticity);
            EarningUnit.OnFinishReachedByAnyUnit.Dispatch(shooter);
        }
    }

    void OnFinished(ShotOnGoal shot) => Pool.Despawn(shot.Object);
}
