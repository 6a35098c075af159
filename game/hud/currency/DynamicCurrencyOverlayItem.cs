using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// A currency counter that slides in when a screen or window asks for it, or when money flies to it. It slides out a little later.
/// </summary>
public sealed class DynamicCurrencyOverlayItem : CurrencyOverlayItem
{
    public enum State { Hidden, Showing, Visible, HideTimeOut, Hiding }

    bool _isRequested;
    int _chunkAnimations;
    double _lastChunksEnd = double.NegativeInfinity;
    Routine? _hideRoutine;

    /// <summary>How many seconds the currency counter stays visible when no screen or window asks for it any more.</summary>
    public float DelayAfterRequired { get; init; } = 0.1f;

    /// <summary>How many seconds the currency counter stays visible after the last money has flown to it.</summary>
    public float DelayAfterChunks { get; init; } = 2;
    public required AnimatedLayout AnimatedLayout { get; init; }

    /// <summary>The object with the text of the currency amount, and the horizontal offset of this object while a window is open.</summary>
    public required (SceneObject Container, float ShiftOverWindow) Amount { get; init; }

    public State CurrentState { get; private set; }

    /// <summary>Whether money is flying to this counter.</summary>
    public bool IsAnimatingChunks => _chunkAnimations > 0;

    /// <summary>Whether a window or screen wants the currency to be seen.</summary>
    public bool IsRequested
    {
        get => _isRequested;
        set
        {
            _isRequested = Clickable = value; // no clicks while the counter slides out
            UpdateState();
        }
    }

    public void ShiftAmount(bool isOverWindow, float seconds)
    {
        Tweens.Kill(Amount.Container);
        Amount.Container.TweenAnchoredPosition(new Vector2(isOverWindow ? Amount.ShiftOverWindow : 0, 0), seconds).WithEase(Eases.OutQuad);
    }

    public void OnChunksAnimationStart()
    {
        _chunkAnimations++;
        UpdateState();
    }

    public void OnChunksAnimationComplete()
    {
        _chunkAnimations--;
        if (IsAnimatingChunks) return;
        _lastChunksEnd = Run.Clock.UnscaledNow;
        UpdateState();
    }

    /// <summary>Shakes the icon and the amount and turns them red for a moment, because the player cannot pay a price.</summary>
    public void AnimateNotEnoughCurrency()
    {
        const float redden = 0.3f, recover = 2, shake = 1.5f, width = 25;
        Tweens.Kill(this, complete: true);
        var red = new Color(1, 0, 0);
        Graphic icon = CurrencyController.CurrencyImage!, text = CurrencyController.TextField!;
        var (iconColor, textColor) = (icon.Color, text.Color);
        new TweenSequence()
            .Insert(0, icon.TweenColor(red, redden)).Insert(redden, icon.TweenColor(iconColor, recover))
            .Insert(0, text.TweenColor(red, redden)).Insert(redden + recover, text.TweenColor(textColor, recover))
            .Insert(0, icon.Object.TweenBlendablePunchPosition(new(width, 0, 0), shake))
            .Insert(0, text.Object.TweenBlendablePunchPosition(new(width, 0, 0), shake))
            .WithTarget(this);
    }

    void UpdateState()
    {
        if (IsRequested || IsAnimatingChunks) Show();
        else if (CurrentState == State.Visible)
        {
            CurrentState = State.HideTimeOut;
            double sinceChunks = Run.Clock.UnscaledNow - _lastChunksEnd;
            _hideRoutine = StartRoutine(Hide(sinceChunks < DelayAfterChunks ? DelayAfterChunks - sinceChunks : DelayAfterRequired));
        }
    }

    void Show()
    {
        if (CurrentState == State.HideTimeOut)
        {
            _hideRoutine!.Stop();
            CurrentState = State.Visible;
        }
        else if (CurrentState is State.Hidden or State.Hiding)
        {
            CurrentState = State.Showing;
            AnimatedLayout.AnimateIn(() =>
            {
                CurrentState = State.Visible;
                UpdateState();
            });
        }
    }

    IEnumerator Hide(double delay)
    {
        yield return Wait.RealSeconds(delay);
        CurrentState = State.Hiding;
        AnimatedLayout.AnimateOut(() => CurrentState = State.Hidden);
    }
}
