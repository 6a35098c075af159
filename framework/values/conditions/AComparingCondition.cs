using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework;

public enum ComparisonActivationRule { GreaterOrEqualsTo, GreaterThan, EqualsTo, LessOrEqualsTo, LessThan }

public static class ComparisonActivationRules
{
    /// <param name="difference">Below 0 for a value that is too small.</param>
    public static bool IsMetBy(this ComparisonActivationRule rule, int difference) => rule switch
    {
        ComparisonActivationRule.GreaterOrEqualsTo => difference >= 0,
        ComparisonActivationRule.GreaterThan => difference > 0,
        ComparisonActivationRule.EqualsTo => difference == 0,
        ComparisonActivationRule.LessOrEqualsTo => difference <= 0,
        ComparisonActivationRule.LessThan => difference < 0,
        _ => throw new ArgumentOutOfRangeException(nameof(rule), rule, null),
    };
}

[JsonObject(MemberSerialization.OptIn)]
public abstract class AComparingCondition<T> : ICondition where T : IComparable<T>
{
    [JsonProperty("activationRule")] public ComparisonActivationRule ActivationRule { get; init; }

    protected abstract T ActivationValue { get; }

    /// <returns>False while there is no value. Then the condition does not hold, whatever its rule.</returns>
    protected abstract bool TryGetValue([NotNullWhen(true)] out T? value);

    public bool Evaluate() => TryGetValue(out var value) && Evaluate(value);

    /// <summary>Whether it would hold for that value.</summary>
    public bool Evaluate(T value) => ActivationRule.IsMetBy(value.CompareTo(ActivationValue));
}

public abstract class AConstComparingCondition<T> : AComparingCondition<T> where T : IComparable<T>
{
    [JsonProperty("activationVal")] public T ActivationVal { get; init; } = default!;

    protected override T ActivationValue => ActivationVal;
}

public abstract class AIntCondition : AConstComparingCondition<int>;
