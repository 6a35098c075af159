using System.Collections;

namespace Framework;

/// <summary>
/// A transition in which the new screen pushes the old one out. Both screens need an <see cref="ISwipeTransitionController"/> on the object
/// of their screen controller.
/// </summary>
public class SwipeTransition : AScreenTransition
{
    ISwipeTransitionController? _leaving, _arriving;

    public SwipeDirection Direction { get; init; }
    public Ease Ease { get; init; } = Eases.InOutQuad;
    public float Duration { get; init; } = 0.5f;

    public override bool DisposeOldScreenBeforeAnimation => false;

    public override IEnumerator OnOldScreenClosing(ScreenDetail? old)
    {
        _leaving = FindLeaving(old);
        yield break;
    }

    /// <summary>Prepares the movement. The screens do not move if one of them has no <see cref="ISwipeTransitionController"/>.</summary>
    public override IEnumerator OnNewScreenLoaded(ScreenDetail next)
    {
        if (_leaving.OrNull() is not { } leaving || ControllerOf(next) is not { } arriving) yield break;
        _arriving = arriving;
        (leaving.Mode, leaving.Direction) = (SwipeMode.Leaving, Direction);
        (arriving.Mode, arriving.Direction) = (SwipeMode.Arriving, Direction);
        leaving.PrepareAnimation();
        arriving.PrepareAnimation();
        Move(0);
    }

    public override IEnumerator Animate()
    {
        if (_arriving.Exists()) yield return Play(Move, Duration, Ease);
    }

    void Move(float progress)
    {
        _leaving!.Animate(progress);
        _arriving!.Animate(progress);
    }

    public override void Cleanup()
    {
        _leaving.OrNull()?.CleanUpAfterAnimation();
        _arriving.OrNull()?.CleanUpAfterAnimation();
    }

    private protected virtual ISwipeTransitionController? FindLeaving(ScreenDetail? old) => ControllerOf(old);

    static ISwipeTransitionController? ControllerOf(ScreenDetail? screen) =>
        screen?.ScreenController.OrNull()?.Get<ISwipeTransitionController>();
}

/// <summary>
/// A swipe transition that moves a screenshot of the old screen. Only the new screen needs an <see cref="ISwipeTransitionController"/>.
/// </summary>
public sealed class ScreenshotSwipeTransition : SwipeTransition
{
    ScreenDetail? _old;

    public ScreenshotSettings Screenshot { get; init; } = new();

    private protected override ISwipeTransitionController FindLeaving(ScreenDetail? old)
    {
        var screenshot = new ImageSwipeTransitionController(Screenshot);
        screenshot.PrepareAnimation(); // takes the screenshot before the old screen changes
        _old = old;
        return screenshot;
    }

    /// <summary>Deactivates the old screen, because it would cover the new one.</summary>
    public override IEnumerator OnNewScreenLoaded(ScreenDetail next)
    {
        if (_old != next) _old?.ScreenController.OrNull()?.SetActive(false);
        return base.OnNewScreenLoaded(next);
    }
}
