using System.Numerics;

namespace Game;

/// <summary>An element of a window that pops in when the window is shown.</summary>
/// <param name="DelayOverride">The seconds between the previous element and this one, or null for the usual delay.</param>
/// <param name="SkipIfInactive">Whether to skip the element while it is inactive. The next element then pops in earlier.</param>
public sealed record PopInSettings(SceneObject ElementTransform, float? DelayOverride = null, bool SkipIfInactive = false);

/// <summary>Lets the elements of a window pop in one after another when the window is shown.</summary>
public sealed class WindowElementsPopInAnimator : AViewBehaviour
{
    /// <summary>The normal scales of the elements, which they reach at the end of the animation.</summary>
    Vector3[] _scales = [];

    public required IReadOnlyList<PopInSettings> ElementsToAnimate { get; init; }
    public float InitialDelay { get; init; } = 0.2f;
    public float ElementPopInDuration { get; init; } = 0.5f;
    public float ElementPopInInterval { get; init; } = 0.3f;

    protected override void OnCreated()
    {
        base.OnCreated();
        _scales = [.. ElementsToAnimate.Select(static element => element.ElementTransform.LocalScale)];
    }

    protected override void OnShow()
    {
        base.OnShow();
        Tweens.Kill(this, complete: true);
        float delay = 0, step = InitialDelay;
        for (int i = 0; i < _scales.Length; i++)
        {
            var (element, delayOverride, skipIfInactive) = ElementsToAnimate[i];
            if (skipIfInactive && !element.Active) continue;
            if (element.LocalScale != default && Tweens.CountOf(element) == 0) _scales[i] = element.LocalScale;
            delay += delayOverride ?? step;
            step = ElementPopInInterval;
            element.LocalScale = default;
            element.TweenScale(_scales[i], ElementPopInDuration).WithEase(Eases.OutBack).After(delay).WithTarget(this);
        }
    }
}
