using System.Collections;
using Newtonsoft.Json;

namespace Framework;

/// <summary>Keeps its order, and is saved as the list of its pairs.</summary>
[JsonArray]
public sealed class SerializableDictionary<TKey, TValue> : OrderedDictionary<TKey, TValue>, IList where TKey : notnull
{
    public SerializableDictionary() { }

    public SerializableDictionary(IDictionary<TKey, TValue> other) : base(other) { }

    public SerializableDictionary<TKey, TValue> GetCopy() => new(this);

    /// <summary>Reads a file that somebody changed: a pair without a key is left out, and of two with the same key the later one counts.</summary>
    int IList.Add(object? pair)
    {
        var (key, value) = (KeyValuePair<TKey, TValue>)pair!;
        if (key is not null) this[key] = value;
        return Count - 1;
    }
}
