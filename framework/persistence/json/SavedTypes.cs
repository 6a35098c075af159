using System.Collections.Concurrent;
using System.Reflection;

namespace Framework;

/// <summary>The assemblies of the game, and their classes that have a short name. Found once for the process.</summary>
static class SavedTypes
{
    static readonly Assembly Framework = typeof(SavedTypes).Assembly;
    static readonly ConcurrentDictionary<Assembly, (Type Type, string Name)[]> Marked = new();

    /// <summary>This one, those that the host names, and what these are built on.</summary>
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

    public static (Type Type, string Name)[] MarkedIn(Assembly assembly) => Marked.GetOrAdd(assembly, static assembly =>
    [
        .. from type in assembly.GetTypes()
           let mark = type.GetCustomAttribute<JsonTypeNameAttribute>()
           where mark != null
           select (type, mark.TypeName),
    ]);
}
