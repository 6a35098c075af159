using System.Collections;
using System.Reflection;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Framework;

/// <summary>
/// Decides which members of a class are saved and how. A list that is declared as an interface is saved without its class name, because it
/// can be read as any list. A null in a file is ignored if the member must not be null.
/// </summary>
sealed class SavedMembers : DefaultContractResolver
{
    const BindingFlags DeclaredMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static readonly SavedMembers All = new();

    /// <summary>Lets the compiler-generated fields behind properties be saved, too.</summary>
    SavedMembers() => SerializeCompilerGeneratedMembers = true;

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (IsNeverNull(member, property.PropertyType!)) property.NullValueHandling ??= NullValueHandling.Ignore;
        if (property.PropertyType is not { IsInterface: true } type || !type.IsAssignableTo(typeof(IEnumerable))) return property;
        property.TypeNameHandling ??= TypeNameHandling.None;
        // Saves the class name of each element. Otherwise, the elements of an Apple[] in an IReadOnlyList<Fruit> would be saved without
        // their class.
        if (type.GenericTypeArguments is [.., { IsSealed: false }]) property.ItemTypeNameHandling ??= TypeNameHandling.Objects;
        return property;
    }

    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var properties = new JsonPropertyCollection(type);
        foreach (var property in base.CreateProperties(type, memberSerialization)) properties.AddProperty(property);
        foreach (var member in GetSerializableMembers(type))
        {
            if (member.GetCustomAttribute<FormerNameAttribute>() is not { } former) continue;
            var property = CreateProperty(member, memberSerialization);
            (property.PropertyName, property.ShouldSerialize) = (former.Name, static _ => false);
            properties.AddProperty(property);
        }
        return properties;
    }

    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        JsonProperty[] lists = [.. contract.Properties.Where(HasNonNullItems)];
        if (lists.Length > 0) contract.OnDeserializedCallbacks.Insert(0, DropNulls); // before the object's own callbacks, which may use the lists
        return contract;

        void DropNulls(object thing, StreamingContext context)
        {
            foreach (var list in lists) SavedMembers.DropNulls(list.ValueProvider!.GetValue(thing));
        }
    }

    static bool IsNeverNull(MemberInfo member, Type type) =>
        type.IsValueType ? Nullable.GetUnderlyingType(type) == null : NullabilityOf(member) is { ReadState: NullabilityState.NotNull };

    static bool HasNonNullItems(JsonProperty property) =>
        !property.Ignored && property.Readable && property.PropertyType!.IsAssignableTo(typeof(IEnumerable))
        && property.DeclaringType!.GetMember(property.UnderlyingName!, DeclaredMembers) is [var member]
        && NullabilityOf(member) is { GenericTypeArguments: [.., { ReadState: NullabilityState.NotNull, Type.IsValueType: false }] };

    static void DropNulls(object? items)
    {
        if (items is IDictionary { IsReadOnly: false } pairs)
        {
            foreach (object key in pairs.Keys.Cast<object>().Where(key => pairs[key] == null).ToArray()) pairs.Remove(key);
        }
        else if (items is IList { IsFixedSize: false } list)
        {
            while (list.IndexOf(null) is >= 0 and int at) list.RemoveAt(at);
        }
    }

    static NullabilityInfo? NullabilityOf(MemberInfo member) => member switch
    {
        FieldInfo field => new NullabilityInfoContext().Create(field),
        PropertyInfo property => new NullabilityInfoContext().Create(property),
        _ => null,
    };
}
