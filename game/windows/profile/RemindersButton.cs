namespace Game;

/// <summary>A button that switches reminders on and off. It is hidden if the desktop cannot show reminders.</summary>
public sealed class RemindersButton : Component
{
    public required Button Button { get; init; }

    /// <summary>Shows whether reminders are switched on.</summary>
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
