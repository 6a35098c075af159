using System.Numerics;

namespace Game;

/// <summary>
/// A player, who takes a ball on each lap and shoots it at the goal. Such a lap pays when the ball arrives, and only one that was too
/// short for a shot pays at its end.
/// </summary>
public sealed class PuppetOnTrack : UnitOnTrack
{
    public const float CatchBallPosition = 0.35f;

    /// <summary>What his animator is told.</summary>
    public const string Running = "Running", HasBall = "HasBall", Kick = "Kick", RunSpeed = "RunSpeed";

    /// <summary>At which his clips are as fast as they were made.</summary>
    const float UsualSpeed = 1.25f;

    static readonly MinMaxPair KickBallPositions = new(0.7f, 0.72f);
    static readonly PerRun<Signal<PuppetOnTrack, Vector3>> ShootAtGoal = new(() => new());

    GameMode _mode = null!;
    float _kickBallPosition;
    bool _caughtBall, _kickedBall;

    /// <summary>The player, and where in the world the ball is.</summary>
    public static Signal<PuppetOnTrack, Vector3> SignalShootAtGoal => ShootAtGoal.Value;

    public required Animator PuppetAnimator { get; init; }
    public required PuppetView PuppetView { get; init; }

    /// <summary>Looks to the right until it is mirrored.</summary>
    public required SceneObject PuppetTransform { get; init; }
    public required SceneObject BallTransform { get; init; }

    /// <summary>Another one each time: who comes home while his ball flies may be somebody else when it arrives.</summary>
    public int Outing { get; private set; }

    public override void OnDespawned()
    {
        Outing++;
        base.OnDespawned();
    }

    /// <param name="track">Round the board.</param>
    /// <param name="mode">That is played.</param>
    /// <param name="level">Of the unit.</param>
    /// <param name="startPosition">Below 0 he is at the end of a lap whose ball has arrived already.</param>
    /// <param name="isTurboActive">From the start.</param>
    /// <param name="isOnLoad">He was out already when the game was left.</param>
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

    /// <summary>Turns the figure round, but not its number.</summary>
    void Face(float x) => PuppetTransform.LocalScale = PuppetView.LevelNumber.Object.LocalScale = new(x, 1, 1);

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
