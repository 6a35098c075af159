namespace Game;

/// <summary>
/// The build animation of a unit without parts. Shows the unit, and ends after <see cref="WaitDuration"/> seconds of real time.
/// </summary>
public sealed class BasicBuildAnimation : AUnitBuildAnimation
{
    public float WaitDuration { get; init; } = 1.5f;

    /// <summary>The trigger of the unit's animator that is set after <see cref="AnimatorTriggerDelay"/>; null for none.</summary>
    public string? AnimatorTrigger { get; init; }
    public float AnimatorTriggerDelay { get; init; } = 1.2f;

    public override bool IsFinished => true;

    /// <summary>
    /// Shows the unit and starts its animation. If the window closes before the end, the animation never reports that it is complete.
    /// </summary>
    public override void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator)
    {
        view.ApplySkin(skin, null);
        if (buildAnimator != null) buildAnimator.Enabled = true;
        if (buildAnimator != null && !string.IsNullOrEmpty(AnimatorTrigger))
            view.InvokeAfter(Wait.RealSeconds(AnimatorTriggerDelay), () => buildAnimator.Trigger(AnimatorTrigger));
        CompleteLater(view);
    }

    /// <summary>
    /// Ends the animation after <see cref="WaitDuration"/>, but not before <see cref="AUnitBuildAnimation.SignalOnComplete"/> has a
    /// listener. The listener can be late if the game was minimised or stalled.
    /// </summary>
    void CompleteLater(AUnitView view) => view.InvokeAfter(Wait.RealSeconds(WaitDuration), () =>
    {
        if (SignalOnComplete.Listener == null) CompleteLater(view);
        else SignalOnComplete.Dispatch();
    });

    public override bool TryAttachComponentAtAngle(float angle) => false;

    public override bool AttachNextComponent() => false;
}
