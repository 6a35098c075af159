namespace Content;

/// <summary>The managers that live as long as the game. All that the later scenes show and play is read with it.</summary>
public static class ServicesScene
{
    /// <summary>Timers for which reminders wait, too.</summary>
    public const string LockedBox = "promoCodeChest", SpecialOfferCooldown = "specialOfferCooldown";

    public static readonly SceneTemplate Services = new("Services", () =>
    [
        Wallet(), Timers(), Counters(), Queue(), Pools(), HintMessages.Manager(), Paint(), .. AdvertServices.Build(), Tutorials(), LockedBoxes(), Record(),
        Store(), Boxes(), SpecialOffers(), Rivals.Manager(), PlayerReminders.Manager(),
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

    /// <summary>Whoever works on the game can set their clock.</summary>
    static SceneObject Timers()
    {
        var timers = Run.Current.Options.HasTools ? new OffsetLocalTimerManager() : new LocalTimerManager();
        return new("TimerManager") { timers, new TimerManager { Tm = timers } };
    }

    /// <summary>For cars that are sprayed.</summary>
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

    /// <summary>Where the game buys. A real store is another class in the place of the toy one.</summary>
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

    /// <summary>Notes how the game is played: for the player, and for the server if he has agreed.</summary>
    static SceneObject Record()
    {
        AAnalyticsImplementation[] parts = !ServiceSettings.Current.Record ? [new MockAnalyticsImplementation()]
            : GameServer.Address == null ? [new FileAnalyticsImplementation()]
            : [new FileAnalyticsImplementation(), new CloudAnalyticsImplementation()];
        var all = new MultiAnalyticsManager { Implementations = parts };
        var record = new SceneObject("Analytics")
        {
            all, new UnitorAnalyticsManager { Implementation = all }, new EngagementTimeTracker(), new PreemptHangs(),
            new SocialLoginManager(), new SocialPurchaseLogging(),
        };
        foreach (var part in parts) record.Add(part);
        return record;
    }

    [InGlobalData]
    public static readonly Asset<SessionRecordingSettings> Recording = new(() => new() { ApiKey = "local" });

    static SceneObject Counters() => new("RegeneratingCurrencies") { new RegeneratingCurrenciesHelper() };

    /// <summary>For pop-ups and bars.</summary>
    static SceneObject Queue() => new("Sequencer") { new RegisterISequencer() };

    static SceneObject Pools() => new("Pools") { new RegisterGlobalSceneObjectPools() };
}
