namespace Game;

public enum QuestCancelSourceType { Undefined, User, Prestige, DefinitionNotValid }

/// <summary>Dispatched when a quest is done and its reward can be claimed.</summary>
public sealed record EventQuestCompleted(Quest Quest) : IEvent;

/// <param name="Source">The part of the game in which the player claimed the reward.</param>
/// <param name="IsDoubled">Whether the reward was multiplied.</param>
public sealed record EventQuestClaimed(Quest Quest, string Source, bool IsDoubled) : IEvent;

/// <summary>Dispatched when a quest was cancelled, so that its reward is not paid.</summary>
public sealed record EventQuestCanceled(Quest Quest, QuestCancelSourceType QuestCancelSource) : IEvent;
