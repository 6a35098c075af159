using System.Numerics;

namespace Framework;

/// <summary>Animates an entry of a row that appears or disappears: the entry slides and fades, while the row grows or shrinks.</summary>
public sealed class AnimatedLayout : Component
{
    TweenSequence? _currentSequence;

    public required CanvasGroup CanvasGroup { get; init; }
    public required SceneObject AnimatedTransform { get; init; }

    /// <summary>The size that the layout reserves for the animated object while the object is visible.</summary>
    public required Vector2 PreferredSize { get; init; }
    public float AnimateInDuration { get; init; } = 0.5f;
    public float AnimateOutDuration { get; init; } = 0.5f;

    /// <summary>
    /// The seconds at the end of <see cref="AnimateIn"/>, and at the start of <see cref="AnimateOut"/>, during which the layout reserves
    /// the full size for the animated object.
    /// </summary>
    public float SizeAnimationDelay { get; init; } = 0.2f;

    /// <summary>The fraction of the animation's duration during which the animated object fades in or out.</summary>
    public float FadeAnimationRatio { get; init; } = 0.7f;

    /// <summary>
    /// The distance by which the animated object slides down when it appears, and up when it disappears, in canvas units.
    /// </summary>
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

    /// <summary>
    /// Plays an animation. If another one is still running, that one first jumps to its end, without calling its callback.
    /// </summary>
    void Play(TweenSequence sequence, Action? onComplete)
    {
        _currentSequence?.Complete(callbacks: false);
        _currentSequence = sequence;
        sequence.WithTarget(this);
        if (onComplete != null) sequence.OnComplete(onComplete);
    }
}
