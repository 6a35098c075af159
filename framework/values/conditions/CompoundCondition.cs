using Newtonsoft.Json;

namespace Framework;

public enum ConditionConjunction { All, Any }

/// <summary>Asks its conditions in their order until the answer is known.</summary>
[JsonObject(MemberSerialization.OptIn), JsonTypeName("CompoundCondition")]
public sealed class CompoundCondition : ICondition
{
    [JsonProperty("operator")] public ConditionConjunction Operator { get; init; }
    [JsonProperty("conditions")] public IReadOnlyList<ICondition> Conditions { get; init; } = [];

    /// <summary>Always true for an operator that this version does not know.</summary>
    public bool Evaluate() => Operator switch
    {
        ConditionConjunction.All => Conditions.All(static condition => condition.Evaluate()),
        ConditionConjunction.Any => Conditions.Any(static condition => condition.Evaluate()),
        _ => true,
    };
}
