namespace Framework;

/// <summary>
/// Stores a progress, and moves a bar until it shows that progress. The <see cref="ISequencer"/> plays the animation. Without a sequencer,
/// an animated bar does not move.
/// </summary>
public abstract class AProgressBarController : Component
{
    float _progress = 1, _displayedProgress;
    bool _isCreated, _animates = true;
    TweenSequenceAction? _animation;

    /// <summary>Raised after each change of <see cref="Progress"/> or <see cref="DisplayedProgress"/>.</summary>
    public event Action<AProgressBarController>? OnChangeEvent;

    /// <summary>Whether the progress is limited to <see cref="Range"/>.</summary>
    public bool Constrain { get; init; } = true;
    public MinMaxPair Range { get; init; } = new(0, 1);

    /// <summary>The seconds that the bar takes to reach a new progress. At 0, it jumps there.</summary>
    public float Duration { get; init; }
    public float Delay { get; init; }
    public Ease Ease { get; init; } = Eases.OutQuad;

    /// <summary>The smallest change that is animated. The bar jumps to the new progress if the change is smaller.</summary>
    public float MinimumDeltaAnimation { get; init; }

    /// <summary>
    /// Whether <see cref="DisplayedProgress"/> follows <see cref="Progress"/>. If <see cref="Duration"/> is 0, it does so in any case.
    /// </summary>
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

    /// <summary>Changes <see cref="Progress"/> but not <see cref="DisplayedProgress"/>, unless <see cref="Duration"/> is 0.</summary>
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
        get => Limit(_progress); // limited here, because an initialiser can set the progress before Range
        set
        {
            _progress = value;
            if (_isCreated) StartAnimation();
        }
    }

    /// <summary>
    /// The progress that the bar shows. If <see cref="Duration"/> is 0, an assignment also changes <see cref="Progress"/>.
    /// </summary>
    public float DisplayedProgress
    {
        get => _displayedProgress;
        set
        {
            _displayedProgress = Limit(value);
            if (Duration <= 0) _progress = value;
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
        _progress = progress;
        DisplayedProgress = progress;
    }

    /// <summary>Moves the bar from one progress to another, whatever it showed before.</summary>
    public void SetProgressFromTo(float fromProgress, float toProgress)
    {
        _displayedProgress = Limit(fromProgress);
        Progress = toProgress;
    }

    /// <param name="fromProgress">The progress at which the movement starts.</param>
    /// <param name="deltaProgress">The change of the progress; negative for a loss.</param>
    public void SetProgressFromToDelta(float fromProgress, float deltaProgress) =>
        SetProgressFromTo(fromProgress, fromProgress + deltaProgress);

    /// <summary>Stops the animation of the progress bar. The bar keeps showing the progress that it has reached.</summary>
    public void EndAnimation() => _animation?.Kill();

    void StartAnimation()
    {
        if (Duration <= 0 || _animates && MathF.Abs(Progress - _displayedProgress) < MinimumDeltaAnimation)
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
        var tween = Tween.To(() => DisplayedProgress, shown => DisplayedProgress = shown, Progress, Duration).WithEase(Ease).WithTarget(this);
        if (_animation == null) _animation = new TweenSequenceAction(tween) { Delay = Delay, StringID = "AnimProgress" };
        else _animation.Reset(tween, Delay);
        AGame.Service<ISequencer>()?.AddSingleImmediate(_animation);
        DisplayedProgress = _displayedProgress; // updates the bar's appearance and calls the listeners before the bar starts to move
    }

    float Limit(float progress) => Constrain ? Range.Clamp(progress) : progress;
}
