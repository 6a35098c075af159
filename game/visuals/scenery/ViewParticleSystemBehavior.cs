namespace Game;

/// <summary>Rests its particles while nobody sees them, and goes on as if they had flown all the time.</summary>
public sealed class ViewParticleSystemBehavior : AViewBehaviour
{
    public required Particles Particles { get; init; }

    protected override void OnShow()
    {
        Particles.Play();
        Particles.Emit((int)(Particles.Rate * Particles.Life.From));
    }

    protected override void OnHide()
    {
        Particles.Stop();
        Particles.Clear();
    }
}
