namespace Game;

/// <summary>Has the saves read and then the remote values fetched: fresh ones for a version that is new to the player.</summary>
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
