using Engine;
using Framework.Values.Extensions;

namespace Framework.View.Windows.Animation;

/// <summary>What each part of a window does while it opens or closes.</summary>
public sealed class TweenWindowAnimationPreset : DataAsset
{
    public IReadOnlyList<ATweenAnimation> Content { get; init; } = [];
    public IReadOnlyList<ATweenAnimation> Background { get; init; } = [];
    public IReadOnlyList<ATweenAnimation> Foreground { get; init; } = [];

    /// <summary>The picture of the game behind the window.</summary>
    public IReadOnlyList<ATweenAnimation> Backdrop { get; init; } = [];
}

/// <summary>Opens and closes a window by presets. Without one for closing, the opening is played backwards.</summary>
public sealed class WindowAnimationPresetsController : AWindowAnimationController
{
    enum Phase { Closed, Opening, Opened, Closing }

    readonly List<Tween> _running = [];
    Phase _phase = Phase.Opened;
    Action? _finished;
    Routine? _delay;
    int _awaited;

    /// <summary>Lets a new window settle before it moves.</summary>
    public int OpenAnimationFramesDelay { get; init; } = 2;
    public SceneObject? Content { get; init; }
    public SceneObject? Background { get; init; }
    public SceneObject? Foreground { get; init; }
    public SceneObject? Backdrop { get; init; }
    public required TweenWindowAnimationPreset OpenAnimationPreset { get; init; }
    public TweenWindowAnimationPreset? CloseAnimationPreset { get; init; }

    /// <summary>2 plays at half speed.</summary>
    public float TimeScale { get; init; } = 1;

    public override bool IsOpened => _phase == Phase.Opened;
    public override bool IsAnimating => _phase is Phase.Opening or Phase.Closing;

    protected override void OnDestroyed() => FinishAnimation();

    public override void SetToOpenedState()
    {
        ForEach(OpenAnimationPreset, static (animation, part) => animation.SetToEndState(part));
        _phase = Phase.Opened;
    }

    public override void SetToClosedState()
    {
        if (CloseAnimationPreset != null) ForEach(CloseAnimationPreset, static (animation, part) => animation.SetToStartState(part));
        ForEach(OpenAnimationPreset, static (animation, part) => animation.SetToStartState(part));
        _phase = Phase.Closed;
    }

    public override void StartOpenAnimation(Action? openFinishedCallback = null)
    {
        SetToClosedState();
        (_phase, _finished) = (Phase.Opening, openFinishedCallback);
        if (OpenAnimationFramesDelay < 1) Open();
        else _delay = this.InvokeInFrames(Open, OpenAnimationFramesDelay);
    }

    void Open() => Play(OpenAnimationPreset, (animation, part) => animation.Animate(part, Report, TimeScale));

    public override void StartCloseAnimation(Action? closeFinishedCallback = null)
    {
        (_phase, _finished) = (Phase.Closing, closeFinishedCallback);
        if (CloseAnimationPreset != null) Play(CloseAnimationPreset, (animation, part) => animation.Animate(part, Report, TimeScale));
        else Play(OpenAnimationPreset, (animation, part) => animation.AnimateBack(part, Report, TimeScale));
    }

    void Play(TweenWindowAnimationPreset preset, Func<ATweenAnimation, SceneObject, Tween> animate)
    {
        _awaited = 1;
        ForEach(preset, (animation, part) =>
        {
            _awaited++;
            _running.Add(animate(animation, part));
        });
        Report();
    }

    /// <summary>Once by each movement, and once by the start.</summary>
    void Report()
    {
        if (--_awaited == 0) Finish(_phase == Phase.Opening);
    }

    /// <summary>The callback of an opening comes before its signal, that of a closing after it.</summary>
    void Finish(bool opened)
    {
        var finished = _finished;
        (_finished, _phase) = (null, opened ? Phase.Opened : Phase.Closed);
        _running.Clear();
        if (opened) finished?.Invoke();
        (opened ? OnOpenAnimationFinishedSignal : OnCloseAnimationFinishedSignal).Dispatch();
        if (!opened) finished?.Invoke();
    }

    public override void FinishAnimation()
    {
        if (!IsAnimating) return;
        _delay?.Stop();
        foreach (var tween in _running) tween.Kill();
        bool opened = _phase == Phase.Opening;
        if (opened) SetToOpenedState();
        else SetToClosedState();
        Finish(opened);
    }

    void ForEach(TweenWindowAnimationPreset preset, Action<ATweenAnimation, SceneObject> act)
    {
        ForEach(preset.Content, Content, act);
        ForEach(preset.Background, Background, act);
        ForEach(preset.Foreground, Foreground, act);
        ForEach(preset.Backdrop, Backdrop, act);
    }

    static void ForEach(IReadOnlyList<ATweenAnimation> animations, SceneObject? part, Action<ATweenAnimation, SceneObject> act)
    {
        if (part == null) return;
        foreach (var animation in animations) act(animation, part);
    }
}
