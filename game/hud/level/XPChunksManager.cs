using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Experience that is won at a place of the screen flies to the bar in small stars, each with its share.</summary>
public sealed class XPChunksManager : AGameModeBehaviour
{
    const int DesiredChunkCount = 10;
    const float TimeIntervalBetweenChunks = 0.06f, TweenDuration = 0.5f, MaxParabolaAmplitude = 50, TrailDuration = 2.5f;

    /// <summary>How the bar answers each star that arrives.</summary>
    const float PunchDuration = 0.2f, PunchRotation = 3, PunchPositionStrength = 2;
    static readonly MinMaxPair PunchPositionAngle = new(290, 350);

    readonly List<XPChunkController> _flying = [];

    public required PlayerProgressDisplay PlayerProgressDisplay { get; init; }

    /// <summary>The place that the stars fly to.</summary>
    public required SceneObject TweenTargetPos { get; init; }
    public required Template<XPChunkController> XPChunkTemplate { get; init; }

    protected override void Initialize() => Hear(GameMode.Economy.SignalOnPlayerXPChanged, OnPlayerXPChanged);

    /// <summary>What is still in the air is in the economy already.</summary>
    protected override void ResetState()
    {
        StopRoutines();
        for (int i = _flying.Count - 1; i >= 0; i--) Despawn(_flying[i]);
    }

    void OnPlayerXPChanged(int xp, int gain, Vector3? position)
    {
        if (position is { } place) StartRoutine(ShowChunks(gain, place));
        else PlayerProgressDisplay.AddXP(gain);
    }

    IEnumerator ShowChunks(int gain, Vector3 position)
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

    void SpawnXPChunk(int size, Vector3 position)
    {
        var chunk = Pools.XPChunkPool.Spawn(XPChunkTemplate, GameMode.OverlayCanvas.Object);
        _flying.Add(chunk);
        chunk.Object.Position = position;
        chunk.TakeOff();
        float amplitude = Chance.Range(-MaxParabolaAmplitude, MaxParabolaAmplitude);
        new TweenSequence()
            .Append(chunk.Object.TweenMoveParabola(TweenTargetPos, Vector3.Zero, Vector3.UnitZ, amplitude, TweenDuration).By(Eases.InCubic))
            .Call(() =>
            {
                chunk.Land();
                PlayerProgressDisplay.AddXP(size);
                PunchXPBar();
            })
            .Interval(TrailDuration)
            .Call(() => Despawn(chunk))
            .For(chunk.Object);
    }

    void Despawn(XPChunkController chunk)
    {
        _flying.Remove(chunk);
        Pools.XPChunkPool.Despawn(chunk.Object);
    }

    void PunchXPBar()
    {
        var bar = PlayerProgressDisplay.Object;
        bar.TweenBlendablePunchRotation(new(0, 0, PunchRotation), PunchDuration);
        var punch = MathHelper.VectorFromAngle(PunchPositionAngle.RandomValue) * PunchPositionStrength;
        bar.TweenBlendablePunchPosition(punch, PunchDuration, vibrato: 1);
    }
}

/// <summary>A star with its trail.</summary>
public sealed class XPChunkController : Component
{
    public required Image ChunkImage { get; init; }
    public required Particles ParticleEmitter { get; init; }

    public void TakeOff()
    {
        ChunkImage.Color = ChunkImage.Color with { A = 0 };
        ChunkImage.TweenAlpha(1, 0.5f);
        ParticleEmitter.Play();
    }

    public void Land()
    {
        Tweens.Kill(ChunkImage);
        ChunkImage.Color = ChunkImage.Color with { A = 0 };
        ParticleEmitter.Stop();
    }
}
