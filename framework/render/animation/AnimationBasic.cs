namespace Framework;

/// <summary>Plays one of several clips. Switched off with its object it goes on later where it was.</summary>
public sealed class AnimationBasic : Component
{
    public enum AutoPlayIndex { Random, RandomOnce, Index, IndexOnce, None }

    public enum StartTime { Random, RandomOnce, FromStart, FromStartOnce }

    const string Playing = "Playing", Ended = "Ended";

    readonly HashSet<Enum> _done = []; // what happens only once, and has

    Animator? _animator;
    Clip? _clip;
    float _reached;

    /// <summary>A clip that does not loop has ended.</summary>
    public event Action? SIGNAL_ANIMATION_COMPLETED;

    public required IReadOnlyList<Clip> Animations { get; set; }

    /// <summary>What plays whenever its object is switched on, or only the first time.</summary>
    public AutoPlayIndex AutoPlay { get; set; } = AutoPlayIndex.None;
    public int StartIndex { get; set; }

    /// <summary>Where a clip begins that plays already.</summary>
    public StartTime StartTimeMode { get; set; } = StartTime.FromStartOnce;

    /// <summary>A clip that has ended shows its first moment and not its last one.</summary>
    public bool OnComepleteAnimationDefault { get; set; }

    protected override void OnEnabled()
    {
        if (_clip is not null) Show(_reached);
        PlayOnIndexByType();
        SetStartTime();
    }

    protected override void OnDisabled()
    {
        _reached = _animator != null ? _animator.StateShare : 0;
        PauseCurrentAnimation();
    }

    /// <summary>Chooses as it does whenever its object is switched on.</summary>
    public void PlayOnIndexByType()
    {
        if (AutoPlay == AutoPlayIndex.Random || AutoPlay == AutoPlayIndex.RandomOnce && _done.Add(AutoPlay)) PlayOnIndex(Draw());
        else if (AutoPlay == AutoPlayIndex.Index || AutoPlay == AutoPlayIndex.IndexOnce && _done.Add(AutoPlay)) PlayOnIndex();

        int Draw()
        {
            using var lot = Chance.ForCosmetics();
            return Chance.Range(0, Animations.Count);
        }
    }

    public void PlayOnIndex() => PlayOnIndex(StartIndex);

    public void PlayOnIndexForce() => PlayOnIndex(StartIndex, forcePlay: true);

    /// <param name="forcePlay">Also begins anew what plays already.</param>
    public void PlayOnIndex(int index, bool forcePlay = false)
    {
        if (index >= 0 && index < Animations.Count) PlayAnimation(Animations[index], forcePlay);
    }

    /// <param name="clip">Need not be one of its own.</param>
    /// <param name="forcePlay">Also begins anew what plays already.</param>
    public void PlayAnimation(Clip clip, bool forcePlay = false)
    {
        if (clip != _clip || forcePlay)
        {
            if (_animator != null) _animator.Destroy();
            var playing = new State(Playing, clip);
            _animator = Object.Add(new Animator().With(clip.Loops ? playing : playing.After(Ended), new State(Ended, new Clip(0)).OnEnter(Complete)));
            _clip = clip;
            Show(0);
        }
        SetStartTime();
    }

    public void PauseCurrentAnimation()
    {
        if (_animator != null) _animator.Enabled = false;
    }

    public void ContinueCurrentAnimation()
    {
        if (_animator != null) _animator.Enabled = _clip is not null;
    }

    public void StopCurrentAnimation()
    {
        if (_clip is not { } clip) return;
        clip.Pose(OnComepleteAnimationDefault ? 0 : clip.Length);
        _clip = null;
        PauseCurrentAnimation();
    }

    /// <summary>Brings the clip that plays to where it begins, unless that was to happen only once.</summary>
    public void SetStartTime()
    {
        if (_clip is null) return;
        if (StartTimeMode == StartTime.FromStart || StartTimeMode == StartTime.FromStartOnce && _done.Add(StartTimeMode)) Show(0);
        if (StartTimeMode != StartTime.Random && (StartTimeMode != StartTime.RandomOnce || !_done.Add(StartTimeMode))) return;
        using var lot = Chance.ForCosmetics();
        Show((float)Chance.ZeroToOne);
    }

    /// <summary>What happens only once may happen once more.</summary>
    public void ResetOnceSetttings() => _done.Clear();

    void Complete()
    {
        StopCurrentAnimation();
        SIGNAL_ANIMATION_COMPLETED?.Invoke();
    }

    /// <param name="fraction">Of the clip, from which it goes on.</param>
    void Show(float fraction)
    {
        _animator!.Enabled = true;
        _animator.Play(Playing, fraction);
    }
}
