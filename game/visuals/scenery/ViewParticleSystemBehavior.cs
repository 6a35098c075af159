namespace Game;

/// <summary>
/// Stops particles while their view is hidden. When it is shown again, it looks as if they had never stopped. Particles that something else
/// had stopped before are not restarted.
/// </summary>
public sealed class ViewParticleSystemBehavior : AViewBehaviour
{
    bool _wasPlaying = true;

    public required Particles Particles { get; init; }

    /// <summary>
    /// Starts the particles before the base class links the view. On a hidden screen, that calls <see cref="OnHide"/>, which would
    /// otherwise remember the particles as stopped.
    /// </summary>
    protected override void OnCreated()
    {
        Particles.Play();
        base.OnCreated();
    }

    protected override void OnShow()
    {
        if (!_wasPlaying) return;
        Particles.Play();
        Particles.Emit((int)(Particles.Rate * Particles.Life.From));
    }

    protected override void OnHide()
    {
        _wasPlaying = Particles.IsPlaying;
        Particles.Stop();
        Particles.Clear();
    }
}
