using System.Collections;

namespace Game;

public sealed record EventNotificationClicked(ALocalNotificationPreset ClickedNotificationPreset) : IEvent;

/// <summary>Tells the game by which message the player came. Once a run.</summary>
public sealed class NotificationClickedTracker : Component
{
    protected override void OnStarted() => StartRoutine(Begin());

    /// <summary>When all who want to hear it are there.</summary>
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
