namespace Game;

/// <summary>
/// Shows a unit with the sprites and colours of its skin. Each view shows the unit from one direction, for example from above.
/// </summary>
public abstract class AUnitView : AColorableView
{
    /// <summary>A parameter of the view's animator: true shows the finished unit, without the animations that assemble it.</summary>
    public const string SkipAllAnims = "SkipAllAnims";

    /// <summary>Shows the unit that the skin describes. Does nothing if the skin is null or of an unsupported type.</summary>
    /// <param name="number">The sprite of the number on the unit's roof; null for a unit without a number.</param>
    public abstract void ApplySkin(AUnitSkinDefinition? skin, Sprite? number);

    /// <summary>Shows the finished unit immediately and switches off its animator.</summary>
    public virtual void SkipAllAnimations()
    {
        if (Get<Animator>() is not { } animator) return;
        if (animator.Has(SkipAllAnims)) animator.Set(SkipAllAnims, true);
        animator.Advance(0);
        animator.Enabled = false;
    }

    /// <summary>Finishes all animations. Otherwise the next unit that reuses this view could start half-assembled.</summary>
    public override void OnDespawned() => SkipAllAnimations();

    /// <summary>Replaces a part of a view by a new instance of a template. The previous instance returns to its pool.</summary>
    /// <param name="template">The template of the new instance. If null, the old instance is removed but not replaced.</param>
    public static void SetTemplateInstance<T>(ref T? instance, Template<T>? template, SceneObject parent) where T : Component
    {
        if (instance != null) Pools.BuildTemplates.Despawn(instance.Object);
        instance = template == null ? null : Pools.BuildTemplates.Spawn(template, parent);
    }
}
