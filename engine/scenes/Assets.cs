using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// What the content of the run declares in static fields: data assets, scenes, templates. So a new one is only a new field,
/// and no list names them all.
/// </summary>
public static class Assets
{
    /// <param name="Type">Of the thing in the field, or of the asset that it names. Reading the field would bring all of its class to life.</param>
    readonly record struct Declaration(FieldInfo Field, Type Type);

    /// <summary>The fields of an assembly never change, so all runs of a process share them.</summary>
    static readonly ConcurrentDictionary<Assembly, Declaration[]> Fields = new();

    /// <summary>None when there is none.</summary>
    public static T? First<T>() where T : class => All<T>().FirstOrDefault();

    /// <summary>Data assets of a type, or any other thing that content declares, such as <see cref="SceneTemplate"/>.</summary>
    public static IEnumerable<T> All<T>() where T : class
    {
        foreach (var (field, type) in Declared())
            if (type.IsAssignableTo(typeof(T)) && field.GetValue(null) is { } value)
                yield return (T)(value is Asset asset ? asset.Data : value);
    }

    /// <summary>The data assets whose fields carry an attribute.</summary>
    public static IEnumerable<Asset> Marked<TAttribute>() where TAttribute : Attribute =>
        from declaration in Declared()
        where declaration.Field.IsDefined(typeof(TAttribute))
        select (Asset)declaration.Field.GetValue(null)!;

    /// <summary>Everything of a type that a data asset names in its properties, alone or in lists.</summary>
    public static IEnumerable<T> Named<T>(DataAsset asset) where T : class =>
        from property in asset.GetType().GetProperties()
        where property.PropertyType == typeof(T) || property.PropertyType.IsAssignableTo(typeof(IEnumerable<T>))
        from thing in property.GetValue(asset) switch { T one => [one], IEnumerable<T> many => many, _ => [] }
        select thing;

    static IEnumerable<Declaration> Declared() => Run.Current.Options.Content.SelectMany(assembly => Fields.GetOrAdd(assembly, Find));

    static Declaration[] Find(Assembly assembly) =>
    [
        .. from type in assembly.GetTypes().OrderBy(static type => type.FullName, StringComparer.Ordinal) // else files would rule it
        where type.Name[0] != '<' && !type.ContainsGenericParameters // closures declare nothing
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where !field.FieldType.IsValueType && !field.IsLiteral
        select new Declaration(field, field.FieldType.IsAssignableTo(typeof(Asset)) ? field.FieldType.GenericTypeArguments[0] : field.FieldType),
    ];
}
