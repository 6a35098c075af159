/*
 * Tests a bool from the subclass against a rule that is read from JSON.
 */
using Newtonsoft.Json;

namespace Framework;

public enum BoolActivationRule { IsTrue, IsFalse }

[JsonObject(MemberSerialization.OptIn)]
public abstract class ABoolCondition : ICondition
{
    [JsonProperty("activationRule")] public BoolActivationRule ActivationRule { get; init; }

    protected abstract bool GetValue();

    /// <summary>
    /// Under IsFalse, a value of false gives false == false, so the condition is true.
    /// </summary>
    public bool Evaluate() => GetValue() == (ActivationRule == BoolActivationRule.IsTrue);
}
