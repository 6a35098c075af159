using System.Collections;

namespace Game;

public sealed record EventNotificationClicked(ALocalNotificationPreset ClickedNotificationPreset) : IEvent;

/// <summary>
/// Triggers an <see cref="EventNotificationClicked"/> for the first notification that the player clicks in this run. Does nothing if this
/// notification has no <see cref="ALocalNotificationPreset.TrackingID"/>.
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
