using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Tests;

/// <summary>The base class of tests that play a game mode, with any skin and a small economy, on an otherwise empty screen.</summary>
public abstract class ModeTest : GameTest
{
    protected const int MaxUnitLevel = 20;

    readonly Func<CurrencyDefinitions>? _currencies;

    /// <param name="currencies">Creates the currencies of the wallet; null for those of the game.</param>
    /// <param name="more">Further assemblies with scenes and data assets for the game.</param>
    protected ModeTest(Func<CurrencyDefinitions>? currencies = null, params Assembly[] more) : base([GameStart.Assembly, .. more])
    {
        _currencies = currencies;
        Start();
    }

    /// <summary>Closes the game and starts it again with the same files. No game mode is active afterwards.</summary>
    protected void StartAgain()
    {
        Restart();
        Start();
    }

    [MemberNotNull(nameof(Wallet), nameof(Screen))]
    void Start()
    {
        Wallet = new() { Definitions = _currencies?.Invoke() ?? Currencies.All };
        Screen = new("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), new FakeParentViewBehaviour() };
        AGame.SetRoot(() => new UnitorGame());
        AGame.RegisterService<ISequencer>(new Sequencer());
        Scenes.Active.Add(new SceneObject("wallet") { Wallet });
        Scenes.Active.Add(Screen);
        RemoteConfigFetcher.Fetch();
        SaveData.LoadAsync();
        Until(() => Wallet.IsInitialized && SaveData.IsLoaded);
    }

    protected Currency Wallet { get; private set; }

    protected SceneObject Screen { get; private set; }

    /// <summary>Starts a game mode, or changes from the current game mode to another one.</summary>
    protected GameMode Play(AGameModeSkin skin, CurrencyID money = CurrencyID.Coins, EconomyDefinition? economy = null) =>
        Play(new GameModeDefinition { GameModeSkin = skin, EconomyDefinition = economy ?? SmallEconomy(), PrimaryCurrency = money });

    protected GameMode Play(GameModeDefinition definition)
    {
        var mode = GameMode.Current;
        if (mode == null) mode = Create(definition);
        else
        {
            GameMode.StartChanging(definition);
            RunToEnd(mode.ResetState());
            mode.Definition = definition;
        }
        RunToEnd(mode.SaveData.LoadAsync());
        RunToEnd(mode.Initialize());
        return mode;
    }

    /// <summary>The button that covers the screen while the level-up pop-up is open, and closes the pop-up.</summary>
    protected Button LevelUpButton => Find<LevelUpPopUp>().GetInChildren<Button>(inactive: true)!;

    /// <summary>Waits for the level-up pop-up and closes it with a tap.</summary>
    protected void CloseLevelUpPopUp()
    {
        Until(() => LevelUpButton.CanBePressed);
        Tap(LevelUpButton);
    }

    /// <summary>Returns the first active component of this type on the screen. There must be one.</summary>
    protected T Find<T>() where T : class => Screen.GetInChildren<T>()!;

    protected void RunToEnd(IEnumerator routine)
    {
        while (routine.MoveNext())
        {
            if (routine.Current is IEnumerator inner) RunToEnd(inner);
            else Frame();
        }
    }

    /// <param name="levels">The experience that each player level needs, and its rewards; null for five levels that need little
    /// experience.</param>
    /// <param name="freeUnit">The usual level of the unit in a free box. If a unit of a lower level would complete a pair, the box contains
    /// that unit.</param>
    protected static EconomyDefinition SmallEconomy(IReadOnlyList<UserLevelData>? levels = null, int freeUnit = 1) => new()
    {
        UnitDefinitions =
        [
            .. Enumerable.Range(1, MaxUnitLevel).Select(level => new UnitLevelData
            {
                BasePrice = 100,
                PriceCoeff = 1.1f,
                DiamondPrice = 1,
                EarningsPerSec = level,
                SecPerLoop = 5,
                MergeXP = level,
                InstantBuyUnitLevel = 1,
                FreeUnitLevel = 0,
            }),
        ],
        UserDefinitions = levels ??
        [
            .. Enumerable.Range(1, 5).Select(level => new UserLevelData
            {
                LevelUpExp = 5 * level,
                LevelBoardSlots = 3 + level,
                LevelTrackSlots = 1 + level,
                LevelUpReward = level == 4 ? 0 : 100 * level,
                RewardDiamond = level == 3 ? 5 : 0,
            }),
        ],
        FreeUpgradeDefinitions = [],
        OfflineEarnings = [],
        FreeUnitBoxLevels = [[new(freeUnit, 1)]],
        GoldenBoxLevels = [[new(3, 1)]],
        TimeskipDefinitions = [],
        ShopUpgradeDefinitions = [],
    };

    GameMode Create(GameModeDefinition definition)
    {
        var cursor = HandTemplates.Cursor();
        var hand = HandTemplates.Helper();
        Screen.Add(cursor.Object);
        var automaticHand = HandTemplates.Automatic();
        Screen.Add(hand.Object);
        Screen.Add(automaticHand.Object);
        return new()
        {
            Definition = definition,
            MainCanvas = Screen.Get<Canvas>()!,
            OverlayCanvas = Screen.Get<Canvas>()!,
            DragClampArea = Screen,
            BackgroundSwitcher = Switcher("Background"),
            EarningAreaSwitcher = Switcher("EarningArea"),
            SlotManagerSwitcher = Switcher("Slots"),
            RoadSlotManagerSwitcher = Switcher("RoadSlots"),
            MainButtonsSwitcher = Switcher("MainButtons"),
            SideButtonsSwitcher = Switcher("SideButtons"),
            MainCurrencyDisplaySwitcher = Switcher("MainCurrency"),
            PlayerProfileLevelUpSwitcher = Switcher("Profile"),
            UnitProgressDisplaySwitcher = Switcher("UnitProgress"),
            SlotContentManager = Screen.Add(new SlotContentManager()),
            SlotInteractionManager = Screen.Add(new SlotInteractionManager
            {
                DragCursor = cursor,
                NewUnitDiscoveredWindowDef = NewUnitWindow.Definition,
            }),
            UnitBoxManager = Screen.Add(new UnitBoxManager()),
            UnitStore = Screen.Add(new UnitStore()),
            HelpHandManager = Screen.Add(new HelpHandManager { HelpHand = hand }),
            AutoHandManager = Screen.Add(new AutoHandManager
            {
                HelpHand = automaticHand,
                AutoHandTimer = Screen.Add(new TimerController()),
                CooldownTimer = Screen.Add(new TimerController()),
            }),
            OfflineEarningsManager = Screen.Add(new OfflineEarnings()),
            StatisticsManager = Screen.Add(new StatisticsManager()),
        };

        TemplateSwitcher Switcher(string name)
        {
            var sceneObject = new SceneObject(name, Rect.Fill());
            Screen.Add(sceneObject);
            return sceneObject.Add(new TemplateSwitcher());
        }
    }
}
