using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// A dictionary that keeps the order of its entries and is saved as a list of key-value pairs. Nothing is found or added under the key null.
/// </summary>
[JsonConverter(typeof(PairsConverter))]
public sealed class SerializableDictionary<TKey, TValue> : OrderedDictionary<TKey, TValue>, IDictionary<TKey, TValue>, ISavedAsPairs
    where TKey : notnull
{
    public SerializableDictionary() { }

    public SerializableDictionary(IDictionary<TKey, TValue> other) : base(other) { }

    public SerializableDictionary<TKey, TValue> GetCopy() => new(this);

    /// <summary>The value of the key. Reading the key null returns the default value.</summary>
    public new TValue this[TKey key]
    {
        get => key is null ? default! : base[key];
        set => base[key] = value;
    }

    public new bool ContainsKey(TKey key) => key is not null && base.ContainsKey(key);

    public new bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        value = default;
        return key is not null && base.TryGetValue(key, out value);
    }

    public new void Add(TKey key, TValue value)
    {
        if (key is not null) base.Add(key, value);
    }

    public void Add(KeyValuePair<TKey, TValue> pair) => Add(pair.Key, pair.Value);

    public new bool Remove(TKey key) => key is not null && base.Remove(key);

    /// <summary>Whether the dictionary has the pair's key. The value is ignored.</summary>
    public bool Contains(KeyValuePair<TKey, TValue> pair) => ContainsKey(pair.Key);

    /// <summary>Removes the entry with the pair's key. The value is ignored.</summary>
    public bool Remove(KeyValuePair<TKey, TValue> pair) => Remove(pair.Key);

    void ISavedAsPairs.Write(JsonWriter writer, JsonSerializer serializer) => serializer.Serialize(writer, this.ToArray());

    /// <summary>
    /// Reads the saved key-value pairs. Pairs whose key is null are skipped. If a key occurs twice, the later pair counts.
    /// </summary>
    void ISavedAsPairs.Read(JsonReader reader, JsonSerializer serializer)
    {
        foreach (var (key, value) in serializer.Deserialize<List<KeyValuePair<TKey, TValue>>>(reader)!)
            if (key is not null) this[key] = value;
    }
}

interface ISavedAsPairs
{
    void Write(JsonWriter writer, JsonSerializer serializer);
    void Read(JsonReader reader, JsonSerializer serializer);
}

sealed class PairsConverter : JsonConverter
{
    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(ISavedAsPairs));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => ((ISavedAsPairs)value!).Write(writer, serializer);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        var pairs = (ISavedAsPairs)(existingValue ?? Activator.CreateInstance(objectType)!);
        pairs.Read(reader, serializer);
        return pairs;
    }
}
