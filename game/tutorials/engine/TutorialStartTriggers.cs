namespace Game;

/// <summary>Starts a tutorial, and before that assigns the objects to which its steps refer.</summary>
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

/// <summary>Starts a tutorial one frame after the screen or window with this component is shown.</summary>
public sealed class TriggerTutorialOnShow : ATutorialStartTrigger
{
    protected override void OnShow() => this.InvokeNextFrame(TryStartTutorial);
}
