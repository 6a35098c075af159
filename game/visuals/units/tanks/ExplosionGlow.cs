namespace Game;

/// <summary>Flashes when a large tower fires, together with all others.</summary>
public sealed class ExplosionGlow : Component
{
    public const string Trigger = "TriggerExplosion";

    public required Animator Animator { get; init; }

    public void TriggerExplosion() => Animator.Trigger(Trigger);

    public static void TriggerAllExplosions()
    {
        bool any = false;
        foreach (var glow in SceneObject.FindAll<ExplosionGlow>())
        {
            glow.TriggerExplosion();
            any = true;
        }
        if (any) Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.Explosion);
    }
}
