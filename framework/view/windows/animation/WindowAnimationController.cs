namespace Framework;

/// <summary>
/// Plays several animations at the same time when a window opens or closes, for example one that fades it and one that turns it.
/// </summary>
public sealed class WindowAnimationController : AJointWindowAnimationController
{
    public required IReadOnlyList<AWindowAnimationSegment> AnimationSegments { get; init; }

    protected override void OnCreated()
    {
        foreach (var segment in AnimationSegments)
        {
            segment.OnOpenAnimationFinishedSignal.AddListener(Report);
            segment.OnCloseAnimationFinishedSignal.AddListener(Report);
        }
    }

    protected override bool HasMovements => AnimationSegments.Count > 0;

    protected override void Show(bool opened)
    {
        foreach (var segment in AnimationSegments)
        {
            if (opened) segment.SetToOpenedState();
            else segment.SetToClosedState();
        }
    }

    protected override void Play(bool opens)
    {
        foreach (var segment in AnimationSegments)
        {
            Await();
            if (!(opens ? segment.StartOpenAnimation() : segment.StartCloseAnimation())) Report();
        }
    }
}
