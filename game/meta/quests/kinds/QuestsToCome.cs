namespace Game.Meta.Quests.Kinds;

/// <summary>Has to do with beginning anew, so it outlives that. The game does not offer it yet, and nobody gets the quest.</summary>
public abstract class APrestigeRelatedQuestDefinition : AQuestDefinition
{
    public sealed override bool IsValid() => false;

    public sealed override bool IsViable() => false;
}

public sealed class QuestResetGameProgress : APrestigeRelatedQuestDefinition;

/// <summary>Is done in the town, and leads there. Nobody gets it before there is one to be built.</summary>
public abstract class ATownRelatedQuestDefinition : AQuestDefinition
{
    public sealed override bool HasRedirect => true;

    public sealed override bool IsValid() => false;

    public sealed override bool IsViable() => false;
}

/// <summary>Nobody gets it either: there is nowhere to show a car yet.</summary>
public sealed class QuestShareNewUnitDefinition : AQuestDefinition
{
    public override bool IsValid() => false;

    public override bool IsViable() => false;
}
