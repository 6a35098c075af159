namespace Framework;

/// <summary>A data asset that is notified when the fetch of the remote values has ended, so that it can update itself.</summary>
public interface IRemoteConfigUpdatable
{
    void OnRemoteUpdate();
}

/// <summary>The built-in values that apply where no remote value was fetched, by key.</summary>
public sealed class RemoteConfigGlobalData : DataAsset
{
    public required IReadOnlyDictionary<string, string> DefaultValues { get; init; }
}
