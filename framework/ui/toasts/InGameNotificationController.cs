namespace Framework;

/// <summary>Shows one notification after another: each comes from above, rests and goes back.</summary>
public sealed class InGameNotificationController : Component
{
    const float MoveSeconds = 0.25f, RestSeconds = 3, Above = 60;

    TweenSequenceAction? _sequenceAction;

    public required Label TitleText { get; init; }
    public required Label InfoText { get; init; }
    public required Image Icon { get; init; }

    /// <summary>What moves. The place of this object belongs to the manager.</summary>
    public required CanvasGroup Body { get; init; }

    /// <summary>It cannot be seen any more, and can be used again.</summary>
    public Signal<InGameNotificationController> OnComplete { get; } = new();

    public void StartAnimation(InGameNotification notification, ISequencer sequencer)
    {
        TitleText.Object.Active = notification.TitleText != null;
        TitleText.Text = notification.TitleText?.ToString() ?? "";
        InfoText.Text = notification.InfoText.ToString();
        (Icon.Sprite, Icon.Enabled) = (notification.Icon, notification.Icon != null);

        var place = Body.Object;
        (Body.Alpha, place.AnchoredPosition) = (0, new(0, Above, 0));
        _sequenceAction = new(new TweenSequence()
            .Append(Body.TweenAlpha(1, MoveSeconds))
            .Join(place.TweenAnchoredY(0, MoveSeconds).By(Eases.OutBack))
            .Interval(RestSeconds)
            .Append(Body.TweenAlpha(0, MoveSeconds))
            .Join(place.TweenAnchoredY(Above, MoveSeconds).By(Eases.InQuad)));
        _sequenceAction.OnComplete += _ => OnComplete.Dispatch(this);
        sequencer.AddSingleImmediate(_sequenceAction);
    }

    protected override void OnDestroyed() => _sequenceAction?.Kill();
}
