using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>Records what happens in this game, by subscribing to the events of its features.</summary>
public sealed partial class UnitorAnalyticsManager : BaseAnalyticsManager
{
    const string NoWindow = "Default";

    static bool IsMainGameMode => GameMode.Current is { Definition.GameModePrefix: GameModeDefinition.MainPrefix };

    protected override void OnStarted() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        yield return new WaitForService<IAds>();
        while (GameMode.Current == null) yield return null;
        RegisterSignalListener(AGame.Service<IAds>()!.OnRewardedVideoResultSignal, OnRewardedVideoResult);
        RegisterSignalListener(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        RegisterSignalListener(GameMode.OnGameModeChanged, () => LinkToGameMode(GameMode.Current));
        RegisterEventHandler<EventInterstitialShown>(OnInterstitialShown);
        RegisterEventHandler<EventNotificationClicked>(e => LogEvent(EventNotificationClicked, Param("id", e.ClickedNotificationPreset.TrackingID)));
        RegisterEventHandler<EventNewUnitLevelDiscovered>(OnNewUnitLevelDiscovered);
        RegisterProgress();
        RegisterUserActions();
        LinkToGameMode(GameMode.Current);
    }

    /// <summary>Records the player's level-ups in this game mode from now on, but only if it is the main mode.</summary>
    public void LinkToGameMode(GameMode? mode)
    {
        UnlinkGameMode();
        if (mode is { IsMainGameMode: true }) Subscribe(mode.Economy.SignalOnPlayerLevelChanged, OnPlayerLevelChanged, Until.Released);
    }

    public void UnlinkGameMode() => EndSubscriptions(Until.Released);

    protected override void OnLateFrame() => UpdateScreenView();

    /// <summary>
    /// Records which game mode or other screen the player sees, and the window in focus if its
    /// <see cref="WindowControllerExtended.SendScreenViewEvent"/> is set.
    /// </summary>
    public void UpdateScreenView()
    {
        if (UnitorGame.WindowMgr is not { } windows || GameMode.Current is not { } mode) return;
        bool isReported = windows.WindowDetailInFocus?.WindowController is WindowControllerExtended { SendScreenViewEvent: true };
        SetCurrentScreen(isReported ? windows.WindowDetailInFocus!.WindowDefinition.ID : NoWindow,
            UnitorGame.ScreenMgr?.CurrentScreenID is { } screen and not ScreenIDs.MAIN_SCREEN ? screen : mode.GameModeSkin.EventGameModePrefix);
    }

    void OnRewardedVideoResult(string placementID, bool finished)
    {
        AnalyticsParameter context = new("context", $"{LastScreenClass}_{placementID}");
        if (!finished)
        {
            LogEvent(EventVideoAdCancelName, context, ParamTimeInGame);
            return;
        }
        int count = ++SaveData.AppData.NumRewardedAdsWatched;
        SetUserProperty("ads_watched_rew", Text(count));
        LogEvent(EventVideoAdWatchName, context, ParamTimeInGame);
        if (IsAdNumberWorthReporting(count)) LogEvent(EventAdRewNumber(count));
    }

    void OnInterstitialShown(EventInterstitialShown e)
    {
        int count = ++SaveData.AppData.NumInterstitialAdsWatched;
        SetUserProperty("ads_watched_inter", Text(count));
        if (IsAdNumberWorthReporting(count)) LogEvent(EventAdInterNumber(count));
    }

    /// <summary>
    /// Returns whether to record an event with the number of this advert: for each of the player's first 10 adverts, later only for every
    /// 10th, 100th or 1000th.
    /// </summary>
    static bool IsAdNumberWorthReporting(int number) => number % (number switch { <= 10 => 1, <= 50 => 10, <= 500 => 100, _ => 1000 }) == 0;

    void OnCurrencyChanged(CurrencyID id, double amount, double change, Vector3 position)
    {
        if (id == CurrencyID.Diamonds) SetUserProperty("inv_gems", Text(amount));
        if (id == CurrencyID.TownTools) SetUserProperty("inv_towntools", Text(amount));
    }

    void OnNewUnitLevelDiscovered(EventNewUnitLevelDiscovered e)
    {
        if (!IsMainGameMode) return;
        var economy = GameMode.Current!.Economy;
        if (e.UnitLevel >= economy.LifetimeLastUnitLevelDiscovered) SetUserProperty("max_merge", Text(economy.LifetimeLastUnitLevelDiscovered));
        if (e.UnitLevel == 1) LogEvent(EventNewUser);
        LogEvent(EventNewUnitLevelDiscoveredName, new("mergeNumber", e.UnitLevel), ParamTimeInGame, new("userLevel", economy.GetPlayerLevel()));
        if (e.UnitLevel is 10 or 15) LogEvent(EventUnitLevelReached(e.UnitLevel));
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Formats an amount with one decimal, or without decimals if it is almost an integer.</summary>
    static string Text(double amount)
    {
        double whole = Math.Round(amount);
        return (Math.Abs(amount - whole) < 0.1 ? whole : amount).ToString(Math.Abs(amount - whole) < 0.1 ? "0" : "0.0", CultureInfo.InvariantCulture);
    }
}
