namespace Game;

/// <summary>Catches the pointer while screens change. Only a change that takes long comes into its shade: most have a motion of their own.</summary>
public sealed class LoadingOverlay : Component
{
    const float Patience = 1, FadeSeconds = 0.25f;

    sealed class State
    {
        public LoadingOverlay? Instance;
        public int Pending;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>Shows that the game is busy. It is on only while it can be seen.</summary>
    public required SceneObject Waiting { get; init; }

    protected override void OnCreated()
    {
        ThisRun.Value.Instance = this;
        (CanvasGroup.Alpha, CanvasGroup.BlocksPointer, Waiting.Active) = (0, false, false);
    }

    /// <summary>Each start needs its finish.</summary>
    public static void StartLoading() => Count(1);

    public static void FinishLoading() => Count(-1);

    static void Count(int step)
    {
        var state = ThisRun.Value;
        state.Pending = Math.Max(0, state.Pending + step);
        state.Instance.OrNull()?.SetActive(state.Pending > 0);
    }

    void SetActive(bool active)
    {
        if (CanvasGroup.BlocksPointer == active) return;
        CanvasGroup.BlocksPointer = active;
        Tweens.Kill(this);
        if (active) new TweenSequence().Interval(Patience).Call(() => Waiting.Active = true).Append(CanvasGroup.TweenAlpha(1, FadeSeconds)).WithTarget(this);
        else if (Waiting.Active) new TweenSequence().Append(CanvasGroup.TweenAlpha(0, FadeSeconds)).Call(() => Waiting.Active = false).WithTarget(this);
    }
}
