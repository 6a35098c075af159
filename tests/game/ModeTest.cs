using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Tests;

/// <summary>Plays a game mode with any look and a small economy, on a screen without anything else.</summary>
public abstract class ModeTest : GameTest
{
    protected const int MaxUnitLevel = 20;

    readonly Func<CurrencyDefinitions>? _currencies;

    /// <param name="currencies">None for those of the game.</param>
    /// <param name="more">Something that a test adds to the game.</param>
    protected ModeTest(Func<CurrencyDefinitions>? currencies = null, params Assembly[] more) : base([GameStart.Assembly, .. more])
    {
        _currencies = currencies;
        Start();
    }

    /// <summary>Closes the game and starts it again, without a mode.</summary>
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

    /// <summary>Begins the first mode, or changes to another one.</summary>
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

    /// <summary>Covers the screen while a level is celebrated.</summary>
    protected Button TapControl => Find<LevelUpPopUp>().GetInChildren<Button>(inactive: true)!;

    /// <summary>Waits for the celebration of a level and taps it away.</summary>
    protected void Celebrate()
    {
        Until(() => TapControl.CanBePressed);
        Tap(TapControl);
    }

    /// <summary>The part of the screen that the mode shows now.</summary>
    protected T Find<T>() where T : class => Screen.GetInChildren<T>()!;

    protected void RunToEnd(IEnumerator routine)
    {
        while (routine.MoveNext())
        {
            if (routine.Current is IEnumerator inner) RunToEnd(inner);
            else Frame();
        }
    }

    /// <param name="levels">What the player levels take and bring. None for five small ones.</param>
    /// <param name="freeUnit">In free boxes, as long as no other one would complete a pair.</param>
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
