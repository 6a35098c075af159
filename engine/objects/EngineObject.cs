using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The base class of scene objects and components, which can be destroyed. With <c>==</c>, a destroyed object is equal to null.
/// </summary>
public abstract class EngineObject
{
    internal bool IsDestroyed;

    /// <summary>
    /// Destroys the object. It is equal to null from now on, but its last hooks run later, after the next
    /// <see cref="Component.OnLateFrame"/> hooks.
    /// </summary>
    public void Destroy() => Run.Current.Destroy(this);

    /// <summary>Destroys the object, and runs its <see cref="Component.OnDestroyed"/> hooks before this method returns.</summary>
    public void DestroyNow() => Run.Current.DestroyNow(this);

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>
/// Null checks that also recognise destroyed objects. They are needed where <c>== null</c> cannot do that: for variables of an interface
/// type, and before <c>?.</c>, <c>??</c> and patterns.
/// </summary>
public static class Existence
{
    /// <summary>Returns the object itself, or null if it has been destroyed.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing is EngineObject { IsDestroyed: true } ? null : thing;

    public static bool Exists([NotNullWhen(true)] this object? thing) => thing is not null and not EngineObject { IsDestroyed: true };
}

/// <summary>Marks a property that never returns a destroyed object, so that the analyzer allows every kind of null check on it.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AliveOrNullAttribute : Attribute;

/// <summary>
/// Marks an interface that components implement. For fields and properties of this type, the analyzer then reports null checks that do not
/// recognise destroyed objects.
/// </summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class OnComponentsAttribute : Attribute;
