using System.Collections;

namespace Game;

/// <summary>
/// Runs the animation that builds a new unit. Starts when this object is activated. The player can swipe and tap to help.
/// </summary>
public sealed class BuildAnimController : Component, IBeginDragHandler, IDragHandler, IEndDragHandler, IPointerClickHandler
{
    AUnitBuildAnimation? _currentBuild;
    bool _isDragged, _isDragConsumed;

    public Signal SignalOnComplete { get; } = new();

    /// <summary>The animation that builds new units in the current game mode; null if there is none.</summary>
    public static AUnitBuildAnimation? UnitBuildAnimation => GameMode.Current?.GameModeSkin.UnitBuildAnimation;

    /// <summary>Prepares the animation that builds a unit. To be called before this component is enabled.</summary>
    public void InitializeForUnit(AUnitSkinDefinition skin, AUnitView view, Animator? buildAnimator) =>
        UnitBuildAnimation!.InitializeForUnit(skin, view, buildAnimator);

    protected override void OnEnabled()
    {
        _currentBuild = UnitBuildAnimation;
        if (_currentBuild == null) return;
        Subscribe(_currentBuild.SignalOnComplete, SignalOnComplete.Dispatch);
        (_isDragged, _isDragConsumed) = (false, false);
        StartRoutine(AttachParts(_currentBuild));
        StartRoutine(Paint(_currentBuild));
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

    /// <summary>Attaches the next part, but not while the player swipes. Returns whether a part was attached.</summary>
    public bool AttachNextComponent() => !_isDragged && _currentBuild!.AttachNextComponent();

    public void OnBeginDrag(PointerEvent e) => (_isDragged, _isDragConsumed) = (true, false);

    /// <summary>Attaches at most one part to the new vehicle per swipe. The direction of the swipe determines which part.</summary>
    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged || _isDragConsumed) return;
        float angle = MathF.Atan2(-e.Movement.X, -e.Movement.Y) * 180 / MathF.PI;
        _isDragConsumed = _currentBuild!.TryAttachComponentAtAngle(angle);
    }

    public void OnEndDrag(PointerEvent e) => _isDragged = false;

    /// <summary>Attaches the next part after a tap. The click at the end of a swipe attaches none.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (AttachNextComponent()) Vibrations.Vibrate(VibrationIntensity.Strong);
        _isDragged = false;
        _currentBuild!.ActivateSpeedup();
    }
}
