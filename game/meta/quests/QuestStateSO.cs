using Newtonsoft.Json;

namespace Game;

/// <summary>The saved state of one quest.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestStateSO
{
    /// <summary>The type of the quest; null if this version of the game no longer has it.</summary>
    [JsonProperty("q")] public AQuestDefinition? QuestType { get; init; }

    public Signal SignalRequestSave { get; } = new();

    [field: JsonProperty("val")] public int CurrentCount { get; set => Set(ref field, value); }

    /// <summary>Whether the quest is marked as new, until the player sees it in the quest window.</summary>
    [field: JsonProperty("new")] public bool IsNew { get; set => Set(ref field, value); } = true;

    /// <summary>The reward of the quest; null until it is needed for the first time.</summary>
    [field: JsonProperty("rew")] public CurrencyAmount? CompletionReward { get; set => Set(ref field, value); }

    /// <summary>Whether the player has seen the quest in the quest window. Reset when the quest is completed.</summary>
    [field: JsonProperty("seen")] public bool Seen { get; set => Set(ref field, value); }

    /// <summary>The player's total playing time when the quest was received, in seconds; null if the playing time is not counted.</summary>
    [field: JsonProperty("t_rec")] public long? TimeReceived { get; set => Set(ref field, value); }
    [field: JsonProperty("t_com")] public long? TimeCompleted { get; set => Set(ref field, value); }

    // Older saves have TimeReceived and TimeCompleted under these names.
    [JsonProperty("recv")] internal long? OldTimeReceived { set => TimeReceived = value; }
    [JsonProperty("done")] internal long? OldTimeCompleted { set => TimeCompleted = value; }

    void Set<T>(ref T member, T value)
    {
        if (EqualityComparer<T>.Default.Equals(member, value)) return;
        member = value;
        SignalRequestSave.Dispatch();
    }
}
