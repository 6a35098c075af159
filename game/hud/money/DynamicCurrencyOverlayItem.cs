using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Slides in when somebody asks for it or money flies to it, and out a little later.</summary>
public sealed class DynamicCurrencyOverlayItem : CurrencyOverlayItem
{
    enum State { Hidden, Showing, Visible, HideTimeOut, Hiding }

    /// <summary>How long it stays when nobody needs it any more, and how long after the last money.</summary>
    const float DelayAfterRequired = 0.1f, DelayAfterChunks = 2;

    State _currentState;
    bool _isRequested;
    int _chunkAnimations;
    double _lastChunksEnd = double.NegativeInfinity;
    Routine? _hideRoutine;

    public required AnimatedLayout AnimatedLayout { get; init; }

    /// <summary>Holds the amount. Over a window it stands this much further to the right.</summary>
    public required (SceneObject Place, float OverWindow) Amount { get; init; }

    /// <summary>Whether a window or screen wants the currency to be seen.</summary>
    public bool IsRequested
    {
        get => _isRequested;
        set
        {
            _isRequested = value;
            UpdateState();
        }
    }

    public void ShiftAmount(bool isOverWindow, float seconds)
    {
        Tweens.Kill(Amount.Place);
        Amount.Place.TweenAnchoredPosition(new Vector2(isOverWindow ? Amount.OverWindow : 0, 0), seconds).By(Eases.OutQuad);
    }

    public void OnChunksAnimationStart()
    {
        _chunkAnimations++;
        UpdateState();
    }

    public void OnChunksAnimationComplete()
    {
        if (--_chunkAnimations > 0) return;
        _lastChunksEnd = Run.Clock.UnscaledNow;
        UpdateState();
    }

    /// <summary>Shakes and reddens: that cannot be paid.</summary>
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
            .For(this);
    }

    void UpdateState()
    {
        if (IsRequested || _chunkAnimations > 0) Show();
        else if (_currentState == State.Visible)
        {
            _currentState = State.HideTimeOut;
            double sinceChunks = Run.Clock.UnscaledNow - _lastChunksEnd;
            _hideRoutine = StartRoutine(Hide(sinceChunks < DelayAfterChunks ? DelayAfterChunks - sinceChunks : DelayAfterRequired));
        }
    }

    void Show()
    {
        if (_currentState == State.HideTimeOut)
        {
            _hideRoutine!.Stop();
            _currentState = State.Visible;
        }
        else if (_currentState is State.Hidden or State.Hiding)
        {
            _currentState = State.Showing;
            AnimatedLayout.AnimateIn(() =>
            {
                _currentState = State.Visible;
                UpdateState();
            });
        }
    }

    IEnumerator Hide(double delay)
    {
        yield return Wait.RealSeconds(delay);
        _currentState = State.Hiding;
        AnimatedLayout.AnimateOut(() => _currentState = State.Hidden);
    }
}
