using Framework.Persistence.Timers;
using Game.Model.Modes;

namespace Game.Earning.Boosts;

/// <summary>A timer that each mode has for itself. On a change of mode it follows the next one's.</summary>
public abstract class GameModeTimerController : TimerController
{
    /// <summary>Set without what the mode puts before it.</summary>
    public override string? TimerID
    {
        get => base.TimerID is { Length: > 0 } id && GameMode.Current is { } mode ? mode.Definition.GameModePrefix + id : null;
        set => base.TimerID = value;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GameMode.OnGameModeChanged.AddListener(RestartController);
    }

    protected override void OnDisabled()
    {
        GameMode.OnGameModeChanged.RemoveListener(RestartController);
        base.OnDisabled();
    }
}
