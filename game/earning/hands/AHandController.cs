using System.Numerics;
using Game.Board.Slots;
using Game.Model.Modes;
using Game.Visuals.Skins;

namespace Game.Earning.Hands;

/// <summary>A pointing hand that shows a tap or a drag, over and over until it is told to stop.</summary>
public abstract class AHandController : Component
{
    const float FadeInSeconds = 0.383f, ApproachSeconds = 0.45f, TouchSeconds = 0.27f, DragSeconds = 0.64f, HoldSeconds = 0.283f,
        ReleaseSeconds = 0.117f, RestSeconds = 0.733f, FadeOutSeconds = 0.367f;
    const int Taps = 3;

    /// <summary>From here the hand glides onto its place.</summary>
    static readonly Vector3 InitialOffset = new(75, 75, 0);

    TweenSequence? _runningSequence;

    /// <summary>The hand and its shadow. Their object lies where the fingertip is.</summary>
    public required CanvasGroup Hand { private get; init; }
    public required Image HandImage { private get; init; }
    public required Image ShadowImage { private get; init; }
    public required Image TouchCircle { protected get; init; }
    public required GameModeSpriteID HandSpriteInitial { private get; init; }
    public required GameModeSpriteID HandSpriteTouch { private get; init; }

    public bool IsRunning => _runningSequence is not null;

    protected override void OnCreated() => SetInitialState();

    /// <summary>Does nothing while another guide runs.</summary>
    public void ShowTapGuide(Vector3 target)
    {
        if (IsRunning) return;
        var guide = Begin(target);
        for (int tap = 0; tap < Taps; tap++)
        {
            Press(guide, null);
            Release(guide);
        }
        End(guide);
    }

    /// <summary>Does nothing while another guide runs.</summary>
    public void ShowDragGuide(SlotController from, Vector3 to)
    {
        if (IsRunning) return;
        var guide = Begin(from.GetDragPivotWorldPos());
        Press(guide, from);
        guide.Append(Object.TweenPosition(to, DragSeconds).By(Eases.InOutCubic)).Interval(HoldSeconds);
        Release(guide);
        End(guide);
    }

    public void CancelRunningSequence()
    {
        if (!IsRunning) return;
        _runningSequence!.Kill();
        _runningSequence = null;
        SetInitialState();
    }

    protected virtual void SetInitialState()
    {
        SetSprite(HandSpriteInitial);
        Hand.Alpha = 0;
        (Hand.Object.LocalPosition, Hand.Object.LocalScale) = (InitialOffset, Vector3.Zero);
        TouchCircle.Color = Color.White with { A = 0 };
        TouchCircle.Object.LocalScale = Vector3.One;
    }

    void SetSprite(GameModeSpriteID id)
    {
        if (GameMode.Current?.GameModeSkin.Elements.TryGet(id, out var sprite) == true) HandImage.Sprite = ShadowImage.Sprite = sprite;
    }

    TweenSequence Begin(Vector3 position)
    {
        SetInitialState();
        Object.Position = position;
        return _runningSequence = new TweenSequence()
            .Append(Hand.TweenAlpha(1, FadeInSeconds).By(Eases.InOutCubic))
            .Join(Hand.Object.TweenScale(1, FadeInSeconds).By(Eases.OutBack))
            .Append(Hand.Object.TweenLocalPosition(Vector3.Zero, ApproachSeconds).By(Eases.InOutCubic));
    }

    /// <param name="dragged">None for a tap.</param>
    protected virtual void Press(TweenSequence guide, SlotController? dragged) => guide
        .Call(() => SetSprite(HandSpriteTouch))
        .Append(TouchCircle.TweenAlpha(1, 0.4f * TouchSeconds).By(Eases.InOutCubic))
        .Join(TouchCircle.Object.TweenScale(1.2f, 0.6f * TouchSeconds).By(Eases.OutCubic))
        .Append(TouchCircle.Object.TweenScale(1, 0.4f * TouchSeconds).By(Eases.InOutCubic));

    void Release(TweenSequence guide) => guide
        .Call(() => SetSprite(HandSpriteInitial))
        .Append(TouchCircle.TweenAlpha(0, ReleaseSeconds).By(Eases.InQuad));

    void End(TweenSequence guide) => guide
        .Interval(RestSeconds)
        .Append(Hand.TweenAlpha(0, FadeOutSeconds))
        .Repeat(-1).For(this);
}
