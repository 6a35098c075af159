using System.Collections;

namespace Framework;

/// <summary>The new screen pushes the old one out. Both bring a <see cref="ISwipeTransitionController"/> beside their own controller.</summary>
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

    /// <summary>Without one of the two nothing moves.</summary>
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

/// <summary>The old screen leaves as a picture of itself.</summary>
public sealed class ScreenshotSwipeTransition : SwipeTransition
{
    ScreenDetail? _old;

    public ScreenshotSettings Screenshot { get; init; } = new();

    private protected override ISwipeTransitionController FindLeaving(ScreenDetail? old)
    {
        var picture = new ImageSwipeTransitionController(Screenshot);
        picture.PrepareAnimation(); // before anything of the old screen goes
        _old = old;
        return picture;
    }

    /// <summary>The old screen itself would cover the new one.</summary>
    public override IEnumerator OnNewScreenLoaded(ScreenDetail next)
    {
        if (_old != next) _old?.ScreenController.OrNull()?.SetActive(false);
        return base.OnNewScreenLoaded(next);
    }
}
