using Newtonsoft.Json;

namespace Framework;

public enum ConditionConjunction { All, Any }

/// <summary>Combines conditions with AND or OR. Stops evaluating them as soon as the result is certain.</summary>
[JsonObject(MemberSerialization.OptIn), JsonTypeName("CompoundCondition")]
public sealed class CompoundCondition : ICondition
{
    [JsonProperty("operator")] public ConditionConjunction Operator { get; init; }
    [JsonProperty("conditions")] public IReadOnlyList<ICondition> Conditions { get; init; } = [];

    /// <summary>Evaluates the conditions. The result is true if this version of the game does not know the operator.</summary>
    public bool Evaluate() => Operator switch
    {
        ConditionConjunction.All => Conditions.All(static condition => condition.Evaluate()),
        ConditionConjunction.Any => Conditions.Any(static condition => condition.Evaluate()),
        _ => true,
    };
}
