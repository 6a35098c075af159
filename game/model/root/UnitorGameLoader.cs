using System.Collections;

namespace Game;

/// <summary>Starts the game: applies the player's settings, waits for the first game mode, and opens the main screen.</summary>
public sealed class UnitorGameLoader : GameLoader
{
    static readonly PerRun<bool> Finished = new();
    static readonly PerRun<UnitorGameLoader?> ThisRun = new();

    /// <summary>Whether the main screen has opened. The loading screen is removed right afterwards.</summary>
    public static bool IsFinished => Finished.Value;

    /// <summary>Whether the loading screen still covers the game.</summary>
    public static bool IsOnScreen => ThisRun.Value != null;

    /// <summary>The names of sprite sets that are loaded after the main screen has opened, because it can open without them.</summary>
    public required IReadOnlyList<string> LaterPictures { get; init; }

    protected override bool WaitsForPlayer => SceneObject.FindFirst<ConsentController>() != null;

    protected override void OnCreated() => ThisRun.Value = this;

    protected override IEnumerator InitializeGame()
    {
        var app = SaveData.AppData;
        app.Apply();
        InitializationProgress = 0.2f;

        var main = UnitorGame.ScreenMgr!.GetScreenDetail(ScreenIDs.MAIN_SCREEN);
        if (!main.IsLoaded && !main.IsLoading) StartRoutine(main.LoadScreen(hideLoadedScreen: true));
        while (GameMode.Current is not { SaveData.IsLoaded: true }) yield return null;
        InitializationProgress = 0.5f;
        app.AppOpenCount++;

        yield return UnitorGame.WindowMgr!.PreloadWindowsAsyncRoutine();
        if (OfflineEarnings.IsEligible) yield return WaitForVideo();
        SessionRecordingInitializer.Initialize();
        InitializationProgress = 1;
    }

    /// <summary>Waits up to 5 seconds for a rewarded video, because a player who was away is offered one right after the start.</summary>
    IEnumerator WaitForVideo()
    {
        const float maxSeconds = 5;
        if (!ServiceSettings.Current.Online || AGame.Service<IAds>() is not { IsRewardedVideoTurnedOff: false } ads) yield break;
        for (float waited = 0; waited <= maxSeconds && !ads.IsRewardedVideoReady && Run.Clock.Scale > 0; waited += Run.Clock.UnscaledDelta)
        {
            Device.PrioritizesLoading = false; // true would skip the drawing of most frames, which would not speed up a download
            InitializationProgress = float.Lerp(0.5f, 0.9f, waited / maxSeconds);
            yield return null;
        }
    }

    protected override IEnumerator OpenFirstScreen()
    {
        if (UnitorGame.Version is { } version) SaveData.AppData.TryRegisterPlayedVersion(version.Version);
        var screens = UnitorGame.ScreenMgr!;
        screens.ChangeScreen(ScreenIDs.MAIN_SCREEN);
        while (screens.CurrentScreenID != ScreenIDs.MAIN_SCREEN) yield return null; // the main screen may still be loading the game mode
        yield return null;
        Finished.Value = true;
        Art.Load(LaterPictures);
    }
}
