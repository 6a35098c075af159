namespace Game;

/// <summary>
/// Leaves the player some time to play between interruptions, such as tutorials, adverts and banners for new features. Pop-ups for new
/// units and levels do not count as interruptions.
/// </summary>
public static class Interruptions
{
    const double MinSecondsBetween = 45;

    static readonly PerRun<(double PauseEnd, string Topic)> LastInterruption = new(static () => (double.NegativeInfinity, ""));

    /// <summary>
    /// Whether the player can be interrupted: the game is visible, no change of the game mode is requested, the pointer is not pressed, and
    /// no pop-up or tutorial is active. Windows may be open.
    /// </summary>
    public static bool IsPlayerFree => !Pointer.IsDown && IsGameVisible && !MainScreenController.IsChangeDue
        && AGame.Service<ISequencer>() is not { IsPlaying: true } && AGame.Service<ITutorialsManager>() is not { IsTutorialActive: true };

    /// <summary>Whether neither a loading screen nor an advert covers the game. Windows may be open.</summary>
    public static bool IsGameVisible => !MainScreenController.IsCovered && !IsUnderAdvert;

    /// <summary>Whether any window is open or waits to be opened.</summary>
    public static bool HasWindows => UnitorGame.WindowMgr is { OpenedWindows.Count: > 0 } || UnitorGame.WindowExt is { HasWaitingPopUps: true };

    /// <summary>Whether no loading screen, advert or window covers the game, and no window waits to be opened.</summary>
    public static bool IsGameClear => IsGameVisible && !HasWindows;

    /// <summary>Whether the player can be interrupted and no window is open or waits to be opened.</summary>
    public static bool IsPlayerAtBoard => IsPlayerFree && !HasWindows;

    /// <summary>Whether an advert covers the game, which continues below it.</summary>
    public static bool IsUnderAdvert => AGame.Service<IAds>() is { IsVideoPlaying: true } or { IsOfferWallOpen: true }
        || AGame.Service<InterstitialDisplayManager>() is { IsShowingInterstitial: true };

    /// <summary>
    /// Whether enough time has passed since the last tutorial, advert or other interruption of the player to begin another one.
    /// </summary>
    /// <param name="topic">Names what the tutorial, advert or other interruption is about. Interruptions with the same topic, such as a
    /// feature's banner and tutorial, may follow each other directly.</param>
    public static bool MayBegin(string topic) =>
        topic == LastInterruption.Value.Topic || Run.Clock.UnscaledNow >= LastInterruption.Value.PauseEnd;

    /// <summary>Records that the player is being interrupted, for example by a tutorial, and postpones adverts.</summary>
    /// <param name="topic">Names what the tutorial, advert or other interruption is about, as in <see cref="MayBegin"/>.</param>
    /// <param name="maxPause">The maximum number of seconds before the next interruption may begin.</param>
    public static void Begin(string topic, double maxPause = MinSecondsBetween)
    {
        double pause = Math.Min(maxPause, MinSecondsBetween);
        LastInterruption.Value = (Run.Clock.UnscaledNow + pause, topic);
        InterstitialDisplayManager.Postpone(pause);
    }
}
