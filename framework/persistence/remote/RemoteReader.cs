using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using JsonPropertyAttribute = Newtonsoft.Json.JsonPropertyAttribute;

namespace Framework;

/// <summary>
/// Converts the text of a remote value to a type, member by member. A member that cannot be used is logged and keeps the game's own value.
/// </summary>
sealed class RemoteReader
{
    readonly List<string> _faults = [];

    /// <summary>Names in the JSON that match no member. They are harmless, but logged, because another name may have been meant.</summary>
    readonly List<string> _unknown = [];

    /// <summary>
    /// Converts a remote value. Parts that cannot be used are replaced with those of <paramref name="fallback"/>, and logged once per run.
    /// </summary>
    /// <param name="name">The name of the remote value in the log.</param>
    public static T Read<T>(string name, RemoteConfigValue value, T fallback, WithinAttribute range)
    {
        var reader = new RemoteReader();
        var read = (T)reader.Read(value.StringValue!, typeof(T), fallback, range)!;
        string[] complaints = [.. reader._faults, .. reader._unknown.Select(static member => $"nothing is called {member}")];
        if (complaints.Length > 0) Refuse(name, value, string.Join("; ", complaints));
        return read;
    }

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

    public static string NameOf(string key, IReadOnlyList<string> keyTree) => string.Join('.', [key, .. keyTree]);

    public static void Refuse(string name, RemoteConfigValue value, string why)
    {
        if (RemoteConfigFetcher.Refused.Add(name)) GameLog.Warn($"the value \"{value.StringValue}\" of \"{name}\" cannot be used: {why}");
    }

