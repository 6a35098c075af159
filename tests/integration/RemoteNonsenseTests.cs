/*
 * Replaces remote settings with invalid JSON values and checks that the game keeps its previous
 * values and logs one complaint per key. Settings finds the settings by reflection, Spoil builds
 * the invalid JSON for one setting by descending through its type, and Text turns values into a
 * form that can be compared. A first run of the game supplies the reference values; then the file
 * is written, and a restart makes the game read it.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests;

/// <summary>
/// Finds all remote settings and gives them invalid values, except for texts. If a setting is a record, its members get the invalid values.
/// </summary>
public class RemoteNonsenseTests : WholeGameTest
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    [Theory]
    [InlineData("below")]
    [InlineData("1e400")]
    [InlineData("null")]
    [InlineData("\"word\"")]
    public void Invalid_remote_values_change_nothing_and_are_logged_once(string nonsense)
    {
        Start();
        // not a dictionary, because several settings can have the same key
        var before = Settings().Select(setting => (setting.Key, Text(setting.CurrentValue))).ToHashSet();
        // The keys in a JSON object should be unique, so of several settings with one key just the
        // first provides the invalid value.
        var spoilt = from setting in Settings().DistinctBy(setting => setting.Key)
                     let text = Spoil(setting.DefaultValue!.GetType(), setting.CurrentValue, setting.Range, nonsense)
                     where text != null
                     select (setting.Key, Line: $"\"{setting.Key}\": {text}");
        // The query is lazy and runs once for each of the two collections, so both must be filled
        // before the restart.
        var (keys, lines) = (spoilt.Select(setting => setting.Key).ToHashSet(), spoilt.Select(setting => setting.Line).ToList());
        // Guards against a search that finds almost nothing. The word "below" gets a smaller
        // minimum, because it can spoil only numbers that have a lower limit.
        Assert.True(lines.Count > (nonsense == "below" ? 8 : 20));
        WriteRemoteValues($"{{{string.Join(",\n", lines)}}}");

        Restart();
        Start();
        Advance(10);
        // Goes through all settings with a spoilt key, including those that share it, while the
        // log must have a single line per key.
        foreach (var setting in Settings().Where(setting => keys.Contains(setting.Key)))
        {
            Assert.Contains((setting.Key, Text(setting.CurrentValue)), before);
            Assert.Single(GameLog.LastLines, line => line.Contains($"of \"{setting.Key}\" cannot be used"));
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_default_remote_values_are_read_without_a_warning_in_the_log(bool isInFile)
    {
        if (isInFile) WriteRemoteValues(JsonDataStorageUtils.Serialize(RemoteValues.Table.Value.DefaultValues));
        Start();
        Assert.NotEmpty(Settings());
        Assert.DoesNotContain(GameLog.LastLines, static line => line.Contains("cannot be used"));
    }

    static List<IRemoteConfigField> Settings()
    {
        // Types with open type parameters are skipped, because their static fields cannot be read.
        var declared = from assembly in new[] { typeof(IRemoteConfigField).Assembly, typeof(Game.UnitorGame).Assembly }
                       from type in assembly.GetTypes()
                       where !type.ContainsGenericParameters
                       from field in type.GetFields(Static)
                       where field.FieldType.IsAssignableTo(typeof(IRemoteConfigField))
                       select (IRemoteConfigField)field.GetValue(null)!;
        // The result is the fetcher's own list of used settings, so this loop and the calls after
        // it matter for their side effects: they make the game use its settings.
        foreach (var setting in declared) _ = setting.CurrentValue;
        foreach (var (reminder, _, _) in AGame.Service<NotificationsManager>()!.NotificationPresetsByPriority)
            reminder.OnRescheduleRequest(); // some reminders create their remote settings only in this method
        new CrossPromoRewardedAds().IsLoaded();
        return RemoteConfigFetcher.UsedSettings;
    }

    /// <returns>The setting with invalid values, as JSON. Null if <paramref name="nonsense"/> cannot make this setting invalid.</returns>
    static string? Spoil(Type type, object? current, WithinAttribute range, string nonsense)
    {
        // A nullable number is treated like the number itself.
        type = Nullable.GetUnderlyingType(type) ?? type;
        bool isNumber = type.IsPrimitive && type != typeof(bool);
        if (type == typeof(string)) return null;
        if (type.IsAssignableTo(typeof(SavedDefinition))) return nonsense == "below" ? null : nonsense;
        if (type.IsArray)
        {
            // An empty or missing array gets one null entry, so that the type of its elements
            // still decides whether it can be spoilt.
            object?[] entries = current is IList { Count: > 0 } list ? [.. list] : [null];
            return entries.Select(entry => Spoil(type.GetElementType()!, entry, range, nonsense)).ToArray() is [not null, ..] spoilt
                ? $"[{string.Join(", ", spoilt)}]" : null;
        }
        // Keeps the keys and gives them all the same invalid row, which is built from the type of
        // the values alone. An empty table cannot be spoilt.
        if (current is IDictionary table)
            return table.Count > 0 && Spoil(type.GetGenericArguments()[1], null, range, nonsense) is { } row
                ? $"{{{string.Join(", ", table.Keys.Cast<string>().Select(key => $"\"{key}\": {row}"))}}}" : null;
        // For "below", a range from 0 gives -1. Numbers without a lower limit, truth values and
        // time spans have nothing below them, so they give null.
        if (isNumber || type == typeof(bool) || type == typeof(TimeSpan))
            return nonsense != "below" ? nonsense : isNumber && range.From > double.MinValue ? $"{range.From - 1}" : null;
        // Each member brings its own limits and its name in JSON; the range of the surrounding
        // setting does not apply to it.
        var members = from member in type.GetProperties()
                      where member.CanWrite
                      let limits = member.GetCustomAttribute<WithinAttribute>() ?? WithinAttribute.AnyNumber
                      let value = current == null ? null : member.GetValue(current)
                      let name = member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name
                      select (Name: name, Value: value, Spoilt: Spoil(member.PropertyType, value, limits, nonsense));
        // Members that cannot be spoilt keep their current value, so that the invalid ones are the
        // reason for a complaint.
        var texts = from member in members
                    where member.Spoilt != null || member.Value != null // leaves out members for which there is no value to write
                    select $"\"{member.Name}\": {member.Spoilt ?? JsonDataStorageUtils.Serialize(member.Value)}";
        return members.Any(member => member.Spoilt != null) ? $"{{{string.Join(", ", texts)}}}" : null;
    }

    /// <summary>Returns the value as JSON, without null entries in lists, because these count as missing.</summary>
    static string Text(object? value)
    {
        var json = JToken.Parse(JsonDataStorageUtils.Serialize(value));
        // The list is copied before the loop, because removing entries changes the tree that the
        // query walks through. Null members of objects stay.
        foreach (var entry in json.SelectTokens("$..*").Where(token => token is { Type: JTokenType.Null, Parent: JArray }).ToList()) entry.Remove();
        return json.ToString(Formatting.None);
    }
}
