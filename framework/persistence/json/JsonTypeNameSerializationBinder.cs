using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Framework;

/// <summary>
/// Converts classes to their "$type" names in saved JSON, and back. A class without a short name is saved under its full name. Classes that
/// are not part of the game are refused.
/// </summary>
public sealed class JsonTypeNameSerializationBinder : ISerializationBinder
{
    readonly Dictionary<Type, string> _typeToName = [];
    readonly Dictionary<string, Type> _nameToType = [];
    readonly HashSet<Assembly> _assemblies = SavedTypes.FindAssemblies();

    public JsonTypeNameSerializationBinder()
    {
        foreach (var assembly in _assemblies)
            foreach (var (type, name) in SavedTypes.GetNamedTypes(assembly)) RegisterType(type, name);
    }

    public void RegisterType(Type type, string alias)
    {
        _typeToName[type] = alias;
        BindNameToTypeOnly(alias, type);
    }

    /// <summary>
    /// Registers a name by which JSON that is read can refer to the class. The name that is written into new JSON does not change.
    /// </summary>
    public void BindNameToTypeOnly(string alias, Type type)
    {
        if (!_nameToType.TryAdd(alias, type)) GameLog.Error($"\"{alias}\" is the saved name of {_nameToType[alias]}, not of {type} too.");
    }

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        if (!_typeToName.TryGetValue(serializedType, out typeName) && !IsOfTheGame(serializedType))
            throw new JsonSerializationException($"A {serializedType} could not be read again. Declare the member with just this type.");
        assemblyName = typeName == null ? serializedType.Assembly.FullName : null;
        typeName ??= serializedType.FullName;
    }

    public Type BindToType(string? assemblyName, string typeName)
    {
        if (BindToType(typeName) is { } known) return known;
        var assembly = _assemblies.FirstOrDefault(assembly => assembly.GetName().Name == assemblyName);
        return assembly?.GetType(typeName) is { } type && IsOfTheGame(type) ? type
            : throw new JsonSerializationBinderException($"No saved class is called \"{typeName}, {assemblyName}\".");
    }

    /// <summary>Returns the class with this short name, or null. Full names are not looked up.</summary>
    public Type? BindToType(string typeName) => _nameToType.GetValueOrDefault(typeName);

    bool IsOfTheGame(Type type) =>
        _assemblies.Contains(type.Assembly)
        && type.GenericTypeArguments.All(part => part.IsPrimitive || part == typeof(string) || IsOfTheGame(part));
}

/// <summary>Thrown when a JSON text names a class that the game does not have.</summary>
public sealed class JsonSerializationBinderException(string message) : JsonSerializationException(message);
