using System.Collections;

namespace Game;

/// <summary>A quest to multiply offline earnings with a video or in a tutorial. Multiplying them for diamonds does not count.</summary>
public sealed class QuestMultiplyOfflineEarningsDefinition : AEventBasedQuestDefinition<EventOfflineEarningsClaimed>
{
    protected override void OnEventTriggered(EventOfflineEarningsClaimed e)
    {
        if (e.AdWatched != false) base.OnEventTriggered(e);
    }
}

public sealed class QuestNitroDefinition : AEventBasedQuestDefinition<EventNitroActivated>
{
    public override bool HasRedirect => true;

    public override bool IsViable() => !GameMode.Current!.EarningArea.DoubleSpeed.IsNitroActive;

    public override void Redirect() => GameMode.Current!.EarningArea.OpenSpeedUpWindow();
}

/// <summary>A quest that counts the seconds of turbo. They also count while the game is minimised or another game mode is played.</summary>
public sealed class QuestUseTurboDefinition : AQuestDefinition
{
    Routine? _ticker;
    DateTime _lastTick;

    /// <summary>The seconds of turbo that remained at <see cref="_lastTick"/>.</summary>
    double _turboLeft;

    /// <summary>The seconds of turbo that are not counted yet.</summary>
    double _uncounted;

    public override bool HasRedirect => true;

    static SpeedMultiplier Turbo => GameMode.Current!.EarningArea.DoubleSpeed;

    public override void Redirect() => GameMode.Current!.EarningArea.OpenSpeedUpWindow();

    /// <summary>Discards turbo time from before the player got this quest.</summary>
    public override void OnActivated() => _uncounted = 0;

    protected override void InitializeInternal() => _ticker = UnitorGame.Instance!.StartRoutine(Tick());

    protected override void TerminateInternal() => _ticker?.Stop();

    IEnumerator Tick()
    {
        while (true)
        {
            var now = Turbo.GetCurrentDateTime();
            _uncounted += Math.Clamp((now - _lastTick).TotalSeconds, 0, _turboLeft);
            (_lastTick, _turboLeft) = (now, Turbo.IsActive ? Math.Max(0, Turbo.GetRemainingTimeInSeconds()) : 0);
            yield return null; // the quest subscribes to the signal only after the first step of this routine
            for (; _uncounted >= 1; _uncounted--) IncrementSignal.Dispatch();
        }
    }
}
