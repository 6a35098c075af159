using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// The screen on which the game is played. It initialises the game mode, and changes to other modes while a splash picture covers it.
/// </summary>
public sealed class MainScreenController : UnitorBaseScreenController
{
    /// <summary>
    /// How long the splash picture fades in, stays and fades out, in seconds. It stays for at least <c>MinHold</c>, even if the game mode
    /// changes faster.
    /// </summary>
    const float FadeIn = 0.25f, MinHold = 0.75f, FadeOut = 0.5f;

    static readonly PerRun<ConsumableSignal> FocusReceived = new(() => new());
    static readonly PerRun<Signal<GameModeDefinition>> ModeRequested = new(() => new());

    readonly Queue<GameModeDefinition> _requests = [];

    /// <summary>
    /// Dispatched one frame after the screen has received the focus. A listener that shows something consumes the signal, so that no
    /// further listener is called.
    /// </summary>
    public static ConsumableSignal OnFocusReceived => FocusReceived.Value;

    public required GameMode GameMode { get; init; }

    /// <summary>The splash picture that covers the screen while the game mode changes. Its object is inactive at other times.</summary>
    public required Image GameModeSplashScreen { get; init; }

    /// <summary>The title of the next game mode, in the middle of the splash picture.</summary>
    public required Image SplashTitle { get; init; }

    /// <summary>The window that asks for confirmation when the player wants to quit the game with the back key.</summary>
    public required WindowDefinition LeaveWindow { get; init; }
    public required Func<ConfirmationWindowSetup> LeaveQuestion { get; init; }

