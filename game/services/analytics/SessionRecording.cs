namespace Game;

public sealed class SessionRecordingSettings : DataAsset
{
    /// <summary>No sessions are recorded if this key is empty.</summary>
    public required string ApiKey { get; init; }
}

public sealed record SessionRecordingConfig
{
    public bool Enabled { get; init; }
    public bool AllowNewUsers { get; init; }
    [Within(0, 1)] public float ChanceToRecordUser { get; init; }

    /// <summary>The maximum number of recorded sessions per player; 0 for no limit.</summary>
    public int MaxSessions { get; init; }
}

/// <summary>
/// Records the sessions of randomly chosen players, if the remote configuration and <see cref="ServiceSettings.Record"/> allow it. Whether
/// a player is chosen is decided only once.
/// </summary>
public static class SessionRecordingInitializer
{
    static readonly SessionRecordingConfig None = new();
    static readonly RemoteConfigField<SessionRecordingConfig> Config = new("session_recording", None);

    /// <summary>Starts to record this session if the player was chosen for recording. To be called once per run.</summary>
    public static void Initialize()
    {
        if (!ServiceSettings.Current.Record || GlobalData.Get<SessionRecordingSettings>() is not { ApiKey: not "" }) return;
        RemoteConfigFetcher.DoWhenFetchFinished(static () =>
        {
            if (!ReferenceEquals(Config.Value, None)) SaveData.DoWhenLoaded(static () => Decide(Config));
        });
    }

    static void Decide(SessionRecordingConfig config)
    {
        var player = SaveData.AppData;
        player.IsUserTrackedBySessionRecording ??= config is { Enabled: true, AllowNewUsers: true } && Chance.Range(0f, 1f) <= config.ChanceToRecordUser;
        if (player.IsUserTrackedBySessionRecording == false || !config.Enabled) return;
        if (config.MaxSessions > 0 && player.NumSessionsRecordedBySessionRecording >= config.MaxSessions) return;
        Scenes.KeepAcrossScenes(new SceneObject("SessionRecording") { new SessionRecorder() });
        player.NumSessionsRecordedBySessionRecording++;
    }
}

/// <summary>Writes each click, screen change and opened window of this session to a file on the player's computer.</summary>
public sealed class SessionRecorder : ALineAnalytics
{
    static string FilePath => Path.Combine(Folder, "recording.jsonl");

    protected override void OnCreated()
    {
        AccessDisk(static () => File.Delete(FilePath));
        Subscribe(UnitorGame.ScreenMgr!.OnScreenChangedSignal, OnScreenChanged);
        Subscribe(UnitorGame.WindowMgr!.OnWindowEventSignal, OnWindowEvent);
    }

    protected override void OnFrame()
    {
        if (!Pointer.WentDown) return;
        LogEvent("press", new("x", (int)Pointer.Position.X), new("y", (int)Pointer.Position.Y), new("on", Pointer.Hit.OrNull()?.Path ?? ""));
    }

    void OnScreenChanged(string screen) => LogEvent("screen", new AnalyticsParameter("name", screen));

    void OnWindowEvent(WindowEventType what, WindowDetail? window)
    {
        if (what == WindowEventType.Opening) LogEvent("window", new AnalyticsParameter("name", window!.WindowDefinition.ID));
    }

    protected override void SaveLines(ReadOnlySpan<byte> lines)
    {
        Directory.CreateDirectory(Folder);
        File.AppendAllBytes(FilePath, lines);
    }
}
