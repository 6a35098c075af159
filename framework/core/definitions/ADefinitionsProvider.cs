namespace Framework;

/// <summary>A data asset that lists all definitions of one type.</summary>
public abstract class ADefinitionsProvider<T> : DataAsset, IGlobalDataRegisteredCallback, IGlobalDataUnregisteredCallback
{
    public required IReadOnlyList<T> Definitions { get; init; }

    public virtual void OnRegisteredInGlobalData() { }

    public virtual void OnUnregisteredFromGlobalData() { }
}
