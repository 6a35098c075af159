namespace Framework;

/// <summary>
/// Hides a canvas group for a while after the view is shown, then fades the group in. The controls in the group can be used as soon as the
/// fade begins.
/// </summary>
public sealed class DelayedFadeIn : AViewBehaviour
{
    public required CanvasGroup TargetCanvasGroup { get; init; }
    public float FadeInDelay { get; init; } = 2.2f;
    public float FadeInDuration { get; init; } = 1;
    public float TargetAlpha { get; init; } = 1;
    public bool Interactable { get; init; } = true;
    public bool BlocksPointer { get; init; } = true;

    protected override void OnShow()
    {
        Tweens.Kill(this);
        (TargetCanvasGroup.Alpha, TargetCanvasGroup.Interactable, TargetCanvasGroup.BlocksPointer) = (0, false, false);
        new TweenSequence()
            .Interval(FadeInDelay)
            .Call(() => (TargetCanvasGroup.Interactable, TargetCanvasGroup.BlocksPointer) = (Interactable, BlocksPointer))
            .Append(TargetCanvasGroup.TweenAlpha(TargetAlpha, FadeInDuration))
            .WithTarget(this);
    }
}
