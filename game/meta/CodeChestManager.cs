namespace Game;

/// <summary>
/// The reason why a promo code was rejected. At present, no code is rejected, because <see cref="CodeChestManager.CheckCode"/> accepts
/// every code.
/// </summary>
public enum PromoCodeSubmitFailType { WrongCode, CodeAlreadyUsed }

/// <summary>
/// Puts a locked box on the board of the main mode at fixed hours of the day, and determines its reward. If no slot is free, the box comes
/// after a later merge.
/// </summary>
public class CodeChestManager : GameModeService<CodeChestManager>
{
    static readonly RemoteConfigField<int[]> RefreshHours = new("promo_refresh_times", [8, 14, 18], from: 0, to: 23);
    static readonly RemoteConfigField<int> ShowFromUnitLevel = new("promo_code_min_unit_lvl", 14, from: 1);
    static readonly RemoteConfigField<ConfigRewardDefinition> Reward = new("code_box_reward", new() { RewardValue = 5 });

    /// <summary>Whether a box is due that cannot be put on the board yet.</summary>
    bool _isSpawnPending;

    public required TimerController RefreshTimer { get; init; }

    SlotController? SlotOfBox => GameMode!.SlotManager.Slots.FirstOrDefault(slot => slot.Content.OrNull() is PromoCodeBoxController);

    protected override void OnGameModeLinked()
    {
        Subscribe(RefreshTimer.SignalOnTimerStateChange, OnRefreshTimerStateChanged);
        Subscribe(GameMode!.SlotInteractionManager.SignalOnMergeUnits, OnMerge);
        OnRefreshTimerStateChanged(RefreshTimer.State);
    }

    void OnRefreshTimerStateChanged(TimerState state)
    {
        if (state != TimerState.Running) SpawnCodeChest();
    }

    /// <summary>
    /// Puts a locked box on the board. If that is not possible yet, it is tried again after each merge, and in the next run of the game.
    /// The timer for the next box starts only when this box has appeared.
    /// </summary>
    public void SpawnCodeChest() => _isSpawnPending = _isSpawnPending || !TrySpawnCodeChest();

    void OnMerge(int level) => _isSpawnPending = _isSpawnPending && !TrySpawnCodeChest();

    /// <returns>True if a new locked box was put on the board, or an earlier one is still there.</returns>
    public bool TrySpawnCodeChest()
    {
        var mode = GameMode!;
        if (!mode.IsMainGameMode || mode.Economy.LifetimeLastUnitLevelDiscovered < ShowFromUnitLevel) return false;
        if (SlotOfBox == null)
        {
            if (mode.SlotManager.GetFirstUnoccupiedSlot() is not { } slot) return false;
            mode.SlotContentManager.SpawnItemInSlot(new PromoCodeBoxSO(), slot);
        }
        RestartRefreshTimer();
        return true;
    }

    /// <summary>Starts the timer that brings the next locked box at the next fixed hour.</summary>
    public void RestartRefreshTimer() => RefreshTimer.StartTimer(TimerUtils.GetSecondsToNextHour(RefreshHours.Value));

    /// <summary>Creates the reward that the player gets for opening a locked promo-code box.</summary>
    public static IUnitorReward InstantiateReward() =>
        RewardFactory.BuildReward(Reward.Value.RewardType, Reward.Value.RewardValue, SpriteSize.RewardMajor);

    /// <summary>
    /// Accepts the code without checking it. An override that checks codes has to call one of the two callbacks with the result.
    /// </summary>
    /// <param name="code">The code from the player. Always null at present, because the game has no field for typing one.</param>
    public virtual void CheckCode(string? code, IUnitorReward reward, Action<IUnitorReward> onSuccess, Action<PromoCodeSubmitFailType> onFail) =>
        onSuccess(reward);

    /// <summary>
    /// Removes the locked box and gives the player its reward. The box is removed first, because the reward may need its slot.
    /// </summary>
    public void ClaimCode(IUnitorReward reward)
    {
        TryDespawnCodeChest();
        reward.TryClaim(showNotification: false);
    }

    public void TryDespawnCodeChest() => SlotOfBox.OrNull()?.Content.OrNull()?.RequestRemove();

    /// <param name="isCancel">Whether the player closed the offer without opening the box; null if the box was thrown away.</param>
    public static void LogResult(bool? adWatched, bool? isCancel)
    {
        double diamonds = Reward.Value.RewardType == RewardType.Diamonds ? Reward.Value.RewardValue : 0;
        UnitorGame.EventAggregator?.Trigger(new EventCodeBoxResult(adWatched, isCancel, diamonds));
    }
}
