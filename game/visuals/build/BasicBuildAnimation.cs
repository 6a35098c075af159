namespace Game;

/// <summary>For units without parts: they stand there, and after a moment they are new no more. Goes by real time.</summary>
public sealed class BasicBuildAnimation : AUnitBuildAnimation
{
    public float WaitDuration { get; init; } = 1.5f;

    /// <summary>Pulled on the view's animator.</summary>
    public string? AnimatorTrigger { get; init; }
    public float AnimatorTriggerDelay { get; init; } = 1.2f;

    public override bool IsFinished => true;

    /// <summary>Ends with the view: nobody hears of a build whose window has closed.</summary>
    public override void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator)
    {
        view.ApplySkin(skin, null);
        if (buildAnimator != null) buildAnimator.Enabled = true;
        if (buildAnimator != null && !string.IsNullOrEmpty(AnimatorTrigger))
            view.InvokeAfter(Wait.RealSeconds(AnimatorTriggerDelay), () => buildAnimator.Trigger(AnimatorTrigger));
        CompleteLater(view);
    }

    /// <summary>Once more where nobody listens yet: the game was minimised, or stalled, before the build was on the stage.</summary>
    void CompleteLater(AUnitView view) => view.InvokeAfter(Wait.RealSeconds(WaitDuration), () =>
    {
        if (SignalOnComplete.Listener == null) CompleteLater(view);
        else SignalOnComplete.Dispatch();
    });

    public override bool TryAttachComponentAtAngle(float angle) => false;

    public override bool AttachNextComponent() => false;
}
