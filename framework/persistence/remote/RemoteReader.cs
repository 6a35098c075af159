using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using JsonPropertyAttribute = Newtonsoft.Json.JsonPropertyAttribute;

namespace Framework;

/// <summary>
/// Converts the text of a remote value to a type. If a part of the value is invalid, the fault is logged and nothing of the value is used.
/// </summary>
sealed class RemoteReader
{
    /// <summary>Names in the JSON that match no member. They are harmless, but logged, because another name may have been meant.</summary>
    readonly List<string> _unknown = [];

    /// <summary>
    /// Reads a remote value or a part of it. If that cannot be used, the value that is built into the game applies, or else
    /// <paramref name="fallback"/>.
    /// </summary>
    /// <param name="keyTree">The path to a part of the remote value: the names of nested JSON properties. Empty for the whole
    /// value.</param>
    public static T Read<T>(string key, IReadOnlyList<string> keyTree, T fallback, WithinAttribute range)
    {
        var value = RemoteConfigFetcher.GetValueImmediately(key);
        if (RemoteConfigFetcher.Defaults.GetValueOrDefault(key) is { } text && text != value.StringValue)
            fallback = Read(key, keyTree, new RemoteConfigValue(text), fallback, range);
        return Read(key, keyTree, value, fallback, range);
    }

    static T Read<T>(string key, IReadOnlyList<string> keyTree, RemoteConfigValue value, T fallback, WithinAttribute range)
    {
        if (value.TryGetChildValue(keyTree, out var child)) return child.HasValue ? Read(NameOf(key, keyTree), child, fallback, range) : fallback;
        if (value.HasValue && value.JsonTokenValue == null) Refuse(key, value, "it has no parts");
        return fallback;
    }

    static T Read<T>(string name, RemoteConfigValue value, T fallback, WithinAttribute range)
    {
        try
        {
            var reader = new RemoteReader();
            object read = reader.Read(Parse(value.StringValue!), typeof(T), range, name);
            if (read is Array { Length: 0 }) throw new InvalidOperationException("the list is empty");
            if (reader._unknown.Count > 0) Refuse(name, value, "nothing is called " + string.Join(", ", reader._unknown));
            return (T)read;
        }
        catch (InvalidOperationException fault) // also thrown by JsonElement for a text with an escape sequence for half a surrogate pair
        {
            Refuse(name, value, fault.Message);
            return fallback;
        }
    }

    public static string NameOf(string key, IReadOnlyList<string> keyTree) => string.Join('.', [key, .. keyTree]);

    public static void Refuse(string name, RemoteConfigValue value, string why)
    {
        if (RemoteConfigFetcher.Refused.Add(name)) GameLog.Warn($"the value \"{value.StringValue}\" of \"{name}\" cannot be used: {why}");
    }

    static JsonElement Parse(string text)
    {
        try
        {
            return JsonElement.Parse(text);
        }
        catch (JsonException) // no JSON, but a plain text
        {
            return JsonSerializer.SerializeToElement(text);
        }
    }

    /// <param name="path">The name of the part in the log.</param>
    object Read(JsonElement json, Type type, WithinAttribute range, string path)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        string text = json.ValueKind == JsonValueKind.String ? json.GetString()! : json.GetRawText();
        object? read = type switch
        {
            _ when json.ValueKind == JsonValueKind.Null => null,
            _ when type == typeof(string) => text,
            _ when type == typeof(bool) => RemoteConfigValue.ReadBoolean(text),
            _ when type == typeof(DateTimeOffset) =>
                DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var moment) ? moment : null,
            _ when type == typeof(ICondition) => JsonDataStorageUtils.TryDeserialize(text, out ICondition? condition) ? condition : null,
            _ when type.IsAssignableTo(typeof(SavedDefinition)) =>
                Assets.All<SavedDefinition>().FirstOrDefault(definition => type.IsInstanceOfType(definition) && definition.SaveID == text),
            { IsEnum: true } => Enum.TryParse(type, text, ignoreCase: true, out object? member) && Enum.IsDefined(type, member) ? member : null,
            { IsPrimitive: true } => ReadNumber(text, type, range),
            { IsArray: true } => json.ValueKind == JsonValueKind.Array ? ReadList(json, type.GetElementType()!, range, path) : null,
            _ when json.ValueKind != JsonValueKind.Object => null,
            _ when type == typeof(TimeSpan) => ReadTime(json, range),
            _ when type.IsAssignableTo(typeof(IDictionary)) => ReadTable(json, type, range, path),
            _ => ReadRecord(json, type, path),
        };
        return read ?? throw new InvalidOperationException($"{path} is {text}");
    }

    static object? ReadNumber(string text, Type type, WithinAttribute range)
    {
        if (!double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out double number) || !range.Allows(number)) return null;
        if (type == typeof(double)) return number;
        if (type == typeof(float)) return float.IsFinite((float)number) ? (float)number : null;
        if (number != Math.Floor(number) || Math.Abs(number) > (type == typeof(int) ? int.MaxValue : 1L << 53)) return null;
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }

    /// <summary>Reads a time in the JSON form of <see cref="UTimeSpan"/>. Returns null if it is invalid or out of range.</summary>
    static object? ReadTime(JsonElement json, WithinAttribute range) =>
        json.TryGetProperty("timeSpan", out var text) && UTimeSpan.TryRead(text.ToString(), out var time) && range.Allows(time.TotalSeconds) ? time : null;

    Array ReadList(JsonElement json, Type type, WithinAttribute range, string path)
    {
        var list = Array.CreateInstance(type, json.GetArrayLength());
        foreach (var (i, entry) in json.EnumerateArray().Index()) list.SetValue(Read(entry, type, range, $"{path}[{i}]"), i);
        return list;
    }

    IDictionary ReadTable(JsonElement json, Type type, WithinAttribute range, string path)
    {
        var table = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var entry in json.EnumerateObject())
            table[entry.Name] = Read(entry.Value, type.GetGenericArguments()[1], range, $"{path}[{entry.Name}]");
        return table;
    }

    /// <summary>
    /// Reads a record; null if a required member is missing. Other members that are missing keep their initial values. A member that is null
    /// counts as missing, unless its type is a number or bool.
    /// </summary>
    object? ReadRecord(JsonElement json, Type type, string path)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (var entry in json.EnumerateObject())
        {
            if (Find(type, entry.Name) is not { } member) _unknown.Add(entry.Name);
            else if (entry.Value.ValueKind != JsonValueKind.Null || member.PropertyType.IsPrimitive)
            {
                var range = member.GetCustomAttribute<WithinAttribute>() ?? WithinAttribute.AnyNumber;
                member.SetValue(record, Read(entry.Value, member.PropertyType, range, $"{path}.{member.Name}"));
            }
        }
        bool isWhole = type.GetProperties().All(member => !member.IsDefined(typeof(RequiredMemberAttribute)) || member.GetValue(record) != null);
        return isWhole ? record : null;
    }

    static PropertyInfo? Find(Type type, string name) => type.GetProperties().FirstOrDefault(member =>
        member.CanWrite && string.Equals(NameOf(member), name, StringComparison.OrdinalIgnoreCase));

    static string NameOf(PropertyInfo member) => member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name;
}
