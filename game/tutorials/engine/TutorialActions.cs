namespace Game;

/// <summary>Something that happens when a step begins or ends.</summary>
public abstract class ATutorialAction
{
    public abstract void Execute();
}

public sealed class MarkTutorialFlagCompleted : ATutorialAction
{
    public required TutorialFlag Flag { get; init; }

    public override void Execute() => AGame.Service<ITutorialsManager>()?.SetTutorialFlagCompleted(Flag, true);
}

public sealed class SetToggleState : ATutorialAction
{
    public required ATutorialSceneObjectReference Toggle { get; init; }
    public bool State { get; init; }

    public override void Execute()
    {
        if (Toggle.GetValue()?.Get<ToggleState>() is { } toggle) toggle.State = State;
    }
}
