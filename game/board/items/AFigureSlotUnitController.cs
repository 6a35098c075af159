namespace Game;

/// <summary>
/// A unit that is alive on its place. Its flat picture is switched off and serves as a measure: the figure hangs below it, flies and
/// hides with it.
/// </summary>
public abstract class AFigureSlotUnitController : SlotUnitControllerAlwaysEarning
{
    Animator? _figureAnimator;

    protected SceneObject? Figure { get; private set; }

    public required SceneObject TemplateParent { get; init; }

    /// <summary>Pulled on the figure's animator with each lap.</summary>
    public string? AnimatorTriggerOnEarned { get; init; }

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        PutFigureAway();
        if (GameMode.GameModeSkin.GetUnitTemplateInSlot(skin) is not { } template) return;
        Figure = Pools.BuildTemplates.Spawn(template, TemplateParent);
        Figure.Get<AUnitView>()!.ApplySkin(skin, null);
        if (Figure.Get<Animator>() is not { } animator) return;
        _figureAnimator = animator;
        animator.Enabled = true;
        animator.Play(animator.StateName!, at: Chance.Range(0f, 1f)); // neighbours must not move in step
    }

    public override void OnDespawned()
    {
        PutFigureAway();
        base.OnDespawned();
    }

    void PutFigureAway()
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
