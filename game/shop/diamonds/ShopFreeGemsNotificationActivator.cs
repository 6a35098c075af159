namespace Game;

/// <summary>Shows a hint on the main screen while the player can claim free diamonds.</summary>
public sealed class ShopFreeGemsNotificationActivator : Component
{
    readonly TimerControllerObject _timer = new(ShopFreeGems.TimerID);

    /// <summary>
    /// The currency counter with the hint about free diamonds. The hint is hidden while the counter shows a currency other than diamonds.
    /// </summary>
    public required CurrencyController CurrencyController { get; init; }
    public required MutuallyExclusiveSceneObject HintObject { get; init; }

    static bool IsLevelConditionFulfilled => GameMode.Current is { } mode && (!mode.IsMainGameMode
        || (GlobalData.Get<FeatureUnlockLevels>() is { } levels
            ? levels.IsFeatureUnlocked(FeatureIDs.ShopFreeGems, mode.Economy.CurrentLastUnitLevelDiscovered)
            : mode.Economy.LifetimeLastUnitLevelDiscovered >= ShopFreeGems.Config.Value.MinUnitLvl));

    protected override void OnEnabled()
    {
        Subscribe(_timer.SignalOnTimerStateChange, OnTimerStateChange);
        _timer.Enable();
        Subscribe(UnitorGame.WindowMgr?.OnWindowEventSignal, OnWindowEvent);
        Subscribe(CurrencyController.SignalOnCurrencyIDChanged, Refresh);
        Subscribe(GameMode.OnGameModeChanged, Refresh);
    }

    protected override void OnDisabled()
    {
        _timer.Disable();
        HintObject.TrySetActive(false);
    }

    void OnTimerStateChange(TimerState state) => Refresh();

    void OnWindowEvent(WindowEventType what, WindowDetail? window) => Refresh();

    void Refresh() => HintObject.TrySetActive(CurrencyController.CurrentCurrencyID == CurrencyID.Diamonds && _timer.State != TimerState.Running
        && UnitorGame.WindowMgr?.OpenedWindows.Count == 0 && IsLevelConditionFulfilled);
}
