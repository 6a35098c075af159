using System.Numerics;

namespace Framework;

/// <summary>Lets an entry of a row come in and go: it slides and fades, and the others make room or close up.</summary>
public sealed class AnimatedLayout : Component
{
    TweenSequence? _currentSequence;

    public required CanvasGroup CanvasGroup { get; init; }
    public required SceneObject AnimatedTransform { get; init; }

    /// <summary>Of the whole entry when it is shown.</summary>
    public required Vector2 PreferredSize { get; init; }
    public float AnimateInDuration { get; init; } = 0.5f;
    public float AnimateOutDuration { get; init; } = 0.5f;

    /// <summary>Room is made as much sooner, and given up as much later.</summary>
    public float SizeAnimationDelay { get; init; } = 0.2f;

    /// <summary>The share of the time in which it fades.</summary>
    public float FadeAnimationRatio { get; init; } = 0.7f;

    /// <summary>How much higher the content waits before it comes.</summary>
    public float MoveDeltaY { get; init; } = 100;

    LayoutElement LayoutElement => Get<LayoutElement>()!;

    protected override void OnCreated()
    {
        (LayoutElement.PreferredSize, CanvasGroup.Alpha) = (Vector2.Zero, 0);
        AnimatedTransform.AnchoredPosition = AnimatedTransform.AnchoredPosition with { Y = MoveDeltaY };
    }

    public void AnimateIn(Action? onComplete = null)
    {
        float fade = AnimateInDuration * FadeAnimationRatio, grow = AnimateInDuration - SizeAnimationDelay;
        Play(new TweenSequence()
            .Insert(0, AnimatedTransform.TweenAnchoredY(0, AnimateInDuration).WithEase(Eases.OutQuad))
            .Insert(AnimateInDuration - fade, CanvasGroup.TweenAlpha(1, fade))
            .Insert(0, LayoutElement.TweenPreferredSize(PreferredSize, grow).WithEase(Eases.InOutCubic)), onComplete);
    }

    public void AnimateOut(Action? onComplete = null) => Play(new TweenSequence()
        .Insert(0, AnimatedTransform.TweenAnchoredY(MoveDeltaY, AnimateOutDuration).WithEase(Eases.InQuad))
        .Insert(0, CanvasGroup.TweenAlpha(0, AnimateOutDuration * FadeAnimationRatio))
        .Insert(SizeAnimationDelay,
            LayoutElement.TweenPreferredSize(Vector2.Zero, AnimateOutDuration - SizeAnimationDelay).WithEase(Eases.InOutCubic)), onComplete);

    /// <summary>What still plays jumps to its end without a word.</summary>
    void Play(TweenSequence sequence, Action? onComplete)
    {
        _currentSequence?.Complete(callbacks: false);
        _currentSequence = sequence;
        sequence.WithTarget(this);
        if (onComplete != null) sequence.OnComplete(onComplete);
    }
}
