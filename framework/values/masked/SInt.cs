/*
 * Keeps an int masked in ProtectedValue, which Value unmasks on each read and masks on each write.
 * The operators calculate with the plain numbers and mask the result in a new SInt. Because Mask
 * maps 0 to 0, a default or disposed instance reads as 0.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Framework;

/// <inheritdoc cref="ISValue{T}"/>
[JsonObject(MemberSerialization.OptIn)]
public struct SInt(int value = 0) : ISValue<int>, IDisposable
{
    /// <summary>The masked number. Only for the serializer.</summary>
    [JsonProperty("v")] public int ProtectedValue { get; set; } = Mask.Hide(value);

    public int Value
    {
        readonly get => Mask.Show(ProtectedValue);
        set => ProtectedValue = Mask.Hide(value);
    }

    public static implicit operator SInt(int value) => new(value);

    /// <summary>Converts a long. Only its lower 32 bits are kept.</summary>
    public static implicit operator SInt(long value) => new((int)value);
    public static implicit operator int(SInt number) => number.Value;

    public static SInt operator ++(SInt a) => new(a.Value + 1);
    public static SInt operator +(SInt a, SInt b) => new(a.Value + b.Value);
    public static SInt operator -(SInt a, SInt b) => new(a.Value - b.Value);
    public static SInt operator *(SInt a, SInt b) => new(a.Value * b.Value);
    /// <summary>
    /// Drops the fraction, so 7 / 2 gives 3. A divisor of 0 throws a DivideByZeroException.
    /// </summary>
    public static SInt operator /(SInt a, SInt b) => new(a.Value / b.Value);

    public override readonly string ToString() => Value.ToString(CultureInfo.CurrentCulture);

    public void Dispose() => this = default;
}
