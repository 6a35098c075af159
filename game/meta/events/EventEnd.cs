using System.Collections;

namespace Game;

/// <summary>
/// Puts an event away: the player comes back to the main mode, sees how far he came and gets his diamonds, and his next visit begins with
/// nothing. What is still to do stands in the file of the events, so that an end in which the game was closed goes on where it was.
/// </summary>
sealed class EventEnd(EventManager events)
{
    /// <summary>In seconds. How long a window may keep the player in an event that is over.</summary>
    const double Patience = 10;

    public bool IsUnderWay => Data.FinishedEventID != null || Data.IsRewardDue;

    EventDataSO Data => events.Data;

    /// <summary>What it brings is paid by the window that has asked for it.</summary>
    static bool IsVideoPlaying => AGame.Service<IAds>() is { IsVideoPlaying: true };

    public IEnumerator GoOn() => Data.FinishedEventID != null ? FinishEvent() : ShowSummaryAgain();

    /// <summary>Each wait is for something that may be under way. After the last one all is done within a frame.</summary>
    IEnumerator FinishEvent()
    {
        while (!EventManager.IsScreenReady) yield return null;
        for (double deadline = Run.Clock.UnscaledNow + Patience; !Interruptions.IsGameClear && Run.Clock.UnscaledNow < deadline;)
        {
            CloseOffer();
            yield return null;
        }
        if (!GameMode.Current!.IsMainGameMode || MainScreenController.IsChangeDue) yield return ReturnToMainMode();
        string id = Data.FinishedEventID!;
        var definition = events.GetEventByID(id);
        var progress = GameModeSaveData.GetSaveData(id);
        yield return progress.LoadAsync();
        yield return ReadPictures(definition, progress.Economy.CurrentLastUnitLevelDiscovered);
        while (!Interruptions.IsGameClear) yield return null;

        if (definition != null && !Data.IsRewardDue) Summarize(definition, progress);
        Wipe(id, progress);
        Data.FinishedEventID = null;
        if (Data.IsRewardDue) ShowSummary();
        events.ScheduleNextEvent();
    }

    /// <summary>If that cannot be built, the player goes on in the event, and the end waits until he gets there.</summary>
    IEnumerator ReturnToMainMode()
    {
        MainScreenController.ChangeMode(events.MainGameMode);
        while (EventManager.IsScreenReady)
        {
            if (!IsVideoPlaying) UnitorGame.WindowMgr!.CloseAllWindows(); // the change waits for them
            yield return null;
        }
        while (!GameMode.Current!.IsMainGameMode || !EventManager.IsScreenReady) yield return null;
    }

    /// <summary>
    /// Nobody shall pay in the event for what is about to go. A window that sells shows the player's money, and only the one in front can;
    /// a wheel that turns for him comes to its end. Whoever is asked whether he wants more than he has earned gets that.
    /// </summary>
    static void CloseOffer()
    {
        if (GameMode.Current!.IsMainGameMode || IsVideoPlaying) return;
        if (UnitorGame.WindowMgr!.GetTopWindow() is
            {
                State: WindowState.Opened, // one that still opens would pay nothing
                WindowController: WindowControllerExtended { CurrenciesInOverlay.Count: > 0, SuspendCurrencyFlyIns: false },
            } offer) UnitorGame.WindowMgr.CloseWindow(offer);
    }

    void Summarize(EventDefinition definition, GameModeSaveData progress)
    {
        var economy = progress.Economy;
        int best = economy.CurrentLastUnitLevelDiscovered;
        Data.Summary = new(
            definition, best, progress.Slots.Slots.Count(slot => slot.Content is UnitSO unit && unit.Level == best), economy.PlayerLevel,
            new(progress.Statistics.TotalEarnings), economy.GetUpgradeLevelByType(UpgradeType.Track),
            economy.GetUpgradeLevelByType(UpgradeType.Discount));
        Data.IsRewardDue = best > 1;
        Data.SetDirty(DirtyFlag.Immediate); // before what it tells of is gone
        if (best <= 1) UnitorGame.EventAggregator?.Trigger(new EventLiveOpsFinished(definition.EventID, 0, 0, false));
    }

    /// <summary>The next visit begins with nothing, and nothing that was paid for here can be had there.</summary>
    void Wipe(string id, GameModeSaveData progress)
    {
        progress.ResetProgress();
        progress.Economy.LifetimeLastUnitLevelDiscovered = 1;
        progress.Economy.HighestLifetimeSlotsEarnings = 0; // that of a new mode when it is entered
        progress.Earnings.StartOffline = DateTime.MaxValue; // the player has never left
        foreach (var timer in EventManager.Timers.GetTimersWithPrefix(id)) EventManager.Timers.RemoveTimer(timer.ID);
        var wallet = Currency.Instance!;
        foreach (var currency in events.EventDefinitions.SelectMany(definition => CurrenciesOf(definition.GameModeDefinition))
            .Except(CurrenciesOf(events.MainGameMode)))
            wallet.SetCurrency(new(currency, wallet.GetCurrencyDefinition(currency)!.DefaultValue), Currency.NoFlyIn, save: true);
    }

    static CurrencyID[] CurrenciesOf(GameModeDefinition mode) => [mode.PrimaryCurrency, mode.RareCurrency, mode.UpgradeCurrency];

    /// <summary>The main mode has given the pictures of the event back.</summary>
    static Wait? ReadPictures(EventDefinition? definition, int unitLevel) =>
        definition is { IsValid: true } ? SkinSprites.Load(definition.GameModeSkin, unitLevel) : null;

    /// <summary>The game has ended before the player closed it.</summary>
    IEnumerator ShowSummaryAgain()
    {
        yield return ReadPictures(Data.Summary!.EventDefinition, Data.Summary.MaxCarLevel);
        while (!Interruptions.IsGameClear) yield return null;
        ShowSummary();
    }

    void ShowSummary()
    {
        if (Data.Summary!.EventDefinition.IsValid) UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.EventOver, Data.Summary, _ => PayReward());
        else PayReward(); // the game no longer knows what it looked like
    }

    void PayReward()
    {
        Data.IsRewardDue = false;
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, Data.Summary!.EventDefinition.RewardDiamonds), save: true);
        SkinSprites.UnloadAllExcept(GameMode.Current!);
        events.UpdateState(); // the cycle has waited if that took long
    }
}
