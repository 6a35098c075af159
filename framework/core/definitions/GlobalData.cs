namespace Framework;

/// <summary>On a data asset's field in content: it can then be asked for by its type.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InGlobalDataAttribute : Attribute;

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
        var found = new Dictionary<Type, DataAsset>();
        foreach (var asset in Assets.Marked<InGlobalDataAttribute>()) Register(found, asset.Type, asset.Data);
        if (found.Count == 0) GameLog.Write("the content declares no global data");
        return found;
    }

    /// <summary>None when nothing is registered under exactly that type.</summary>
    public static T? Get<T>() where T : DataAsset => (T?)Registered.Value.GetValueOrDefault(typeof(T));

    /// <summary>Everything that is a T, in the order of registration.</summary>
    public static IEnumerable<T> GetAll<T>() => Registered.Value.Values.OfType<T>();

    public static void RegisterData<T>(T asset) where T : DataAsset => Register(Registered.Value, typeof(T), asset);

    public static bool UnregisterData<T>() where T : DataAsset
    {
        if (!Registered.Value.Remove(typeof(T), out var asset)) return false;
        (asset as IGlobalDataUnregisteredCallback)?.OnUnregisteredFromGlobalData();
        return true;
    }

    static void Register(Dictionary<Type, DataAsset> registered, Type type, DataAsset asset)
    {
        registered[type] = asset;
        (asset as IGlobalDataRegisteredCallback)?.OnRegisteredInGlobalData();
    }
}
