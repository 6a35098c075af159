using Framework.Persistence.Timers;
using Game.Model.Modes;

namespace Game.Earning.Boosts;

/// <summary>A timer that each mode has for itself. On a change of mode it follows the next one's.</summary>
public sealed class GameModeTimer : TimerControllerObject
{
    /// <summary>Set without what the mode puts before it.</summary>
    public override string? TimerID
    {
        get => base.TimerID is { Length: > 0 } id && GameMode.Current is { } mode ? mode.Definition.GameModePrefix + id : null;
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

public sealed class GameModeTimerControllerInWindow() : TimerControllerInWindow(new GameModeTimer());
