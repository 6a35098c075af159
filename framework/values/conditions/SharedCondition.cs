/*
 * Forwards evaluation to a condition held in a shared data asset.
 */
namespace Framework;

/// <summary>A condition that several assets can refer to.</summary>
public sealed class SharedConditionSO : DataAsset
{
    public ICondition? Condition { get; init; }
}

public sealed class SharedCondition : ICondition
{
    public SharedConditionSO? ConditionSO { get; init; }

    public bool Evaluate()
    {
        // Does not match if either the asset or its condition is null, so both cases evaluate to
        // false.
        if (ConditionSO?.Condition is { } condition) return condition.Evaluate();
        GameLog.Error("Condition missing!");
        return false;
    }
}
