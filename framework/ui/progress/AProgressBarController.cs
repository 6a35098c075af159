namespace Framework;

/// <summary>
/// Holds a progress and leads what the bar shows towards it. The sequencer counts the delay before the bar moves; without one it stands
/// still.
/// </summary>
public abstract class AProgressBarController : Component
{
    float _progress = 1, _displayedProgress;
    bool _isCreated, _animates = true;
    TweenSequenceAction? _animation;

    /// <summary>After every change of the progress and of what is shown.</summary>
    public event Action<AProgressBarController>? OnChangeEvent;

    /// <summary>Whether the progress is kept within its range.</summary>
    public bool Constrain { get; init; } = true;
    public MinMaxPair Range { get; init; } = new(0, 1);

    /// <summary>Seconds of the way to a new progress. At 0 it is shown at once.</summary>
    public float Duration { get; init; }
    public float Delay { get; init; }
    public Ease Ease { get; init; } = Eases.OutQuad;

    /// <summary>Smaller changes are shown at once.</summary>
    public float MinimumDeltaAnimation { get; init; }

    /// <summary>Whether the bar moves. While it may not, it marks a new progress and stays where it is.</summary>
    public bool Animate
    {
        get => _animates;
        set
        {
            if (value == _animates) return;
            _animates = value;
            StartAnimation();
        }
    }

    /// <summary>Sets the progress without a movement, whatever comes after it.</summary>
    public float StaticProgress
    {
        get => Progress;
        set
        {
            bool before = _animates;
            _animates = false;
            Progress = value;
            _animates = before;
        }
    }

    public float Progress
    {
        get => _progress;
        set
        {
            _progress = Limit(value);
            if (_isCreated) StartAnimation();
        }
    }

    /// <summary>A bar that does not move shows its progress, so there both are one.</summary>
    public float DisplayedProgress
    {
        get => _displayedProgress;
        set
        {
            _displayedProgress = Limit(value);
            if (Duration <= 0) _progress = _displayedProgress;
            Show();
            OnChangeEvent?.Invoke(this);
        }
    }

    public abstract Color FIllColor { set; }

    protected abstract void Show();

    protected override void OnCreated()
    {
        _isCreated = true;
        JumpToProgress(_progress);
    }

    public void JumpToProgress(float progress)
    {
        EndAnimation();
        _progress = Limit(progress);
        DisplayedProgress = progress;
    }

    /// <summary>Moves from one value to another, whatever was shown before.</summary>
    public void SetProgressFromTo(float fromProgress, float toProgress)
    {
        _displayedProgress = Limit(fromProgress);
        Progress = toProgress;
    }

    /// <param name="fromProgress">As in <see cref="SetProgressFromTo"/>.</param>
    /// <param name="deltaProgress">What is gained, or lost below 0.</param>
    public void SetProgressFromToDelta(float fromProgress, float deltaProgress) =>
        SetProgressFromTo(fromProgress, fromProgress + deltaProgress);

    /// <summary>The bar stays where it is until the next change.</summary>
    public void EndAnimation() => _animation?.Kill();

    void StartAnimation()
    {
        if (Duration <= 0 || _animates && MathF.Abs(_progress - _displayedProgress) < MinimumDeltaAnimation)
        {
            JumpToProgress(_progress);
            return;
        }
        if (!_animates)
        {
            EndAnimation();
            DisplayedProgress = _displayedProgress;
            return;
        }
        var tween = Tween.To(() => DisplayedProgress, shown => DisplayedProgress = shown, _progress, Duration).WithEase(Ease).WithTarget(this);
        if (_animation == null) _animation = new TweenSequenceAction(tween) { Delay = Delay };
        else _animation.Reset(tween, Delay);
        AGame.Service<ISequencer>()?.AddSingleImmediate(_animation);
        DisplayedProgress = _displayedProgress; // the bar marks the new progress before it moves
    }

    float Limit(float progress) => Constrain ? Range.Clamp(progress) : progress;
}
