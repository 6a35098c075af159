namespace Content;

/// <summary>
/// A scene with managers that exist as long as the game runs. It also loads font characters, sprites and sounds for the later scenes.
/// </summary>
public static class ServicesScene
{
    /// <summary>The IDs of two timers. If one of them ends while the player is not playing, a reminder can tell the player.</summary>
    public const string LockedBox = "promoCodeChest", SpecialOfferCooldown = "specialOfferCooldown";

    public static readonly SceneTemplate Services = new("Services", () =>
    [
        Wallet(), Timers(), Counters(), Sequencer(), Pools(), HintMessages.Manager(), Paint(), .. AdvertServices.Build(), Tutorials(), LockedBoxes(),
        Analytics(), Store(), Boxes(), SpecialOffers(), Rivals.Manager(), PlayerReminders.Manager(),
    ])
    {
        Resources = () =>
        [
            .. Art.Pages(),
            FontFace.Heavy.Letters(Terms.Characters),
            FontFace.Medium.Letters(Terms.Characters),
            .. Assets.Named<SoundClip>(Sounds.Toys).Distinct().Select(clip => new Resource(clip.Name, Sound.BytesToLoad(clip), () => Sound.Load(clip))),
        ],
    };

    static SceneObject Wallet() => new("UnitorCurrency")
    {
        new Currency
        {
            Definitions = Currencies.All,
            ShopBundleDefinitions = Products.BundleContents,
            CurrencyMultiRewards = [.. Assets.All<CurrencyMultiReward>()],
        },
    };

    /// <summary>Creates the manager of all timers. In a game with developers' tools, its clock can be changed.</summary>
    static SceneObject Timers()
    {
        var timers = Run.Current.Options.HasTools ? new OffsetLocalTimerManager() : new LocalTimerManager();
        return new("TimerManager") { timers, new TimerManager { Tm = timers } };
    }

    /// <summary>
    /// Creates the manager of the materials that colour vehicles. Some materials are animated as if paint was being sprayed on.
    /// </summary>
    public static SceneObject Paint() => new("PaintMaterials")
    {
        new PaintMaterialsManager { PaintMaterial = Material.PaintReveal(), UIColorizedMaterial = Material.Colorize },
    };

    static SceneObject Tutorials() => new("Tutorials")
    {
        new UnitorTutorialsManager { TutorialTemplate = TutorialLayers.Layer, IntroTutorial = Introduction.Lesson },
    };

    static SceneObject LockedBoxes()
    {
        var refresh = new TimerController { Timer = { TimerID = LockedBox } };
        return new("LockedBoxes") { refresh, new CodeChestManager { RefreshTimer = refresh } };
    }

    static SceneObject Boxes() => new("MysteryBoxes") { new MysteryBoxManager { Rewards = MysteryBoxes.Rewards } };

    /// <summary>
    /// Creates the store, in which the player pays with toy money instead of real money. To sell for real money, replace
    /// <see cref="ToyStore"/> with a class for a real store.
    /// </summary>
    static SceneObject Store() => Purchasing.Build(new ToyStore
    {
        NoteTerm = "toy.note",
        NotEnoughMoneyTerm = "toy.short",
        ConfirmationWindow = ConfirmationWindows.Confirmation,
        Question = ConfirmationWindows.PayWithToyMoney,
    });

    static SceneObject SpecialOffers()
    {
        var offer = new TimerController { Timer = { TimerID = "specialOffer" } };
        var cooldown = new TimerController { Timer = { TimerID = SpecialOfferCooldown } };
        return new("SpecialOffers") { offer, cooldown, new SpecialOffersManager { SpecialOfferTimer = offer, SpecialOfferCooldownTimer = cooldown } };
    }

    /// <summary>
    /// Creates the analytics, which can record how the game is played: in local files, and on the server if the player has agreed.
    /// </summary>
    static SceneObject Analytics()
    {
        AAnalyticsImplementation[] parts = !ServiceSettings.Current.Record ? [new MockAnalyticsImplementation()]
            : GameServer.Address == null ? [new FileAnalyticsImplementation()]
            : [new FileAnalyticsImplementation(), new CloudAnalyticsImplementation()];
        var all = new MultiAnalyticsManager { Implementations = parts };
        var analytics = new SceneObject("Analytics")
        {
            all, new UnitorAnalyticsManager { Implementation = all }, new EngagementTimeTracker(), new PreemptHangs(),
            new SocialLoginManager(), new SocialPurchaseLogging(),
        };
        foreach (var part in parts) analytics.Add(part);
        return analytics;
    }

    [InGlobalData]
    public static readonly Asset<SessionRecordingSettings> Recording = new(() => new() { ApiKey = "local" });

    static SceneObject Counters() => new("RegeneratingCurrencies") { new RegeneratingCurrenciesHelper() };

    /// <summary>Creates the sequencer, which lets pop-ups wait for each other.</summary>
    static SceneObject Sequencer() => new("Sequencer") { new RegisterISequencer() };

    static SceneObject Pools() => new("Pools") { new RegisterGlobalSceneObjectPools() };
}
