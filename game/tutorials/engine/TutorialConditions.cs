namespace Game;

public sealed class IsTutorialFlagCompleted : ABoolCondition
{
    public required TutorialFlag Flag { get; init; }

    protected override bool GetValue() => AGame.Service<ITutorialsManager>()?.IsTutorialFlagCompleted(Flag) == true;
}

/// <summary>Compares a number from anywhere.</summary>
public sealed class TutorialCondition : AIntCondition
{
    /// <summary>The number that is looked at; 0 without one.</summary>
    public AIntReference? SourceVal { get; init; }

    protected override bool TryGetValue(out int value)
    {
        value = SourceVal?.GetValue() ?? 0;
        return true;
    }
}

public abstract class AIntReference
{
    public abstract int GetValue();
}

/// <summary>A remote switch: 1 while it is on, 0 while it is off or not known yet.</summary>
public sealed class RemoteConfigTutorialCondition(string remoteConfigId) : AIntReference
{
    readonly RemoteFlag _flag = new(remoteConfigId, false);

    public override int GetValue() => _flag ? 1 : 0;
}
