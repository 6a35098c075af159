using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// A masked number that is stored in another field after each change, so that it is harder to find in the memory. To change a property of
/// this type, write <c>state.Coins += price</c>, because <see cref="Add"/> would change only a copy.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public struct SDouble : ISValue<double>, IDisposable
{
    [JsonProperty("p1")] long _p1;
    [JsonProperty("p2")] long _p2;

    /// <summary>Whether the current <see cref="Value"/> is stored in <c>_p2</c>. Otherwise, it is in <c>_p1</c>.</summary>
    [JsonProperty("s")] bool _side;

    public SDouble(double value = 0) => Value = value;

    public double Value
    {
        readonly get => BitConverter.Int64BitsToDouble(Mask.Show(_side ? _p2 : _p1));
        set
        {
            _side = !_side;
            if (_side) _p2 = Mask.Hide(BitConverter.DoubleToInt64Bits(value));
            else _p1 = Mask.Hide(BitConverter.DoubleToInt64Bits(value));
        }
    }

    public static implicit operator SDouble(double value) => new(value);
    public static implicit operator SDouble(BigInteger value) => new((double)value);
    public static implicit operator double(SDouble number) => number.Value;

    // The right operand is always a double, to which ints, longs and floats convert. Another overload, for SDouble or BigInteger, would
    // make it ambiguous to add an int.
    public static SDouble operator +(SDouble a, double b) => a.Add(b);
    public static SDouble operator -(SDouble a, double b) => a.Subtract(b);
    public static SDouble operator *(SDouble a, double b) => a.Set(a.Value * b);
    public static SDouble operator /(SDouble a, double b) => a.Set(a.Value / b);

    /// <returns>This number after the change.</returns>
    public SDouble Add(double amount) => Set(Value + amount);

    /// <inheritdoc cref="Add"/>
    public SDouble Subtract(double amount) => Set(Value - amount);

    SDouble Set(double value)
    {
        Value = value;
        return this;
    }

    public override readonly string ToString() => Value.ToString(CultureInfo.InvariantCulture);

    public void Dispose() => this = default;
}
