namespace Game;

/// <summary>A timer that each mode has for itself. On a change of mode it follows the next one's.</summary>
public sealed class GameModeTimer : TimerControllerObject
{
    /// <summary>In the main mode the id stays as it is.</summary>
    public bool OnlyEventsDiffer { get; init; }

    /// <summary>Set without what the mode puts before it.</summary>
    public override string? TimerID
    {
        get
        {
            if (base.TimerID is not { Length: > 0 } id || GameMode.Current is not { } mode) return null;
            return OnlyEventsDiffer && mode.IsMainGameMode ? id : mode.Definition.GameModePrefix + id;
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

/// <summary>Follows its timer only while its window is seen.</summary>
public class GameModeTimerControllerInWindow() : TimerControllerInWindow(new GameModeTimer());

/// <summary>What it counts in an event ends with that.</summary>
public sealed class LiveOpsAwareTimerController() : TimerControllerInWindow(new GameModeTimer { OnlyEventsDiffer = true })
{
    /// <summary>It follows the timer of an event.</summary>
    public bool IsCurrentlyAssignedToLiveOps => !string.IsNullOrEmpty(Timer.TimerID) && GameMode.Current is { IsMainGameMode: false };

    /// <summary>No event is open.</summary>
    public static bool IsLiveOpsInCooldown => EventManager.Instance is { CurrentEvent: null };
}
