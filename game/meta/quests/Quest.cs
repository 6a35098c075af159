using System.Numerics;

namespace Game;

/// <summary>
/// A quest that the player has. Counts the progress, and pays the reward when the player claims it. A quest that has ended can be neither
/// claimed nor cancelled.
/// </summary>
public sealed class Quest(QuestStateSO state)
{
    public static readonly RemoteConfigField<float> QuestCoinRewardMultiplier = new("quest_coin_reward_multiplier", 1, from: float.Epsilon);

    /// <summary>The factor by which a video multiplies the reward of a quest.</summary>
    public static readonly RemoteConfigField<int> VideoMultiplier = new("quest_reward_video_multiplier", 2, from: 1);

    static readonly RemoteFlag AllowQuestCoinRewardRefresh = new("allow_quest_coin_reward_refresh", true);

    readonly Subscriptions _subscriptions = new();
    bool _hasEnded;

    public AQuestDefinition Definition { get; } = state.QuestType!;
    public QuestStateSO State { get; } = state;

    /// <summary>Dispatched when the progress or the reward of the quest has changed.</summary>
    public Signal SignalStateChanged { get; } = new();

    public int CurrentCount => State.CurrentCount;
    public int RequiredCount => Definition.RequiredCount;

    /// <summary>How much of the quest is done, from 0 to 1.</summary>
    public float CurrentProgress => (float)CurrentCount / RequiredCount;
    public bool IsClaimable => CurrentCount >= RequiredCount && !_hasEnded;

    /// <summary>Whether the reward changes when the player discovers a better unit, because it depends on the player's earnings.</summary>
    public bool IsRewardDependantOnMaxUnitLevel => AllowQuestCoinRewardRefresh && Definition.CompletionReward.IsTimeSkip;

    /// <param name="isNew">Whether the player has just got the quest; false if it was loaded from a save.</param>
    /// <returns>False if the quest is not possible in the game. Then it has been cancelled.</returns>
    public bool Initialize(bool isNew)
    {
        Definition.Initialize();
        if (!IsClaimable) _subscriptions.Add(Definition.IncrementSignal, OnIncrement);
        if (!Definition.IsValid())
        {
            Cancel(QuestCancelSourceType.DefinitionNotValid);
            return false;
        }
        if (isNew) Definition.OnActivated();
        if (IsRewardDependantOnMaxUnitLevel) _subscriptions.Add(Event.Of<EventNewUnitLevelDiscovered>(), RefreshRewardOnNewUnitDiscovered);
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
        State.Seen = false;
        State.TimeCompleted = Engagement.Time;
        _subscriptions.Remove(Definition.IncrementSignal, OnIncrement);
        UnitorGame.EventAggregator?.Trigger(new EventQuestCompleted(this));
    }

    /// <param name="multiplier">The factor for the reward.</param>
    /// <param name="source">The part of the game in which the player claims the reward, for the analytics.</param>
    /// <param name="position">The position from which the reward flies to its counter; by default, the pop-up that announces it.</param>
    public void Claim(int multiplier, string source, Vector3 position = default)
    {
        if (!IsClaimable) return;
        double factor = (1 + GameMode.Current!.Economy.PrestigeQuestBonusUpgrade) * Math.Max(1, multiplier);
        Currency.Instance!.AddCurrency(factor * GetCompletionReward(), position, save: true); // the payment is saved in the same frame as the removal of the quest
        Terminate();
        UnitorGame.EventAggregator?.Trigger(new EventQuestClaimed(this, source, IsDoubled: multiplier > 1));
    }

    public void Cancel(QuestCancelSourceType source)
    {
        if (_hasEnded) return;
        Terminate();
        UnitorGame.EventAggregator?.Trigger(new EventQuestCanceled(this, source));
    }

    /// <summary>Returns the reward of the quest. It is calculated at the first call and then stored.</summary>
    public CurrencyAmount GetCompletionReward() => State.CompletionReward ?? RefreshCompletionReward();

    /// <summary>Calculates the reward of the quest anew, and stores it.</summary>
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

    /// <summary>Stops counting the progress of the quest. Its saved state is not removed.</summary>
    public void Terminate()
    {
        _hasEnded = true;
        _subscriptions.EndAll();
        Definition.Terminate();
    }
}
