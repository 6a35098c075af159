namespace Game;

/// <summary>Shows a unit from one side, put together as its skin says.</summary>
public abstract class AUnitView : AColorableView
{
    /// <summary>Leads the view's animator to the states in which the unit is finished.</summary>
    public const string SkipAllAnims = "SkipAllAnims";

    /// <summary>A skin of another kind changes nothing.</summary>
    /// <param name="skin">Can follow one of another level.</param>
    /// <param name="number">On the roof; none for a unit without one.</param>
    public abstract void ApplySkin(AUnitSkinDefinition? skin, Sprite? number);

    /// <summary>Shows the final pose at once, and keeps it.</summary>
    public virtual void SkipAllAnimations()
    {
        if (Get<Animator>() is not { } animator) return;
        if (animator.Has(SkipAllAnims)) animator.Set(SkipAllAnims, true);
        animator.Advance(0);
        animator.Enabled = false;
    }

    /// <summary>The next unit must not begin as this one ended.</summary>
    public override void OnDespawned() => SkipAllAnimations();

    /// <summary>Puts another part in the place of the present one, which goes home.</summary>
    /// <param name="template">None leaves the place empty.</param>
    public static void SetTemplateInstance<T>(ref T? instance, Template<T>? template, SceneObject parent) where T : Component
    {
        if (instance != null) Pools.BuildTemplates.Despawn(instance.Object);
        instance = template == null ? null : Pools.BuildTemplates.Spawn(template, parent);
    }
}
