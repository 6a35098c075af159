using System.Collections;

namespace Game;

/// <summary>Drives the build of a unit, with the player's help. It begins when its object is switched on.</summary>
public sealed class BuildAnimController : Component, IBeginDragHandler, IDragHandler, IEndDragHandler, IPointerClickHandler
{
    AUnitBuildAnimation? _running;
    bool _isDragged, _isDragConsumed;

    public Signal SignalOnComplete { get; } = new();

    /// <summary>That of the mode that is played.</summary>
    public static AUnitBuildAnimation? UnitBuildAnimation => GameMode.Current?.GameModeSkin.UnitBuildAnimation;

    /// <summary>Gets the build of a unit ready.</summary>
    public void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator) =>
        UnitBuildAnimation!.InitializeForUnit(skin, view, buildAnimator);

    protected override void OnEnabled()
    {
        _running = UnitBuildAnimation;
        if (_running == null) return;
        Subscribe(_running.SignalOnComplete, SignalOnComplete.Dispatch);
        (_isDragged, _isDragConsumed) = (false, false);
        StartRoutine(AttachParts(_running));
        StartRoutine(Paint(_running));
    }

    IEnumerator AttachParts(AUnitBuildAnimation build)
    {
        yield return Wait.Seconds(build.InitialDelay);
        build.DoBeforeFirstAttach();
        while (!build.IsFinished)
        {
            if (Run.Clock.UnscaledNow >= build.NextAutoAttach) AttachNextComponent();
            yield return null;
        }
    }

    static IEnumerator Paint(AUnitBuildAnimation build)
    {
        yield return Wait.Seconds(build.PaintDelay);
        build.DoAfterPaintDelay();
    }

    /// <summary>Whether there was one to attach. While the player swipes, none is.</summary>
    public bool AttachNextComponent() => !_isDragged && _running!.AttachNextComponent();

    public void OnBeginDrag(PointerEvent e) => (_isDragged, _isDragConsumed) = (true, false);

    /// <summary>One swipe brings one part, however long it is.</summary>
    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged || _isDragConsumed) return;
        float angle = MathF.Atan2(-e.Movement.X, -e.Movement.Y) * 180 / MathF.PI;
        _isDragConsumed = _running!.TryAttachComponentAtAngle(angle);
    }

    public void OnEndDrag(PointerEvent e) => _isDragged = false;

    /// <summary>Attaches the next part. A swipe ends here, too.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (AttachNextComponent()) Vibrations.Vibrate(VibrationIntensity.Strong);
        _isDragged = false;
        _running!.ActivateSpeedup();
    }
}
