using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using JsonPropertyAttribute = Newtonsoft.Json.JsonPropertyAttribute;

namespace Framework;

/// <summary>Reads a remote text member by member. Each one that makes no sense is noted, and keeps the game's own value.</summary>
sealed class RemoteReader
{
    readonly List<string> _faults = [];

    /// <summary>Members that no record has. They spoil nothing, but may be meant for others.</summary>
    readonly List<string> _unknown = [];

    /// <summary>What cannot be used is told once in a run.</summary>
    /// <param name="name">Of the value, for the log.</param>
    public static T Read<T>(string name, RemoteConfigValue value, T own, WithinAttribute range)
    {
        var reader = new RemoteReader();
        var read = (T)reader.Read(value.StringValue!, typeof(T), own, range)!;
        string[] complaints = [.. reader._faults, .. reader._unknown.Select(static member => $"nothing is called {member}")];
        if (complaints.Length > 0) Refuse(name, value, string.Join("; ", complaints));
        return read;
    }

    /// <summary>The value of a key, or a part of it. Where that makes no sense, what the game delivers to itself holds, before its code.</summary>
    /// <param name="keyTree">The names on the way to the part.</param>
    public static T Read<T>(string key, IReadOnlyList<string> keyTree, T own, WithinAttribute range)
    {
        var value = RemoteConfigFetcher.GetValueImmediately(key);
        if (RemoteConfigFetcher.Defaults.GetValueOrDefault(key) is { } text && text != value.StringValue)
            own = Read(key, keyTree, new RemoteConfigValue(text), own, range);
        return Read(key, keyTree, value, own, range);
    }

    static T Read<T>(string key, IReadOnlyList<string> keyTree, RemoteConfigValue value, T own, WithinAttribute range)
    {
        if (value.TryGetChildValue(keyTree, out var child)) return child.HasValue ? Read(NameOf(key, keyTree), child, own, range) : own;
        if (value.HasValue && value.JsonTokenValue == null) Refuse(key, value, "it has no parts");
        return own;
    }

    public static string NameOf(string key, IReadOnlyList<string> keyTree) => string.Join('.', [key, .. keyTree]);

    public static void Refuse(string name, RemoteConfigValue value, string why)
    {
        if (RemoteConfigFetcher.Refused.Add(name)) GameLog.Warn($"the value \"{value.StringValue}\" of \"{name}\" cannot be used: {why}");
    }

    object? Read(string text, Type type, object? own, WithinAttribute range)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            return Read(json.RootElement, type, own, range, "");
        }
        catch (JsonException) // a plain text
        {
            return Read(JsonSerializer.SerializeToElement(text), type, own, range, "");
        }
        catch (InvalidOperationException) // half a letter
        {
            _faults.Add(text);
            return own;
        }
    }

    object? Read(JsonElement json, Type type, object? own, WithinAttribute range, string path)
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
            { IsArray: true } => json.ValueKind == JsonValueKind.Array ? ReadList(json, type.GetElementType()!, own as IList, range, path) : null,
            _ when type.IsAssignableTo(typeof(IDictionary)) =>
                json.ValueKind == JsonValueKind.Object ? ReadTable(json, type, own as IDictionary, range, path) : null,
            _ => json.ValueKind == JsonValueKind.Object ? ReadRecord(json, type, own, path) : null,
        };
        if (read == null) _faults.Add($"{path}{(path == "" ? "" : " ")}{text}");
        return read ?? own;
    }

    static object? ReadNumber(string text, Type type, WithinAttribute range)
    {
        if (!double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out double number) || !range.Allows(number)) return null;
        if (type == typeof(double)) return number;
        if (type == typeof(float)) return float.IsFinite((float)number) ? (float)number : null;
        if (number != Math.Floor(number) || Math.Abs(number) > (type == typeof(int) ? int.MaxValue : 1L << 53)) return null;
        return Convert.ChangeType(number, type, CultureInfo.InvariantCulture);
    }

    /// <summary>In the form of the saves.</summary>
    static object? ReadTime(JsonElement json, WithinAttribute range) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty("timeSpan", out var text)
        && UTimeSpan.TryRead(text.ToString(), out var time) && range.Allows(time.TotalSeconds) ? time : null;

    /// <summary>
    /// In a record an entry that makes no sense is the one that the game has in its place, or none. Any other list holds whole or not at
    /// all, and is not empty unless it belongs to a table.
    /// </summary>
    Array? ReadList(JsonElement json, Type type, IList? own, WithinAttribute range, string path)
    {
        var (read, faultsBefore) = (new ArrayList(), _faults.Count);
        foreach (var (i, entry) in json.EnumerateArray().Index())
        {
            var (ownEntry, faults) = (i < own?.Count ? own[i] : null, _faults.Count);
            object? value = Read(entry, type, ownEntry, range, $"{path}[{i}]");
            if (ownEntry == null && _faults.Count > faults) value = null; // half a record would be no better
            if (value != null || Nullable.GetUnderlyingType(type) != null) read.Add(value);
        }
        if (path == "" && read.Count == 0 || path is "" or [.., ']'] && _faults.Count > faultsBefore) return null;
        var list = Array.CreateInstance(type, read.Count);
        for (int i = 0; i < read.Count; i++) list.SetValue(read[i], i);
        return list;
    }

    /// <summary>None if all of its entries were refused. One that is empty may be meant so.</summary>
    IDictionary? ReadTable(JsonElement json, Type type, IDictionary? own, WithinAttribute range, string path)
    {
        var (read, isRefused) = ((IDictionary)Activator.CreateInstance(type)!, json.EnumerateObject().Any());
        foreach (var entry in json.EnumerateObject())
        {
            var (ownValue, faults) = (own?[entry.Name], _faults.Count);
            object? value = Read(entry.Value, type.GetGenericArguments()[1], ownValue, range, $"{path}[{entry.Name}]");
            if (value != null) read[entry.Name] = value;
            isRefused &= _faults.Count > faults && value == ownValue; // a record may be used with a fault in it
        }
        return isRefused ? null : read;
    }

    /// <summary>
    /// What it leaves out has the value of a new record, which need not be that of the game without one. It makes no sense without its
    /// required members.
    /// </summary>
    object? ReadRecord(JsonElement json, Type type, object? own, string path)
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
            object? ownValue = own == null ? member.GetValue(read) : member.GetValue(own);
            member.SetValue(read, Read(entry.Value, member.PropertyType, ownValue, range, path == "" ? member.Name : $"{path}.{member.Name}"));
        }
        bool isWhole = type.GetProperties().All(member => !member.IsDefined(typeof(RequiredMemberAttribute)) || member.GetValue(read) != null);
        return isWhole ? read : null;
    }

    static PropertyInfo? Find(Type type, string name) => type.GetProperties().FirstOrDefault(member =>
        member.CanWrite && string.Equals(NameOf(member), name, StringComparison.OrdinalIgnoreCase));

    static string NameOf(PropertyInfo member) => member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name;
}
