namespace Framework;

/// <summary>Sets a toggle to the result of a condition each time the view is shown.</summary>
public sealed class ToggleByCondition : AViewBehaviour
{
    public required AToggleableBehaviour Toggle { get; init; }
    public required ICondition Condition { get; init; }

    protected override void OnShow() => Toggle.State = Condition.Evaluate();
}
