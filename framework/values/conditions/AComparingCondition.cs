using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework.Values.Conditions;

public enum ComparisonActivationRule { GreaterOrEqualsTo, GreaterThan, EqualsTo, LessOrEqualsTo, LessThan }

[JsonObject(MemberSerialization.OptIn)]
public abstract class AComparingCondition<T> : ICondition where T : IComparable<T>
{
    [JsonProperty("activationRule")] public ComparisonActivationRule ActivationRule { get; init; }

    protected abstract T ActivationValue { get; }

    /// <returns>False while there is no value. Then the condition does not hold, whatever its rule.</returns>
    protected abstract bool TryGetValue([NotNullWhen(true)] out T? value);

    public bool Evaluate()
    {
        if (!TryGetValue(out var value)) return false;
        int difference = value.CompareTo(ActivationValue);
        return ActivationRule switch
        {
            ComparisonActivationRule.GreaterOrEqualsTo => difference >= 0,
            ComparisonActivationRule.GreaterThan => difference > 0,
            ComparisonActivationRule.EqualsTo => difference == 0,
            ComparisonActivationRule.LessOrEqualsTo => difference <= 0,
            ComparisonActivationRule.LessThan => difference < 0,
            _ => throw new ArgumentOutOfRangeException(nameof(ActivationRule), ActivationRule, null),
        };
    }
}

public abstract class AConstComparingCondition<T> : AComparingCondition<T> where T : IComparable<T>
{
    [JsonProperty("activationVal")] public T ActivationVal { get; init; } = default!;

    protected override T ActivationValue => ActivationVal;
}

public abstract class AIntCondition : AConstComparingCondition<int>;
