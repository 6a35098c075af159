namespace Framework;

public enum AmountType { Absolute, Relative }

/// <summary>Keeps one value for each type; the type says which one counts.</summary>
public struct Amount
{
    public AmountType Type;
    public float AbsoluteValue;
    public float RelativeValue;

    public Amount(AmountType type, float value)
    {
        Type = type;
        Value = value;
    }

    public float Value
    {
        readonly get => Type == AmountType.Absolute ? AbsoluteValue : RelativeValue;
        set
        {
            if (Type == AmountType.Absolute) AbsoluteValue = value;
            else RelativeValue = value;
        }
    }
}
