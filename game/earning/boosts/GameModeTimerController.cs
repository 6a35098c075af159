namespace Game;

/// <summary>Controls a timer that each game mode has separately. When the mode changes, the timer of the new mode takes over.</summary>
public sealed class GameModeTimer : TimerControllerObject
{
    public bool HasPrefixOnlyInEvents { get; init; }

    /// <summary>
    /// The timer's ID in the current game mode, usually with the mode's prefix; null if no ID was set or there is no game mode. The setter
    /// expects the ID without the prefix.
    /// </summary>
    public override string? TimerID
    {
        get
        {
            if (base.TimerID is not { Length: > 0 } id || GameMode.Current is not { } mode) return null;
            return HasPrefixOnlyInEvents && mode.IsMainGameMode ? id : mode.Definition.GameModePrefix + id;
        }
        set => base.TimerID = value;
    }

    public override void Enable()
    {
        base.Enable();
        GameMode.OnGameModeChanged.AddListener(RestartController);
    }

    public override void Disable()
    {
        GameMode.OnGameModeChanged.RemoveListener(RestartController);
        base.Disable();
    }
}

public class GameModeTimerController() : TimerController(new GameModeTimer());

/// <summary>Follows a timer of the current game mode while the window that contains this component is visible.</summary>
public class GameModeTimerControllerInWindow() : TimerControllerInWindow(new GameModeTimer());

/// <summary>
/// Follows a timer of the current game mode while the window that contains this component is visible. The timers of an event are removed
/// when the event ends.
/// </summary>
public sealed class LiveOpsAwareTimerController() : TimerControllerInWindow(new GameModeTimer { HasPrefixOnlyInEvents = true })
{
    /// <summary>Whether the timer belongs to an event.</summary>
    public bool IsCurrentlyAssignedToLiveOps => !string.IsNullOrEmpty(Timer.TimerID) && GameMode.Current is { IsMainGameMode: false };

    /// <summary>Whether no event is open.</summary>
    public static bool IsLiveOpsInCooldown => EventManager.Instance is { CurrentEvent: null };
}
