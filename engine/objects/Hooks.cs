/*
 * Uses reflection to find which optional hooks a component class overrides, and caches the result
 * for each class as a set of flags.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Flags for those hooks of a component that are only called if its class overrides them.</summary>
[Flags]
enum Hooks
{
    None = 0,
    Frame = 1,
    LateFrame = 2,
    Animate = 4,
    Pause = 8,
    Focus = 16,
    Quit = 32,
    ParentChanged = 64,
}

static class HookTable
{
    static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    /// <summary>
    /// A class that overrides only OnFrame and OnPause gets 1 | 8 = 9. Threads that ask for a new
    /// class simultaneously may each compute this, with equal results.
    /// </summary>
    public static Hooks Of(Type component) => Known.GetOrAdd(component, static type =>
        Find(type, Hooks.Frame, nameof(Component.OnFrame)) |
        Find(type, Hooks.LateFrame, nameof(Component.OnLateFrame)) |
        Find(type, Hooks.Animate, nameof(Component.OnAnimate)) |
        Find(type, Hooks.Pause, nameof(Component.OnPause), typeof(bool)) |
        Find(type, Hooks.Focus, nameof(Component.OnFocus), typeof(bool)) |
        Find(type, Hooks.Quit, nameof(Component.OnQuit)) |
        Find(type, Hooks.ParentChanged, nameof(Component.OnParentChanged)));

    static Hooks Find(Type type, Hooks hook, string name, params Type[] parameters)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        // The lookup yields the most derived version, so an override inherited from an
        // intermediate class counts, too. Name and parameters must match a method of Component, or
        // the lookup returns null and this line throws.
        return type.GetMethod(name, any, parameters)!.DeclaringType == typeof(Component) ? Hooks.None : hook;
    }
}
