using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework;

public enum ComparisonActivationRule { GreaterOrEqualsTo, GreaterThan, EqualsTo, LessOrEqualsTo, LessThan }

public static class ComparisonActivationRules
{
    /// <param name="difference">The result of <c>CompareTo</c>: below 0 if the tested value is smaller than the required value, above 0 if
    /// it is larger.</param>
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

    /// <returns>False if there is no value to compare, for example because it is not loaded yet. The condition is then false, whatever its
    /// rule.</returns>
    protected abstract bool TryGetValue([NotNullWhen(true)] out T? value);

    public bool Evaluate() => TryGetValue(out var value) && Evaluate(value);

    /// <summary>Whether the condition would be true for this value.</summary>
    public bool Evaluate(T value) => ActivationRule.IsMetBy(value.CompareTo(ActivationValue));
}

public abstract class AConstComparingCondition<T> : AComparingCondition<T> where T : IComparable<T>
{
    [JsonProperty("activationVal")] public T ActivationVal { get; init; } = default!;

    protected override T ActivationValue => ActivationVal;
}

public abstract class AIntCondition : AConstComparingCondition<int>;
