namespace Game;

/// <summary>Starts the intro tutorial, and stores in the save file which tutorials the player has completed.</summary>
public sealed class UnitorTutorialsManager : ATutorialsManager
{
    public UnitorTutorialStepList? IntroTutorial { get; init; }

    /// <summary>Whether the start conditions of the intro tutorial are met. Always false outside the main mode.</summary>
    public override bool IsIntroTutorialReady => GameMode.Current is { IsMainGameMode: true } && IntroTutorial?.IsReadyToStart() == true;

    public override bool TryStartIntroTutorialIfReady() => IsIntroTutorialReady && TryStartTutorialIfReady(IntroTutorial!);

    public override bool IsTutorialFlagCompleted(TutorialFlag flag) => SaveData.AppData.IsTutorialFlagCompleted(flag.Identifier);

    public override void SetTutorialFlagCompleted(TutorialFlag flag, bool completed) =>
        SaveData.AppData.SetTutorialFlagCompleted(flag.Identifier, completed);
}
