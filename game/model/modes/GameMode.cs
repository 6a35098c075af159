using System.Collections;

namespace Game;

/// <summary>
/// The game mode that is being played, with its managers, economy and save data. When the mode changes, this object stays the same: its
/// managers are reset, and initialised again for another <see cref="Definition"/>.
/// </summary>
public sealed class GameMode
{
    sealed class State
    {
        public readonly Signal OnGameModeChanged = new();
        public readonly Signal<GameModeDefinition> OnGameModeStartChanging = new();
        public readonly List<Action> CallbacksOnLoaded = [];
        public GameMode? Current, CurrentIfReady;
        public GameModeDefinition? Main;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    readonly Dictionary<Type, object> _services = [];
    readonly List<UiRaycaster> _raycasters = [];
    IReadOnlyList<Template> _itemTemplates = [];
    GameModeSaveData? _saveData;
    Economy? _economy;
    bool _initializationComplete, _isSettingUp;

    /// <summary>
    /// The current game mode; null before the first one begins to initialise. Some managers can be missing while the mode changes.
    /// </summary>
    public static GameMode? Current => ThisRun.Value.Current;

    /// <summary>The current game mode; null while it is being initialised or changed, because managers can be missing then.</summary>
    public static GameMode? CurrentIfReady => ThisRun.Value.CurrentIfReady;

    /// <summary>The definition of the main mode, also while an event is played. Null until it is known.</summary>
    public static GameModeDefinition? Main => ThisRun.Value.Main ??= EventManager.Instance?.MainGameMode
        ?? (Current is { Definition: { GameModePrefix: GameModeDefinition.MainPrefix } main } ? main : null);

    public static Signal OnGameModeChanged => ThisRun.Value.OnGameModeChanged;
    public static Signal<GameModeDefinition> OnGameModeStartChanging => ThisRun.Value.OnGameModeStartChanging;

    public required GameModeDefinition Definition { get; set; }
    public required Canvas MainCanvas { get; init; }
    public required Canvas OverlayCanvas { get; init; }
    public required TemplateSwitcher BackgroundSwitcher { get; init; }
    public required TemplateSwitcher EarningAreaSwitcher { get; init; }
    public required TemplateSwitcher SlotManagerSwitcher { get; init; }
    public required TemplateSwitcher RoadSlotManagerSwitcher { get; init; }
    public required TemplateSwitcher MainButtonsSwitcher { get; init; }
    public required TemplateSwitcher SideButtonsSwitcher { get; init; }
    public required TemplateSwitcher MainCurrencyDisplaySwitcher { get; init; }
    public required TemplateSwitcher PlayerProfileLevelUpSwitcher { get; init; }
    public required TemplateSwitcher UnitProgressDisplaySwitcher { get; init; }

    /// <summary>
    /// The area in which items can be dragged. A dragged item follows the pointer only to the edge of this area. Null for the whole screen.
    /// </summary>
    public SceneObject? DragClampArea { get; set; }

    public required SlotContentManager SlotContentManager { get; init; }
    public required SlotInteractionManager SlotInteractionManager { get; init; }
    public required UnitBoxManager UnitBoxManager { get; init; }
    public required UnitStore UnitStore { get; init; }
    public NextSlotPlaceholder? NextSlotPlaceholder { get; init; }
    public FreeUnitOfferManager? FreeUnitOfferManager { get; init; }
    public required HelpHandManager HelpHandManager { get; init; }
    public required AutoHandManager AutoHandManager { get; init; }
    public BoostBoxBonusManager? BoostBoxBonusManager { get; init; }
    public QuestsManager? QuestsManager { get; init; }
    public RateAppManager? RateAppManager { get; init; }
    public required OfflineEarnings OfflineEarningsManager { get; init; }
    public required StatisticsManager StatisticsManager { get; init; }

    public SlotManager SlotManager { get; private set; } = null!;
    public RoadSlotManager? RoadSlotManager { get; private set; }
    public ABaseEarningArea EarningArea { get; private set; } = null!;
    public UnitInstantBuyController? UnitInstantBuyController { get; private set; }
    public PlayerProgressDisplay? PlayerProgress { get; private set; }
    public XPChunksManager? XPChunksManager => PlayerProgress.OrNull()?.Get<XPChunksManager>();

