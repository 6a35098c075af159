using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Lets won experience fly to the experience bar as small stars. Each star carries a part of the experience.</summary>
public sealed class XPChunksManager : AGameModeBehaviour
{
    const float TrailDuration = 2.5f;

    readonly List<XPChunkController> _flying = [];

    public required PlayerProgressDisplay PlayerProgressDisplay { get; init; }

    /// <summary>The object to which the stars with the won experience fly.</summary>
    public required SceneObject TweenTargetPos { get; init; }
    public required Template<XPChunkController> XPChunkTemplate { get; init; }

    /// <summary>The maximum number of stars into which a gain of experience is split.</summary>
    public int DesiredChunkCount { get; init; } = 10;
    public float TimeIntervalBetweenChunks { get; init; } = 0.06f;
    public float TweenDuration { get; init; } = 0.5f;

    /// <summary>How far the curved paths of the experience stars can deviate to either side.</summary>
    public float MaxParabolaAmplitude { get; init; } = 50;

    /// <summary>The duration of the rotation that each arriving star gives to the experience bar, in seconds.</summary>
    public float PunchRotationDuration { get; init; } = 0.2f;

    /// <summary>How far each arriving star rotates the experience bar, in degrees.</summary>
    public Vector3 PunchRotationAngle { get; init; } = new(0, 0, 3);
    public int PunchRotationVibrato { get; init; } = 10;
    public float PunchRotationElasticity { get; init; } = 1;
    public float PunchPositionDuration { get; init; } = 0.2f;
    public float PunchPositionStrength { get; init; } = 2;
    public int PunchPositionVibrato { get; init; } = 1;
    public float PunchPositionElasticity { get; init; } = 1;

    /// <summary>The range of directions in which arriving stars push the experience bar, in degrees.</summary>
    public MinMaxPair PunchPositionAngle { get; init; } = new(290, 350);

    protected override void Initialize() => Subscribe(GameMode.Economy.SignalOnPlayerXPChanged, OnPlayerXPChanged);

    /// <summary>Removes the stars that are still flying. The player has already received their experience.</summary>
    protected override void ResetState()
    {
        StopRoutines();
        for (int i = _flying.Count - 1; i >= 0; i--) Despawn(_flying[i]);
    }

    void OnPlayerXPChanged(int xp, int gain, Vector3? position)
    {
        if (position is { } start) StartRoutine(ShowChunks(gain, start));
        else PlayerProgressDisplay.AddXP(gain);
    }

    /// <summary>
    /// Splits won experience into stars, which fly to the experience bar. Has to be started with <see cref="Component.StartRoutine"/>.
    /// </summary>
    public IEnumerator ShowChunks(int gain, Vector3 position)
    {
        int chunk = (gain + DesiredChunkCount - 1) / DesiredChunkCount;
        while (gain > 0)
        {
            yield return Wait.Seconds(TimeIntervalBetweenChunks);
            int size = gain < 2 * chunk ? gain : chunk;
            SpawnXPChunk(size, position);
            Sound.Play(GameMode.GameModeSkin.SoundModel.XPStarFly);
            gain -= size;
        }
    }

    /// <param name="size">How much experience the chunk adds to the experience bar when it arrives there.</param>
    public void SpawnXPChunk(int size, Vector3 position)
    {
        var chunk = Pools.XPChunkPool.Spawn(XPChunkTemplate, GameMode.OverlayCanvas.Object);
        _flying.Add(chunk);
        chunk.Object.Position = position;
        chunk.TakeOff();
        float amplitude = Chance.Range(-MaxParabolaAmplitude, MaxParabolaAmplitude);
        new TweenSequence()
            .Append(chunk.Object.TweenMoveParabola(TweenTargetPos, Vector3.Zero, Vector3.UnitZ, amplitude, TweenDuration).WithEase(Eases.InCubic))
            .Call(() =>
            {
                chunk.Land();
                PlayerProgressDisplay.AddXP(size);
                PunchXPBar();
            })
            .Interval(TrailDuration)
            .Call(() => Despawn(chunk))
            .WithTarget(chunk.Object);
    }

    void Despawn(XPChunkController chunk)
    {
        _flying.Remove(chunk);
        Pools.XPChunkPool.Despawn(chunk.Object);
    }

    public void PunchXPBar()
    {
        var bar = PlayerProgressDisplay.Object;
        bar.TweenBlendablePunchRotation(PunchRotationAngle, PunchRotationDuration, PunchRotationVibrato, PunchRotationElasticity);
        var punch = MathHelper.VectorFromAngle(PunchPositionAngle.RandomValue) * PunchPositionStrength;
        bar.TweenBlendablePunchPosition(punch, PunchPositionDuration, PunchPositionVibrato, PunchPositionElasticity);
    }
}

/// <summary>A star with a trail, which carries experience to the experience bar.</summary>
public sealed class XPChunkController : Component
{
    public required Image ChunkImage { get; init; }
    public required Particles ParticleEmitter { get; init; }

    public void TakeOff()
    {
        ChunkImage.SetAlpha(0);
        ChunkImage.TweenAlpha(1, 0.5f);
        ParticleEmitter.Play();
    }

    public void Land()
    {
        Tweens.Kill(ChunkImage);
        ChunkImage.SetAlpha(0);
        ParticleEmitter.Stop();
    }
}
