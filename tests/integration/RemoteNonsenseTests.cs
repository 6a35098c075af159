using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests;

/// <summary>Finds every setting that can come from outside by itself, and fills it with nonsense, records member by member.</summary>
public class RemoteNonsenseTests : WholeGameTest
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    [Theory]
    [InlineData("below")]
    [InlineData("1e400")]
    [InlineData("null")]
    [InlineData("\"word\"")]
    public void Nonsense_from_outside_changes_nothing_and_is_told_once(string nonsense)
    {
        Start();
        var before = Settings().Select(setting => (setting.Key, Text(setting.CurrentValue))).ToHashSet(); // several can read one value
        var spoilt = from setting in Settings().DistinctBy(setting => setting.Key)
                     let text = Spoil(setting.DefaultValue!.GetType(), setting.CurrentValue, setting.Range, nonsense)
                     where text != null
                     select (setting.Key, Line: $"\"{setting.Key}\": {text}");
        var (keys, lines) = (spoilt.Select(setting => setting.Key).ToHashSet(), spoilt.Select(setting => setting.Line).ToList());
        Assert.True(lines.Count > (nonsense == "below" ? 8 : 20));
        WriteRemoteValues($"{{{string.Join(",\n", lines)}}}");

        Restart();
        Start();
        Advance(10);
        foreach (var setting in Settings().Where(setting => keys.Contains(setting.Key)))
        {
            Assert.Contains((setting.Key, Text(setting.CurrentValue)), before);
            Assert.Single(GameLog.LastLines, line => line.Contains($"of \"{setting.Key}\" cannot be used"));
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_the_game_delivers_to_itself_is_read_without_a_word(bool standsInFile)
    {
        if (standsInFile) WriteRemoteValues(JsonDataStorageUtils.Serialize(RemoteValues.Table.Value.DefaultValues));
        Start();
        Assert.NotEmpty(Settings());
        Assert.DoesNotContain(GameLog.LastLines, static line => line.Contains("cannot be used"));
    }

    static List<IRemoteConfigField> Settings()
    {
        var declared = from assembly in new[] { typeof(IRemoteConfigField).Assembly, typeof(Game.UnitorGame).Assembly }
                       from type in assembly.GetTypes()
                       where !type.ContainsGenericParameters
                       from field in type.GetFields(Static)
                       where field.FieldType.IsAssignableTo(typeof(IRemoteConfigField))
                       select (IRemoteConfigField)field.GetValue(null)!;
        foreach (var setting in declared) _ = setting.CurrentValue;
        foreach (var (reminder, _, _) in AGame.Service<NotificationsManager>()!.NotificationPresetsByPriority)
            reminder.OnRescheduleRequest(); // each has its own
        new CrossPromoRewardedAds().IsLoaded();
        return RemoteConfigFetcher.UsedSettings;
    }

    /// <returns>None where there is no such nonsense.</returns>
    static string? Spoil(Type type, object? own, WithinAttribute range, string nonsense)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        bool isNumber = type.IsPrimitive && type != typeof(bool);
        if (type == typeof(string)) return null;
        if (type.IsAssignableTo(typeof(SavedDefinition))) return nonsense == "below" ? null : nonsense;
        if (type.IsArray)
        {
            object?[] entries = own is IList { Count: > 0 } list ? [.. list] : [null];
            return entries.Select(entry => Spoil(type.GetElementType()!, entry, range, nonsense)).ToArray() is [not null, ..] spoilt
                ? $"[{string.Join(", ", spoilt)}]" : null;
        }
        if (own is IDictionary table)
            return table.Count > 0 && Spoil(type.GetGenericArguments()[1], null, range, nonsense) is { } row
                ? $"{{{string.Join(", ", table.Keys.Cast<string>().Select(key => $"\"{key}\": {row}"))}}}" : null;
        if (isNumber || type == typeof(bool) || type == typeof(TimeSpan))
            return nonsense != "below" ? nonsense : isNumber && range.From > double.MinValue ? $"{range.From - 1}" : null;
        var members = from member in type.GetProperties()
                      where member.CanWrite
                      let its = member.GetCustomAttribute<WithinAttribute>() ?? WithinAttribute.AnyNumber
                      let value = own == null ? null : member.GetValue(own)
                      let name = member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name
                      select (Name: name, Value: value, Spoilt: Spoil(member.PropertyType, value, its, nonsense));
        var texts = from member in members
                    where member.Spoilt != null || member.Value != null // what cannot be spoilt stays as it is
                    select $"\"{member.Name}\": {member.Spoilt ?? JsonDataStorageUtils.Serialize(member.Value)}";
        return members.Any(member => member.Spoilt != null) ? $"{{{string.Join(", ", texts)}}}" : null;
    }

    /// <summary>An entry of a list that says nothing is as good as none.</summary>
    static string Text(object? value)
    {
        var json = JToken.Parse(JsonDataStorageUtils.Serialize(value));
        foreach (var none in json.SelectTokens("$..*").Where(token => token is { Type: JTokenType.Null, Parent: JArray }).ToList()) none.Remove();
        return json.ToString(Formatting.None);
    }
}