    public AGameModeSkin GameModeSkin => Definition.GameModeSkin;
    public SlotItemTemplates SlotItemTemplates => Definition.SlotItemTemplates;
    public CurrencyID PrimaryCurrency => Definition.PrimaryCurrency;
    public CurrencyID RareCurrency => Definition.RareCurrency;
    public CurrencyID UpgradeCurrency => Definition.UpgradeCurrency;

    /// <summary>The object with the main buttons; null before it is created.</summary>
    public SceneObject? MainButtonsTransform => MainButtonsSwitcher.CurrentInstance;
    public GameModeSaveData SaveData => _saveData ??= GameModeSaveData.GetSaveData(Definition.GameModePrefix);
    public Economy Economy => _economy ??= new(Definition.EconomyDefinition, SaveData.Economy, PrimaryCurrency, RareCurrency, UpgradeCurrency);
    public bool IsMainGameMode => Definition == Main;

    /// <summary>
    /// The managers in the order of their initialisation. If the initialisation of a manager needs another manager, that one comes first.
    /// </summary>
    AGameModeBehaviour?[] Managers =>
    [
        SlotContentManager, SlotInteractionManager, UnitBoxManager, UnitStore, NextSlotPlaceholder, FreeUnitOfferManager, HelpHandManager,
        AutoHandManager, BoostBoxBonusManager, QuestsManager, RateAppManager, StatisticsManager,
    ];

    /// <summary>The raycasters for the main buttons, the board and the area where units earn.</summary>
    public IReadOnlyList<UiRaycaster> Raycasters => _raycasters;

    /// <summary>
    /// Replaces the content of <see cref="PointerEvent.Hovered"/> with the game mode's objects below the pointer, and returns this list.
    /// </summary>
    public IReadOnlyList<SceneObject> GetRaycastHoveredSceneObjects(PointerEvent e)
    {
        e.Hovered.Clear();
        foreach (var raycaster in _raycasters) raycaster.Raycast(e, e.Hovered);
        return e.Hovered;
    }

    public static CurrencyID GetGameModeCurrency(GameModeCurrencyID role) =>
        Current?.Definition.GetGameModeCurrency(role) ?? CurrencyID.Undefined;

    /// <summary>Calls the action at once if there is a current game mode, otherwise when the first one is initialised.</summary>
    public static void DoWhenLoaded(Action action)
    {
        if (Current != null) action();
        else ThisRun.Value.CallbacksOnLoaded.Add(action);
    }

    /// <summary>Notifies listeners that the current game mode is about to end. Also cancels the current click or drag.</summary>
    public static void StartChanging(GameModeDefinition next)
    {
        Pointer.Cancel();
        ThisRun.Value.CurrentIfReady = null;
        OnGameModeStartChanging.Dispatch(next);
    }

    public void RegisterGameModeService<T>(T service) where T : class => _services[typeof(T)] = service;

    public T? GetService<T>() where T : class => _services.GetValueOrDefault(typeof(T)) as T;

    public void UnregisterGameModeService<T>(T service) where T : class
    {
        if (ReferenceEquals(GetService<T>(), service)) _services.Remove(typeof(T));
    }

    public IEnumerator Initialize()
    {
        if (_initializationComplete) yield break;
        _isSettingUp = true;
        try
        {
            yield return SetUp();
        }
        finally
        {
            _isSettingUp = false;
        }
    }

