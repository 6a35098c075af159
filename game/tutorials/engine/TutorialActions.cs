/*
 * Small effects for tutorial steps, which look up their service or object only on execution and do
 * nothing if it is missing.
 */
namespace Game;

/// <summary>An action that runs when a tutorial step begins or ends.</summary>
public abstract class ATutorialAction
{
    public abstract void Execute();
}

public sealed class MarkTutorialFlagCompleted : ATutorialAction
{
    public required TutorialFlag Flag { get; init; }

    public override void Execute()
    {
        // An asset named "TutorialFlag" yields an empty Identifier, which is no usable key, so it
        // is skipped.
        if (Flag.Identifier.Length > 0) AGame.Service<ITutorialsManager>()?.SetTutorialFlagCompleted(Flag, true);
    }
}

public sealed class SetToggleState : ATutorialAction
{
    public required ATutorialSceneObjectReference ToggleID { get; init; }
    public bool State { get; init; }

    public override void Execute()
    {
        if (ToggleID.GetValue()?.Get<ToggleState>() is { } toggle) toggle.State = State;
    }
}
