namespace Framework;

/// <summary>The movements of all parts of a window while it opens or closes.</summary>
public sealed class TweenWindowAnimationPreset : DataAsset
{
    public IReadOnlyList<ATweenAnimation> Content { get; init; } = [];
    public IReadOnlyList<ATweenAnimation> Background { get; init; } = [];
    public IReadOnlyList<ATweenAnimation> Foreground { get; init; } = [];

    /// <summary>The movements of the blurred picture behind the window.</summary>
    public IReadOnlyList<ATweenAnimation> Backdrop { get; init; } = [];
}

/// <summary>Animates a window by presets. Without a preset for closing, the one for opening is played in reverse.</summary>
public sealed class WindowAnimationPresetsController : AJointWindowAnimationController
{
    readonly List<Tween> _running = [];

    public SceneObject? Content { get; init; }
    public SceneObject? Background { get; init; }
    public SceneObject? Foreground { get; init; }
    public SceneObject? Backdrop { get; init; }

    /// <summary>The movements for opening the window; null to open it without an animation.</summary>
    public TweenWindowAnimationPreset? OpenAnimationPreset { get; init; }

    /// <summary>
    /// Whether to play <see cref="OpenAnimationPreset"/> backwards, so that a preset for closing can be used for opening.
    /// </summary>
    public bool FlipOpenAnimation { get; init; }
    public TweenWindowAnimationPreset? CloseAnimationPreset { get; init; }

    /// <summary>
    /// Whether to play <see cref="CloseAnimationPreset"/> backwards, so that a preset for opening can be used for closing.
    /// </summary>
    public bool FlipCloseAnimation { get; init; }

    /// <summary>A factor for all durations: 2 plays at half speed.</summary>
    public float TimeScale { get; init; } = 1;

    protected override bool HasMovements => OpenAnimationPreset != null;

    protected override void Show(bool opened)
    {
        foreach (var tween in _running) tween.Kill();
        _running.Clear();
        Set(CloseAnimationPreset, toEnd: FlipCloseAnimation); // resets the parts that only the closing animation moves
        Set(OpenAnimationPreset, toEnd: opened != FlipOpenAnimation);
    }

    protected override void Play(bool opens)
    {
        _running.Clear();
        if (opens) Play(OpenAnimationPreset, FlipOpenAnimation);
        else if (CloseAnimationPreset != null) Play(CloseAnimationPreset, FlipCloseAnimation);
        else Play(OpenAnimationPreset, !FlipOpenAnimation);
    }

    void Play(TweenWindowAnimationPreset? preset, bool backwards) => ForEach(preset, (animation, part) =>
    {
        Await();
        _running.Add(backwards ? animation.AnimateBack(part, Report, TimeScale) : animation.Animate(part, Report, TimeScale));
    });

    void Set(TweenWindowAnimationPreset? preset, bool toEnd) => ForEach(preset, (animation, part) => animation.Set(part, toEnd));

    void ForEach(TweenWindowAnimationPreset? preset, Action<ATweenAnimation, SceneObject> act)
    {
        if (preset == null) return;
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
