namespace Game;

/// <summary>
/// A gift for the player when quests are unlocked: a quest that is completed as soon as it is given, and only given once.
/// </summary>
public sealed class QuestUnlockQuests : AQuestDefinition
{
    public required TutorialFlag FlagQuestReceived { get; init; }

    public override bool SuppressQuestCompletedPopUp => true;

    public override bool IsViable() => !SaveData.AppData.IsTutorialFlagCompleted(FlagQuestReceived.Identifier);

    public override void OnActivated()
    {
        IncrementSignal.Dispatch();
        SaveData.AppData.SetTutorialFlagCompleted(FlagQuestReceived.Identifier, true);
    }
}
