namespace Game;

/// <summary>
/// A switch between 30 and 60 frames per second. At the next start of the game, the frame rate in the player's settings applies again.
/// </summary>
public sealed class FrameRateAnimatedToggleDisplay : AViewBehaviour
{
    const int Fast = 60, Slow = 30;

    /// <summary>The animator's states for the change to 60 and to 30 frames per second.</summary>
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
