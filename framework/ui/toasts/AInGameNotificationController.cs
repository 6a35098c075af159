namespace Framework;

/// <summary>Shows one notification after another, each with an animation of its coming and going.</summary>
public abstract class AInGameNotificationController : Component
{
    public required UniversalTranslationBehaviour TitleText { get; init; }
    public required UniversalTranslationBehaviour InfoText { get; init; }
    public required Image Icon { get; init; }

    /// <summary>It cannot be seen any more, and can be used again.</summary>
    public Signal<AInGameNotificationController> OnComplete { get; } = new();

    /// <summary>The animation, which ends with this object.</summary>
    protected TweenSequenceAction? SequenceAction { get; set; }

    public void Apply(InGameNotification notification)
    {
        TitleText.Object.Active = notification.TitleText != null;
        TitleText.SetTranslation(notification.TitleText);
        InfoText.SetTranslation(notification.InfoText);
        (Icon.Sprite, Icon.Enabled) = (notification.Icon, notification.Icon != null);
    }

    /// <summary>Place and texts are set. When the animation has ended, <see cref="OnComplete"/> tells it once.</summary>
    public abstract void StartAnimation(ISequencer sequencer);

    protected override void OnDestroyed() => SequenceAction?.Kill();
}
