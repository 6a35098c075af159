using System.Numerics;

namespace Game;

/// <summary>The parts of a hand. Its object lies where the fingertip is.</summary>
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

/// <summary>On things that would move by themselves: they keep still while a hand points at them.</summary>
public interface IHandTargetingListener
{
    bool IsTargetedByHand { set; }
}

/// <summary>A pointing hand that shows a tap or a drag: a number of times, or over and over until it is told to stop.</summary>
public abstract class AHandController : Component
{
    public const int Endless = -1;
    const int Taps = 3;

    readonly List<IHandTargetingListener> _targets = [];
    TweenSequence? _runningSequence;
    Action? _beginAnew;
    Vector2 _screen, _screenOfGuide;

    public required HandParts Parts { get; init; }

    /// <summary>All but the hold before the release takes so much less time.</summary>
    public float SpeedMultiplier { get; init; } = 1;

    // In seconds.
    public float DurationFadeIn { get; init; } = 0.383f;
    public float DurationMoveToStartPos { get; init; } = 0.45f;
    public float DurationTouchStartPos { get; init; } = 0.27f;
    public float DurationMoveToTargetPos { get; init; } = 0.64f;
    public float DurationHoldTargetPos { get; init; } = 0.283f;
    public float DurationReleaseTouchCircle { get; init; } = 0.117f;
    public float DurationHoldReleasedPos { get; init; } = 0.733f;
    public float DurationFadeOut { get; init; } = 0.367f;

    /// <summary>From here the hand glides onto its place.</summary>
    public Vector2 InitialOffset { get; init; } = new(75, 75);

    public bool IsRunning => _runningSequence is not null;
    public bool IsCurrentlyVisible { get; private set; }

    protected override void OnCreated() => SetInitialState();

    /// <param name="target">What is tapped.</param>
    /// <param name="position">Where.</param>
    /// <param name="force">Ends another guide that runs; else that one goes on, and nothing begins.</param>
    /// <returns>Whether it begins.</returns>
    public bool ShowTapGuide(SceneObject target, Vector3 position, int loops = Endless, Action? onFinished = null, bool force = false,
        float delay = 0)
    {
        if (!CanBegin(force)) return false;
        var place = PlaceOn(target, position);
        _beginAnew = () => ShowTapGuide(target, place(), loops, onFinished, force: true);
        PointAt(target);
        var guide = new TweenSequence();
        Approach(guide, position);
        AddTaps(guide, target);
        Leave(guide);
        Play(guide, loops, onFinished, delay);
        return true;
    }

    /// <summary>Where a tap on something is shown. On a button with words that is its edge, so that the hand leaves them to be read.</summary>
    public static Vector3 GetTapPosition(SceneObject target)
    {
        const float widthOfHand = 110, inside = 10;
        var area = target.Area;
        bool hasWords = area.Size.X > widthOfHand && target.GetInChildren<Button>() != null;
        return target.ToWorld(new Vector3(hasWords ? area.Right - inside : area.Centre.X, area.Centre.Y, 0));
    }

