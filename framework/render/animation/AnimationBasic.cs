namespace Framework;

/// <summary>
/// Plays one of several clips. Deactivating the object pauses the clip. <see cref="AutoPlay"/> and <see cref="StartTimeMode"/> determine
/// how it continues.
/// </summary>
public sealed class AnimationBasic : Component
{
    public enum AutoPlayIndex { Random, RandomOnce, Index, IndexOnce, None }

    public enum StartTime { Random, RandomOnce, FromStart, FromStartOnce }

    const string Playing = "Playing", Ended = "Ended";

    readonly HashSet<Enum> _usedOnceModes = []; // values of AutoPlay and StartTimeMode with "Once" in their name that were already applied

    Animator? _animator;
    Clip? _clip;
    float _pausedAt;

    /// <summary>Raised when a clip that does not loop has ended.</summary>
    public event Action? SIGNAL_ANIMATION_COMPLETED;

    public required IReadOnlyList<Clip> Animations { get; set; }

    /// <summary>
    /// Selects the clip that starts when the object is activated. Values with "Once" in their name are applied only once, unless
    /// <see cref="ResetOnceSetttings"/> is called.
    /// </summary>
    public AutoPlayIndex AutoPlay { get; set; } = AutoPlayIndex.None;
    public int StartIndex { get; set; }

    /// <summary>
    /// Selects the position at which a clip starts. Values with "Once" in their name are applied only once, unless
    /// <see cref="ResetOnceSetttings"/> is called.
    /// </summary>
    public StartTime StartTimeMode { get; set; } = StartTime.FromStartOnce;

    /// <summary>
    /// Whether the object returns to the first pose of a clip when the clip has ended or was stopped. Otherwise, it takes the pose at the
    /// end of the clip.
    /// </summary>
    public bool OnComepleteAnimationDefault { get; set; }

    protected override void OnEnabled()
    {
        if (_clip is not null) PlayFrom(_pausedAt);
        PlayOnIndexByType();
        SetStartTime();
    }

    protected override void OnDisabled()
    {
        _pausedAt = _animator != null ? _animator.StateShare : 0;
        PauseCurrentAnimation();
    }

    /// <summary>Starts a clip in the way that <see cref="AutoPlay"/> describes.</summary>
    public void PlayOnIndexByType()
    {
        if (AutoPlay == AutoPlayIndex.Random || AutoPlay == AutoPlayIndex.RandomOnce && _usedOnceModes.Add(AutoPlay)) PlayOnIndex(Draw());
        else if (AutoPlay == AutoPlayIndex.Index || AutoPlay == AutoPlayIndex.IndexOnce && _usedOnceModes.Add(AutoPlay)) PlayOnIndex();

        int Draw()
        {
            using var seedScope = Chance.ForCosmetics();
            return Chance.Range(0, Animations.Count);
        }
    }

    public void PlayOnIndex() => PlayOnIndex(StartIndex);

    public void PlayOnIndexForce() => PlayOnIndex(StartIndex, forcePlay: true);

    /// <param name="forcePlay">Whether to restart the clip if it is already playing.</param>
    public void PlayOnIndex(int index, bool forcePlay = false)
    {
        if (index >= 0 && index < Animations.Count) PlayAnimation(Animations[index], forcePlay);
    }

    /// <param name="clip">The clip, which need not be one of <see cref="Animations"/>.</param>
    /// <param name="forcePlay">Whether to restart the clip if it is already playing.</param>
    public void PlayAnimation(Clip clip, bool forcePlay = false)
    {
        if (clip != _clip || forcePlay)
        {
            if (_animator != null) _animator.Destroy();
            var playing = new State(Playing, clip);
            _animator = Object.Add(new Animator().With(clip.Loops ? playing : playing.After(Ended), new State(Ended, new Clip(0)).OnEnter(Complete)));
            _clip = clip;
            PlayFrom(0);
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

    /// <summary>Moves the playing clip to the position that <see cref="StartTimeMode"/> describes.</summary>
    public void SetStartTime()
    {
        if (_clip is null) return;
        if (StartTimeMode == StartTime.FromStart || StartTimeMode == StartTime.FromStartOnce && _usedOnceModes.Add(StartTimeMode)) PlayFrom(0);
        if (StartTimeMode != StartTime.Random && (StartTimeMode != StartTime.RandomOnce || !_usedOnceModes.Add(StartTimeMode))) return;
        using var seedScope = Chance.ForCosmetics();
        PlayFrom((float)Chance.ZeroToOne);
    }

    /// <summary>Lets the "Once" values of <see cref="AutoPlay"/> and <see cref="StartTimeMode"/> be applied again.</summary>
    public void ResetOnceSetttings() => _usedOnceModes.Clear();

    void Complete()
    {
        StopCurrentAnimation();
        SIGNAL_ANIMATION_COMPLETED?.Invoke();
    }

    /// <param name="fraction">The position in the clip, from 0 to 1, from which it continues.</param>
    void PlayFrom(float fraction)
    {
        _animator!.Enabled = true;
        _animator.Play(Playing, fraction);
    }
}
