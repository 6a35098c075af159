using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>The service registry. Look-ups return null while the game's root object does not exist.</summary>
public abstract partial class AGame
{
    /// <summary>
    /// Holds the promise for a service. With this untyped base class, one dictionary can store the promises for all types of services.
    /// </summary>
    abstract class PromiseCaster
    {
        public abstract void Dispatch(object service);
    }

    sealed class PromiseCaster<T> : PromiseCaster
    {
        public readonly Promise<T> TargetPromise = new();

        public override void Dispatch(object service)
        {
            if (service is T found) TargetPromise.Fulfil(found);
        }
    }

    readonly Dictionary<Type, object> _services = [];
    readonly Dictionary<Type, PromiseCaster> _promises = [];

    /// <summary>
    /// Registers a service. Name the type explicitly: otherwise the compiler infers the service's class, and a look-up by its interface
    /// finds nothing.
    /// </summary>
    public static void RegisterService<T>(T service) where T : class => RegisterService(typeof(T), service);

    public static void RegisterService(Type type, object service)
    {
        if (Instance is not { } root) return;
        if (!service.Exists()) throw new ArgumentNullException(nameof(service), "[AGame] RegisterService<>() - Service is null");
        root._services[type] = service;
        root.AddToHandlers(service);
        if (root._promises.Remove(type, out var promise)) promise.Dispatch(service);
        root.OnServiceRegistered(type, service);
    }

    /// <summary>Unregisters a service, but only if exactly this object is registered.</summary>
    public static bool UnregisterService<T>(T service) where T : class => UnregisterService(typeof(T), service);

    public static bool UnregisterService(Type type, object service)
    {
        if (!IsServiceRegisteredWith(type, service)) return false;
        UnregisterService(type);
        return true;
    }

    /// <summary>Unregisters the service of this type, whichever object that is, and returns it.</summary>
    public static T? UnregisterService<T>() where T : class => UnregisterService(typeof(T)) as T;

    public static object? UnregisterService(Type type)
    {
        if (!HasInstance || Instance is not { } root || !root._services.Remove(type, out object? service)) return null;
        root.RemoveFromHandlers(service);
        root.OnServiceUnregistered(type, service);
        return service;
    }

    public static T? Service<T>() where T : class => Service(typeof(T)) as T;

    public static object? Service(Type type) => HasInstance ? ThisRun.Value.Instance!.GetService(type) : null;

    public static bool TryGetService<T>([NotNullWhen(true)] out T? service) where T : class => (service = Service<T>()) != null;

    public static bool TryGetService(Type type, [NotNullWhen(true)] out object? service) => (service = Service(type)) != null;

    public static bool IsServiceRegistered<T>() where T : class => IsServiceRegistered(typeof(T));

    public static bool IsServiceRegistered(Type type) => Service(type) != null;

    public static bool IsServiceRegisteredWith<T>(T service) where T : class => IsServiceRegisteredWith(typeof(T), service);

    public static bool IsServiceRegisteredWith(Type type, object service) =>
        HasInstance && ThisRun.Value.Instance!._services.TryGetValue(type, out object? registered) && ReferenceEquals(registered, service);

    /// <summary>Returns a promise that is fulfilled once the service is registered, or at once if it already is.</summary>
    public static Promise<T> WhenService<T>() where T : class
    {
        if (Instance is not { } root) return new();
        if (Service<T>() is { } service) return Promise<T>.Of(service);
        if (!root._promises.TryGetValue(typeof(T), out var promise)) root._promises[typeof(T)] = promise = new PromiseCaster<T>();
        return ((PromiseCaster<T>)promise).TargetPromise;
    }

    /// <summary>
    /// Finds a service. <see cref="Service{T}"/> and similar look-ups call this method, so an override can also return services that are
    /// not registered.
    /// </summary>
    public virtual object? GetService(Type type) => _services.GetValueOrDefault(type).OrNull();

    protected virtual void OnServiceRegistered(Type type, object service) { }

    protected virtual void OnServiceUnregistered(Type type, object service) { }
}

/// <summary>Makes a routine wait until a service is registered.</summary>
public sealed class WaitForService<T> : Wait where T : class
{
    public override bool KeepWaiting => !AGame.IsServiceRegistered<T>();
}
