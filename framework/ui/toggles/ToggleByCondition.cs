namespace Framework;

/// <summary>Sets a toggle by a condition each time its view is shown.</summary>
public sealed class ToggleByCondition : AViewBehaviour
{
    public required AToggleableBehaviour Toggle { get; init; }
    public required ICondition Condition { get; init; }

    protected override void OnShow() => Toggle.State = Condition.Evaluate();
}
