namespace Game;

/// <summary>A quest that counts finished quests.</summary>
public sealed class QuestCompleteQuests : AEventBasedQuestDefinition<EventQuestCompleted>
{
    protected override void OnEventTriggered(EventQuestCompleted e)
    {
        if (e.Quest.Definition != this) base.OnEventTriggered(e);
    }
}

public sealed class QuestReachNextXPLevelDefinition : AEventBasedQuestDefinition<EventProfileLvlIncreased>
{
    /// <summary>It is given only when so many merges are likely to do.</summary>
    public int ApproxMaxMergeCountNeeded { get; init; } = 25;

    /// <summary>Of such units as the player buys now.</summary>
    public override bool IsViable()
    {
        var economy = GameMode.Current!.Economy;
        int missing = economy.GetPlayerNextLevelXPRequirement() - economy.PlayerLevelXP;
        int level = economy.GetInstantBuyUnitLevel(Currency.Instance!.GetCurrency(economy.PrimaryCurrency));
        return missing / economy.GetUnitMergeXP(level) <= ApproxMaxMergeCountNeeded;
    }
}

/// <summary>The player goes into an event that is open.</summary>
public sealed class QuestVisitEventDefinition : AQuestDefinition
{
    /// <summary>How the event is played. None for whichever runs.</summary>
    public GameModeDefinition? Event { get; init; }

    /// <summary>With less than that it is not given any more.</summary>
    public int MinEventSecondsRemaining { get; init; } = 1200;

    static EventManager Events => EventManager.Instance!;

    static GameModeDefinition? Running => Events.CurrentEvent?.GameModeDefinition;

    public bool IsEventRunning => Running is { } running && IsMeant(running);

    public override bool HasRedirect => IsEventRunning;

    public override bool IsViable() => IsEventRunning && Events.GetSecondsRemaining() >= MinEventSecondsRemaining;

    /// <summary>The change waits until all windows are closed.</summary>
    public override void Redirect()
    {
        if (!IsEventRunning) return;
        UnitorGame.WindowMgr!.CloseAllWindows();
        MainScreenController.ChangeMode(Running!);
    }

    protected override void InitializeInternal() => Subscribe(GameMode.OnGameModeStartChanging, OnModeWillChange);

    void OnModeWillChange(GameModeDefinition next)
    {
        if (IsMeant(next)) IncrementSignal.Dispatch();
    }

    bool IsMeant(GameModeDefinition mode) => mode == (Event ?? Running);
}

/// <summary>Counts videos, wherever in the game they are watched.</summary>
public sealed class QuestWatchVideosDefinition : AQuestDefinition
{
    public override bool HasWatchAdButton => true;

    protected override void InitializeInternal() => Subscribe(AGame.Service<IAds>()?.OnRewardedVideoResultSignal, OnRewardedVideoResult);

    void OnRewardedVideoResult(string locationID, bool finished)
    {
        if (finished) IncrementSignal.Dispatch();
    }
}

/// <summary>Each counts when the wheel has stopped.</summary>
public sealed class QuestSpinLuckyWheelDefinition : AEventBasedQuestDefinition<EventLuckyWheelSpinFinished>
{
    static readonly RemoteConfigField<int> UnlockLevel = new("lucky_game_unlock_unit_lvl", 7, from: 1);

    public override bool HasRedirect => true;

    public override bool IsViable() =>
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered is var best && best >= UnlockLevel && LuckyWheel.IsOpen(best);

    public override void Redirect() => UnitorGame.WindowExt!.OpenOnTop(WindowID.LuckyWheel);
}
