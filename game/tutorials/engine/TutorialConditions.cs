namespace Game;

public sealed class IsTutorialFlagCompleted : ABoolCondition
{
    public required TutorialFlag Flag { get; init; }

    protected override bool GetValue() => Flag.Identifier.Length > 0 && AGame.Service<ITutorialsManager>()?.IsTutorialFlagCompleted(Flag) == true;
}

/// <summary>Compares the value of an <see cref="AIntReference"/> with a constant.</summary>
public sealed class TutorialCondition : AIntCondition
{
    /// <summary>The value that the condition checks. Null counts as 0.</summary>
    public AIntReference? SourceVal { get; init; }

    protected override bool TryGetValue(out int value)
    {
        value = SourceVal?.GetValue() ?? 0;
        return true;
    }

    /// <summary>Returns whether this condition is met by the value 0 instead of the value 1.</summary>
    /// <exception cref="ArgumentException">The condition is met by both values or by neither.</exception>
    public bool GetPassingBool()
    {
        bool holdsWhenOff = Evaluate(0);
        if (holdsWhenOff == Evaluate(1))
            throw new ArgumentException($"condition {SourceVal?.GetType().Name ?? "NULL"} always passes, will be skipped");
        return holdsWhenOff;
    }
}

public abstract class AIntReference
{
    public abstract int GetValue();
}

/// <summary>The value of a flag in the remote configuration: 1 if it is on, 0 if it is off or not loaded yet.</summary>
public sealed class RemoteConfigTutorialCondition(string remoteConfigId) : AIntReference
{
    readonly RemoteFlag _flag = new(remoteConfigId, false);

    public override int GetValue() => _flag ? 1 : 0;
}
