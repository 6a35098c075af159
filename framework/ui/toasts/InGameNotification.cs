namespace Framework;

/// <summary>
/// A short message that is displayed for a moment. Trigger it on the event bus, or pass it to the <see cref="IInGameNotificationManager"/>.
/// </summary>
public sealed record InGameNotification(UniversalTranslation InfoText, Sprite? Icon = null) : IEvent
{
    public UniversalTranslation? TitleText { get; init; }
}
