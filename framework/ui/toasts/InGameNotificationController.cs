namespace Framework;

/// <summary>A notification that slides down, stays for a moment and slides back up.</summary>
public sealed class InGameNotificationController : AInGameNotificationController
{
    const float MoveSeconds = 0.25f, RestSeconds = 3, Above = 60;

    /// <summary>The animated part of the notification. The <see cref="InGameNotificationManager"/> moves the whole notification.</summary>
    public required CanvasGroup Body { get; init; }

    public override void StartAnimation(ISequencer sequencer)
    {
        var sceneObject = Body.Object;
        (Body.Alpha, sceneObject.AnchoredPosition) = (0, new(0, Above, 0));
        SequenceAction = new(new TweenSequence()
            .Append(Body.TweenAlpha(1, MoveSeconds))
            .Join(sceneObject.TweenAnchoredY(0, MoveSeconds).WithEase(Eases.OutBack))
            .Interval(RestSeconds)
            .Append(Body.TweenAlpha(0, MoveSeconds))
            .Join(sceneObject.TweenAnchoredY(Above, MoveSeconds).WithEase(Eases.InQuad)));
        SequenceAction.OnComplete += OnSequenceComplete;
        sequencer.AddSingleImmediate(SequenceAction);
    }
}
