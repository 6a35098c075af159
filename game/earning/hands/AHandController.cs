using System.Numerics;

namespace Game;

/// <summary>
/// The images of a hand that shows a tap or a drag. Its fingertip is at the position of the <see cref="AHandController"/>.
/// </summary>
public sealed record HandParts
{
    /// <summary>The hand and its shadow.</summary>
    public required CanvasGroup Hand { get; init; }
    public required Image HandImage { get; init; }
    public required Image ShadowImage { get; init; }
    public required Image TouchCircleImage { get; init; }
    public required GameModeSpriteID HandSpriteInitial { get; init; }
    public required GameModeSpriteID HandSpriteTouch { get; init; }
}

/// <summary>A component whose object moves by itself, but stands still while an animated hand points at it.</summary>
public interface IHandTargetingListener
{
    bool IsTargetedByHand { set; }
}

/// <summary>An animated hand that shows a tap or a drag, either a number of times or until it is stopped.</summary>
public abstract class AHandController : Component
{
    public const int Endless = -1;
    const int TapsPerGuide = 3;

    readonly List<IHandTargetingListener> _targets = [];
    TweenSequence? _runningSequence;
    Action? _restartGuide;
    Vector2 _screenSize, _screenSizeOfGuide;

    public required HandParts Parts { get; init; }

    /// <summary>The speed factor of the animated hand. The pause at the end of a drag has the same length at any speed.</summary>
    public float SpeedMultiplier { get; init; } = 1;

    // The following durations are in seconds, for a SpeedMultiplier of 1.
    public float DurationFadeIn { get; init; } = 0.383f;
    public float DurationMoveToStartPos { get; init; } = 0.45f;
    public float DurationTouchStartPos { get; init; } = 0.27f;
    public float DurationMoveToTargetPos { get; init; } = 0.64f;
    public float DurationHoldTargetPos { get; init; } = 0.283f;
    public float DurationReleaseTouchCircle { get; init; } = 0.117f;
    public float DurationHoldReleasedPos { get; init; } = 0.733f;
    public float DurationFadeOut { get; init; } = 0.367f;

    /// <summary>
    /// The position at which the animated hand appears, relative to the point that it will press. It then glides to that point.
    /// </summary>
    public Vector2 InitialOffset { get; init; } = new(75, 75);

    public bool IsRunning => _runningSequence is not null;
    public bool IsCurrentlyVisible { get; private set; }

    protected override void OnCreated() => SetInitialState();

    /// <summary>Starts an animation of the hand that shows a tap.</summary>
    /// <param name="target">The object to tap.</param>
    /// <param name="position">The point to tap, in world coordinates.</param>
    /// <param name="force">Whether to replace an animation that is still running. If false, this call has no effect during another
    /// animation.</param>
    /// <returns>False if nothing was started, because another animation is still running.</returns>
    public bool ShowTapGuide(SceneObject target, Vector3 position, int loops = Endless, Action? onFinished = null, bool force = false,
        float delay = 0)
    {
        if (!TryBegin(force)) return false;
        var getPosition = FollowPoint(target, position);
        _restartGuide = () => ShowTapGuide(target, getPosition(), loops, onFinished, force: true);
        SetTargets(target);
        var guide = new TweenSequence();
        Approach(guide, position);
        AddTaps(guide, target);
        Leave(guide);
        Play(guide, loops, onFinished, delay);
        return true;
    }

    /// <summary>
    /// Returns where a hand shows a tap on the target. On a wide button this is near the right edge, so that the text stays readable.
    /// </summary>
    public static Vector3 GetTapPosition(SceneObject target)
    {
        const float widthOfHand = 110, inside = 10;
        var area = target.Area;
        bool isWideButton = area.Size.X > widthOfHand && target.GetInChildren<Button>() != null;
        return target.ToWorld(new Vector3(isWideButton ? area.Right - inside : area.Centre.X, area.Centre.Y, 0));
    }

