namespace Game;

/// <summary>For something that the game does not offer yet. Nobody gets the quest before.</summary>
public abstract class AQuestToCome : AQuestDefinition
{
    public override bool IsValid() => false;

    public override bool IsViable() => false;
}

/// <summary>Has to do with beginning anew, so it outlives that.</summary>
public abstract class APrestigeRelatedQuestDefinition : AQuestToCome;

/// <summary>Is done in the town, and leads there.</summary>
public abstract class ATownRelatedQuestDefinition : AQuestToCome
{
    public sealed override bool HasRedirect => true;
}

public sealed class QuestResetGameProgress : APrestigeRelatedQuestDefinition;

public sealed class QuestShareNewUnitDefinition : AQuestToCome;
