namespace Game;

/// <summary>60 frames a second or 30, until the next start: then the player's own choice counts again.</summary>
public sealed class FrameRateAnimatedToggleDisplay : AViewBehaviour
{
    const int Fast = 60, Slow = 30;

    /// <summary>The states of the animator: on the way to many frames, and to few.</summary>
    public const string ToggleAnimation1ID = "60", ToggleAnimation2ID = "30";

    public required Button Button { get; init; }
    public required Animator Animator { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked += () =>
        {
            FrameRateSetter.SetTargetFps(FrameRateSetter.GetTargetFps() == Fast ? Slow : Fast);
            Show(at: 0);
        };
    }

    protected override void OnShow() => Show(at: 1);

    void Show(float at) => Animator.Play(FrameRateSetter.GetTargetFps() == Fast ? ToggleAnimation1ID : ToggleAnimation2ID, at);
}
