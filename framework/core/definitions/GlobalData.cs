using System.Diagnostics.CodeAnalysis;

namespace Framework;

/// <summary>On a data asset's field in content: it can then be asked for by its type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InGlobalDataAttribute : Attribute;

/// <summary>For tools: a class does not work without this global data.</summary>
/// <param name="notNull">The entry must name an asset.</param>
/// <param name="displayNameOverrideMethodName">Of the method that gives the name to show.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class RequireGlobalDataAttribute(Type? type, bool notNull = true, string? displayNameOverrideMethodName = null) : Attribute
{
    /// <summary>The class itself is the data.</summary>
    public RequireGlobalDataAttribute(bool notNull = true, string? displayNameOverrideMethodName = null)
        : this(null, notNull, displayNameOverrideMethodName) { }

    public Type? Type => type;
    public bool NotNull => notNull;
    public string? DisplayNameOverrideMethodName => displayNameOverrideMethodName;
}

/// <summary>A data asset that wants to hear when it can be asked for.</summary>
public interface IGlobalDataRegisteredCallback
{
    void OnRegisteredInGlobalData();
}

public interface IGlobalDataUnregisteredCallback
{
    void OnUnregisteredFromGlobalData();
}

/// <summary>The designer data of the run, each asset under its exact type.</summary>
public static class GlobalData
{
    static readonly PerRun<Dictionary<Type, DataAsset>> Registered = new(Collect);

    static Dictionary<Type, DataAsset> Collect()
    {
        var found = Registered.Value = []; // an asset that is being made may ask for others
        foreach (var asset in Assets.Marked<InGlobalDataAttribute>()) found[asset.Type] = asset.Data;
        if (found.Count == 0) GameLog.Write("the content declares no global data");
        foreach (var asset in found.Values.ToArray()) SafeCall.Invoke(TellRegistered, asset, "registration");
        return found;
    }

    /// <summary>None when nothing is registered under exactly that type.</summary>
    public static T? Get<T>() where T : DataAsset => (T?)Registered.Value.GetValueOrDefault(typeof(T));

    public static bool TryGet<T>([NotNullWhen(true)] out T? asset) where T : DataAsset => (asset = Get<T>()) != null;

    public static bool IsTypeRegistered<T>() where T : DataAsset => Registered.Value.ContainsKey(typeof(T));

    /// <summary>Everything that is a T, in the order of registration.</summary>
    public static IEnumerable<T> GetAll<T>() => Registered.Value.Values.OfType<T>();

    public static void RegisterData<T>(T asset) where T : DataAsset
    {
        Registered.Value[typeof(T)] = asset;
        TellRegistered(asset);
    }

    public static bool UnregisterData<T>() where T : DataAsset
    {
        (Get<T>() as IGlobalDataUnregisteredCallback)?.OnUnregisteredFromGlobalData();
        return Registered.Value.Remove(typeof(T));
    }

    /// <summary>Only when that very asset is registered.</summary>
    public static bool UnregisterData<T>(T asset) where T : DataAsset => Get<T>() == asset && UnregisterData<T>();

    static void TellRegistered(DataAsset asset) => (asset as IGlobalDataRegisteredCallback)?.OnRegisteredInGlobalData();
}
