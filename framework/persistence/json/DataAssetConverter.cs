using Newtonsoft.Json;

namespace Framework;

/// <summary>Saves a data asset as the text that stands for it in the dictionary, and as null when it has none.</summary>
public sealed class DataAssetConverter : JsonConverter<DataAsset>
{
    public DataAssetDictionary Dictionary { get; private set; } = new();

    /// <summary>Another dictionary for the length of one operation; none changes nothing.</summary>
    public Loan Borrow(DataAssetDictionary? dictionary)
    {
        var loan = new Loan(this, Dictionary);
        if (dictionary != null) Dictionary = dictionary;
        return loan;
    }

    public readonly struct Loan(DataAssetConverter converter, DataAssetDictionary before) : IDisposable
    {
        public void Dispose() => converter.Dictionary = before;
    }

    public override void WriteJson(JsonWriter writer, DataAsset? value, JsonSerializer serializer) =>
        writer.WriteValue(value == null ? null : Dictionary.DataAssetToGuid.GetValueOrDefault(value));

    public override DataAsset? ReadJson(
        JsonReader reader, Type objectType, DataAsset? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.Value is string guid ? Dictionary.GuidToDataAsset.GetValueOrDefault(guid) : null;
}
