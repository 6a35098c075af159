namespace Game;

/// <summary>
/// What opens by itself, beside new units and levels: banners, lessons, greetings, journeys and adverts. They leave the player time to
/// play in between.
/// </summary>
public static class Interruptions
{
    const double Distance = 45;

    static readonly PerRun<(double Time, string Topic)> Last = new(static () => (double.NegativeInfinity, ""));

    /// <summary>
    /// He sees the game and stays in this world, holds nothing, and nobody shows or teaches him anything. Windows may be open. Whoever waits
    /// for a good moment asks this, and adds only what is his own.
    /// </summary>
    public static bool IsPlayerFree => !Pointer.IsDown && IsGameVisible && !MainScreenController.IsChangeDue
        && AGame.Service<ISequencer>() is not { IsPlaying: true } && AGame.Service<ITutorialsManager>() is not { IsTutorialActive: true };

    /// <summary>Neither a loading picture nor an advert lies over it. Windows may.</summary>
    public static bool IsGameVisible => !MainScreenController.IsCovered && !IsUnderAdvert;

    /// <summary>Also those that are still to open.</summary>
    public static bool HasWindows => UnitorGame.WindowMgr is { OpenedWindows.Count: > 0 } || UnitorGame.WindowExt is { HasWaitingPopUps: true };

    /// <summary>Nothing lies over it, and no window is about to.</summary>
    public static bool IsGameClear => IsGameVisible && !HasWindows;

    /// <summary>He is free, and has nothing but the game before him.</summary>
    public static bool IsPlayerAtBoard => IsPlayerFree && !HasWindows;

    /// <summary>An advert lies over the game, which goes on beneath it.</summary>
    public static bool IsUnderAdvert => AGame.Service<IAds>() is { IsVideoPlaying: true } or { IsOfferWallOpen: true }
        || AGame.Service<InterstitialDisplayManager>() is { IsShowingInterstitial: true };

    /// <param name="topic">A banner and its lesson share theirs, and may follow one another.</param>
    public static bool MayBegin(string topic) => topic == Last.Value.Topic || Run.Clock.UnscaledNow >= Last.Value.Time + Distance;

    /// <inheritdoc cref="MayBegin"/>
    public static void Begin(string topic)
    {
        Last.Value = (Run.Clock.UnscaledNow, topic);
        InterstitialDisplayManager.Postpone(Distance);
    }
}