    /// <inheritdoc cref="ShowTapGuide"/>
    /// <param name="from">What is dragged: what stands on a place of the board, or anything else.</param>
    /// <param name="onto">What lies there.</param>
    public bool ShowDragGuide(
        SceneObject from, Vector3 to, int loops = Endless, Action? onFinished = null, bool force = false, SceneObject? onto = null)
    {
        if (!CanBegin(force)) return false;
        var place = onto == null ? () => to : PlaceOn(onto, to);
        _beginAnew = () => ShowDragGuide(from, place(), loops, onFinished, force: true, onto);
        PointAt(from, onto);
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

    /// <summary>The same place on it, wherever it will lie by then.</summary>
    static Func<Vector3> PlaceOn(SceneObject target, Vector3 position)
    {
        var share = (target.ToLocal(position).xy - target.Area.BottomLeft) / Vector2.Max(target.Area.Size, Vector2.One);
        return () => target.ToWorld(new(target.Area.BottomLeft + share * target.Area.Size, 0));
    }

    /// <summary>In a window of another shape things lie elsewhere, once they have settled.</summary>
    protected override void OnLateFrame()
    {
        bool hasSettled = _screen == Screen.Size;
        _screen = Screen.Size;
        if (IsRunning && hasSettled && _screenOfGuide != _screen) _beginAnew?.Invoke();
    }

    void PointAt(params ReadOnlySpan<SceneObject?> targets)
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

    bool CanBegin(bool force)
    {
        if (IsRunning && !force) return false;
        CancelRunningSequence();
        return true;
    }

    void Play(TweenSequence guide, int loops, Action? onFinished, float delay = 0)
    {
        (_runningSequence, _screenOfGuide) = (guide, Screen.Size);
        guide.Repeat(loops).AtSpeed(SpeedMultiplier).After(delay).WithTarget(this).OnComplete(() =>
        {
            _runningSequence = null;
            PointAt();
            onFinished?.Invoke();
        });
    }

    public virtual void CancelRunningSequence()
    {
        if (!IsRunning) return;
        _runningSequence!.Kill();
        _runningSequence = null;
        PointAt();
        SetInitialState();
    }

    /// <summary>It counts as running until it is gone.</summary>
    public void FadeOutImmediately()
    {
        if (!IsCurrentlyVisible) return;
        _runningSequence?.Kill();
        _beginAnew = null;
        Play(FadeOut(new()), loops: 1, onFinished: null);
    }

    protected virtual void SetInitialState()
    {
        SetSprite(Parts.HandSpriteInitial);
        IsCurrentlyVisible = false;
        Parts.Hand.Alpha = 0;
        (Parts.Hand.Object.LocalPosition, Parts.Hand.Object.LocalScale) = (new(InitialOffset, 0), Vector3.Zero);
        Parts.TouchCircleImage.Color = Color.White with { A = 0 };
        Parts.TouchCircleImage.Object.LocalScale = Vector3.One;
    }

    void SetSprite(GameModeSpriteID id)
    {
        if (GameMode.Current?.GameModeSkin.Elements.TryGet(id, out var sprite) == true)
            Parts.HandImage.Sprite = Parts.ShadowImage.Sprite = sprite;
    }

    /// <summary>Comes into sight beside the place and glides onto it.</summary>
    protected virtual void Approach(TweenSequence guide, Vector3 position)
    {
        SetInitialState();
        Object.Position = position;
        IsCurrentlyVisible = true;
        guide.Append(Parts.Hand.TweenAlpha(1, DurationFadeIn).WithEase(Eases.InOutCubic))
            .Join(Parts.Hand.Object.TweenScale(1, DurationFadeIn).WithEase(Eases.OutBack))
            .Append(Parts.Hand.Object.TweenLocalPosition(Vector3.Zero, DurationMoveToStartPos).WithEase(Eases.InOutCubic));
    }

    /// <summary>For a hand that is seen already.</summary>
    protected void MoveToPos(TweenSequence guide, Vector3 position) =>
        guide.Append(Object.TweenPosition(position, DurationMoveToStartPos).WithEase(Eases.InOutCubic));

    protected virtual void AddTaps(TweenSequence guide, SceneObject target)
    {
        for (int tap = 0; tap < Taps; tap++) SingleTap(guide, target);
    }

    protected void SingleTap(TweenSequence guide, SceneObject target)
    {
        TouchStartPos(guide, null);
        guide.Call(() => OnPressed(target)).Call(OnReleased);
        ReleaseTouchCircle(guide);
    }

    /// <param name="dragged">None for a tap, and for what is not on the board.</param>
    protected virtual void TouchStartPos(TweenSequence guide, SlotController? dragged) => guide
        .Call(() => SetSprite(Parts.HandSpriteTouch))
        .Append(Parts.TouchCircleImage.TweenAlpha(1, 0.4f * DurationTouchStartPos).WithEase(Eases.InOutCubic))
        .Join(Parts.TouchCircleImage.Object.TweenScale(1.2f, 0.6f * DurationTouchStartPos).WithEase(Eases.OutCubic))
        .Append(Parts.TouchCircleImage.Object.TweenScale(1, 0.4f * DurationTouchStartPos).WithEase(Eases.InOutCubic));

    protected virtual void ReleaseTouchCircle(TweenSequence guide) => guide
        .Call(() => SetSprite(Parts.HandSpriteInitial))
        .Append(Parts.TouchCircleImage.TweenAlpha(0, DurationReleaseTouchCircle).WithEase(Eases.InQuad));

    /// <summary>Once it has shown everything.</summary>
    protected virtual void Leave(TweenSequence guide) => FadeOut(guide.Interval(DurationHoldReleasedPos));

    TweenSequence FadeOut(TweenSequence guide) =>
        guide.Append(Parts.Hand.TweenAlpha(0, DurationFadeOut)).Call(() => IsCurrentlyVisible = false);

    /// <summary>A pointer at that place, or where the fingertip is.</summary>
    /// <param name="suppressButtonSwitching">The buttons stay while it drags.</param>
    public HandPointerEventData GetPointerEventData(bool suppressButtonSwitching, Vector3? position = null)
    {
        var pointer = new HandPointerEventData { SuppressButtonSwitching = suppressButtonSwitching };
        pointer.MoveTo(position ?? Object.Position);
        pointer.PressPosition = pointer.Position;
        return pointer;
    }

    // A hand that does what it shows acts here.

    protected virtual void OnPressed(SceneObject target) { }

    protected virtual void MoveTo(Vector3 position) => Object.Position = position;

    protected virtual void OnReleased() { }
}
