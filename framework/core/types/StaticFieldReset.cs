using System.Reflection;

namespace Framework;

/// <summary>
/// Marks a static member whose value must not outlive a run of the game. The mark has no effect: values in a <see cref="PerRun{T}"/> are
/// new in each run anyway.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Event)]
public sealed class ClearOnResetAttribute : Attribute;

/// <summary>Marks a method that clears static members. The mark has no effect: nothing calls the method automatically.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ExecuteOnResetAttribute : Attribute;

public static class StaticFieldReset
{
    /// <summary>Sets a private static field to null. Ignored if there is no such field.</summary>
    public static void ClearPrivateStaticField(Type? type, string fieldName) =>
        type?.GetField(fieldName, BindingFlags.Static | BindingFlags.NonPublic)?.SetValue(null, null);

    public static void ClearPrivateStaticFields(Type? type, params IEnumerable<string> fieldNames)
    {
        foreach (string name in fieldNames) ClearPrivateStaticField(type, name);
    }
}
