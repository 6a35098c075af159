using System.Globalization;
using Newtonsoft.Json;

namespace Framework;

/// <summary>A moment in designer data and remote records. What was written in universal time is read as local time.</summary>
[JsonTypeName("UDateTime")]
[JsonObject(MemberSerialization.OptIn)]
public sealed class UDateTime : IComparable<UDateTime>, IComparable<DateTime>
{
    public DateTime DateTime { get; set; }

    [JsonProperty("_dateTime"), JsonConverter(typeof(Lenient))]
    internal DateTime JsonDateTimeProperty
    {
        get => DateTime;
        set => DateTime = value.Kind == DateTimeKind.Utc ? value.ToLocalTime() : value;
    }

    /// <summary>Tells the time zone, if the time has one.</summary>
    public static string ConvertToString(DateTime time) => time.ToString("o", CultureInfo.InvariantCulture);

    /// <summary>In local time, if the text tells its zone. The first of all moments when it cannot be read.</summary>
    public static DateTime ConvertToDateTime(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : DateTime.MinValue;

    public static implicit operator DateTime(UDateTime time) => time.DateTime;
    public static implicit operator UDateTime(DateTime time) => new() { DateTime = time };

    public int CompareTo(UDateTime? other) => other is null ? 1 : CompareTo(other.DateTime);

    /// <summary>Instants are compared, whatever their time zones. A time without one counts as local.</summary>
    public int CompareTo(DateTime other) => DateTime.ToUniversalTime().CompareTo(other.ToUniversalTime());

    public override string ToString() => DateTime.ToString(CultureInfo.CurrentCulture);

    /// <summary>What is no date must not spoil the rest of the text.</summary>
    sealed class Lenient : JsonConverter<DateTime>
    {
        public override bool CanWrite => false;

        public override void WriteJson(JsonWriter writer, DateTime value, JsonSerializer serializer) => throw new NotSupportedException();

        public override DateTime ReadJson(
            JsonReader reader, Type objectType, DateTime existingValue, bool hasExistingValue, JsonSerializer serializer)
        {
            reader.Skip(); // over a whole object or list
            return reader.Value is DateTime time ? time : ConvertToDateTime(reader.Value as string);
        }
    }
}