    /// <summary>Whether the loading screen or the splash picture covers the game. No window should open during that time.</summary>
    public static bool IsCovered =>
        UnitorGameLoader.IsOnScreen || UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: false };

    /// <summary>Whether the player is about to leave the current game mode, because a change to another one was requested.</summary>
    public static bool IsChangeDue => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { IsLeavingMode: true };

    bool IsLeavingMode => _requests.Count > 0 && _requests.Any(next => next != GameMode.Definition); // Count first, because Any allocates in every frame

    /// <summary>Whether the game mode can be played and changed. False before the screen is open, and while the mode changes.</summary>
    public bool Ready { get; private set; }

    /// <summary>Whether the screen has been opened before.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Requests a change to another game mode. Several requests are carried out one after another.</summary>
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
        Art.Load(GetSpriteSetsOfUnitsOnBoard(), isVital: isHomeAtStart);
        // in the main mode, UnitSpritePrerenderer itself waits until the sprites of each car's parts are loaded
        bool unitsNeedSprites = GameMode.GameModeSkin.IsRequiresPrerendering && !GameMode.IsMainGameMode;
        if (unitsNeedSprites) yield return pictures;
        yield return GameMode.Initialize();
        yield return pictures;
        while (!Singleton.GetInstance<UnitSpritePrerenderer>()!.IsDone) yield return null;
        SkinSprites.UnloadAllExcept(GameMode);
    }

    /// <summary>Returns the sprite sets with the parts of the units on the board. They are needed first.</summary>
    IEnumerable<string> GetSpriteSetsOfUnitsOnBoard() =>
        GameMode.SaveData.Slots.Slots.Select(slot => slot.Content).OfType<UnitSO>()
            .Select(unit => GameMode.GameModeSkin.GetUnitSkinByLevel(unit.Level).Parts).OfType<string>().Distinct();

    /// <summary>Calculates the offline earnings before the player can use the screen, because a merge would change them.</summary>
    protected override void PrepareScreen(object[] parameters)
    {
        if (!Initialized) GameMode.OfflineEarningsManager.Initialize(GameMode);
    }

    protected override void OnScreenOpened()
    {
        if (!Initialized) StartIntroTutorialWhenVisible();
        Ready = Initialized = true;
    }

    void StartIntroTutorialWhenVisible() =>
        this.InvokeWhen(static () => !IsCovered, static () => AGame.Service<ITutorialsManager>()?.TryStartIntroTutorialIfReady());

    public override void HandleBackKeyPress()
    {
        if (IsCovered || SequencerTracks.IsPopUpOn || SceneObject.FindFirst<Flyout>()?.Close() == true) return;
        UnitorGame.WindowExt?.SetWindowCurrencies([]); // hides the currencies until the screen gets the focus back
        QuitGameButton.QuitGameWithConfirmation(LeaveWindow, LeaveQuestion());
    }

    protected override void OnScreenFocusChange(bool hasFocus)
    {
        base.OnScreenFocusChange(hasFocus);
        if (hasFocus) UnitorGame.Instance?.DoOnNextFrame(DispatchFocusReceived);
    }

    void DispatchFocusReceived()
    {
        if (HasFocus) OnFocusReceived.Dispatch();
    }

    void OnModeRequested(GameModeDefinition definition)
    {
        _requests.Enqueue(definition);
        if (_requests.Count == 1) StartRoutine(ChangeModes());
    }

    /// <summary>
    /// Carries out the requested changes of the game mode. Waits for windows and videos to close, because their results belong to the
    /// current mode.
    /// </summary>
    IEnumerator ChangeModes()
    {
        while (_requests.Count > 0)
        {
            while (!Ready || Interruptions.HasWindows || AGame.Service<IAds>() is { IsVideoPlaying: true }) yield return null;
            yield return ChangeToFirstPlayable(_requests.Peek(), GameMode.Definition, GameMode.Main!);
            _requests.Dequeue();
        }
    }

    /// <summary>Changes to the first of these game modes. If a mode cannot be initialised, the next one in the list is tried.</summary>
    IEnumerator ChangeToFirstPlayable(params GameModeDefinition[] definitions)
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
        RaiseTransitionEvent(finished: false);
        HidesCurrencies = true;
        if (definition != GameMode.Main) SkinSprites.Load(definition.GameModeSkin, unitLevel: 1); // loads the first sprites while the splash picture appears
        yield return ShowSplash(definition.SplashScreen, definition.GameModeSkin.TitleSprite);

        double start = Run.Clock.RealNow;
        SafeCall.Invoke(GameMode.OfflineEarningsManager.RequestResetState, "end of a mode");
        yield return GameMode.ResetState();
        GameMode.Definition = definition;
        yield return InitializeGameMode();
        while (Run.Clock.RealNow - start < MinHold) yield return null;
        GameMode.OfflineEarningsManager.Initialize(GameMode);
        StartIntroTutorialWhenVisible();

        GameModeSplashScreen.TweenAlpha(0, FadeOut);
        SplashTitle.TweenAlpha(0, FadeOut);
        yield return Wait.RealSeconds(FadeOut);
        Tweens.Kill(GameModeSplashScreen.Object);
        GameModeSplashScreen.Object.Active = false;
        HidesCurrencies = false;
        Ready = true;
        RaiseTransitionEvent(finished: true);
    }

    static void RaiseTransitionEvent(bool finished) =>
        SafeCall.Invoke(static finished => UnitorGame.EventAggregator?.Trigger(new EventGameModeTransition(finished)), finished, "change of mode");

    /// <summary>Covers the screen with the splash picture of a game mode. Clicks are blocked even before the picture appears.</summary>
    IEnumerator ShowSplash(Sprite? picture, Sprite? title)
    {
        var splash = GameModeSplashScreen;
        if (!splash.Object.Active) // if a change of the mode has failed, the splash picture still covers the screen
        {
            splash.Sprite = SplashTitle.Sprite = Sprite.Empty; // the previous splash picture may have been unloaded
            splash.Color = SplashTitle.Color = Color.White with { A = 0 };
        }
        splash.Object.LocalScale = Vector3.One;
        splash.Object.Active = true;
        yield return Art.Load(picture);
        (splash.Sprite, SplashTitle.Sprite) = (picture, title);
        splash.TweenAlpha(1, FadeIn);
        SplashTitle.TweenAlpha(1, FadeIn);
        splash.Object.TweenScale(1.1f, 10).WithEase(Eases.OutExpo);
        yield return Wait.RealSeconds(FadeIn);
    }
}
