namespace Framework;

/// <summary>A data asset that is notified when the fetch of the remote values has ended, so that it can update itself.</summary>
public interface IRemoteConfigUpdatable
{
    void OnRemoteUpdate();
}

/// <summary>
/// The values that are built into the game, by key. Each is used if the remote value with the same key is missing or unusable.
/// </summary>
public sealed class RemoteConfigGlobalData : DataAsset
{
    public required IReadOnlyDictionary<string, string> DefaultValues { get; init; }
}
