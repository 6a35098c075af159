using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Framework;

/// <summary>
/// The text of a remote value, which can be read as several types. The bool and number properties throw if the text does not fit.
/// </summary>
public sealed class RemoteConfigValue(string? stringValue)
{
    JToken? _token;

    public RemoteConfigValue(JToken token)
        : this(token.Type is JTokenType.String or JTokenType.Null ? (string?)token : token.ToString(Formatting.None)) =>
        _token = token;

    public string? StringValue => stringValue;
    public bool HasValue => !string.IsNullOrEmpty(stringValue);

    /// <summary>The value as parsed JSON; null if it was given as a text that is no JSON object.</summary>
    public JToken? JsonTokenValue => _token ??= TryParse(stringValue);

    public bool BooleanValue =>
        ReadBoolean(stringValue!) ?? throw new FormatException($"ConfigValue '{stringValue}' is not a boolean value");

    internal static bool? ReadBoolean(string text) => text.ToLowerInvariant() switch
    {
        "1" or "true" or "t" or "yes" or "y" or "on" => true,
        "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
        _ => null,
    };

    public int IntValue => int.Parse(stringValue!, NumberStyles.Any, CultureInfo.InvariantCulture);
    public long LongValue => long.Parse(stringValue!, NumberStyles.Any, CultureInfo.InvariantCulture);
    public float FloatValue => float.Parse(stringValue!, NumberStyles.Any, CultureInfo.InvariantCulture);
    public double DoubleValue => double.Parse(stringValue!, NumberStyles.Any, CultureInfo.InvariantCulture);

    /// <summary>
    /// The first two values in a JSON object or array, as X and Y. Zero if there are fewer, or if the array was given as a text instead of
    /// parsed JSON.
    /// </summary>
    public Vector2 Vector2Value => JsonTokenValue?.Children().Take(2).ToArray() is [var x, var y] ? new((float)x, (float)y) : Vector2.Zero;

    /// <param name="path">The names of the properties that lead to the child value, joined by dots; empty for this value itself.</param>
    public bool TryGetChildValue(string? path, [NotNullWhen(true)] out RemoteConfigValue? value)
    {
        value = string.IsNullOrWhiteSpace(path) ? this : TrySelect(path) is { } token ? new RemoteConfigValue(token) : null;
        return value != null;
    }

    /// <param name="splitPath">The names of the properties that lead to the child value; empty for this value itself.</param>
    public bool TryGetChildValue(IEnumerable<string> splitPath, [NotNullWhen(true)] out RemoteConfigValue? value) =>
        TryGetChildValue(string.Join('.', splitPath), out value);

    JToken? TrySelect(string path)
    {
        try
        {
            return JsonTokenValue?.SelectToken("$." + path);
        }
        catch (JsonException) // thrown if the property names form no valid JSONPath, for example because a bracket is not closed
        {
            return null;
        }
    }

    public bool TryGetTypedValue<T>(out T? value)
    {
        value = default;
        return HasValue && JsonDataStorageUtils.TryDeserialize(stringValue!, out value);
    }

    /// <summary>Converts the JSON text to a type. Returns the type's default if that fails.</summary>
    public T? TypedValue<T>() => TryGetTypedValue(out T? value) ? value : default;

    static JObject? TryParse(string? text)
    {
        if (string.IsNullOrWhiteSpace(text) || text.TrimStart()[0] != '{') return null;
        try
        {
            // Texts that look like dates stay texts.
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
