namespace Framework;

/// <summary>Takes its object away when the last of its <see cref="Particles"/> has vanished and no more will come.</summary>
public sealed class ParticleSystemAutoDestroy : Component
{
    protected override void OnFrame()
    {
        if (Get<Particles>() is { IsPlaying: false, Count: 0 }) Object.Destroy();
    }
}
