namespace Framework;

/// <summary>A data asset that reads its remote values anew when they have come.</summary>
public interface IRemoteConfigUpdatable
{
    void OnRemoteUpdate();
}

/// <summary>The values that the game itself delivers, by their keys.</summary>
public sealed class RemoteConfigGlobalData : DataAsset
{
    public required IReadOnlyDictionary<string, string> DefaultValues { get; init; }
}
