namespace Game;

/// <summary>
/// Blocks the pointer while the game changes to another screen. The game is darkened only if the change takes longer than a second, because
/// most changes have their own animation.
/// </summary>
public sealed class LoadingOverlay : Component
{
    const float Delay = 1, FadeSeconds = 0.25f;

    sealed class State
    {
        public LoadingOverlay? Instance;
        public int Pending;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public required CanvasGroup CanvasGroup { get; init; }

    /// <summary>The spinner that appears when the game has been loading for more than a second.</summary>
    public required SceneObject Waiting { get; init; }

    protected override void OnCreated()
    {
        ThisRun.Value.Instance = this;
        (CanvasGroup.Alpha, CanvasGroup.BlocksPointer, Waiting.Active) = (0, false, false);
    }

    /// <summary>Blocks the pointer until <see cref="FinishLoading"/> was called once for each call of this method.</summary>
    public static void StartLoading() => ChangePending(1);

    public static void FinishLoading() => ChangePending(-1);

    static void ChangePending(int step)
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
        if (active) new TweenSequence().Interval(Delay).Call(() => Waiting.Active = true).Append(CanvasGroup.TweenAlpha(1, FadeSeconds)).WithTarget(this);
        else if (Waiting.Active) new TweenSequence().Append(CanvasGroup.TweenAlpha(0, FadeSeconds)).Call(() => Waiting.Active = false).WithTarget(this);
    }
}