    /// <summary>Starts an animation of the hand that shows a drag.</summary>
    /// <param name="from">The object to drag, or the slot whose item is dragged.</param>
    /// <param name="to">The point at which the drag ends, in world coordinates.</param>
    /// <param name="force">Whether to replace an animation that is still running. If false, this call has no effect during another
    /// animation.</param>
    /// <param name="onto">The object at the end of the drag, or null if there is none.</param>
    /// <returns>False if nothing was started, because another animation is still running.</returns>
    public bool ShowDragGuide(
        SceneObject from, Vector3 to, int loops = Endless, Action? onFinished = null, bool force = false, SceneObject? onto = null)
    {
        if (!TryBegin(force)) return false;
        var getPosition = onto == null ? () => to : FollowPoint(onto, to);
        _restartGuide = () => ShowDragGuide(from, getPosition(), loops, onFinished, force: true, onto);
        SetTargets(from, onto);
        var guide = new TweenSequence();
        var slot = from.Get<SlotController>();
        Approach(guide, slot?.GetDragPivotWorldPos() ?? from.Position);
        TouchStartPos(guide, slot);
        guide.Call(() => OnPressed(from))
            .Append(Tween.To(() => Object.Position, MoveTo, to, DurationMoveToTargetPos).WithEase(Eases.InOutCubic))
            .Interval(DurationHoldTargetPos * SpeedMultiplier);
        ReleaseTouchCircle(guide.Call(OnReleased));
        Leave(guide);
        Play(guide, loops, onFinished);
        return true;
    }

    /// <summary>Returns a function that finds the same point of the target again after the target was moved or resized.</summary>
    static Func<Vector3> FollowPoint(SceneObject target, Vector3 position)
    {
        var fraction = (target.ToLocal(position).xy - target.Area.BottomLeft) / Vector2.Max(target.Area.Size, Vector2.One);
        return () => target.ToWorld(new(target.Area.BottomLeft + fraction * target.Area.Size, 0));
    }

    /// <summary>
    /// Restarts the animated hand after the game's window was resized, because the object at which the hand points may have moved.
    /// </summary>
    protected override void OnLateFrame()
    {
        bool isSizeStable = _screenSize == Screen.Size;
        _screenSize = Screen.Size;
        if (IsRunning && isSizeStable && _screenSizeOfGuide != _screenSize) _restartGuide?.Invoke();
    }

    void SetTargets(params ReadOnlySpan<SceneObject?> targets)
    {
        foreach (var target in _targets) target.IsTargetedByHand = false;
        _targets.Clear();
        foreach (var target in targets)
        {
            if (target == null || target.Get<IHandTargetingListener>() is not { } listener) continue;
            listener.IsTargetedByHand = true;
            _targets.Add(listener);
        }
    }

    bool TryBegin(bool force)
    {
        if (IsRunning && !force) return false;
        CancelRunningSequence();
        return true;
    }

    void Play(TweenSequence guide, int loops, Action? onFinished, float delay = 0)
    {
        _runningSequence = guide;
        _screenSizeOfGuide = Screen.Size;
        guide.Repeat(loops).AtSpeed(SpeedMultiplier).After(delay).WithTarget(this).OnComplete(() =>
        {
            _runningSequence = null;
            SetTargets();
            onFinished?.Invoke();
        });
    }

    public virtual void CancelRunningSequence()
    {
        if (!IsRunning) return;
        _runningSequence!.Kill();
        _runningSequence = null;
        SetTargets();
        SetInitialState();
    }

    /// <summary>Fades the animated hand out. <see cref="IsRunning"/> stays true until the hand is invisible.</summary>
    public void FadeOutImmediately()
    {
        if (!IsCurrentlyVisible) return;
        _runningSequence?.Kill();
        _restartGuide = null;
        Play(FadeOut(new()), loops: 1, onFinished: null);
    }

    protected virtual void SetInitialState()
    {
        SetSprite(Parts.HandSpriteInitial);
        IsCurrentlyVisible = false;
        Parts.Hand.Alpha = 0;
        Parts.Hand.Object.LocalPosition = new(InitialOffset, 0);
        Parts.Hand.Object.LocalScale = Vector3.Zero;
        Parts.TouchCircleImage.Color = Color.White with { A = 0 };
        Parts.TouchCircleImage.Object.LocalScale = Vector3.One;
    }

