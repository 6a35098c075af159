using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// The screen on which the game is played. It builds the mode when it is loaded, and changes to another mode behind a splash picture.
/// </summary>
public sealed class MainScreenController : UnitorBaseScreenController
{
    /// <summary>In seconds. The splash stands long enough to be seen, however fast the change is.</summary>
    const float FadeIn = 0.25f, MinHold = 0.75f, FadeOut = 0.5f;

    static readonly PerRun<ConsumableSignal> FocusReceived = new(() => new());
    static readonly PerRun<Signal<GameModeDefinition>> ModeRequested = new(() => new());

    readonly Queue<GameModeDefinition> _requests = [];

    /// <summary>A frame after the screen got the focus back. The first listener with something to show takes it.</summary>
    public static ConsumableSignal OnFocusReceived => FocusReceived.Value;

    public required GameMode GameMode { get; init; }

    /// <summary>Covers everything during a change of mode; else switched off.</summary>
    public required Image GameModeSplashScreen { get; init; }

    /// <summary>In its middle: the name of the world that comes.</summary>
    public required Image SplashTitle { get; init; }

    /// <summary>With what the back key asks before it ends the game.</summary>
    public required WindowDefinition LeaveWindow { get; init; }
    public required Func<ConfirmationWindowSetup> LeaveQuestion { get; init; }

