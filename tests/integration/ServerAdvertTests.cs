using Server;

namespace Tests;

/// <summary>Adverts that come by themselves, from a server on this machine.</summary>
public sealed class ServerAdvertTests : ServedGameTest
{
    const string Advert = """{"title": "<b>Air Show", "text": "Loops", "link": "page", "picture": "picture.png", "revenue": 0.5}""";

    readonly PlayServer _server;

    public ServerAdvertTests()
    {
        _server = Open();
        File.Copy(Path.Combine(AppContext.BaseDirectory, "data", "pictures", "air-show.png"), Path.Combine(Folder, "server", "picture.png"));
        foreach (string kind in (string[])["interstitial", "banner"]) Serve($"adverts/{kind}", Advert);
        Agree(_server);
        Restart();
        Start();
    }

    static InterstitialDisplayManager Rules => AGame.Service<InterstitialDisplayManager>()!;
    static AdvertScreen? Shown => SceneObject.FindFirst<AdvertScreen>();

    /// <summary>What the counter says while it is seen.</summary>
    static string Warning => SceneObject.FindFirst<InterstitialCountdownDisplay>() is { CanvasGroup.Alpha: > 0 } counter ? counter.CountdownNumberTxt.Text : "";

    static bool HasBanner => SceneObject.FindFirst<AdvertBanner>() != null;

    /// <summary>The button that ends the advert; there is none at first.</summary>
    static Button? WayOut => SceneObject.FindAll<Button>().FirstOrDefault(static button => button.Object.Parent!.Name == "WayOut");

    void CloseAdvert()
    {
        Until(() => WayOut != null);
        Tap(WayOut!);
    }

    void Serve(string name, string json)
    {
        string file = Path.Combine(Folder, "server", name + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, json);
    }

    [Fact]
    public void An_advert_comes_after_its_pause_to_players_who_came_back_and_disturbs_nobody()
    {
        Advance(70);
        Assert.Equal((null, ""), (Shown, Warning)); // the first run
        SaveData.AppData.NumTimesOfflineEarningsPresented = 1;
        Pointer.Feed(new(5, 700), isDown: true);
        Until(() => Warning == "0s");
        Assert.Equal(0, Garbage.Of(20, static _ => Assert.True(InterstitialDisplayManager.CanShowInterstitial))); // the counter asks in every frame
        Advance(2);
        Assert.Null(Shown); // the player holds something
        Pointer.Feed(new(5, 700), isDown: false);
        Until(() => Shown != null);
        Assert.Contains("<b>Air Show", Shown!.Object.GetInChildren<Label>()!.Text);
        Advance(2);
        Assert.Null(WayOut);
        Advance(100);
        Assert.Single(SceneObject.FindAll<AdvertScreen>());

        CloseAdvert();
        Advance(1);
        Assert.InRange(Rules.Countdown, 58, 60);
        Advance(57);
        Assert.Null(Shown);
        Until(() => Shown != null);
        CloseAdvert();

        UnitorGame.EventAggregator!.Trigger(new EventAdsRemoved());
        Advance(70);
        Assert.Null(Shown);
        Assert.Equal(-1, Rules.Countdown);
    }

    [Fact]
    public void What_waits_beneath_an_advert_comes_after_it_though_a_purchase_ends_all_others()
    {
        Until(() => AdvertNetwork.IsInterstitialAvailable);
        var (wallet, before) = (Currency.Instance!, Currency.Instance!.Diamonds);
        wallet.AddCurrency(new(CurrencyID.Diamonds, 5));
        Rules.ShowInterstitial("test");
        UnitorGame.WindowExt!.EnqueuePopUp(WindowID.PlayerProfile);
        UnitorGame.EventAggregator!.Trigger(new EventAdsRemoved());
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Assert.Equal((before + 5, before), (wallet.Diamonds, wallet.GetDisplayValue(CurrencyID.Diamonds)));
        CloseAdvert();
        Opened<PlayerProfileWindowController>();
        Until(() => wallet.GetDisplayValue(CurrencyID.Diamonds) == before + 5);
    }

