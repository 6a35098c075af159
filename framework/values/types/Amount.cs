namespace Framework;

public enum AmountType { Absolute, Relative }

/// <summary>
/// A value that is either absolute or relative to another value. Both numbers are stored, and <see cref="Type"/> selects the one that is
/// used.
/// </summary>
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
