using System.Collections;
using System.Globalization;

namespace Game;

public sealed record LiveOpsAlertHintConfig
{
    /// <summary>The highest number that the badge on the event button shows.</summary>
    [Within(0)] public int Limit { get; init; } = 3;

    /// <summary>The seconds of real time until the number on the badge of the event button grows by one.</summary>
    [Within(0.1)] public float Interval { get; init; } = 60;
}

/// <summary>The badge on the event button. Its number grows while an event is open and the player stays in the main mode.</summary>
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

    /// <summary>
    /// Updates the badge on the event button. While an event is open and the player is in the main mode, the number on the badge grows by
    /// one every <see cref="LiveOpsAlertHintConfig.Interval"/> seconds, up to a limit. At other times, the badge is hidden.
    /// </summary>
    public void UpdateActiveState()
    {
        bool isWaiting = EventManager.Instance?.CurrentEvent != null && GameMode.CurrentIfReady is { IsMainGameMode: true };
        if (isWaiting) Activate();
        else Deactivate();
    }

    /// <summary>
    /// Starts to count up the number on the badge of the event button, by one every <see cref="LiveOpsAlertHintConfig.Interval"/> seconds.
    /// The number also grows while a window covers the game.
    /// </summary>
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
