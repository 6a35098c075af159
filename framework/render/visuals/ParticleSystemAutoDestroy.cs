namespace Framework;

/// <summary>Takes its object away when the last of its <see cref="Particles"/> has vanished and no more will come.</summary>
public class ParticleSystemAutoDestroy : Component
{
    protected override void OnFrame()
    {
        if (Get<Particles>() is { IsPlaying: false, Count: 0 }) Object.Destroy();
    }
}

/// <summary>Gives the <see cref="Particles"/> on its object their picture, and takes the object away after the last one if it is asked to.</summary>
public sealed class ParticleSystemAdvanced : ParticleSystemAutoDestroy
{
    public bool AutoDestroy { get; set; } = true;

    /// <summary>Adds their light to what lies below.</summary>
    public bool BlendModeAdd { get; set; }

    /// <summary>None to leave them as they are.</summary>
    public Sprite? Texture { get; set; }

    /// <summary>Passes on what was set meanwhile.</summary>
    public void Refresh()
    {
        if (Texture is null || Get<Particles>() is not { } particles) return;
        (particles.Sprite, particles.IsAdditive) = (Texture, BlendModeAdd);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnFrame()
    {
        if (AutoDestroy) base.OnFrame();
    }
}
