using System.Collections;

namespace Game;

public sealed record EventNotificationClicked(ALocalNotificationPreset ClickedNotificationPreset) : IEvent;

/// <summary>
/// Triggers an <see cref="EventNotificationClicked"/> when the player has clicked a notification that has a
/// <see cref="ALocalNotificationPreset.TrackingID"/>, at most once per run.
/// </summary>
public sealed class NotificationClickedTracker : Component
{
    protected override void OnStarted() => StartRoutine(Begin());

    /// <summary>
    /// Waits until the game has loaded, because the listeners of <see cref="EventNotificationClicked"/> are subscribed only then.
    /// </summary>
    IEnumerator Begin()
    {
        while (!UnitorGameLoader.IsFinished) yield return null;
        NotificationsManager.RegisterOnClickedNotificationWhenReady(preset =>
        {
            if (string.IsNullOrEmpty(preset.TrackingID)) return;
            UnitorGame.EventAggregator?.Trigger(new EventNotificationClicked(preset));
            Destroy();
        });
    }
}
