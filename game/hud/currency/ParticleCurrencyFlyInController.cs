using System.Numerics;

namespace Game;

/// <summary>
/// Shows a gain as a swarm of small coins that burst out where it was won and fly to the counter. Each coin delivers a part of the amount.
/// </summary>
public sealed class ParticleCurrencyFlyInController : OrbitSystem, IPooled
{
    const float Duration = 3, SpreadDuration = 2, Spread = 2.5f;
    const float FirstDelay = 0.05f, DelayBetweenParticles = 0.08f, ParticleDuration = 0.3f, FinalScale = 0.05f;

    static readonly Ease Burst = Eases.Out(Eases.Back(5));

    SinSim[] _sways = [], _swayOfParticle = [];
    float[] _progress = [];
    Vector3 _start;
    SceneObject _target = null!;

    /// <summary>The range of angles by which the coins swing to either side, in degrees.</summary>
    public MinMaxPair SwayAmplitude { get; init; } = new(15, 50);

    /// <summary>The range of speeds at which the coins swing, in radians of the sine wave per second.</summary>
    public MinMaxPair SwaySpeed { get; init; } = new(0.17453292f, 0.5235988f);

    /// <param name="load">The won amount, of which each coin delivers a part.</param>
    /// <param name="sprite">The sprite of each coin.</param>
    /// <param name="target">The icon of the counter to which the coins fly. It may still be moving.</param>
    /// <param name="onFinished">Called when all coins have arrived.</param>
    public void Initialize(FlyingAmount load, Sprite? sprite, SceneObject target, Action onFinished)
    {
        _target = target;
        _start = Object.Position;
        _progress = new float[Particles.Count];
        Initialize();
        _sways = new SinSim[BranchCount];
        for (int i = 0; i < _sways.Length; i++)
            _sways[i] = new(SwayAmplitude.RandomValue, Chance.Range(0, MathF.Tau), SwaySpeed.RandomValue);
        _swayOfParticle = Array.ConvertAll(_progress, _ => _sways.SelectRandom()!);
        foreach (var particle in Particles)
        {
            particle.Get<Image>()!.Sprite = sprite;
            particle.Active = true;
        }
        Factor = 0;
        PlaceParticles();
        Play(load, onFinished);
    }

    public void OnDespawned()
    {
        foreach (var particle in Particles) particle.Active = false;
    }

    void Play(FlyingAmount load, Action onFinished)
    {
        double amountPerCoin = Math.Ceiling(load.Remaining / Particles.Count);
        var flight = new TweenSequence()
            .Insert(0, Tween.To(() => Factor, factor => Factor = factor, Spread, SpreadDuration).WithEase(Burst))
            .Insert(0, Tween.To(static () => 0f, Move, 1, Duration).WithEase(Eases.InCubic));
        for (int i = 0; i < _progress.Length; i++)
        {
            int particle = i;
            flight.Insert(FirstDelay + i * DelayBetweenParticles, Tween
                .To(static () => 0f, progress => _progress[particle] = progress, 1, ParticleDuration).WithEase(Eases.InCubic)
                .OnComplete(() =>
                {
                    Particles[particle].Active = false;
                    if (load.Remaining > 0) load.Deliver(amountPerCoin);
                }));
        }
        flight.WithTarget(Object).OnComplete(onFinished);
    }

    void Move(float progress) => Object.Position = Vector3.Lerp(_start, _target.Position, progress);

    protected override void UpdateBranches(float seconds)
    {
        base.UpdateBranches(seconds);
        foreach (var sway in _sways) sway.Update(seconds);
    }

    protected override void UpdateParticlePosition(int particle, Vector3 orbitPosition)
    {
        var (sceneObject, progress) = (Particles[particle], _progress[particle]);
        sceneObject.Position = Vector3.Lerp(Object.Position + orbitPosition, _target.Position, progress);
        sceneObject.LocalAngles = new(0, 0, _swayOfParticle[particle].CurrentValue);
        sceneObject.LocalScale = new(1 + (FinalScale - 1) * progress);
    }
}
