namespace Game;

/// <summary>A task that the player has: it counts what he does, and pays when he claims it. After its end it answers nothing any more.</summary>
public sealed class Quest(QuestStateSO state)
{
    public static readonly RemoteConfigField<float> QuestCoinRewardMultiplier = new("quest_coin_reward_multiplier", 1, from: float.Epsilon);

    /// <summary>How many times the reward a video brings.</summary>
    public static readonly RemoteConfigField<int> VideoMultiplier = new("quest_reward_video_multiplier", 2, from: 1);

    static readonly RemoteFlag AllowQuestCoinRewardRefresh = new("allow_quest_coin_reward_refresh", true);

    readonly Subscriptions _hearing = new();
    bool _hasEnded;

    public AQuestDefinition Definition { get; } = state.QuestType!;
    public QuestStateSO State { get; } = state;

    /// <summary>It has counted, or brings something else.</summary>
    public Signal SignalStateChanged { get; } = new();

    public int CurrentCount => State.CurrentCount;
    public int RequiredCount => Definition.RequiredCount;

    /// <summary>From 0 to 1.</summary>
    public float CurrentProgress => (float)CurrentCount / RequiredCount;
    public bool IsClaimable => CurrentCount >= RequiredCount && !_hasEnded;

    /// <summary>A better unit raises what some minutes bring.</summary>
    public bool IsRewardDependantOnMaxUnitLevel => AllowQuestCoinRewardRefresh && Definition.CompletionReward.IsTimeSkip;

    /// <param name="isNew">The player gets it now; else he had it already.</param>
    /// <returns>False when there is no such task; then it has ended.</returns>
    public bool Initialize(bool isNew)
    {
        Definition.Initialize();
        if (!IsClaimable) _hearing.Add(Definition.IncrementSignal, OnIncrement);
        if (!Definition.IsValid())
        {
            Cancel(QuestCancelSourceType.DefinitionNotValid);
            return false;
        }
        if (isNew) Definition.OnActivated();
        if (IsRewardDependantOnMaxUnitLevel) _hearing.Add(Event.Of<EventNewUnitLevelDiscovered>(), RefreshRewardOnNewUnitDiscovered);
        return true;
    }

    void OnIncrement()
    {
        if (IsClaimable) return;
        State.CurrentCount++;
        if (IsClaimable) OnCompleted();
        SignalStateChanged.Dispatch();
    }

    void OnCompleted()
    {
        (State.Seen, State.TimeCompleted) = (false, Engagement.Time);
        _hearing.Remove(Definition.IncrementSignal, OnIncrement);
        UnitorGame.EventAggregator?.Trigger(new EventQuestCompleted(this));
    }

    /// <param name="multiplier">How many times the reward.</param>
    /// <param name="source">Where the player does it, for the statistics.</param>
    public void Claim(int multiplier, string source)
    {
        if (!IsClaimable) return;
        double factor = (1 + GameMode.Current!.Economy.PrestigeQuestBonusUpgrade) * Math.Max(1, multiplier);
        Currency.Instance!.AddCurrency(factor * GetCompletionReward(), save: true); // in the frame in which the quest leaves its file
        Terminate();
        UnitorGame.EventAggregator?.Trigger(new EventQuestClaimed(this, source, IsDoubled: multiplier > 1));
    }

    public void Cancel(QuestCancelSourceType source)
    {
        if (_hasEnded) return;
        Terminate();
        UnitorGame.EventAggregator?.Trigger(new EventQuestCanceled(this, source));
    }

    /// <summary>Fixed when somebody first asks.</summary>
    public CurrencyAmount GetCompletionReward() => State.CompletionReward ?? RefreshCompletionReward();

    /// <summary>What it would bring if it were given now. That holds from then on.</summary>
    public CurrencyAmount RefreshCompletionReward()
    {
        var reward = Definition.CompletionReward.GetValue();
        State.CompletionReward = reward;
        return reward;
    }

    void RefreshRewardOnNewUnitDiscovered(EventNewUnitLevelDiscovered e)
    {
        RefreshCompletionReward();
        SignalStateChanged.Dispatch();
    }

    /// <summary>It stops to listen. Its state stays in the file.</summary>
    public void Terminate()
    {
        _hasEnded = true;
        _hearing.EndAll();
        Definition.Terminate();
    }
}
