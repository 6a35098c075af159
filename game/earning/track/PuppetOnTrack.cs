using System.Numerics;

namespace Game;

/// <summary>
/// A football player on the track, who gets a ball in each lap and shoots it at the goal. The lap is paid when the ball arrives, or at the
/// end of the lap if there was no shot.
/// </summary>
public sealed class PuppetOnTrack : UnitOnTrack
{
    public const float CatchBallPosition = 0.35f;

    /// <summary>The parameters of the football player's animator.</summary>
    public const string Running = "Running", HasBall = "HasBall", Kick = "Kick", RunSpeed = "RunSpeed";

    /// <summary>If the units have this speed factor, the animations of the football player play at their original speed.</summary>
    const float UsualSpeed = 1.25f;

    static readonly MinMaxPair KickBallPositions = new(0.7f, 0.72f);
    static readonly PerRun<Signal<PuppetOnTrack, Vector3>> ShootAtGoal = new(() => new());

    GameMode _mode = null!;
    float _kickBallPosition;
    bool _caughtBall, _kickedBall;

    /// <summary>Dispatched when a football player shoots. Passes the football player, and the position of the ball in the world.</summary>
    public static Signal<PuppetOnTrack, Vector3> SignalShootAtGoal => ShootAtGoal.Value;

    public required Animator PuppetAnimator { get; init; }
    public required PuppetView PuppetView { get; init; }

    /// <summary>The football player with the ball. It is drawn facing right, and mirrored to face left.</summary>
    public required SceneObject PuppetTransform { get; init; }
    public required SceneObject BallTransform { get; init; }

    /// <summary>
    /// Changes each time the football player leaves the track. If it has changed when a shot ball arrives, the lap is not paid, because
    /// this object may already represent another football player.
    /// </summary>
    public int Outing { get; private set; }

    public override void OnDespawned()
    {
        Outing++;
        base.OnDespawned();
    }

    /// <param name="track">The path around the board.</param>
    /// <param name="startPosition">The start position of the football player, in laps. A negative number means shortly before the finish
    /// line, after the shot at the goal.</param>
    /// <param name="isTurboActive">Whether turbo is on at the start.</param>
    /// <param name="isOnLoad">Whether the unit was loaded from a save file. False if it has just been sent to the track.</param>
    public override void Initialize(Spline track, GameMode mode, int level, float startPosition, bool isTurboActive, bool isOnLoad)
    {
        _mode = mode;
        PlanLap();
        bool hasShot = startPosition < 0;
        _caughtBall = _kickedBall = hasShot;
        PuppetAnimator.Set(Running, true);
        base.Initialize(track, mode, level, hasShot ? startPosition + 1 : startPosition, isTurboActive, isOnLoad);
    }

    public override float GetUnitSpeed(GameMode mode, int level) => 2 * base.GetUnitSpeed(mode, level);

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        PuppetView.ApplySkin(skin, null);
    }

    void PlanLap()
    {
        _kickBallPosition = KickBallPositions.RandomValue;
        _caughtBall = _kickedBall = false;
        PuppetAnimator.Set(HasBall, false);
    }

    protected override void OnRoundFinished()
    {
        if (!_kickedBall) base.OnRoundFinished();
        PlanLap();
    }

    public override void Simulate(float timeDelta)
    {
        base.Simulate(timeDelta);
        PuppetAnimator.Set(RunSpeed, _mode.EarningArea.GetSpeedWithTurbo() / UsualSpeed);
        Face(CurrentPosition < CatchBallPosition ? -1 : 1);
        if (_kickedBall) return;
        if (_caughtBall && CurrentPosition >= _kickBallPosition) ShootBall();
        else if (!_caughtBall && CurrentPosition >= CatchBallPosition) PuppetAnimator.Set(HasBall, _caughtBall = true);
    }

    /// <summary>Lets the football player face left (-1) or right (1). The level number is mirrored twice, and so stays readable.</summary>
    void Face(float direction) => PuppetTransform.LocalScale = PuppetView.LevelNumber.Object.LocalScale = new(direction, 1, 1);

    void ShootBall()
    {
        _kickedBall = true;
        PuppetAnimator.Set(HasBall, false);
        PuppetAnimator.Trigger(Kick);
        RoadSounds.Play(static sounds => sounds.BallKick);
        SignalShootAtGoal.Dispatch(this, BallTransform.Position);
        SetStartBoostActive(false);
    }
}
