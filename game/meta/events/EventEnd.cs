using System.Collections;

namespace Game;

/// <summary>
/// Ends an event: returns the player to the main mode, deletes the progress, and shows a summary with a reward if the player has played the
/// event. The remaining steps are saved. If the game is closed before the last step, the next run continues with them.
/// </summary>
sealed class EventEnd(EventManager events)
{
    /// <summary>How many seconds an open window can keep the player in an event that is over. After that, the window is closed.</summary>
    const double MaxSecondsInFinishedEvent = 10;

    public bool IsUnderWay => Data.FinishedEventID != null || Data.IsRewardDue;

    EventDataSO Data => events.Data;

    /// <summary>
    /// Whether a rewarded video is playing. The window that started the video must stay open, because it pays the reward.
    /// </summary>
    static bool IsVideoPlaying => AGame.Service<IAds>() is { IsVideoPlaying: true };

    public IEnumerator Continue() => Data.FinishedEventID != null ? FinishEvent() : ShowSummaryAgain();

    /// <summary>
    /// Returns the player to the main mode, waits until nothing covers the game, and then ends the event within a single frame.
    /// </summary>
    IEnumerator FinishEvent()
    {
        while (!EventManager.IsScreenReady) yield return null;
        for (double deadline = Run.Clock.UnscaledNow + MaxSecondsInFinishedEvent; !Interruptions.IsGameClear && Run.Clock.UnscaledNow < deadline;)
        {
            CloseOffer();
            yield return null;
        }
        if (!GameMode.Current!.IsMainGameMode || MainScreenController.IsChangeDue) yield return ReturnToMainMode();
        string id = Data.FinishedEventID!;
        var definition = events.GetEventByID(id);
        var progress = GameModeSaveData.GetSaveData(id);
        yield return progress.LoadAsync();
        yield return LoadSprites(definition, progress.Economy.CurrentLastUnitLevelDiscovered);
        while (!Interruptions.IsGameClear) yield return null;

        if (definition != null && !Data.IsRewardDue) Summarize(definition, progress);
        Wipe(id, progress);
        Data.FinishedEventID = null;
        if (Data.IsRewardDue) ShowSummary();
        events.ScheduleNextEvent();
    }

    /// <summary>
    /// Requests a change to the main mode, and waits until this mode is open. If the change fails, it is not requested again.
    /// </summary>
    IEnumerator ReturnToMainMode()
    {
        MainScreenController.ChangeMode(events.MainGameMode);
        while (EventManager.IsScreenReady)
        {
            if (!IsVideoPlaying) UnitorGame.WindowMgr!.CloseAllWindows(); // the change of mode waits until no window is open
            yield return null;
        }
        while (!GameMode.Current!.IsMainGameMode || !EventManager.IsScreenReady) yield return null;
    }

    /// <summary>
    /// Closes the front window if it sells something, because purchases in an event that is over are about to be deleted. A window that is
    /// presenting a reward, such as the spinning lucky wheel, stays open. The window for offline earnings is closed, too, and then pays the
    /// normal amount.
    /// </summary>
    static void CloseOffer()
    {
        if (GameMode.Current!.IsMainGameMode || IsVideoPlaying) return;
        if (UnitorGame.WindowMgr!.GetTopWindow() is
            {
                State: WindowState.Opened, // if the window for offline earnings were closed while it opens, it would pay nothing
                // recognises a window that sells something, because such windows show the player's money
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
        Data.SetDirty(DirtyFlag.Immediate); // must be saved before the progress in the event is deleted
        if (best <= 1) UnitorGame.EventAggregator?.Trigger(new EventLiveOpsFinished(definition.EventID, 0, 0, false));
    }

    /// <summary>
    /// Deletes the progress and timers of the event, and resets the currencies that only events use, so that the next event begins anew.
    /// </summary>
    void Wipe(string id, GameModeSaveData progress)
    {
        progress.ResetProgress();
        progress.Economy.LifetimeLastUnitLevelDiscovered = 1;
        progress.Economy.HighestLifetimeSlotsEarnings = 0; // a small starting value replaces the 0 when the player next enters the event
        progress.Earnings.StartOffline = DateTime.MaxValue; // a start in the future, so that the player earns nothing until the next visit to the event
        foreach (var timer in EventManager.Timers.GetTimersWithPrefix(id)) EventManager.Timers.RemoveTimer(timer.ID);
        var wallet = Currency.Instance!;
        foreach (var currency in events.EventDefinitions.SelectMany(definition => CurrenciesOf(definition.GameModeDefinition))
            .Except(CurrenciesOf(events.MainGameMode)))
            wallet.SetCurrency(new(currency, wallet.GetCurrencyDefinition(currency)!.DefaultValue), Currency.NoFlyIn, save: true);
    }

    static CurrencyID[] CurrenciesOf(GameModeDefinition mode) => [mode.PrimaryCurrency, mode.RareCurrency, mode.UpgradeCurrency];

    /// <summary>Loads the sprites for the summary of a finished event, because the main mode unloads the sprites of other modes.</summary>
    static Wait? LoadSprites(EventDefinition? definition, int unitLevel) =>
        definition is { IsValid: true } ? SkinSprites.Load(definition.GameModeSkin, unitLevel) : null;

    /// <summary>Shows the summary of the last event again, because the game was quit before the player had closed this summary.</summary>
    IEnumerator ShowSummaryAgain()
    {
        yield return LoadSprites(Data.Summary!.EventDefinition, Data.Summary.MaxCarLevel);
        while (!Interruptions.IsGameClear) yield return null;
        ShowSummary();
    }

    void ShowSummary()
    {
        if (Data.Summary!.EventDefinition.IsValid) UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.EventOver, Data.Summary, _ => PayReward());
        else PayReward(); // this version of the game no longer has the event, so there are no sprites for the summary
    }

    void PayReward()
    {
        Data.IsRewardDue = false;
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, Data.Summary!.EventDefinition.RewardDiamonds), save: true);
        SkinSprites.UnloadAllExcept(GameMode.Current!);
        events.UpdateState(); // if the next event is already due, it opens now; it had to wait until the diamonds for the last event were paid
    }
}
