namespace Game;

public enum QuestCancelSourceType { Undefined, User, Prestige, DefinitionNotValid }

/// <summary>A quest is done, and its reward can be claimed.</summary>
public sealed record EventQuestCompleted(Quest Quest) : IEvent;

/// <param name="Source">Where the player claimed it.</param>
/// <param name="IsDoubled">He got more than the reward itself.</param>
public sealed record EventQuestClaimed(Quest Quest, string Source, bool IsDoubled) : IEvent;

/// <summary>It is gone and has paid nothing.</summary>
public sealed record EventQuestCanceled(Quest Quest, QuestCancelSourceType QuestCancelSource) : IEvent;
