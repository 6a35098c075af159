namespace Game;

/// <summary>A quest for a feature that the game does not have yet. No player gets it.</summary>
public abstract class AQuestToCome : AQuestDefinition
{
    public override bool IsValid() => false;

    public override bool IsViable() => false;
}

/// <summary>A quest about the prestige restart. That restart cancels all other quests, but not this one.</summary>
public abstract class APrestigeRelatedQuestDefinition : AQuestToCome;

/// <summary>A quest that is done in the town, with a button to go there.</summary>
public abstract class ATownRelatedQuestDefinition : AQuestToCome
{
    public sealed override bool HasRedirect => true;
}

public sealed class QuestResetGameProgress : APrestigeRelatedQuestDefinition;

public sealed class QuestShareNewUnitDefinition : AQuestToCome;
