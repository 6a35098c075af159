using Newtonsoft.Json;

namespace Game;

/// <summary>One quest, as the file knows it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestStateSO
{
    [JsonProperty("val")] int _currentCount;
    [JsonProperty("new")] bool _isNew = true;
    [JsonProperty("rew")] CurrencyAmount? _completionReward;
    [JsonProperty("seen")] bool _seen;

    /// <summary>None when this version does not know it any more.</summary>
    [JsonProperty("q")] public AQuestDefinition? QuestType { get; init; }

    public Signal SignalRequestSave { get; } = new();

    public int CurrentCount { get => _currentCount; set => Set(ref _currentCount, value); }

    /// <summary>The player has not seen it in the window yet.</summary>
    public bool IsNew { get => _isNew; set => Set(ref _isNew, value); }

    /// <summary>None before somebody asks for it.</summary>
    public CurrencyAmount? CompletionReward { get => _completionReward; set => Set(ref _completionReward, value); }

    /// <summary>The player has seen in the window how far it is, or that it is done.</summary>
    public bool Seen { get => _seen; set => Set(ref _seen, value); }

    /// <summary>In seconds that the player had played by then; none for whom nobody counts them.</summary>
    [JsonProperty("recv")] public long? ReceivedAt { get; init; }
    [JsonProperty("done")] public long? CompletedAt { get; set; }

    void Set<T>(ref T member, T value)
    {
        if (EqualityComparer<T>.Default.Equals(member, value)) return;
        member = value;
        SignalRequestSave.Dispatch();
    }
}