    [Theory]
    [InlineData(Advert, true)]
    [InlineData("{}", false)]
    [InlineData("""{"title": "Air Show", "picture": "nowhere.png"}""", false)]
    [InlineData("""{"title": "Air Show", "picture": "values"}""", false)]
    public void An_advert_comes_with_its_picture_or_not_at_all(string advert, bool comes)
    {
        Serve("adverts/banner", advert);
        bool? hasCome = null;
        AdvertNetwork.LoadBanner(Side.Bottom, 100, isThere => hasCome = isThere);
        Until(() => hasCome != null);
        Assert.Equal(comes, hasCome);
    }

    [Theory]
    [InlineData("watches a video", 10, 90)]
    [InlineData("breaks a video off", 10, 10)]
    [InlineData("spends diamonds", 2, 5)]
    [InlineData("spends diamonds", 30, 30)]
    [InlineData("gets diamonds", 2, 2)]
    [InlineData("looks at the shop", 10, 10)]
    [InlineData("travels", 10, 30)]
    public void What_the_player_does_makes_the_pause_longer_but_never_shorter(string deed, int left, int then)
    {
        Until(() => AdvertNetwork.IsVideoAvailable);
        Rules.Cooldown.ExpireTime = Run.Clock.UnscaledNow + left;
        if (deed.Contains("video"))
        {
            AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
            Frame();
            if (deed.Contains("breaks")) Tap(Shown!.Object.GetInChildren<Button>()!);
            Until(() => Shown == null);
        }
        else if (deed.Contains("shop"))
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot(DiamondShopWindow.Definition);
            Advance(40);
            Opened<Game.IAPShopWindowController>().CloseWindow();
        }
        else if (deed == "travels") InterstitialDisplayManager.Postpone();
        else Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, deed.Contains("gets") ? 5 : -5));
        Frame(4);
        Assert.InRange(Rules.Countdown, then - 1, then);
    }

    /// <summary>Else the game behind it would lie higher than it does, with the banner a second time.</summary>
    [Fact]
    public void A_celebration_covers_the_strip_of_the_banner_too()
    {
        Assert.True(BannerReservedSpace.Reserved > 0);
        var celebration = SceneObject.FindFirst<LevelUpPopUp>()!.Object;
        Assert.Equal(celebration.GetComponentInParent<MainScreenController>()!.GetInChildren<Canvas>()!.Object.Size, celebration.Size);
    }

    void BringBanner()
    {
        Assert.False(HasBanner);
        Discover(2);
        var newCar = UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindows.Confirmation, new ConfirmationWindowSetup())!;
        newCar.WindowController.CloseWindow();
        Until(() => HasBanner);
    }

    /// <summary>The shop allows no banner, a question does while it is open.</summary>
    [Theory]
    [InlineData("+shop -shop", "0 1")]
    [InlineData("+question -question", "1 1")]
    [InlineData("+shop +question -question -shop", "0 1 0 1")]
    [InlineData("+shop +question -shop -question", "0 1 1 1")]
    [InlineData("+question +shop -question -shop", "1 0 0 1")]
    public void The_banner_goes_with_the_windows_in_whatever_order_they_close(string steps, string seen)
    {
        BringBanner();
        var windows = new Dictionary<string, WindowDetail>();
        foreach (string step in steps.Split(' '))
        {
            string name = step[1..];
            var definition = name == "shop" ? DiamondShopWindow.Definition : ConfirmationWindows.Confirmation;
            if (step[0] == '+') windows[name] = UnitorGame.WindowMgr!.OpenWindowOnRoot(definition, new ConfirmationWindowSetup())!;
            else windows[name].WindowController.CloseWindow();
            Advance(1);
            Log.Add(HasBanner ? "1" : "0");
        }
        Assert.Equal(seen, TakeLog());
    }

    [Fact]
    public void A_banner_that_is_refused_by_hand_comes_back_with_the_next_window()
    {
        BringBanner();
        Advance(1); // until its window is gone
        SceneObject.FindFirst<BannerDisplayManager>()!.DisallowBannerInCurrentView();
        Advance(1);
        Assert.False(HasBanner);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindows.Confirmation, new ConfirmationWindowSetup());
        Until(() => HasBanner);
    }

    [Fact]
    public void A_banner_stands_where_it_is_asked_for()
    {
        BringBanner();
        Assert.Equal(Area.At(0, 0, Screen.Width, BannerReservedSpace.Reserved), Strip());
        Assert.True(AGame.Service<IAds>()!.ShowBannerIfReady(BannerPosition.Top, BannerSize.Large));
        Until(() => Strip().Bottom > 0);
        Assert.Equal(Area.At(0, Screen.Height - 180, Screen.Width, 180), Strip());
        Assert.Single(SceneObject.FindAll<AdvertBanner>());

        static Area Strip() => AreaOf(SceneObject.FindFirst<AdvertBanner>()!.Strip);
    }

    [Fact]
    public void The_only_network_brings_a_banner_that_nobody_has_loaded()
    {
        var network = new SceneObject("network") { new MediationBannerAds() }.Add(new MediationAdverts { AppID = "test" });
        var ads = new SingleAdsManager { Adverts = network };
        Scenes.Active.Add(new SceneObject("ads") { ads });
        Assert.True(ads.ShowBannerIfReady(BannerPosition.Top));
        Until(() => HasBanner);
    }

    [Fact]
    public void The_offer_wall_waits_for_a_server_that_wakes_late()
    {
        Serve("offers", """[{"id": "planes", "credits": 4}]""");
        _server.Dispose();
        Restart();
        Start();
        Advance(1);
        Assert.False(OfferWall.IsAvailable);
        using var server = Open(new Uri(_server.Address).Port);
        Advance(11);
        Assert.True(OfferWall.IsAvailable);
        for (int i = 0; i < 2; i++) AGame.Service<IAds>()!.ShowOfferWallIfReady("shop");
        Assert.Single(SceneObject.FindAll<OfferWallScreen>());
    }

    /// <returns>The status.</returns>
    int Visit(string page)
    {
        using var browser = new HttpClient();
        return (int)browser.GetAsync(_server.Address + page).Result.StatusCode;
    }

    [Fact]
    public void An_offer_pays_once_also_when_the_game_is_killed_right_after()
    {
        Serve("offers", """[{"id": "planes", "cre"""); // half saved
        Assert.Equal(500, Visit("offers"));
        Serve("offers", """[{"id": "planes", "credits": 4}]""");
        double before = Diamonds();
        Assert.Equal(200, Visit($"done/planes?player={ConsentManager.PlayerNumber}"));
        _server.Dispose();
        using var server = Open(new Uri(_server.Address).Port); // it remembers
        AGame.Service<IAds>()!.GetOfferWallCurrencyUpdate();
        Until(() => Diamonds() > before);
        Assert.Equal(4, Diamonds() - before);
        Restart(killed: true);
        Start();
        Advance(2);
        Assert.Equal(4, Diamonds() - before);

        static double Diamonds() => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
    }

    [Fact]
    public void An_advert_that_is_late_still_comes()
    {
        File.Delete(Path.Combine(Folder, "server", "adverts", "interstitial.json"));
        Restart();
        Start();
        Advance(20);
        Serve("adverts/interstitial", Advert);
        Assert.False(AdvertNetwork.IsInterstitialAvailable);
        Advance(30);
        Assert.True(AdvertNetwork.IsInterstitialAvailable);
    }

    [Theory]
    [InlineData("5/20", 5)]
    [InlineData("5/20 3/23", 8)]
    [InlineData("5/20 5/20", 5)]
    [InlineData("30/20", 20)]
    [InlineData("0/16777216 1/16777217", 1)]
    [InlineData("many/20 5/20", 5)]
    [InlineData("5/20 0/7", 5)]
    public void The_offer_wall_pays_what_is_new_in_its_sum(string reports, int diamonds)
    {
        Until(static () => Currency.Instance!.OfferWallHistory.Count > 0);
        Currency.Instance!.OfferWallHistory.Clear(); // as if the wall had told nothing yet
        double before = Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
        foreach (string report in reports.Split(' ')) Report(report);
        Assert.Equal(diamonds, Currency.Instance!.GetCurrency(CurrencyID.Diamonds) - before);
    }

    void Report(string sums)
    {
        SceneObject.FindFirst<MediationOfferWallAds>()!.OnCredits(
            new Dictionary<string, string> { ["credits"] = sums.Split('/')[0], ["totalCredits"] = sums.Split('/')[1] });
        Frame(2);
    }

    /// <summary>There the player has another number.</summary>
    [Fact]
    public void Another_server_pays_from_its_first_diamond()
    {
        Report("30/30");
        double before = Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
        using var another = Open();
        Restart();
        Agree(another);
        Until(static () => GameMode.CurrentIfReady != null);
        Report("4/4");
        Assert.Equal(4, Currency.Instance!.GetCurrency(CurrencyID.Diamonds) - before);
    }
}