    void SetSprite(GameModeSpriteID id)
    {
        if (GameMode.Current?.GameModeSkin.Elements.TryGet(id, out var sprite) == true)
            Parts.HandImage.Sprite = Parts.ShadowImage.Sprite = sprite;
    }

    /// <summary>
    /// Adds the beginning of the animation in which a hand shows a tap or drag: the hand appears next to the position and glides to it.
    /// </summary>
    protected virtual void Approach(TweenSequence guide, Vector3 position)
    {
        SetInitialState();
        Object.Position = position;
        IsCurrentlyVisible = true;
        guide.Append(Parts.Hand.TweenAlpha(1, DurationFadeIn).WithEase(Eases.InOutCubic))
            .Join(Parts.Hand.Object.TweenScale(1, DurationFadeIn).WithEase(Eases.OutBack))
            .Append(Parts.Hand.Object.TweenLocalPosition(Vector3.Zero, DurationMoveToStartPos).WithEase(Eases.InOutCubic));
    }

    /// <summary>Lets a hand that is already visible glide to a position.</summary>
    protected void MoveToPos(TweenSequence guide, Vector3 position) =>
        guide.Append(Object.TweenPosition(position, DurationMoveToStartPos).WithEase(Eases.InOutCubic));

    protected virtual void AddTaps(TweenSequence guide, SceneObject target)
    {
        for (int tap = 0; tap < TapsPerGuide; tap++) SingleTap(guide, target);
    }

    protected void SingleTap(TweenSequence guide, SceneObject target)
    {
        TouchStartPos(guide, null);
        guide.Call(() => OnPressed(target)).Call(OnReleased);
        ReleaseTouchCircle(guide);
    }

    /// <param name="dragged">The slot whose item is dragged. Null for a tap, and if the dragged object is not on the board.</param>
    protected virtual void TouchStartPos(TweenSequence guide, SlotController? dragged) => guide
        .Call(() => SetSprite(Parts.HandSpriteTouch))
        .Append(Parts.TouchCircleImage.TweenAlpha(1, 0.4f * DurationTouchStartPos).WithEase(Eases.InOutCubic))
        .Join(Parts.TouchCircleImage.Object.TweenScale(1.2f, 0.6f * DurationTouchStartPos).WithEase(Eases.OutCubic))
        .Append(Parts.TouchCircleImage.Object.TweenScale(1, 0.4f * DurationTouchStartPos).WithEase(Eases.InOutCubic));

    protected virtual void ReleaseTouchCircle(TweenSequence guide) => guide
        .Call(() => SetSprite(Parts.HandSpriteInitial))
        .Append(Parts.TouchCircleImage.TweenAlpha(0, DurationReleaseTouchCircle).WithEase(Eases.InQuad));

    /// <summary>
    /// Adds the end of the animation in which a hand shows a tap or drag. By default, the hand waits a moment and then fades out.
    /// </summary>
    protected virtual void Leave(TweenSequence guide) => FadeOut(guide.Interval(DurationHoldReleasedPos));

    TweenSequence FadeOut(TweenSequence guide) =>
        guide.Append(Parts.Hand.TweenAlpha(0, DurationFadeOut)).Call(() => IsCurrentlyVisible = false);

    /// <summary>
    /// Returns the event of a pointer that is pressed at this position. Without a position, the pointer is at the hand's fingertip.
    /// </summary>
    /// <param name="suppressButtonSwitching">Whether the main buttons stay visible while the animated hand drags an item. Otherwise the
    /// trash bin replaces them.</param>
    public HandPointerEventData GetPointerEventData(bool suppressButtonSwitching, Vector3? position = null)
    {
        var pointer = new HandPointerEventData { SuppressButtonSwitching = suppressButtonSwitching };
        pointer.MoveTo(position ?? Object.Position);
        pointer.PressPosition = pointer.Position;
        return pointer;
    }

    // The hand only demonstrates a tap or drag. AutoHandController overrides the following methods to perform it.

    protected virtual void OnPressed(SceneObject target) { }

    protected virtual void MoveTo(Vector3 position) => Object.Position = position;

    protected virtual void OnReleased() { }
}
