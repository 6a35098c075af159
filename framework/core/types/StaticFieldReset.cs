using System.Reflection;

namespace Framework;

/// <summary>
/// Tells a reader that this must not outlive a game. Nothing acts on the mark: what a <see cref="PerRun{T}"/> holds begins anew with each run.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Event)]
public sealed class ClearOnResetAttribute : Attribute;

/// <summary>Tells a reader that this empties what must not outlive a game. Nothing calls it by itself: see <see cref="ClearOnResetAttribute"/>.</summary>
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
