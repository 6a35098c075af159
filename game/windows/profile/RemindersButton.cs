namespace Game;

/// <summary>Switches reminders on and off. Without a desktop that can remind there is no such button.</summary>
public sealed class RemindersButton : Component
{
    public required Button Button { get; init; }

    /// <summary>Shows whether they are on.</summary>
    public required AToggleableBehaviour ToggleableBehaviour { get; init; }

    static UnitorNotificationsManager? Manager => AGame.Service<NotificationsManager>() as UnitorNotificationsManager;

    protected override void OnCreated() => Button.Clicked += () =>
    {
        var manager = Manager!;
        ToggleableBehaviour.State = manager.IsWanted = !manager.IsWanted;
    };

    protected override void OnEnabled()
    {
        Button.Object.Active = UnitorNotificationsManager.IsAvailable;
        ToggleableBehaviour.State = Manager.OrNull()?.IsWanted == true;
    }
}
