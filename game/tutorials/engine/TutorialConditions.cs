namespace Game;

public sealed class IsTutorialFlagCompleted : ABoolCondition
{
    public required TutorialFlag Flag { get; init; }

    protected override bool GetValue() => Flag.Identifier.Length > 0 && AGame.Service<ITutorialsManager>()?.IsTutorialFlagCompleted(Flag) == true;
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

    /// <summary>For a switch, which is 0 or 1.</summary>
    /// <returns>False when it has to be on.</returns>
    /// <exception cref="ArgumentException">It makes no difference.</exception>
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

/// <summary>A remote switch: 1 while it is on, 0 while it is off or not known yet.</summary>
public sealed class RemoteConfigTutorialCondition(string remoteConfigId) : AIntReference
{
    readonly RemoteFlag _flag = new(remoteConfigId, false);

    public override int GetValue() => _flag ? 1 : 0;
}
