using System.Collections;
using System.Globalization;

namespace Game;

public sealed record LiveOpsAlertHintConfig
{
    /// <summary>The badge never shows a higher number.</summary>
    [Within(0)] public int Limit { get; init; } = 3;

    /// <summary>Real seconds from one number to the next.</summary>
    [Within(0.1)] public float Interval { get; init; } = 60;
}

/// <summary>A number that grows while an event is open and the player stays away from it.</summary>
public sealed class LiveOpsAlertHintController : AViewBehaviour
{
    static readonly RemoteConfigField<LiveOpsAlertHintConfig> Config = new("live_ops_alert_config", new());

    Routine? _counting;

    public required SceneObject HintObject { get; init; }
    public required Label NumberText { get; init; }

    protected override void OnCreated()
    {
        SetValue(0);
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _counting?.Stop();
    }

    protected override void OnShow()
    {
        Subscribe(EventManager.Instance?.SignalCurrentEventChanged, OnEventChanged);
        Subscribe(GameMode.OnGameModeStartChanging, OnModeWillChange);
        Subscribe(GameMode.OnGameModeChanged, UpdateActiveState);
        UpdateActiveState();
    }

    void OnEventChanged(EventDefinition? current) => UpdateActiveState();

    void OnModeWillChange(GameModeDefinition next) => Deactivate();

    /// <summary>Counts while an event is open and the player is not in it.</summary>
    public void UpdateActiveState()
    {
        bool isWaiting = EventManager.Instance?.CurrentEvent != null && GameMode.CurrentIfReady is { IsMainGameMode: true };
        if (isWaiting) Activate();
        else Deactivate();
    }

    /// <summary>It goes on while a window covers the game.</summary>
    public void Activate() => _counting ??= UnitorGame.Instance!.StartRoutine(Count());

    public void Deactivate()
    {
        _counting?.Stop();
        _counting = null;
        SetValue(0);
    }

    IEnumerator Count()
    {
        for (int number = 1; number <= Config.Value.Limit; number++)
        {
            yield return Wait.RealSeconds(Config.Value.Interval);
            SetValue(number);
        }
    }

    void SetValue(int number)
    {
        HintObject.Active = number > 0;
        NumberText.Text = number.ToString(CultureInfo.InvariantCulture);
    }
}
