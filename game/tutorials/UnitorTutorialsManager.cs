using Framework.Core.Services;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Saves;
using Game.Tutorials.Engine;

namespace Game.Tutorials;

/// <summary>Leads a new player through his first steps, and remembers what he has learnt.</summary>
public sealed class UnitorTutorialsManager : AServiceManager<ITutorialsManager>, ITutorialsManager
{
    SceneObject? _tutorialInstance;

    /// <summary>Runs until it destroys itself. Without one no tutorial begins.</summary>
    public Template? TutorialTemplate { private get; init; }

    public bool IsTutorialActive => _tutorialInstance != null;

    /// <summary>One at a time, and only in the main mode.</summary>
    public bool TryStartIntroTutorialIfReady()
    {
        if (TutorialTemplate == null || IsTutorialActive || GameMode.Current is not { IsMainGameMode: true }) return false;
        _tutorialInstance = TutorialTemplate.CopyObject(UnitorGame.WindowMgr!.TopUI);
        return true;
    }

    public bool IsTutorialFlagCompleted(TutorialFlag flag) => SaveData.AppData.IsTutorialFlagCompleted(flag.Identifier);

    public void SetTutorialFlagCompleted(TutorialFlag flag, bool completed) =>
        SaveData.AppData.SetTutorialFlagCompleted(flag.Identifier, completed);
}
