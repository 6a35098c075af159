namespace Game;

/// <summary>
/// A unit that is displayed by an animated figure instead of a sprite. The figure is a child of the disabled unit image, and is moved and
/// hidden with it.
/// </summary>
public abstract class AFigureSlotUnitController : SlotUnitControllerAlwaysEarning
{
    Animator? _figureAnimator;

    protected SceneObject? Figure { get; private set; }

    public required SceneObject TemplateParent { get; init; }

    /// <summary>The trigger that the figure's animator receives at the end of each lap; null for none.</summary>
    public string? AnimatorTriggerOnEarned { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        DespawnFigure();
        if (GameMode.GameModeSkin.GetUnitTemplateInSlot(skin) is not { } template) return;
        Figure = Pools.BuildTemplates.Spawn(template, TemplateParent);
        Figure.Get<AUnitView>()!.ApplySkin(skin, null);
        if (Figure.Get<Animator>() is not { } animator) return;
        _figureAnimator = animator;
        animator.Enabled = true;
        animator.Play(animator.StateName!, at: Chance.Range(0f, 1f)); // a random start, so that neighbouring units do not move in sync
    }

    public override void OnDespawned()
    {
        DespawnFigure();
        base.OnDespawned();
    }

    void DespawnFigure()
    {
        if (Figure != null) Pools.BuildTemplates.Despawn(Figure);
        (Figure, _figureAnimator) = (null, null);
    }

    protected override void OnFinishReached(CurrencyAmount earnings)
    {
        base.OnFinishReached(earnings);
        if (AnimatorTriggerOnEarned != null) _figureAnimator.OrNull()?.Trigger(AnimatorTriggerOnEarned);
    }
}
