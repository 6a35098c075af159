namespace Game;

public enum BonusType { Undefined, EarningsMultiplier, GoldenBox }

public record BonusWindowContext(BonusType CargoType);

public sealed record BonusWindowResult(BonusType CargoType, bool ClaimedReward);

public sealed record BoostBoxConfig
{
    /// <summary>The shortest time between two boost boxes, in seconds.</summary>
    [Within(1)] public float SpawnIntervalMin { get; init; } = 60;
    [Within(1)] public float SpawnIntervalMax { get; init; } = 90;

    /// <summary>How long a boost box stays on the board, in seconds.</summary>
    [Within(1)] public float ExpirationDuration { get; init; } = 15;
}

/// <summary>Puts a boost box on the board from time to time, and grants the bonus that the player takes out of it.</summary>
public sealed class BoostBoxBonusManager : AGameModeBehaviour, INotifyOnFeatureUnlock
{
    const float SecondsBeforeFirstBox = 5;
    public const float EarningsMultiplierSeconds = 60;
    public const int NumGoldenBoxes = 4;

    static readonly RemoteConfigField<BoostBoxConfig> Settings = new("boost_box", new());

    public static BoostBoxConfig Config => Settings;

    public required TimerController CooldownTimer { get; init; }

    bool IsBoxOnBoard => GameMode.SlotManager.Slots.Any(slot => slot.Content.OrNull() is BoostBoxController);

    protected override void Initialize()
    {
        if (GlobalData.Get<FeatureUnlockLevels>()?.IsFeatureUnlocked(FeatureIDs.BoostBox, GameMode.Economy.CurrentLastUnitLevelDiscovered) != true) return;
        if (CooldownTimer.State != TimerState.Running && !IsBoxOnBoard) RestartCooldownTimer(); // otherwise a box appears as soon as the mode is entered
        FollowCooldown();
    }

    public void OnFeatureUnlocked()
    {
        CooldownTimer.StartTimer(SecondsBeforeFirstBox);
        FollowCooldown();
    }

    void FollowCooldown()
    {
        Subscribe(CooldownTimer.SignalOnTimerStateChange, _ => SpawnIfDue());
        Subscribe(GameMode.SlotInteractionManager.SignalOnMergeUnits, _ => SpawnIfDue()); // the board may have been full until this merge
        SpawnIfDue();
    }

    void SpawnIfDue()
    {
        if (CooldownTimer.State == TimerState.Running || IsBoxOnBoard || GameMode.SlotManager.GetFirstUnoccupiedSlot() is not { } slot) return;
        GameMode.SlotContentManager.SpawnItemInSlot(new BoostBoxSO { CargoType = (int)ChooseCargoType() }, slot);
    }

    public static BonusType ChooseCargoType() => Chance.Range(0, 2) == 0 ? BonusType.EarningsMultiplier : BonusType.GoldenBox;

    public void RestartCooldownTimer() => CooldownTimer.StartTimer(Chance.Range(Config.SpawnIntervalMin, Config.SpawnIntervalMax));

    /// <param name="callback">Receives whether the player took the bonus. Not called if the window does not open, or is closed without an
    /// answer.</param>
    public void ShowBonusWindow(BonusType cargo, Action<bool>? callback = null)
    {
        var windows = UnitorGame.WindowMgr!;
        if (cargo == BonusType.Undefined) cargo = ChooseCargoType();
        if (windows.GetOpenedWindow(WindowID.BoxWindow) != null) return;
        if (windows.OpenWindowOnRoot(WindowID.BoxWindow, new BonusWindowContext(cargo)) is not { } window) return;
        window.OnAnswer<BonusWindowResult>(result =>
        {
            if (result == null) return;
            if (result.ClaimedReward) Grant(result.CargoType);
            callback?.Invoke(result.ClaimedReward);
        });
    }

    void Grant(BonusType cargo)
    {
        if (cargo == BonusType.GoldenBox) GameMode.UnitBoxManager.RequestGoldenBoxDelivery(NumGoldenBoxes, announces: true);
        else GameMode.EarningArea.ActivateEarningsMultiplier(EarningsMultiplierSeconds);
    }
}
