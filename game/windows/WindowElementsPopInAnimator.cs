namespace Game;

/// <summary>An element that pops in.</summary>
/// <param name="DelayOverride">Seconds after the one before it, in place of the usual.</param>
/// <param name="SkipIfInactive">While it is switched off, the next one takes its turn.</param>
public sealed record PopInSettings(SceneObject ElementTransform, float? DelayOverride = null, bool SkipIfInactive = false);

/// <summary>Lets the elements of a window pop in one after another when it is shown.</summary>
public sealed class WindowElementsPopInAnimator : AViewBehaviour
{
    public required IReadOnlyList<PopInSettings> ElementsToAnimate { get; init; }
    public float InitialDelay { get; init; } = 0.2f;
    public float ElementPopInDuration { get; init; } = 0.5f;
    public float ElementPopInInterval { get; init; } = 0.3f;

    protected override void OnShow()
    {
        base.OnShow();
        float delay = 0, step = InitialDelay;
        foreach (var (element, delayOverride, skipIfInactive) in ElementsToAnimate)
        {
            if (skipIfInactive && !element.Active) continue;
            delay += delayOverride ?? step;
            step = ElementPopInInterval;
            var scale = element.LocalScale;
            element.LocalScale = default;
            element.TweenScale(scale, ElementPopInDuration).By(Eases.OutBack).After(delay);
        }
    }
}
