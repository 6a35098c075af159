namespace Framework;

/// <summary>Lists all designer data of one kind.</summary>
public abstract class ADefinitionsProvider<T> : DataAsset, IGlobalDataRegisteredCallback, IGlobalDataUnregisteredCallback
{
    public required IReadOnlyList<T> Definitions { get; init; }

    public virtual void OnRegisteredInGlobalData() { }

    public virtual void OnUnregisteredFromGlobalData() { }
}
