using System.Collections;

namespace Game;

/// <summary>Takes the player's settings over, waits for the saves and the first mode, and opens the main screen.</summary>
public sealed class UnitorGameLoader : GameLoader
{
    static readonly PerRun<bool> Finished = new();
    static readonly PerRun<UnitorGameLoader?> ThisRun = new();

    /// <summary>The main screen was asked for, and the loading picture goes.</summary>
    public static bool IsFinished => Finished.Value;

    /// <summary>The loading picture still covers everything.</summary>
    public static bool IsOnScreen => ThisRun.Value != null;

    /// <summary>Sets that the first screen opens without.</summary>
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

    /// <summary>Who was away is asked at once whether he wants to watch one.</summary>
    IEnumerator WaitForVideo()
    {
        const float longest = 5;
        if (!ServiceSettings.Current.Online || AGame.Service<IAds>() is not { IsRewardedVideoTurnedOff: false } ads) yield break;
        for (float waited = 0; waited <= longest && !ads.IsRewardedVideoReady && Run.Clock.Scale > 0; waited += Run.Clock.UnscaledDelta)
        {
            Device.PrioritizesLoading = false; // more steps would not bring it sooner
            InitializationProgress = float.Lerp(0.5f, 0.9f, waited / longest);
            yield return null;
        }
    }

    protected override IEnumerator OpenFirstScreen()
    {
        if (UnitorGame.Version is { } version) SaveData.AppData.TryRegisterPlayedVersion(version.Version);
        var screens = UnitorGame.ScreenMgr!;
        screens.ChangeScreen(ScreenIDs.MAIN_SCREEN);
        while (screens.CurrentScreenID != ScreenIDs.MAIN_SCREEN) yield return null; // the mode may still be building
        yield return null;
        Finished.Value = true;
        Art.Load(LaterPictures);
    }
}
