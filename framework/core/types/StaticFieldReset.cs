using System.Reflection;

namespace Framework;

/// <summary>For tools that start the game again in the same process: this is emptied before.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Event)]
public sealed class ClearOnResetAttribute : Attribute;

/// <summary>For tools that start the game again in the same process: this is called before.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ExecuteOnResetAttribute : Attribute;

public static class StaticFieldReset
{
    /// <summary>A field that does not exist is left out.</summary>
    public static void ClearPrivateStaticField(Type? type, string fieldName) =>
        type?.GetField(fieldName, BindingFlags.Static | BindingFlags.NonPublic)?.SetValue(null, null);

    public static void ClearPrivateStaticFields(Type? type, params IEnumerable<string> fieldNames)
    {
        foreach (string name in fieldNames) ClearPrivateStaticField(type, name);
    }
}
