namespace Game;

/// <summary>Starts a lesson from where it is about.</summary>
public abstract class ATutorialStartTrigger : ATutorialReferencesAssigner
{
    public required ATutorialStepList TutorialPreset { get; init; }

    public virtual void TryStartTutorial()
    {
        if (!TutorialPreset.IsReadyToStart()) return;
        AssignReferences();
        AGame.Service<ITutorialsManager>()?.TryStartTutorialIfReady(TutorialPreset);
    }
}

/// <summary>When its view is shown.</summary>
public sealed class TriggerTutorialOnShow : ATutorialStartTrigger
{
    protected override void OnShow() => this.InvokeNextFrame(TryStartTutorial);
}
