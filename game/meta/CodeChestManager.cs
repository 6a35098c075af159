namespace Game;

/// <summary>Why a code opens nothing.</summary>
public enum PromoCodeSubmitFailType { WrongCode, CodeAlreadyUsed }

/// <summary>
/// Leaves a locked box on the board of the main mode at fixed hours of the day, and knows what is in it. A box that finds no place comes
/// with a later merge.
/// </summary>
public class CodeChestManager : GameModeService<CodeChestManager>
{
    static readonly RemoteConfigField<int[]> RefreshHours = new("promo_refresh_times", [8, 14, 18], from: 0, to: 23);
    static readonly RemoteConfigField<int> ShowFromUnitLevel = new("promo_code_min_unit_lvl", 14, from: 1);
    static readonly RemoteConfigField<ConfigRewardDefinition> Reward = new("code_box_reward", new() { RewardValue = 5 });

    /// <summary>A box is due, but cannot come yet.</summary>
    bool _isSpawnPending;

    public required TimerController RefreshTimer { get; init; }

    SlotController? PlaceOfBox => GameMode!.SlotManager.Slots.FirstOrDefault(slot => slot.Content.OrNull() is PromoCodeBoxController);

    protected override void OnGameModeLinked()
    {
        Subscribe(RefreshTimer.SignalOnTimerStateChange, OnRefreshTimerStateChanged);
        if (_isSpawnPending) Subscribe(GameMode!.SlotInteractionManager.SignalOnMergeUnits, OnMerge);
        OnRefreshTimerStateChanged(RefreshTimer.State);
    }

    void OnRefreshTimerStateChanged(TimerState state)
    {
        if (state != TimerState.Running) SpawnCodeChest();
    }

    /// <summary>Now or with a later merge. Until then the timer stands still, so that a game that ends before brings the box at its next start.</summary>
    public void SpawnCodeChest()
    {
        if (_isSpawnPending || TrySpawnCodeChest()) return;
        _isSpawnPending = true;
        Subscribe(GameMode!.SlotInteractionManager.SignalOnMergeUnits, OnMerge);
    }

    void OnMerge(int level)
    {
        if (!TrySpawnCodeChest()) return;
        _isSpawnPending = false;
        Unsubscribe(GameMode!.SlotInteractionManager.SignalOnMergeUnits, OnMerge);
    }

    /// <returns>False while there can be none. One that still lies there is enough.</returns>
    public bool TrySpawnCodeChest()
    {
        var mode = GameMode!;
        if (!mode.IsMainGameMode || mode.Economy.LifetimeLastUnitLevelDiscovered < ShowFromUnitLevel) return false;
        if (PlaceOfBox == null)
        {
            if (mode.SlotManager.GetFirstUnoccupiedSlot() is not { } slot) return false;
            mode.SlotContentManager.SpawnItemInSlot(new PromoCodeBoxSO(), slot);
        }
        RestartRefreshTimer();
        return true;
    }

    /// <summary>The next box comes at the next fixed hour.</summary>
    public void RestartRefreshTimer() => RefreshTimer.StartTimer(TimerUtils.GetSecondsToNextHour(RefreshHours.Value));

    /// <summary>What is in the box.</summary>
    public static IUnitorReward InstantiateReward() =>
        RewardFactory.BuildReward(Reward.Value.RewardType, Reward.Value.RewardValue, SpriteSize.RewardMajor);

    /// <summary>Every code is right here. Who asks somebody else calls one of the two when he knows.</summary>
    /// <param name="code">None when the player did not have to write it.</param>
    public virtual void CheckCode(string? code, IUnitorReward reward, Action<IUnitorReward> onSuccess, Action<PromoCodeSubmitFailType> onFail) =>
        onSuccess(reward);

    /// <summary>Gives the player what is in the box, which leaves first: the present may need its place.</summary>
    public void ClaimCode(IUnitorReward reward)
    {
        TryDespawnCodeChest();
        reward.TryClaim(showNotification: false);
    }

    public void TryDespawnCodeChest() => PlaceOfBox.OrNull()?.Content.OrNull()?.RequestRemove();

    /// <param name="isCancel">None when the box was thrown away.</param>
    public static void LogResult(bool? adWatched, bool? isCancel)
    {
        double diamonds = Reward.Value.RewardType == RewardType.Diamonds ? Reward.Value.RewardValue : 0;
        UnitorGame.EventAggregator?.Trigger(new EventCodeBoxResult(adWatched, isCancel, diamonds));
    }
}