    /// <summary>Nobody sees the game: the loading picture is up, or the splash between two modes. Nothing opens beneath them.</summary>
    public static bool IsCovered =>
        UnitorGameLoader.IsOnScreen || UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: false };

    /// <summary>A change to another mode was asked for, and has not begun.</summary>
    public static bool IsChangeDue => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { IsLeavingMode: true };

    bool IsLeavingMode => _requests.Count > 0 && _requests.Any(next => next != GameMode.Definition); // asked in every frame, and Any leaves garbage

    /// <summary>A change of mode can begin.</summary>
    public bool Ready { get; private set; }

    /// <summary>The screen has been opened once.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Changes follow one another in the order in which they were asked for.</summary>
    public static void ChangeMode(GameModeDefinition definition) => ModeRequested.Value.Dispatch(definition);

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(ModeRequested.Value, OnModeRequested);
    }

    protected override IEnumerator InitializeScreen()
    {
        while (!RemoteConfigFetcher.HasEnded || Currency.Instance is not { IsInitialized: true }) yield return null;
        yield return InitializeGameMode();
    }

    IEnumerator InitializeGameMode()
    {
        yield return GameMode.SaveData.LoadAsync();
        bool isHomeAtStart = !Initialized && GameMode.IsMainGameMode;
        var pictures = SkinSprites.Load(GameMode, isVital: isHomeAtStart);
        Art.Load(PartsOnBoard(), isVital: isHomeAtStart);
        bool areUnitsAmongThem = GameMode.GameModeSkin.IsRequiresPrerendering && !GameMode.IsMainGameMode; // cars wait for their own parts
        if (areUnitsAmongThem) yield return pictures;
        yield return GameMode.Initialize();
        yield return pictures;
        while (!Singleton.GetInstance<UnitSpritePrerenderer>()!.IsDone) yield return null;
        SkinSprites.UnloadAllExcept(GameMode);
    }

    /// <summary>Their pictures are the first to be taken.</summary>
    IEnumerable<string> PartsOnBoard() =>
        GameMode.SaveData.Slots.Slots.Select(place => place.Content).OfType<UnitSO>()
            .Select(unit => GameMode.GameModeSkin.GetUnitSkinByLevel(unit.Level).Parts).OfType<string>().Distinct();

    /// <summary>From now on it can be pressed, and a merge would change what was earned while the player was away.</summary>
    protected override void PrepareScreen(object[] parameters)
    {
        if (!Initialized) GameMode.OfflineEarningsManager.Initialize(GameMode);
    }

    protected override void OnScreenOpened()
    {
        if (!Initialized) BeginLessonWhenSeen();
        Ready = Initialized = true;
    }

    void BeginLessonWhenSeen() =>
        this.InvokeWhen(static () => !IsCovered, static () => AGame.Service<ITutorialsManager>()?.TryStartIntroTutorialIfReady());

    public override void HandleBackKeyPress()
    {
        if (IsCovered || SequencerTracks.IsPopUpOn || SceneObject.FindFirst<Flyout>()?.Close() == true) return;
        UnitorGame.WindowExt?.SetWindowCurrencies([]); // the focus brings them back
        QuitGameButton.QuitGameWithConfirmation(LeaveWindow, LeaveQuestion());
    }

    protected override void OnScreenFocusChange(bool hasFocus)
    {
        base.OnScreenFocusChange(hasFocus);
        if (hasFocus) UnitorGame.Instance?.DoOnNextFrame(TellFocus);
    }

    void TellFocus()
    {
        if (HasFocus) OnFocusReceived.Dispatch();
    }

    void OnModeRequested(GameModeDefinition definition)
    {
        _requests.Enqueue(definition);
        if (_requests.Count == 1) StartRoutine(ChangeModes());
    }

    /// <summary>Windows and what a video brings act on the mode they belong to.</summary>
    IEnumerator ChangeModes()
    {
        while (_requests.Count > 0)
        {
            while (!Ready || Interruptions.HasWindows || AGame.Service<IAds>() is { IsVideoPlaying: true }) yield return null;
            yield return ChangeToFirstOf(_requests.Peek(), GameMode.Definition, GameMode.Main!);
            _requests.Dequeue();
        }
    }

    /// <summary>From a world that cannot be entered the player comes back to where he was.</summary>
    IEnumerator ChangeToFirstOf(params GameModeDefinition[] definitions)
    {
        foreach (var definition in definitions)
        {
            yield return StartRoutine(ChangeTo(definition));
            if (Ready) yield break;
            GameLog.Write($"\"{definition.Name}\" cannot be played");
        }
    }

    IEnumerator ChangeTo(GameModeDefinition definition)
    {
        Ready = false;
        GameMode.StartChanging(definition);
        Announce(finished: false);
        HidesCurrencies = true;
        if (definition != GameMode.Main) SkinSprites.Load(definition.GameModeSkin, unitLevel: 1); // while the splash comes
        yield return ShowSplash(definition.GameModeSkin);

        double start = Run.Clock.RealNow;
        SafeCall.Invoke(GameMode.OfflineEarningsManager.RequestResetState, "end of a mode");
        yield return GameMode.ResetState();
        GameMode.Definition = definition;
        yield return InitializeGameMode();
        while (Run.Clock.RealNow - start < MinHold) yield return null;
        GameMode.OfflineEarningsManager.Initialize(GameMode);
        BeginLessonWhenSeen();

        GameModeSplashScreen.TweenAlpha(0, FadeOut);
        SplashTitle.TweenAlpha(0, FadeOut);
        yield return Wait.RealSeconds(FadeOut);
        Tweens.Kill(GameModeSplashScreen.Object);
        GameModeSplashScreen.Object.Active = false;
        HidesCurrencies = false;
        Ready = true;
        Announce(finished: true);
    }

    static void Announce(bool finished) =>
        SafeCall.Invoke(static finished => UnitorGame.EventAggregator?.Trigger(new EventGameModeTransition(finished)), finished, "change of mode");

    /// <summary>It takes all presses from the first moment on, and is seen as soon as its picture is there.</summary>
    IEnumerator ShowSplash(AGameModeSkin skin)
    {
        var splash = GameModeSplashScreen;
        if (!splash.Object.Active) // else it covers a change that has failed
        {
            splash.Sprite = SplashTitle.Sprite = Sprite.Empty; // those of the last journey may have been given back
            splash.Color = SplashTitle.Color = Color.White with { A = 0 };
        }
        splash.Object.LocalScale = Vector3.One;
        splash.Object.Active = true;
        yield return Art.Load(skin.SplashScreen);
        (splash.Sprite, SplashTitle.Sprite) = (skin.SplashScreen, skin.TitleSprite);
        splash.TweenAlpha(1, FadeIn);
        SplashTitle.TweenAlpha(1, FadeIn);
        splash.Object.TweenScale(1.1f, 10).WithEase(Eases.OutExpo);
        yield return Wait.RealSeconds(FadeIn);
    }
}
