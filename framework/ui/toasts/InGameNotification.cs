namespace Framework;

/// <summary>A short piece of news for the player. Announced on the event bus, or handed to the manager, it is shown for a moment.</summary>
public sealed record InGameNotification(UniversalTranslation InfoText, Sprite? Icon = null) : IEvent
{
    public UniversalTranslation? TitleText { get; init; }
}
