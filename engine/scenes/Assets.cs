using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Finds what the game's content declares in public static fields: data assets, scenes and templates. To add one, it is enough to declare a
/// field.
/// </summary>
public static class Assets
{
    /// <param name="Type">The declared type of the object or data asset in the field. It is stored so that a search by type does not have
    /// to read all fields, which would initialise their classes.</param>
    readonly record struct Declaration(FieldInfo Field, Type Type);

    /// <summary>
    /// The public static fields that can contain data assets, scenes or templates, for each assembly that was searched. They never change,
    /// so all runs of the process share them.
    /// </summary>
    static readonly ConcurrentDictionary<Assembly, Declaration[]> Fields = new();

    /// <summary>Returns the first object of type <typeparamref name="T"/> in the game's content; null if there is none.</summary>
    public static T? First<T>() where T : class => All<T>().FirstOrDefault();

    /// <summary>
    /// Returns all objects that the game's content declares with this type or a derived one: data assets, scene templates and others.
    /// </summary>
    public static IEnumerable<T> All<T>() where T : class
    {
        foreach (var (field, type) in Declared())
            if (type.IsAssignableTo(typeof(T)) && field.GetValue(null) is { } value)
                yield return (T)(value is Asset asset ? asset.Data : value);
    }

    /// <summary>Returns the data assets that are declared in a field with an attribute of this type.</summary>
    public static IEnumerable<Asset> Marked<TAttribute>() where TAttribute : Attribute =>
        from declaration in Declared()
        where declaration.Field.IsDefined(typeof(TAttribute))
        select (Asset)declaration.Field.GetValue(null)!;

    /// <summary>
    /// Returns the objects in a data asset's properties of type <typeparamref name="T"/>, and those in its lists of
    /// <typeparamref name="T"/>.
    /// </summary>
    public static IEnumerable<T> Named<T>(DataAsset asset) where T : class =>
        from property in asset.GetType().GetProperties()
        where property.PropertyType == typeof(T) || property.PropertyType.IsAssignableTo(typeof(IEnumerable<T>))
        from thing in property.GetValue(asset) switch { T one => [one], IEnumerable<T> many => many, _ => [] }
        select thing;

    static IEnumerable<Declaration> Declared() => Run.Current.Options.Content.SelectMany(assembly => Fields.GetOrAdd(assembly, Find));

    static Declaration[] Find(Assembly assembly) =>
    [
        .. from type in assembly.GetTypes().OrderBy(static type => type.FullName, StringComparer.Ordinal) // else the order would depend on the source files
        where type.Name[0] != '<' && !type.ContainsGenericParameters // skips generic classes, and classes that the compiler has generated, such as closures
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly)
        where !field.FieldType.IsValueType && !field.IsLiteral
        select new Declaration(field, field.FieldType.IsAssignableTo(typeof(Asset)) ? field.FieldType.GenericTypeArguments[0] : field.FieldType),
    ];
}
