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

    /// <summary>None for an asset that the dictionary lacks.</summary>
    public string? ToGUID(DataAsset? asset) => asset == null ? null : Dictionary.DataAssetToGuid.GetValueOrDefault(asset);

    /// <inheritdoc cref="ToGUID"/>
    public DataAsset? FromGUID(string? guid) => guid == null ? null : Dictionary.GuidToDataAsset.GetValueOrDefault(guid);

    public override void WriteJson(JsonWriter writer, DataAsset? value, JsonSerializer serializer) => writer.WriteValue(ToGUID(value));

    public override DataAsset? ReadJson(
        JsonReader reader, Type objectType, DataAsset? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        FromGUID(reader.Value as string);
}
