namespace Game;

/// <summary>
/// Loads the saves and then fetches the remote values. If the player has not played this version before, asks for values that are not from
/// a cache.
/// </summary>
public sealed class TriggerGlobalDataLoad : Component
{
    protected override void OnStarted()
    {
        SaveData.LoadAsync();
        SaveData.DoWhenLoaded(FetchRemoteValues);
    }

    static void FetchRemoteValues()
    {
        var app = SaveData.AppData;
        bool isKnown = app.AppOpenCount > 0 && UnitorGame.Version is { } version && app.HasPlayedVersion(version.Version);
        RemoteConfigFetcher.Fetch(isKnown ? null : TimeSpan.Zero);
    }
}
