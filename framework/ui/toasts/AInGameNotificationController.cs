namespace Framework;

/// <summary>Displays a notification with an animation. The object is reused for later notifications.</summary>
public abstract class AInGameNotificationController : Component
{
    public required UniversalTranslationBehaviour TitleText { get; init; }
    public required UniversalTranslationBehaviour InfoText { get; init; }
    public required Image Icon { get; init; }

    /// <summary>Dispatched when the animation has ended and the object can be reused.</summary>
    public Signal<AInGameNotificationController> OnComplete { get; } = new();

    /// <summary>The running animation, which is killed when this object is destroyed.</summary>
    protected TweenSequenceAction? SequenceAction { get; set; }

    public void Apply(InGameNotification notification)
    {
        TitleText.Object.Active = notification.TitleText != null;
        TitleText.SetTranslation(notification.TitleText);
        InfoText.SetTranslation(notification.InfoText);
        (Icon.Sprite, Icon.Enabled) = (notification.Icon, notification.Icon != null);
    }

    /// <summary>
    /// Starts the animation, after the position and the texts were set. Must dispatch <see cref="OnComplete"/> once at the end.
    /// </summary>
    public abstract void StartAnimation(ISequencer sequencer);

    /// <summary>
    /// Dispatches <see cref="OnComplete"/>. Subclasses add this method to the <see cref="ASequenceAction.OnComplete"/> event of their
    /// animation.
    /// </summary>
    protected void OnSequenceComplete(ASequenceAction action) => OnComplete.Dispatch(this);

    protected override void OnDestroyed() => SequenceAction?.Kill();
}
