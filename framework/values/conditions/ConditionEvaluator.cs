namespace Framework;

public delegate bool EvaluateCondition();

/// <summary>
/// Evaluates <see cref="Condition"/> and additional conditions that are registered temporarily. The result is true if all of them are true.
/// <see cref="DefaultValue"/> replaces a missing <see cref="Condition"/>, and is the result if a condition throws an exception.
/// </summary>
public sealed class ConditionEvaluator
{
    readonly List<EvaluateCondition> _temporaryConditions = [];

    public bool DefaultValue { get; init; }
    public ICondition? Condition { get; init; }

    public void RegisterCondition(EvaluateCondition condition) => _temporaryConditions.Add(condition);

    public void UnregisterCondition(EvaluateCondition condition) => _temporaryConditions.Remove(condition);

    public bool Evaluate()
    {
        bool holds = false;
        var error = SafeCall.Catch(() =>
            holds = _temporaryConditions.TrueForAll(static condition => condition()) && (Condition?.Evaluate() ?? DefaultValue));
        if (error == null) return holds;
        GameLog.Error("Evaluation of condition failed, returning default value!");
        GameLog.Error(error.ToString());
        return DefaultValue;
    }
}
