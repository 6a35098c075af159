namespace Game;

/// <summary>Asks the server each minute whether it has a message for this player. What comes is only noted.</summary>
public sealed class PushMessagingNotifications : Component
{
    const double Seconds = 60;

    sealed record ServerMessage(string From);

    double _next = double.MaxValue;

    protected override void OnStarted() => CloudServicesInitializer.DoWhenInitialized(usable =>
    {
        if (!usable || AGame.Service<NotificationsManager>() is not { RegisterForPush: true } manager || ConsentManager.PlayerNumber is not { } player) return;
        GameLog.Write("registration token received");
        manager.OnRegistrationIdReceived("server", player);
        _next = Run.Clock.RealNow + Seconds;
    });

    protected override void OnFrame()
    {
        if (Run.Clock.RealNow < _next) return;
        _next = Run.Clock.RealNow + Seconds;
        GameServer.Get($"messages?player={ConsentManager.PlayerNumber}", static answer =>
        {
            foreach (var message in answer.ReadList<ServerMessage>()) GameLog.Write($"Received a new message from: {message.From}");
        });
    }
}
