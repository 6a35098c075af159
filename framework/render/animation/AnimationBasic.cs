using System.Globalization;

namespace Framework;

/// <summary>Plays one of several clips. Switched off with its object it goes on later where it was.</summary>
public sealed class AnimationBasic : Component
{
    public enum AutoPlayIndex { Random, RandomOnce, Index, IndexOnce, None }

    public enum StartTime { Random, RandomOnce, FromStart, FromStartOnce }

    Animator _animator = null!;
    int? _playing;
    float _reached;
    bool _hasChosen, _hasStarted;

    /// <summary>A clip that does not loop has ended.</summary>
    public event Action? SIGNAL_ANIMATION_COMPLETED;

    public required IReadOnlyList<Clip> Animations { get; init; }

    /// <summary>What plays whenever its object is switched on, or only the first time.</summary>
    public AutoPlayIndex AutoPlay { get; init; } = AutoPlayIndex.None;
    public int StartIndex { get; init; }

    /// <summary>Where a clip begins that plays already.</summary>
    public StartTime StartTimeMode { get; init; } = StartTime.FromStartOnce;

    /// <summary>A clip that has ended shows its first moment and not its last one.</summary>
    public bool OnComepleteAnimationDefault { get; init; }

    protected override void OnCreated()
    {
        _animator = Object.Add(new Animator { Enabled = false }.With([.. Animations.Select(static (clip, i) => new State(Name(i), clip))]));
        foreach (var clip in Animations)
            if (!clip.Loops) clip.At(clip.Length, Complete);
    }

    protected override void OnEnabled()
    {
        if (_playing is not null) Show(_reached);
        bool isFirst = !_hasChosen;
        _hasChosen = true;
        if (AutoPlay == AutoPlayIndex.Random || AutoPlay == AutoPlayIndex.RandomOnce && isFirst) PlayOnIndex(Draw());
        else if (AutoPlay == AutoPlayIndex.Index || AutoPlay == AutoPlayIndex.IndexOnce && isFirst) PlayOnIndex(StartIndex);
        else SetStartTime();

        int Draw()
        {
            using var lot = Chance.ForLooks();
            return Chance.Range(0, Animations.Count);
        }
    }

    protected override void OnDisabled()
    {
        _reached = _animator.StateShare;
        PauseCurrentAnimation();
    }

    /// <param name="forcePlay">Also begins anew what plays already.</param>
    public void PlayOnIndex(int index, bool forcePlay = false)
    {
        if (index < 0 || index >= Animations.Count) return;
        bool isNew = index != _playing || forcePlay;
        _playing = index;
        if (isNew) Show(0);
        SetStartTime();
    }

    public void PauseCurrentAnimation() => _animator.Enabled = false;

    public void ContinueCurrentAnimation() => _animator.Enabled = _playing is not null;

    public void StopCurrentAnimation()
    {
        if (_playing is not { } index) return;
        var clip = Animations[index];
        clip.Pose(OnComepleteAnimationDefault ? 0 : clip.Length);
        (_playing, _animator.Enabled) = (null, false);
    }

    void Complete()
    {
        StopCurrentAnimation();
        SIGNAL_ANIMATION_COMPLETED?.Invoke();
    }

    void SetStartTime()
    {
        if (_playing is null) return;
        bool isFirst = !_hasStarted;
        _hasStarted = true;
        if (StartTimeMode == StartTime.FromStart || StartTimeMode == StartTime.FromStartOnce && isFirst) Show(0);
        if (StartTimeMode != StartTime.Random && (StartTimeMode != StartTime.RandomOnce || !isFirst)) return;
        using var lot = Chance.ForLooks();
        Show((float)Chance.Share);
    }

    /// <param name="share">Of the clip, from which it goes on.</param>
    void Show(float share)
    {
        _animator.Enabled = true;
        _animator.Play(Name(_playing!.Value), share);
    }

    static new string Name(int clip) => clip.ToString(CultureInfo.InvariantCulture);
}
