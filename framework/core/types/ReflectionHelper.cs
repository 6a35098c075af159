using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Framework;

public static class ReflectionHelper
{
    /// <summary>Every class that can be made and stands for the type, itself among them.</summary>
    /// <param name="onlyExportedTypes">Leaves out what an assembly keeps to itself.</param>
    /// <param name="excludedModules">How the names of assemblies begin that are not searched.</param>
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

    /// <summary>None of an assembly that cannot be read.</summary>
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
    /// <summary>The one that brings the game's scenes and data; none in a run without any.</summary>
    public static Assembly? GetProjectAssembly() => Run.Current.Options.Content.FirstOrDefault();
}

public static class GenericTypeUtils
{
    /// <summary>Makes the one class that stands for the type.</summary>
    /// <returns>False when there is none, or several.</returns>
    public static bool TryGetGenericMethodBundle<T>([NotNullWhen(true)] out T? bundle) where T : class
    {
        bundle = ReflectionHelper.GetAssignableSubtypes(typeof(T)) is [var only] ? (T)Activator.CreateInstance(only)! : null;
        return bundle != null;
    }
}
