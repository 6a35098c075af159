/*
 * Keeps a long masked in ProtectedValue, which Value unmasks and masks. The operators calculate
 * with plain longs and mask the result in a new SLong. Ints and longs convert implicitly, so
 * number + 1 is an SLong again.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Framework;

/// <inheritdoc cref="ISValue{T}"/>
[JsonObject(MemberSerialization.OptIn)]
public struct SLong(long value = 0) : ISValue<long>, IDisposable
{
    /// <summary>The masked number, as the serializer writes it.</summary>
    [JsonProperty("v")] public long ProtectedValue { get; set; } = Mask.Hide(value);

    public long Value
    {
        readonly get => Mask.Show(ProtectedValue);
        set => ProtectedValue = Mask.Hide(value);
    }

    public static implicit operator SLong(long value) => new(value);
    /// <summary>
    /// Explicit, unlike the conversion from SInt to int, so assigning to a long needs a cast or
    /// Value.
    /// </summary>
    public static explicit operator long(SLong number) => number.Value;

    public static SLong operator ++(SLong a) => new(a.Value + 1);
    public static SLong operator --(SLong a) => new(a.Value - 1);
    public static SLong operator +(SLong a, SLong b) => new(a.Value + b.Value);
    public static SLong operator -(SLong a, SLong b) => new(a.Value - b.Value);
    public static SLong operator *(SLong a, SLong b) => new(a.Value * b.Value);
    public static SLong operator /(SLong a, SLong b) => new(a.Value / b.Value);
    /// <summary>
    /// The remainder takes the sign of the left operand: -7 % 3 gives -1.
    /// </summary>
    public static SLong operator %(SLong a, SLong b) => new(a.Value % b.Value);

    public override readonly string ToString() => Value.ToString(CultureInfo.CurrentCulture);

    public void Dispose() => this = default;
}
