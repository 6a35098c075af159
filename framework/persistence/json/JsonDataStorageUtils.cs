using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace Framework;

/// <summary>The JSON of saves and remote values: one serializer for the run. For the main thread only.</summary>
public static class JsonDataStorageUtils
{
    sealed class State
    {
        public readonly DataAssetConverter Assets = new();
        public readonly JsonSerializer Serializer;
        public bool IgnoreMissingTypeInBinder = true;

        public State()
        {
            Serializer = new()
            {
                TypeNameHandling = TypeNameHandling.Auto,
                ContractResolver = SavedMembers.All,
                SerializationBinder = new JsonTypeNameSerializationBinder(),
                Converters = { Assets },
            };
            Serializer.Error += OnError;
        }

        /// <summary>An element of a list whose class is gone is left out; the others are read.</summary>
        void OnError(object? sender, ErrorEventArgs e)
        {
            // There is no object yet when the text itself is nonsense.
            if (!IgnoreMissingTypeInBinder || e.CurrentObject is not { } list) return;
            if (!ReferenceEquals(list, e.ErrorContext.OriginalObject)) return;
            bool isInList = list.GetType().GetInterfaces()
                .Any(static i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IList<>));
            e.ErrorContext.Handled = isInList && e.ErrorContext.Error.GetBaseException() is JsonSerializationBinderException;
        }
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static JsonSerializer GlobalJsonSerializer => ThisRun.Value.Serializer;

    public static JsonTypeNameSerializationBinder SerializationBinder =>
        (JsonTypeNameSerializationBinder)GlobalJsonSerializer.SerializationBinder;

    public static DataAssetConverter GlobalDataAssetConverter => ThisRun.Value.Assets;

    /// <summary>Off, a class that is gone is an error in lists too.</summary>
    public static bool IgnoreMissingTypeInBinder
    {
        get => ThisRun.Value.IgnoreMissingTypeInBinder;
        set => ThisRun.Value.IgnoreMissingTypeInBinder = value;
    }

    /// <summary>On, a member that the class does not have is an error.</summary>
    public static bool WarnAboutMissingMember
    {
        get => GlobalJsonSerializer.MissingMemberHandling == MissingMemberHandling.Error;
        set => GlobalJsonSerializer.MissingMemberHandling = value ? MissingMemberHandling.Error : MissingMemberHandling.Ignore;
    }

    /// <summary>One converter of a class is enough.</summary>
    /// <param name="prepend">Before all others: the first that accepts a type handles it.</param>
    /// <param name="serializer">None for the one that all share.</param>
    public static void AddConverterIfNotAvailable(JsonConverter converter, bool prepend = false, JsonSerializer? serializer = null)
    {
        var converters = (serializer ?? GlobalJsonSerializer).Converters;
        if (converters.Any(other => other.GetType() == converter.GetType())) return;
        converters.Insert(prepend ? 0 : converters.Count, converter);
    }

    /// <param name="type">The declared type; an object of another class then tells its own.</param>
    public static string Serialize(
        object? target, DataAssetDictionary? customDictionary = null, Type? type = null, bool indented = false) =>
        Serialize(GlobalJsonSerializer, target, customDictionary, type, indented);

    internal static string Serialize(
        JsonSerializer serializer, object? target, DataAssetDictionary? customDictionary, Type? type, bool indented)
    {
        using var loan = GlobalDataAssetConverter.Borrow(customDictionary);
        var text = new StringWriter(new StringBuilder(256), CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text) { Formatting = indented ? Formatting.Indented : Formatting.None };
        serializer.Serialize(writer, target, type);
        return text.ToString();
    }

    /// <summary>A copy that shares nothing with the original but data assets. It holds what a save would hold.</summary>
    public static T DeepClone<T>(this T thing, DataAssetDictionary? customDictionary = null) =>
        Deserialize<T>(Serialize(thing, customDictionary, typeof(T)), customDictionary)!;

    /// <summary>Throws when the text is broken. None where <see cref="WarnAboutMissingMember"/> finds one.</summary>
    public static T? Deserialize<T>(string text, DataAssetDictionary? customDictionary = null)
    {
        using var loan = GlobalDataAssetConverter.Borrow(customDictionary);
        using var reader = new JsonTextReader(new StringReader(text));
        try
        {
            return GlobalJsonSerializer.Deserialize<T>(reader);
        }
        catch (JsonSerializationException e) when (IsAboutMissingMember(e))
        {
            return default;
        }
    }

    /// <returns>False when the text is broken.</returns>
    public static bool TryDeserialize<T>(string text, out T? result, DataAssetDictionary? customDictionary = null)
    {
        try
        {
            result = Deserialize<T>(text, customDictionary);
            return true;
        }
        catch (JsonException)
        {
            result = default;
            return false;
        }
    }

    /// <summary>
    /// Reads into an object that exists: what the text does not mention stays, lists are appended to. A member that cannot be read is left
    /// out by itself, and all that follows a break in the text. This then throws at the end.
    /// </summary>
    internal static void Populate(JsonSerializer serializer, string text, object target, DataAssetDictionary? customDictionary)
    {
        Exception? fault = null;
        var whole = ReadWhole(text);
        using var loan = GlobalDataAssetConverter.Borrow(customDictionary);
        using JsonReader reader = whole != null ? new JTokenReader(whole) : new JsonTextReader(new StringReader(text));
        if (whole != null) serializer.Error += LeaveOut;
        try
        {
            serializer.Populate(reader, target);
        }
        finally
        {
            serializer.Error -= LeaveOut;
        }
        if (fault != null) throw fault;

        void LeaveOut(object? sender, ErrorEventArgs e)
        {
            if (e.ErrorContext.Handled || IsAboutMissingMember(e.ErrorContext.Error)) return;
            fault ??= e.ErrorContext.Error;
            e.ErrorContext.Handled = true;
        }
    }

    /// <returns>None for a text that breaks off, or is no JSON at all.</returns>
    internal static JToken? ReadWhole(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            return JToken.ReadFrom(reader);
        }
        catch (JsonReaderException)
        {
            return null;
        }
    }

    /// <summary>The library has no other sign for it.</summary>
    static bool IsAboutMissingMember(Exception error) =>
        error is JsonSerializationException && error.Message.StartsWith("Could not find member", StringComparison.Ordinal);

    /// <summary>The first text under a name, at any depth. None where the text breaks off before it.</summary>
    public static string? PreloadStringValue(string text, string propertyName)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        try
        {
            while (reader.Read())
            {
                bool isWanted = reader.TokenType == JsonToken.PropertyName && (string)reader.Value! == propertyName;
                if (isWanted && reader.Read() && reader.TokenType == JsonToken.String) return (string)reader.Value!;
            }
        }
        catch (JsonReaderException) { }
        return null;
    }
}
