namespace Game;

/// <summary>A light that flashes when a tank with an especially large gun fires. All these lights flash together.</summary>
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
