using Newtonsoft.Json;

namespace Game;

/// <summary>One quest, as the file knows it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class QuestStateSO
{
    /// <summary>None when this version does not know it any more.</summary>
    [JsonProperty("q")] public AQuestDefinition? QuestType { get; init; }

    public Signal SignalRequestSave { get; } = new();

    [field: JsonProperty("val")] public int CurrentCount { get; set => Set(ref field, value); }

    /// <summary>The player has not seen it in the window yet.</summary>
    [field: JsonProperty("new")] public bool IsNew { get; set => Set(ref field, value); } = true;

    /// <summary>What the quest brings; none before somebody asks for it.</summary>
    [field: JsonProperty("rew")] public CurrencyAmount? CompletionReward { get; set => Set(ref field, value); }

    /// <summary>The player has seen in the window how far it is, or that it is done.</summary>
    [field: JsonProperty("seen")] public bool Seen { get; set => Set(ref field, value); }

    /// <summary>In seconds that the player had played by then; none for whom nobody counts them.</summary>
    [field: JsonProperty("t_rec")] public long? TimeReceived { get; set => Set(ref field, value); }
    [field: JsonProperty("t_com")] public long? TimeCompleted { get; set => Set(ref field, value); }

    // The same in older saves.
    [JsonProperty("recv")] internal long? OldTimeReceived { set => TimeReceived = value; }
    [JsonProperty("done")] internal long? OldTimeCompleted { set => TimeCompleted = value; }

    void Set<T>(ref T member, T value)
    {
        if (EqualityComparer<T>.Default.Equals(member, value)) return;
        member = value;
        SignalRequestSave.Dispatch();
    }
}
