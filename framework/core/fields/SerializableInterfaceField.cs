namespace Framework;

/// <summary>Names an object of one kind that is used through an interface.</summary>
public class SerializableInterfaceField<TBase, TInterface> where TBase : class where TInterface : class
{
    TBase? _field;

    /// <summary>None when the object does not have the interface. One of another kind is not kept.</summary>
    public TInterface? Value
    {
        get => _field.OrNull() as TInterface;
        set => _field = value as TBase;
    }
}

/// <summary>Names any object of the scenes.</summary>
public sealed class SerializableInterfaceField<TInterface> : SerializableInterfaceField<EngineObject, TInterface> where TInterface : class;

/// <summary>Names a data asset.</summary>
public sealed class DataAssetInterfaceField<TInterface> : SerializableInterfaceField<DataAsset, TInterface> where TInterface : class;
