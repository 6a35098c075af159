using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Framework;

/// <summary>A requirement for unlocking something. Once met, it stays met.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ARequirement : ICondition, IUnlockable
{
    /// <summary>Whether the requirement was met at the last check.</summary>
    public bool Unlocked { get; private set; }

    public bool CheckUnlocked(bool deepCheck = false) => Unlocked = Unlocked || IsMet();

    bool ICondition.Evaluate() => CheckUnlocked();

    /// <summary>Returns the progress towards meeting the requirement, from 0 to 1.</summary>
    public float GetUnlockedRatio() => Unlocked ? 1 : (float)Math.Clamp(GetProgress(), 0, 1);

    /// <summary>Returns the goal of the requirement, as a text for the player: the 5 in "3/5".</summary>
    public abstract string GetActivationDisplayValue();

    /// <summary>Returns the part of the goal that is already reached, as a text for the player: the 3 in "3/5".</summary>
    public abstract string GetCurrentDisplayValue();

    protected abstract bool IsMet();

    protected abstract double GetProgress();
}

/// <summary>A requirement for the value of a bool. <see cref="ActivationRule"/> selects whether the bool has to be true or false.</summary>
public abstract class ABoolRequirement : ARequirement
{
    [JsonProperty] public BoolActivationRule ActivationRule { get; init; }

    protected abstract bool SourceValue { get; }

    protected override bool IsMet() => ActivationRule switch
    {
        BoolActivationRule.IsTrue => SourceValue,
        BoolActivationRule.IsFalse => !SourceValue,
        _ => throw new ArgumentOutOfRangeException(nameof(ActivationRule), ActivationRule, null),
    };

    protected override double GetProgress() => 0;

    public override string GetActivationDisplayValue() => "1";

    public override string GetCurrentDisplayValue() => SourceValue ? "1" : "0";
}

/// <summary>A requirement for the difference between a value and <see cref="StartVal"/>.</summary>
public abstract class ARequirement<T> : ARequirement where T : struct, INumber<T>
{
    [JsonProperty] public T StartVal { get; init; }
    [JsonProperty] public ComparisonActivationRule ActivationRule { get; init; }
    [JsonProperty] public T ActivationVal { get; init; }

    public T CurrentValue => SourceValue - StartVal;

    protected abstract T SourceValue { get; }

    protected override bool IsMet() => ActivationRule.IsMetBy(Compare(CurrentValue));

    protected virtual int Compare(T current) => current.CompareTo(ActivationVal);

    protected override double GetProgress() =>
        T.IsZero(ActivationVal) ? 0 : double.CreateChecked(CurrentValue) / double.CreateChecked(ActivationVal);
}

public abstract class AIntRequirement : ARequirement<int>
{
    public override string GetActivationDisplayValue() => ActivationVal.ToString(CultureInfo.InvariantCulture);

    public override string GetCurrentDisplayValue() => Math.Min(CurrentValue, ActivationVal).ToString(CultureInfo.InvariantCulture);
}

public abstract class AFloatRequirement : ARequirement<float>;

public abstract class ADoubleRequirement : ARequirement<double>
{
    const double Tolerance = 0.001;

    protected override int Compare(double current) =>
        ActivationRule == ComparisonActivationRule.EqualsTo && Math.Abs(current - ActivationVal) < Tolerance ? 0 : base.Compare(current);

    public override string GetActivationDisplayValue() => FormatHelper.FormatLargeNumber(ActivationVal);

    public override string GetCurrentDisplayValue() => FormatHelper.FormatLargeNumber(CurrentValue);
}
