using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Anything that can be destroyed. Once destroyed it compares equal to null.</summary>
public abstract class EngineObject
{
    internal bool IsDestroyed;

    /// <summary>From this call on the object reads as none; its last hooks run at the end of the frame.</summary>
    public void Destroy() => Run.Current.Destroy(this);

    /// <summary>Destroys the object with its last hooks inside this call.</summary>
    public void DestroyNow() => Run.Current.DestroyNow(this);

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>For references whose type does not tell that they may be destroyed, and for the language's own null tests.</summary>
public static class Existence
{
    /// <summary>The object itself, or real null when it is destroyed.</summary>
    public static T? OrNull<T>(this T? thing) where T : class => thing is EngineObject { IsDestroyed: true } ? null : thing;

    public static bool Exists([NotNullWhen(true)] this object? thing) => thing is not null and not EngineObject { IsDestroyed: true };
}

/// <summary>On a property that never gives a destroyed object: the analyzer leaves null tests on it alone.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AliveOrNullAttribute : Attribute;

/// <summary>On an interface that components implement: the analyzer then watches null tests on it.</summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class OnComponentsAttribute : Attribute;
