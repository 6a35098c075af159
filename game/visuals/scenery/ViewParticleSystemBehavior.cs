namespace Game;

/// <summary>
/// Rests its particles while nobody sees them, and goes on as if they had flown all the time. Those that somebody has stopped stay so.
/// </summary>
public sealed class ViewParticleSystemBehavior : AViewBehaviour
{
    bool _wasPlaying = true;

    public required Particles Particles { get; init; }

    /// <summary>Before the view hides them: it may come alive on a hidden screen.</summary>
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
