using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// Saves each data asset as the text that identifies it in <see cref="Dictionary"/>. An asset that the dictionary lacks is saved as null.
/// </summary>
public sealed class DataAssetConverter : JsonConverter<DataAsset>
{
    public DataAssetDictionary Dictionary { get; private set; } = new();

    /// <summary>Replaces the dictionary until the returned scope is disposed of. Null leaves the dictionary as it is.</summary>
    public DictionaryScope UseDictionary(DataAssetDictionary? dictionary)
    {
        var scope = new DictionaryScope(this, Dictionary);
        if (dictionary != null) Dictionary = dictionary;
        return scope;
    }

    public readonly struct DictionaryScope(DataAssetConverter converter, DataAssetDictionary previous) : IDisposable
    {
        public void Dispose() => converter.Dictionary = previous;
    }

    /// <returns>The text that identifies the asset in saves, or null if the dictionary lacks the asset.</returns>
    public string? ToGUID(DataAsset? asset) => asset == null ? null : Dictionary.DataAssetToGuid.GetValueOrDefault(asset);

    /// <returns>The data asset that a text in a save identifies, or null if the dictionary lacks the text.</returns>
    public DataAsset? FromGUID(string? guid) => guid == null ? null : Dictionary.GuidToDataAsset.GetValueOrDefault(guid);

    public override void WriteJson(JsonWriter writer, DataAsset? value, JsonSerializer serializer) => writer.WriteValue(ToGUID(value));

    public override DataAsset? ReadJson(
        JsonReader reader, Type objectType, DataAsset? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        FromGUID(reader.Value as string);
}