    /// <summary>
    /// Creates the parts of the screen from the skin, and initialises all managers except <see cref="OfflineEarningsManager"/>.
    /// </summary>
    IEnumerator SetUp()
    {
        ThisRun.Value.Current = this;
        Economy.UpdateEarnings(); // an update of the game may have changed how much upgrades increase the earnings
        Economy.UpdateUnitPrice();
        var skin = GameModeSkin;
        ApplyCurrencySkins(skin);
        _itemTemplates = skin.ItemTemplates;
        foreach (var template in _itemTemplates) SlotItemTemplates.RegisterTemplate(template);
        BackgroundSwitcher.SetCurrentInstance(Definition.BackgroundTemplate);
        EarningArea = Show<ABaseEarningArea>(EarningAreaSwitcher, skin.EarningAreaTemplate);
        EarningArea.Initialize(this);
        Singleton.GetInstance<UnitSpritePrerenderer>()!.Accept(skin);
        SlotManager = Show<SlotManager>(SlotManagerSwitcher, skin.SlotManagerTemplate);
        yield return SlotManager.InitializationRoutine(this);
        RoadSlotManager = RoadSlotManagerSwitcher.SetCurrentInstance<RoadSlotManager>(skin.RoadSlotManagerTemplate);
        if (RoadSlotManager != null) yield return RoadSlotManager.InitializationRoutine(this);
        skin.PreloadPoolTemplates();
        foreach (var manager in Managers)
            if (manager != null) yield return manager.InitializationRoutine(this);

        var buttons = MainButtonsSwitcher.SetCurrentInstance(skin.MainButtonsTemplate);
        SideButtonsSwitcher.SetCurrentInstance(skin.SideButtonsTemplate);
        MainCurrencyDisplaySwitcher.SetCurrentInstance(skin.MainCurrencyDisplayTemplate);
        PlayerProgress = PlayerProfileLevelUpSwitcher.SetCurrentInstance<PlayerProgressDisplay>(skin.PlayerProfileLevelUpTemplate);
        PlayerProgress.OrNull()?.Initialize(this);
        XPChunksManager.OrNull()?.Initialize(this);
        UnitProgressDisplaySwitcher.SetCurrentInstance(skin.UnitProgressDisplayTemplate);
        UnitInstantBuyController = buttons?.GetInChildren<UnitInstantBuyController>(inactive: true);
        UnitInstantBuyController.OrNull()?.Initialize(this);

        _initializationComplete = true;
        ThisRun.Value.CurrentIfReady = this;
        CollectRaycasters(buttons, SlotManager.Object, EarningArea.Object);
        OnGameModeChanged.Dispatch();
        foreach (var callback in ThisRun.Value.CallbacksOnLoaded) SafeCall.Invoke(callback, "first game mode");
        ThisRun.Value.CallbacksOnLoaded.Clear();
    }

    void ApplyCurrencySkins(AGameModeSkin skin)
    {
        var eventSkin = IsMainGameMode ? null : skin.LiveOpsPrimaryCurrencySkinOverride;
        Apply(PrimaryCurrency, eventSkin ?? skin.PrimaryCurrencySkin);
        Apply(RareCurrency, skin.RareCurrencySkin);
        Apply(CurrencyID.XP, skin.XPCurrencySkin);

        static void Apply(CurrencyID id, CurrencySkin? skin) => Currency.Instance?.GetCurrencyDefinition(id)?.OverrideSkin(skin);
    }

    static T Show<T>(TemplateSwitcher switcher, Template? template) where T : class =>
        switcher.SetCurrentInstance<T>(template) ?? throw new InvalidOperationException($"The look of the mode has no {typeof(T).Name}.");

    void CollectRaycasters(params ReadOnlySpan<SceneObject?> sceneObjects)
    {
        _raycasters.Clear();
        foreach (var sceneObject in sceneObjects)
            if (sceneObject?.GetComponentInParents<UiRaycaster>() is { } raycaster && !_raycasters.Contains(raycaster)) _raycasters.Add(raycaster);
    }

    /// <summary>
    /// Resets all managers except <see cref="OfflineEarningsManager"/>, in the reverse order of their initialisation. This takes several
    /// frames.
    /// </summary>
    public IEnumerator ResetState()
    {
        while (_isSettingUp) yield return null;
        Reset([UnitInstantBuyController, XPChunksManager, PlayerProgress, .. Managers.Reverse()]);
        yield return null;
        Reset(RoadSlotManager);
        yield return null;
        Reset(SlotManager);
        yield return null;
        Reset(EarningArea);
        yield return null;
        // Removes the templates of this mode from SlotItemTemplates, because the next event may use the same SlotItemTemplates object.
        foreach (var template in _itemTemplates)
            SafeCall.Invoke(template, SlotItemTemplates, static (template, all) => all.UnregisterTemplate(template), "end of a mode");
        _itemTemplates = [];
        (_saveData, _economy, _initializationComplete) = (null, null, false);

        static void Reset(params ReadOnlySpan<AGameModeBehaviour?> managers)
        {
            foreach (var manager in managers)
                if (manager != null) SafeCall.Invoke(manager.RequestResetState, "end of a mode");
        }
    }
}
