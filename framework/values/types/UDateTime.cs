using System.Globalization;
using Newtonsoft.Json;

namespace Framework;

/// <summary>A date and time in designer data and remote values. Times that were written in UTC are converted to local time.</summary>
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

    /// <summary>Formats a time as ISO 8601, with its time zone if that is known.</summary>
    public static string ConvertToString(DateTime time) => time.ToString("o", CultureInfo.InvariantCulture);

    /// <summary>
    /// Reads a time, converted to local time if the text has a time zone. Returns <see cref="DateTime.MinValue"/> if the text is invalid.
    /// </summary>
    public static DateTime ConvertToDateTime(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : DateTime.MinValue;

    public static implicit operator DateTime(UDateTime time) => time.DateTime;
    public static implicit operator UDateTime(DateTime time) => new() { DateTime = time };

    public int CompareTo(UDateTime? other) => other is null ? 1 : CompareTo(other.DateTime);

    /// <summary>Compares the moments, also between different time zones. A time without a zone counts as local.</summary>
    public int CompareTo(DateTime other) => DateTime.ToUniversalTime().CompareTo(other.ToUniversalTime());

    public override string ToString() => DateTime.ToString(CultureInfo.CurrentCulture);

    /// <summary>Reads invalid dates as <see cref="DateTime.MinValue"/>, so that the rest of the JSON can still be used.</summary>
    sealed class Lenient : JsonConverter<DateTime>
    {
        public override bool CanWrite => false;

        public override void WriteJson(JsonWriter writer, DateTime value, JsonSerializer serializer) => throw new NotSupportedException();

        public override DateTime ReadJson(
            JsonReader reader, Type objectType, DateTime existingValue, bool hasExistingValue, JsonSerializer serializer)
        {
            reader.Skip(); // skips the content if the value is an object or a list
            return reader.Value is DateTime time ? time : ConvertToDateTime(reader.Value as string);
        }
    }
}
