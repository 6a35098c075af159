namespace Game;

/// <summary>
/// Stops particles while their view is hidden. When the view is shown again, the particles look as if they had never stopped. Particles
/// that were already stopped before are not restarted.
/// </summary>
public sealed class ViewParticleSystemBehavior : AViewBehaviour
{
    bool _wasPlaying = true;

    public required Particles Particles { get; init; }

    /// <summary>
    /// Starts the particles before the base class can hide this view. Particles that are not playing when the view is hidden do not start
    /// when it is shown again.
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
