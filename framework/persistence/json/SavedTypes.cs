using System.Collections.Concurrent;
using System.Reflection;

namespace Framework;

/// <summary>Finds the assemblies of the game, and their classes with a short name for saved JSON.</summary>
static class SavedTypes
{
    static readonly Assembly Framework = typeof(SavedTypes).Assembly;
    static readonly ConcurrentDictionary<Assembly, (Type Type, string Name)[]> NamedTypes = new();

    /// <summary>
    /// Returns the assemblies with classes that can be saved: the framework, the assemblies with the game's scenes and data, and the
    /// assemblies that these reference. Assemblies that do not use the framework are left out.
    /// </summary>
    public static HashSet<Assembly> FindAssemblies()
    {
        var found = new HashSet<Assembly> { Framework };
        foreach (var assembly in Run.Current.Options.Content) Add(assembly);
        return found;

        void Add(Assembly assembly)
        {
            var references = assembly.GetReferencedAssemblies();
            if (!references.Any(static name => name.Name == Framework.GetName().Name) || !found.Add(assembly)) return;
            foreach (var name in references) Add(Assembly.Load(name));
        }
    }

    public static (Type Type, string Name)[] GetNamedTypes(Assembly assembly) => NamedTypes.GetOrAdd(assembly, static assembly =>
    [
        .. from type in assembly.GetTypes()
           let mark = type.GetCustomAttribute<JsonTypeNameAttribute>()
           where mark?.IsDefaultAttribute() == false
           select (type, mark.TypeName),
    ]);
}
