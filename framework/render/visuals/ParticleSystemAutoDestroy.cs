namespace Framework;

/// <summary>
/// Destroys the component's object when the <see cref="Particles"/> on it have stopped and the last particle has disappeared.
/// </summary>
public class ParticleSystemAutoDestroy : Component
{
    protected override void OnFrame()
    {
        if (Get<Particles>() is { IsPlaying: false, Count: 0 }) Object.Destroy();
    }
}

/// <summary>
/// Sets the sprite and the blending of the <see cref="Particles"/> on the same object, and can destroy the object after the last particle
/// has disappeared.
/// </summary>
public sealed class ParticleSystemAdvanced : ParticleSystemAutoDestroy
{
    public bool AutoDestroy { get; set; } = true;

    /// <summary>Whether to add the brightness of the particles to what is drawn behind them.</summary>
    public bool BlendModeAdd { get; set; }

    /// <summary>The sprite of the particles; null to leave the particles unchanged.</summary>
    public Sprite? Texture { get; set; }

    /// <summary>Applies the present settings to the particles.</summary>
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
