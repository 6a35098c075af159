using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>
/// Marks a field in the game's content. The data asset in that field can be requested from <see cref="GlobalData"/> by its type.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InGlobalDataAttribute : Attribute;

/// <summary>Documents that a class needs a certain data asset in <see cref="GlobalData"/>. The game does not check this.</summary>
/// <param name="notNull">Whether the data asset must exist.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequireGlobalDataAttribute(Type? type, bool notNull = true, string? displayNameOverrideMethodName = null) : Attribute
{
    /// <summary>Declares that <see cref="GlobalData"/> has to contain an asset of the attributed class itself.</summary>
    public RequireGlobalDataAttribute(bool notNull = true, string? displayNameOverrideMethodName = null)
        : this(null, notNull, displayNameOverrideMethodName) { }

    public Type? Type => type;
    public bool NotNull => notNull;
    public string? DisplayNameOverrideMethodName => displayNameOverrideMethodName;
}

/// <summary>Implemented by data assets to be notified when <see cref="GlobalData"/> registers them.</summary>
public interface IGlobalDataRegisteredCallback
{
    void OnRegisteredInGlobalData();
}

public interface IGlobalDataUnregisteredCallback
{
    void OnUnregisteredFromGlobalData();
}

/// <summary>
/// The data assets that can be requested by their type during a run. <see cref="Get{T}"/> finds an asset only by the type under which it
/// was registered, not by a base class.
/// </summary>
public static class GlobalData
{
    static readonly PerRun<Dictionary<Type, DataAsset>> Registered = new(Collect);

    static Dictionary<Type, DataAsset> Collect()
    {
        var found = Registered.Value = []; // stored before the loop, because data assets can search this dictionary while the loop creates them
        foreach (var asset in Assets.Marked<InGlobalDataAttribute>()) found[asset.Type] = asset.Data;
        if (found.Count == 0) GameLog.Write("the content declares no global data");
        foreach (var asset in found.Values.ToArray()) SafeCall.Invoke(NotifyRegistered, asset, "registration");
        return found;
    }

    /// <summary>Returns the asset that is registered under exactly this type, or null.</summary>
    public static T? Get<T>() where T : DataAsset => (T?)Registered.Value.GetValueOrDefault(typeof(T));

    public static bool TryGet<T>([NotNullWhen(true)] out T? asset) where T : DataAsset => (asset = Get<T>()) != null;

    public static bool IsTypeRegistered<T>() where T : DataAsset => Registered.Value.ContainsKey(typeof(T));

    /// <summary>Returns all registered assets that are a <typeparamref name="T"/>.</summary>
    public static IEnumerable<T> GetAll<T>() => Registered.Value.Values.OfType<T>();

    public static void RegisterData<T>(T asset) where T : DataAsset
    {
        Registered.Value[typeof(T)] = asset;
        NotifyRegistered(asset);
    }

    public static bool UnregisterData<T>() where T : DataAsset
    {
        (Get<T>() as IGlobalDataUnregisteredCallback)?.OnUnregisteredFromGlobalData();
        return Registered.Value.Remove(typeof(T));
    }

    /// <summary>Unregisters the type, but only if exactly this asset is registered under it.</summary>
    public static bool UnregisterData<T>(T asset) where T : DataAsset => Get<T>() == asset && UnregisterData<T>();

    static void NotifyRegistered(DataAsset asset) => (asset as IGlobalDataRegisteredCallback)?.OnRegisteredInGlobalData();
}
