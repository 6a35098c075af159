/*
 * Is true when the subclass's string equals the configured one, case-sensitively; two nulls also
 * match.
 */
using Newtonsoft.Json;

namespace Framework;

[JsonObject(MemberSerialization.OptIn)]
public abstract class AStringCondition : ICondition
{
    [JsonProperty] public string? ActivationVal { get; init; }

    protected abstract string? GetValue();

    public bool Evaluate() => GetValue() == ActivationVal;
}
