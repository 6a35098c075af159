using Newtonsoft.Json;

namespace Framework;

public enum ConditionConjunction { All, Any }

/// <summary>Asks its conditions in their order until the answer is known.</summary>
[JsonObject(MemberSerialization.OptIn), JsonTypeName("CompoundCondition")]
public sealed class CompoundCondition : ICondition
{
    [JsonProperty("operator")] public ConditionConjunction Operator { get; init; }
    [JsonProperty("conditions")] public IReadOnlyList<ICondition> Conditions { get; init; } = [];

    public bool Evaluate() => Operator == ConditionConjunction.Any
        ? Conditions.Any(static condition => condition.Evaluate())
        : Conditions.All(static condition => condition.Evaluate());
}
