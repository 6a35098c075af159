namespace Game.Meta.Quests.Kinds;

/// <summary>Has to do with beginning anew, so it outlives that. The game does not offer it yet, and nobody gets the quest.</summary>
public abstract class APrestigeRelatedQuestDefinition : AQuestDefinition
{
    public sealed override bool IsValid() => false;

    public sealed override bool IsViable() => false;
}

public sealed class QuestResetGameProgress : APrestigeRelatedQuestDefinition;