    object? Read(string text, Type type, object? fallback, WithinAttribute range)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return Read(json.RootElement, type, fallback, range, "");
        }
        catch (JsonException) // no JSON, but a plain text
        {
            return Read(JsonSerializer.SerializeToElement(text), type, fallback, range, "");
        }
        catch (InvalidOperationException) // thrown if the text contains an escape sequence for half a surrogate pair
        {
            _faults.Add(text);
            return fallback;
        }
    }

    object? Read(JsonElement json, Type type, object? fallback, WithinAttribute range, string path)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        string text = json.ValueKind == JsonValueKind.String ? json.GetString()! : json.GetRawText();
        object? read = type switch
        {
            _ when json.ValueKind == JsonValueKind.Null => null,
            _ when type == typeof(string) => text,
            _ when type == typeof(bool) => RemoteConfigValue.ReadBoolean(text),
            _ when type == typeof(TimeSpan) => ReadTime(json, range),
            _ when type == typeof(DateTimeOffset) =>
                DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var moment) ? moment : null,
            _ when type == typeof(ICondition) => JsonDataStorageUtils.TryDeserialize(text, out ICondition? condition) ? condition : null,
            _ when type.IsAssignableTo(typeof(SavedDefinition)) =>
                Assets.All<SavedDefinition>().FirstOrDefault(definition => type.IsInstanceOfType(definition) && definition.SaveID == text),
            { IsEnum: true } => Enum.TryParse(type, text, ignoreCase: true, out object? member) && Enum.IsDefined(type, member) ? member : null,
            { IsPrimitive: true } => ReadNumber(text, type, range),
            { IsArray: true } => json.ValueKind == JsonValueKind.Array ? ReadList(json, type.GetElementType()!, fallback as IList, range, path) : null,
            _ when type.IsAssignableTo(typeof(IDictionary)) =>
                json.ValueKind == JsonValueKind.Object ? ReadTable(json, type, fallback as IDictionary, range, path) : null,
            _ => json.ValueKind == JsonValueKind.Object ? ReadRecord(json, type, fallback, path) : null,
        };
        if (read == null) _faults.Add($"{path}{(path == "" ? "" : " ")}{text}");
        return read ?? fallback;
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
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty("timeSpan", out var text)
        && UTimeSpan.TryRead(text.ToString(), out var time) && range.Allows(time.TotalSeconds) ? time : null;

    /// <summary>
    /// Reads a list; null if the list cannot be used. If the list is a member of a record, each unusable entry is replaced with the game's
    /// own entry at the same index, if there is one.
    /// </summary>
    Array? ReadList(JsonElement json, Type type, IList? fallback, WithinAttribute range, string path)
    {
        var (read, faultsBefore) = (new ArrayList(), _faults.Count);
        foreach (var (i, entry) in json.EnumerateArray().Index())
        {
            var (fallbackEntry, faults) = (i < fallback?.Count ? fallback[i] : null, _faults.Count);
            object? value = Read(entry, type, fallbackEntry, range, $"{path}[{i}]");
            if (fallbackEntry == null && _faults.Count > faults) value = null; // don't use a record with unusable members that no fallback can replace
            // An unusable entry without a replacement is left out. In a list of nullable numbers, it becomes null.
            if (value != null || Nullable.GetUnderlyingType(type) != null) read.Add(value);
        }
        // A list with a faulty entry is refused, unless it is a member of a record (its path then ends with a name). An empty list is
        // refused if it is the whole value of a setting (its path is then empty).
        if (path == "" && read.Count == 0 || path is "" or [.., ']'] && _faults.Count > faultsBefore) return null;
        var list = Array.CreateInstance(type, read.Count);
        for (int i = 0; i < read.Count; i++) list.SetValue(read[i], i);
        return list;
    }

    /// <summary>Reads a table; null if none of its entries can be used. An empty table is valid, because it may be intended.</summary>
    IDictionary? ReadTable(JsonElement json, Type type, IDictionary? fallback, WithinAttribute range, string path)
    {
        var (read, isRefused) = ((IDictionary)Activator.CreateInstance(type)!, json.EnumerateObject().Any());
        foreach (var entry in json.EnumerateObject())
        {
            var (fallbackValue, faults) = (fallback?[entry.Name], _faults.Count);
            object? value = Read(entry.Value, type.GetGenericArguments()[1], fallbackValue, range, $"{path}[{entry.Name}]");
            if (value != null) read[entry.Name] = value;
            // A table is refused if none of its entries is usable. For an unusable entry, Read reports a fault and returns fallbackValue.
            isRefused &= _faults.Count > faults && value == fallbackValue;
        }
        return isRefused ? null : read;
    }

    /// <summary>
    /// Reads a record; null if a required member is missing. Members with an unusable value are taken from <paramref name="fallback"/>.
    /// Members that the JSON leaves out keep their initial values, and so do unusable ones if <paramref name="fallback"/> is null.
    /// </summary>
    object? ReadRecord(JsonElement json, Type type, object? fallback, string path)
    {
        object read = Activator.CreateInstance(type)!;
        foreach (var entry in json.EnumerateObject())
        {
            if (Find(type, entry.Name) is not { } member)
            {
                _unknown.Add(path == "" ? entry.Name : $"{path}.{entry.Name}");
                continue;
            }
            var range = member.GetCustomAttribute<WithinAttribute>() ?? WithinAttribute.AnyNumber;
            object? fallbackValue = fallback == null ? member.GetValue(read) : member.GetValue(fallback);
            member.SetValue(read, Read(entry.Value, member.PropertyType, fallbackValue, range, path == "" ? member.Name : $"{path}.{member.Name}"));
        }
        bool isWhole = type.GetProperties().All(member => !member.IsDefined(typeof(RequiredMemberAttribute)) || member.GetValue(read) != null);
        return isWhole ? read : null;
    }

    static PropertyInfo? Find(Type type, string name) => type.GetProperties().FirstOrDefault(member =>
        member.CanWrite && string.Equals(NameOf(member), name, StringComparison.OrdinalIgnoreCase));

    static string NameOf(PropertyInfo member) => member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name;
}
