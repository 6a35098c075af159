namespace Framework;

/// <summary>Stores a reference to an object of the class <typeparamref name="TBase"/> that is used through an interface.</summary>
public class SerializableInterfaceField<TBase, TInterface> where TBase : class where TInterface : class
{
    TBase? _object;

    /// <summary>The stored object; null if it was destroyed. An object that is no <typeparamref name="TBase"/> is stored as null.</summary>
    public TInterface? Value
    {
        get => _object.OrNull() as TInterface;
        set => _object = value as TBase;
    }
}

/// <summary>Stores a reference to any engine object that is used through an interface.</summary>
public sealed class SerializableInterfaceField<TInterface> : SerializableInterfaceField<EngineObject, TInterface> where TInterface : class;

/// <summary>Stores a reference to a data asset that is used through an interface.</summary>
public sealed class DataAssetInterfaceField<TInterface> : SerializableInterfaceField<DataAsset, TInterface> where TInterface : class;
