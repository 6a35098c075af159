namespace Game;

/// <summary>A quest to complete other quests.</summary>
public sealed class QuestCompleteQuests : AEventBasedQuestDefinition<EventQuestCompleted>
{
    protected override void OnEventTriggered(EventQuestCompleted e)
    {
        if (e.Quest.Definition != this) base.OnEventTriggered(e);
    }
}

public sealed class QuestReachNextXPLevelDefinition : AEventBasedQuestDefinition<EventProfileLvlIncreased>
{
    /// <summary>
    /// The player only gets the quest if the next player level takes no more than about this many merges. This does not apply to
    /// <see cref="QuestsManager.FirstTimeQuests"/>.
    /// </summary>
    public int ApproxMaxMergeCountNeeded { get; init; } = 25;

    /// <summary>
    /// Whether the player can reach the next player level with a few merges of the units that the instant-buy button offers.
    /// </summary>
    public override bool IsViable()
    {
        var economy = GameMode.Current!.Economy;
        int missing = economy.GetPlayerNextLevelXPRequirement() - economy.PlayerLevelXP;
        int level = economy.GetInstantBuyUnitLevel(Currency.Instance!.GetCurrency(economy.PrimaryCurrency));
        return missing / economy.GetUnitMergeXP(level) <= ApproxMaxMergeCountNeeded;
    }
}

/// <summary>A quest to visit an event that is open.</summary>
public sealed class QuestVisitEventDefinition : AQuestDefinition
{
    /// <summary>The game mode of the event that the player has to visit; null for any event.</summary>
    public GameModeDefinition? Event { get; init; }

    /// <summary>The player only gets the quest if the event stays open for at least this many seconds.</summary>
    public int MinEventSecondsRemaining { get; init; } = 1200;

    static EventManager Events => EventManager.Instance!;

    static GameModeDefinition? RunningMode => Events.CurrentEvent?.GameModeDefinition;

    public bool IsEventRunning => RunningMode is { } running && Counts(running);

    public override bool HasRedirect => IsEventRunning;

    public override bool IsViable() => IsEventRunning && Events.GetSecondsRemaining() >= MinEventSecondsRemaining;

    /// <summary>Closes all windows and enters the event.</summary>
    public override void Redirect()
    {
        if (!IsEventRunning) return;
        UnitorGame.WindowMgr!.CloseAllWindows();
        MainScreenController.ChangeMode(RunningMode!);
    }

    protected override void InitializeInternal() => Subscribe(GameMode.OnGameModeStartChanging, OnModeWillChange);

    void OnModeWillChange(GameModeDefinition next)
    {
        if (Counts(next)) IncrementSignal.Dispatch();
    }

    bool Counts(GameModeDefinition mode) => mode == (Event ?? RunningMode);
}

/// <summary>A quest that counts watched videos, no matter where in the game the player starts them.</summary>
public sealed class QuestWatchVideosDefinition : AQuestDefinition
{
    public override bool HasWatchAdButton => true;

    protected override void InitializeInternal() => Subscribe(AGame.Service<IAds>()?.OnRewardedVideoResultSignal, OnRewardedVideoResult);

    void OnRewardedVideoResult(string locationID, bool finished)
    {
        if (finished) IncrementSignal.Dispatch();
    }
}

/// <summary>A quest that counts spins of the lucky wheel, each when the wheel has stopped.</summary>
public sealed class QuestSpinLuckyWheelDefinition : AEventBasedQuestDefinition<EventLuckyWheelSpinFinished>
{
    static readonly RemoteConfigField<int> UnlockLevel = new("lucky_game_unlock_unit_lvl", 7, from: 1);

    public override bool HasRedirect => true;

    public override bool IsViable() =>
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered is var best && best >= UnlockLevel && LuckyWheel.IsOpen(best);

    public override void Redirect() => UnitorGame.WindowExt!.OpenOnTop(WindowID.LuckyWheel);
}
