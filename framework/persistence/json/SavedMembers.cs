using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Framework;

/// <summary>
/// Knows the saved members of all classes, for the whole process. A list that is declared by an interface, such as a read-only one, is
/// saved without its class: any list will do when it is read.
/// </summary>
sealed class SavedMembers : DefaultContractResolver
{
    public static readonly SavedMembers All = new();

    /// <summary>The fields behind properties can be saved too.</summary>
    SavedMembers() => SerializeCompilerGeneratedMembers = true;

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property.PropertyType is not { IsInterface: true } type || !type.IsAssignableTo(typeof(IEnumerable))) return property;
        property.TypeNameHandling ??= TypeNameHandling.None;
        // An array of one class may stand for a list of its base: its elements would not tell theirs.
        if (type.GenericTypeArguments is [.., { IsSealed: false }]) property.ItemTypeNameHandling ??= TypeNameHandling.Objects;
        return property;
    }
}
