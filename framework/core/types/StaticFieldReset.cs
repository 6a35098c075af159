using System.Reflection;

namespace Framework;

/// <summary>
/// Documents that a static member needs a new value in each run of the game. The attribute does not reset the member; use
/// <see cref="PerRun{T}"/> for that.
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
