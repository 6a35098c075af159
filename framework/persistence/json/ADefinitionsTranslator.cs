using Newtonsoft.Json;

namespace Framework;

public interface IDefinitionsTranslator
{
    JsonConverter GetConverter();
}

public static class DefinitionsTranslatorUtils
{
    /// <summary>
    /// Adds the converters of all registered <see cref="IDefinitionsTranslator"/>s to a custom serializer, so that it can save definitions,
    /// too.
    /// </summary>
    public static void AddConvertersToSerializer(JsonSerializer serializer)
    {
        int added = 0;
        foreach (var translator in GlobalData.GetAll<IDefinitionsTranslator>())
        {
            // The serializer may already have a converter for all data assets. The new converter must come first, because the first one
            // that accepts a type is used.
            JsonDataStorageUtils.AddConverterIfNotAvailable(translator.GetConverter(), prepend: true, serializer);
            added++;
        }
        GameLog.Write($"[{nameof(DefinitionsTranslatorUtils)}] {nameof(AddConvertersToSerializer)}() - "
            + (added > 0 ? $"added {added} converters" : $"no {nameof(IDefinitionsTranslator)}s found in GlobalData"));
    }
}

/// <summary>Lists the definitions of one kind and lets save files refer to them by <see cref="SavedDefinition.SaveID"/>.</summary>
public abstract class ADefinitionsTranslator<T> : ADefinitionsProvider<T>, IDefinitionsTranslator where T : SavedDefinition
{
    readonly List<T> _invalidatedDefinitions = [];
    readonly DefinitionsConverter _converter;

    protected ADefinitionsTranslator() => _converter = new(this);

    /// <summary>
    /// Whether to throw an exception if a saved definition is missing in the game. Otherwise, a placeholder keeps the saved id for the next
    /// save.
    /// </summary>
    public bool ThrowTranslationError { get; init; }

    /// <summary>The placeholders for saved definitions that the game no longer has.</summary>
    public IReadOnlyList<T> InvalidatedDefinitions => _invalidatedDefinitions;

    public JsonConverter GetConverter() => _converter;

    protected override void OnLoaded() => AddConverter();

    public override void OnRegisteredInGlobalData() => AddConverter();

    void AddConverter()
    {
        if (JsonDataStorageUtils.GlobalJsonSerializer.Converters.Contains(_converter)) return;
        GameLog.Write($"[{GetType().Name}] Adding custom converter for {typeof(T).Name}");
        JsonDataStorageUtils.AddConverterIfNotAvailable(_converter, prepend: true);
    }

    public override void OnUnregisteredFromGlobalData() => JsonDataStorageUtils.GlobalJsonSerializer.Converters.Remove(_converter);

    public bool TryGetDefinition(string? saveID, out T? definition) =>
        (definition = Definitions.FirstOrDefault(definition => definition.SaveID == saveID)) != null;

    public T GetDefinition(string saveID)
    {
        if (TryGetDefinition(saveID, out var definition)) return definition!;
        string fault = $"[{GetType().Name}] GetDefinition - definition with id '{saveID}' not found";
        if (ThrowTranslationError)
        {
            GameLog.Error(fault + "!");
            throw new JsonSerializationException(fault + "!");
        }
        if (_invalidatedDefinitions.Find(definition => definition.SaveID == saveID) is { } known) return known;
        GameLog.Error(fault + ". - Creating Invalidated instance");
        var placeholder = CreateInvalidatedDefinition();
        placeholder.Invalidate(saveID);
        _invalidatedDefinitions.Add(placeholder);
        return placeholder;
    }

    /// <summary>
    /// Creates a placeholder for a saved definition that the game no longer has. The placeholder should have no effect: for example, a
    /// reward should grant nothing.
    /// </summary>
    protected abstract T CreateInvalidatedDefinition();

    sealed class DefinitionsConverter(ADefinitionsTranslator<T> translator) : JsonConverter<T>
    {
        public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer)
        {
            if (value is { SaveID: "" })
                GameLog.Error($"[{nameof(DefinitionsConverter)}] Definition '{value.GetType().Name}' has null or empty SaveID - will not be saved!");
            writer.WriteValue(value is { SaveID: not "" } ? value.SaveID : null);
        }

        public override T? ReadJson(JsonReader reader, Type objectType, T? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            reader.Value is string saveID ? translator.GetDefinition(saveID) : null;
    }
}
