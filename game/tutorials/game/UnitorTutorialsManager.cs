namespace Game;

/// <summary>Knows the first lesson, and remembers in the player's save what he has learnt.</summary>
public sealed class UnitorTutorialsManager : ATutorialsManager
{
    public UnitorTutorialStepList? IntroTutorial { get; init; }

    /// <summary>Only the main mode has one.</summary>
    public override bool IsIntroTutorialReady => GameMode.Current is { IsMainGameMode: true } && IntroTutorial?.IsReadyToStart() == true;

    public override bool TryStartIntroTutorialIfReady() => IsIntroTutorialReady && TryStartTutorialIfReady(IntroTutorial!);

    public override bool IsTutorialFlagCompleted(TutorialFlag flag) => SaveData.AppData.IsTutorialFlagCompleted(flag.Identifier);

    public override void SetTutorialFlagCompleted(TutorialFlag flag, bool completed) =>
        SaveData.AppData.SetTutorialFlagCompleted(flag.Identifier, completed);
}
