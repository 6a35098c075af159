using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Framework;

public static class ReflectionHelper
{
    /// <summary>
    /// Returns the types that can be assigned to a type, including the type itself. Leaves out abstract and generic types, and assemblies
    /// that are not loaded.
    /// </summary>
    /// <param name="onlyExportedTypes">Whether to skip types that are only visible within their assembly.</param>
    /// <param name="excludedModules">Prefixes of the names of assemblies that are not searched.</param>
    public static List<Type> GetAssignableSubtypes(Type target, bool onlyExportedTypes = false, params IReadOnlyList<string> excludedModules)
    {
        string? home = target.Assembly.FullName;
        return
        [
            .. from assembly in AppDomain.CurrentDomain.GetAssemblies()
               where !assembly.IsDynamic && !excludedModules.Any(name => assembly.FullName!.StartsWith(name, StringComparison.Ordinal))
               where assembly == target.Assembly || assembly.GetReferencedAssemblies().Any(known => known.FullName == home)
               from type in TypesOf(assembly, onlyExportedTypes)
               where !type.IsAbstract && !type.IsGenericType && type.IsAssignableTo(target)
               select type,
        ];
    }

    /// <summary>Returns the types of an assembly, or an empty array if they cannot be read.</summary>
    static Type[] TypesOf(Assembly assembly, bool onlyExportedTypes)
    {
        try
        {
            return onlyExportedTypes ? assembly.GetExportedTypes() : assembly.GetTypes();
        }
        catch (Exception e) when (e is ReflectionTypeLoadException or TypeLoadException or IOException or NotSupportedException)
        {
            return [];
        }
    }
}

public static class AssemblyHelper
{
    /// <summary>Returns the assembly with the game's scenes and data, or null if there is none.</summary>
    public static Assembly? GetProjectAssembly() => Run.Current.Options.Content.FirstOrDefault();
}

public static class GenericTypeUtils
{
    /// <summary>Creates an instance of the only class that can be assigned to the type.</summary>
    /// <returns>False unless exactly one class that is neither abstract nor generic is assignable to <typeparamref name="T"/>.</returns>
    public static bool TryGetGenericMethodBundle<T>([NotNullWhen(true)] out T? bundle) where T : class
    {
        bundle = ReflectionHelper.GetAssignableSubtypes(typeof(T)) is [var only] ? (T)Activator.CreateInstance(only)! : null;
        return bundle != null;
    }
}
