/*
 * Arms a frame-driven poll only after cloud services report usable, the notifications manager
 * wants push and a player number exists. If one of these is missing in the start callback, OnFrame
 * never sends a request.
 */
namespace Game;

/// <summary>Asks the server every minute for messages to this player. The messages are only written to the log.</summary>
public sealed class PushMessagingNotifications : Component
{
    const double PollIntervalSeconds = 60;

    sealed record ServerMessage(string From);

    /// <summary>
    /// The maximum value keeps OnFrame idle until the start callback sets a real time.
    /// </summary>
    double _nextPoll = double.MaxValue;

    protected override void OnStarted() => CloudServicesInitializer.DoWhenInitialized(usable =>
    {
        if (!usable || AGame.Service<NotificationsManager>() is not { RegisterForPush: true } manager || ConsentManager.PlayerNumber is not { } player) return;
        GameLog.Write("registration token received");
        manager.OnRegistrationIdReceived("server", player);
        _nextPoll = Run.Clock.RealNow + PollIntervalSeconds;
    });

    protected override void OnFrame()
    {
        if (Run.Clock.RealNow < _nextPoll) return;
        // Set before the request, so later frames don't send it again while the answer is pending.
        _nextPoll = Run.Clock.RealNow + PollIntervalSeconds;
        GameServer.Get($"messages?player={ConsentManager.PlayerNumber}", static answer =>
        {
            foreach (var message in answer.ReadList<ServerMessage>()) GameLog.Write($"Received a new message from: {message.From}");
        });
    }
}
