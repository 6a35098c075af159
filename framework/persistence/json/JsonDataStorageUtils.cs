using System.Globalization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace Framework;

/// <summary>Reads and writes the JSON of saves and remote values. The shared serializer must be used only on the main thread.</summary>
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

        /// <summary>
        /// Skips an element of a list if the class of the element no longer exists, so that the other elements are still read.
        /// </summary>
        void OnError(object? sender, ErrorEventArgs e)
        {
            // The current object is null if the error is at the root, as in a text that is no JSON.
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

    /// <summary>
    /// Whether to skip list elements whose class no longer exists, instead of causing an error. Outside of lists, such objects always cause
    /// an error.
    /// </summary>
    public static bool IgnoreMissingTypeInBinder
    {
        get => ThisRun.Value.IgnoreMissingTypeInBinder;
        set => ThisRun.Value.IgnoreMissingTypeInBinder = value;
    }

    /// <summary>Whether it is an error if a JSON text has a member that the class lacks. If false, that member is ignored.</summary>
    public static bool WarnAboutMissingMember
    {
        get => GlobalJsonSerializer.MissingMemberHandling == MissingMemberHandling.Error;
        set => GlobalJsonSerializer.MissingMemberHandling = value ? MissingMemberHandling.Error : MissingMemberHandling.Ignore;
    }

    /// <summary>Adds a converter to a serializer, unless that already has one of the same class.</summary>
    /// <param name="prepend">Whether to put the converter before all others. The first converter that accepts a type handles it.</param>
    /// <param name="serializer">The serializer that gets the converter; null for <see cref="GlobalJsonSerializer"/>.</param>
    public static void AddConverterIfNotAvailable(JsonConverter converter, bool prepend = false, JsonSerializer? serializer = null)
    {
        var converters = (serializer ?? GlobalJsonSerializer).Converters;
        if (converters.Any(other => other.GetType() == converter.GetType())) return;
        converters.Insert(prepend ? 0 : converters.Count, converter);
    }

    /// <param name="type">The type that the reader of the JSON expects. If the object has another class, the JSON contains the name of that
    /// class. With null, the name is left out.</param>
    public static string Serialize(
        object? target, DataAssetDictionary? customDictionary = null, Type? type = null, bool indented = false) =>
        Serialize(GlobalJsonSerializer, target, customDictionary, type, indented);

    internal static string Serialize(
        JsonSerializer serializer, object? target, DataAssetDictionary? customDictionary, Type? type, bool indented)
    {
        using var scope = GlobalDataAssetConverter.UseDictionary(customDictionary);
        var text = new StringWriter(new StringBuilder(256), CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text) { Formatting = indented ? Formatting.Indented : Formatting.None };
        serializer.Serialize(writer, target, type);
        return text.ToString();
    }

    /// <summary>
    /// Returns a deep copy that contains what a save would contain. Data assets are not copied but shared, or null if saves cannot refer to
    /// them.
    /// </summary>
    public static T DeepClone<T>(this T thing, DataAssetDictionary? customDictionary = null) =>
        Deserialize<T>(Serialize(thing, customDictionary, typeof(T)), customDictionary)!;

    /// <summary>
    /// Reads an object from JSON. Throws if the text is broken. Returns the type's default if the text has a member that the class lacks
    /// and <see cref="WarnAboutMissingMember"/> is set.
    /// </summary>
    public static T? Deserialize<T>(string text, DataAssetDictionary? customDictionary = null)
    {
        using var scope = GlobalDataAssetConverter.UseDictionary(customDictionary);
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

    /// <returns>False if the text is broken or does not fit the type, for example because the type's constructor throws.</returns>
    public static bool TryDeserialize<T>(string text, out T? result, DataAssetDictionary? customDictionary = null)
    {
        T? read = default;
        var error = SafeCall.Catch(() => read = Deserialize<T>(text, customDictionary));
        result = read;
        return error == null;
    }

    /// <summary>
    /// Reads JSON into an existing object. Members that the text does not mention keep their values, and new elements are added to existing
    /// lists. If the value of a member cannot be read, the others are still read, and the first error is thrown at the end. A text that
    /// breaks off is read up to that point before the error is thrown.
    /// </summary>
    internal static void Populate(JsonSerializer serializer, string text, object target, DataAssetDictionary? customDictionary)
    {
        Exception? fault = null;
        var parsed = ParseOrNull(text);
        using var scope = GlobalDataAssetConverter.UseDictionary(customDictionary);
        using JsonReader reader = parsed != null ? new JTokenReader(parsed) : new JsonTextReader(new StringReader(text));
        if (parsed != null) serializer.Error += SkipMember;
        try
        {
            serializer.Populate(reader, target);
        }
        finally
        {
            serializer.Error -= SkipMember;
        }
        if (fault != null) throw fault;

        void SkipMember(object? sender, ErrorEventArgs e)
        {
            if (e.ErrorContext.Handled || IsAboutMissingMember(e.ErrorContext.Error)) return;
            fault ??= e.ErrorContext.Error;
            e.ErrorContext.Handled = true;
        }
    }

    /// <returns>The parsed JSON, or null for a text that breaks off or is no JSON at all.</returns>
    internal static JToken? ParseOrNull(string text)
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

    /// <summary>Whether the error was caused by a JSON member that the class lacks. Only the error message reveals that.</summary>
    static bool IsAboutMissingMember(Exception error) =>
        error is JsonSerializationException && error.Message.StartsWith("Could not find member", StringComparison.Ordinal);

    /// <summary>
    /// Returns the first string value of a property with this name, at any depth of the JSON. Null if there is none in the readable part of
    /// the text.
    /// </summary>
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
