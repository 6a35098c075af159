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
public sealed class ParticleSystemAdvanced : ParticleSystemAutoDestroy, IMeshModifier
{
    public bool AutoDestroy { get; set; } = true;

    /// <summary>Whether to add the brightness of the particles to what is drawn behind them.</summary>
    public bool BlendModeAdd { get; set; }

    /// <summary>
    /// Whether to tint the sprite with the colours of the particles. Particles with <see cref="BlendModeAdd"/> are always tinted.
    /// </summary>
    public bool Colorize { get; set; } = true;

    /// <summary>The sprite of the particles; null to leave the particles unchanged.</summary>
    public Sprite? Texture { get; set; }

    /// <summary>Applies the present settings to the particles.</summary>
    public void Refresh()
    {
        if (Texture is null || Get<Particles>() is not { } particles) return;
        (particles.Sprite, particles.IsAdditive) = (Texture, BlendModeAdd);
    }

    void IMeshModifier.ModifyMesh(Span<MeshVertex> mesh)
    {
        if (Colorize || BlendModeAdd || Texture is null) return;
        foreach (ref var corner in mesh) corner.Color = Color.White with { A = corner.Color.A };
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnFrame()
    {
        if (AutoDestroy) base.OnFrame();
    }
}
