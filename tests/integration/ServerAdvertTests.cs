/*
 * Runs the whole game against a local server whose answers are JSON files in the test's folder.
 * The constructor opens the server, puts an interstitial and a banner there, gives consent and
 * then restarts the game, so each test begins in the second run. From there a test changes the
 * served files with Serve, acts as the player or calls the advert services directly, and lets time
 * pass until the scene or the countdown shows the result. Tests that replace the server reopen it
 * on the old port if the game has to find it again.
 */
using Server;

namespace Tests;

/// <summary>Tests interstitials, banners and the offer wall with a game server on this computer.</summary>
public sealed class ServerAdvertTests : ServedGameTest
{
    /// <summary>
    /// The tag in the title is there on purpose: a test expects it as plain characters in the
    /// advert's label. The picture is the file that the constructor copies into the server's
    /// folder.
    /// </summary>
    const string Advert = """{"title": "<b>Air Show", "text": "Loops", "link": "page", "picture": "picture.png", "revenue": 0.5}""";

    readonly PlayServer _server;

    public ServerAdvertTests()
    {
        // Open has to come first, because it creates the folder into which the picture is copied.
        // The adverts are in place before the game starts, so its first requests already find
        // them.
        _server = Open();
        File.Copy(Path.Combine(AppContext.BaseDirectory, "data", "pictures", "air-show.png"), Path.Combine(Folder, "server", "picture.png"));
        foreach (string kind in (string[])["interstitial", "banner"]) Serve($"adverts/{kind}", Advert);
        StartWithConsent(_server);
        Restart();
        Start();
    }

    /// <summary>
    /// Looked up at each use, so a test that restarts the game does not hold on to the manager of
    /// the earlier run.
    /// </summary>
    static InterstitialDisplayManager Interstitials => AGame.Service<InterstitialDisplayManager>()!;
    static AdvertScreen? OpenAdvert => SceneObject.FindFirst<AdvertScreen>();

    /// <summary>The countdown to the next interstitial as the player sees it; empty while it is hidden.</summary>
    static string Countdown =>
        SceneObject.FindFirst<InterstitialCountdownDisplay>() is { CanvasGroup.Alpha: > 0 } counter ? counter.CountdownNumberTxt.Text : "";

    static bool HasBanner => SceneObject.FindFirst<AdvertBanner>() != null;

    /// <summary>The button that closes an interstitial. Null until it appears, some seconds after the interstitial.</summary>
    static Button? CloseButton => SceneObject.FindAll<Button>().FirstOrDefault(static button => button.Object.Parent!.Name == "WayOut");

    /// <summary>
    /// Returns directly after the tap, so callers let some frames or seconds pass before they check
    /// what follows the advert.
    /// </summary>
    void CloseAdvert()
    {
        Until(() => CloseButton != null);
        Tap(CloseButton!);
    }

    /// <summary>
    /// The name is a path below the server's folder without its extension, and missing folders are
    /// created. An existing file is replaced, so a test can change an answer while the server runs.
    /// The text is not checked, which lets a test serve broken JSON.
    /// </summary>
    void Serve(string name, string json)
    {
        string file = Path.Combine(Folder, "server", name + ".json");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, json);
    }

    [Fact]
    public void Returning_players_see_an_interstitial_advert_each_minute_but_never_while_they_press_the_mouse_button()
    {
        // Longer than the minute between adverts, so a cooldown cannot be the reason that none
        // appears.
        Advance(70);
        Assert.Equal((null, ""), (OpenAdvert, Countdown)); // interstitials begin only after the first offer of offline earnings
        SaveData.AppData.NumTimesOfflineEarningsPresented = 1;
        Pointer.Feed(new(5, 700), isDown: true);
        Until(() => Countdown == "0s");
        // the game reads CanShowInterstitial in each frame of the countdown to an interstitial, so reading it must not allocate memory
        Assert.Equal(0, Garbage.Of(20, static _ => Assert.True(InterstitialDisplayManager.CanShowInterstitial)));
        Advance(2);
        Assert.Null(OpenAdvert); // an interstitial waits until the pointer is released
        Pointer.Feed(new(5, 700), isDown: false);
        Until(() => OpenAdvert != null);
        Assert.Contains("<b>Air Show", OpenAdvert!.Object.GetInChildren<Label>()!.Text);
        Advance(2);
        Assert.Null(CloseButton);
        // More than a whole interval passes with the advert open, and still no second one may be
        // stacked on it.
        Advance(100);
        Assert.Single(SceneObject.FindAll<AdvertScreen>());

        CloseAdvert();
        Advance(1);
        // The minute is counted from the closing of the advert, not from its opening: one second
        // after the tap, 58 to 60 seconds are left. After 57 more seconds the next advert must
        // still be missing.
        Assert.InRange(Interstitials.Countdown, 58, 60);
        Advance(57);
        Assert.Null(OpenAdvert);
        Until(() => OpenAdvert != null);
        CloseAdvert();

        UnitorGame.EventAggregator!.Trigger(new EventAdsRemoved());
        Advance(70);
        Assert.Null(OpenAdvert);
        // Once adverts are removed, the countdown reports -1 instead of a time.
        Assert.Equal(-1, Interstitials.Countdown);
    }

    [Fact]
    public void A_short_remote_pause_between_interstitial_adverts_also_applies_to_tutorials_after_them()
    {
        WriteRemoteValues("""{"interstitial_config": {"CooldownAfterInter": 10}}""");
        Restart();
        Start();
        Until(() => AdvertNetwork.IsInterstitialAvailable);
        // Ends the current waiting time, so that the advert can be shown at once and only the
        // remote pause of 10 seconds is measured after it.
        Interstitials.Cooldown.Cancel();
        Interstitials.ShowInterstitial("test");
        Assert.False(Interruptions.MayBegin("tutorial"));
        CloseAdvert();
        Frame(4);
        Assert.InRange(Interstitials.Countdown, 9, 10);
        Advance(10);
        Assert.True(Interruptions.MayBegin("tutorial"));
    }

    [Fact]
    public void A_pop_up_and_the_display_of_new_diamonds_wait_until_an_interstitial_advert_is_closed()
    {
        Until(() => AdvertNetwork.IsInterstitialAvailable);
        var (wallet, before) = (Currency.Instance!, Currency.Instance!.Diamonds);
        wallet.AddCurrency(new(CurrencyID.Diamonds, 5));
        Interstitials.ShowInterstitial("test");
        UnitorGame.WindowExt!.EnqueuePopUp(WindowID.PlayerProfile);
        // Removing the adverts while one is open must not release what waits behind it. Five
        // seconds later no window is open, and the wallet already holds the 5 new diamonds
        // although the displayed number is still the old one.
        UnitorGame.EventAggregator!.Trigger(new EventAdsRemoved());
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Assert.Equal((before + 5, before), (wallet.Diamonds, wallet.GetDisplayValue(CurrencyID.Diamonds)));
        CloseAdvert();
        Opened<PlayerProfileWindowController>();
        Until(() => wallet.GetDisplayValue(CurrencyID.Diamonds) == before + 5);
    }

    /// <summary>
    /// The invalid cases are an advert without a picture, one whose picture does not exist, and one
    /// whose picture address is answered with JSON instead of an image.
    /// </summary>
    [Theory]
    [InlineData(Advert, true)]
    [InlineData("{}", false)]
    [InlineData("""{"title": "Air Show", "picture": "nowhere.png"}""", false)]
    [InlineData("""{"title": "Air Show", "picture": "values"}""", false)]
    public void An_advert_banner_is_loaded_only_if_it_has_a_valid_picture(string advert, bool isValid)
    {
        Serve("adverts/banner", advert);
        // Null means that the callback has not been called yet, which keeps a pending request
        // apart from a failed one.
        bool? wasLoaded = null;
        AdvertNetwork.LoadBanner(Side.Bottom, 100, isLoaded => wasLoaded = isLoaded);
        Until(() => wasLoaded != null);
        Assert.Equal(isValid, wasLoaded);
    }

    /// <summary>
    /// Each case gives the seconds left before the action and the seconds expected after it. An
    /// action only sets a minimum: spending diamonds raises 2 seconds to 5 but leaves 30 as they
    /// are. A video counts only if it is watched to its end, and getting diamonds changes nothing.
    /// </summary>
    [Theory]
    [InlineData("watches a video", 10, 90)]
    [InlineData("breaks a video off", 10, 10)]
    [InlineData("spends diamonds", 2, 5)]
    [InlineData("spends diamonds", 30, 30)]
    [InlineData("gets diamonds", 2, 2)]
    [InlineData("looks at the shop", 10, 10)]
    [InlineData("travels", 10, 30)]
    public void Actions_of_the_player_can_delay_the_next_interstitial_advert_but_never_make_it_appear_sooner(
        string action, int secondsLeft, int expectedSeconds)
    {
        Until(() => AdvertNetwork.IsVideoAvailable);
        Interstitials.Cooldown.ExpireTime = Run.Clock.UnscaledNow + secondsLeft;
        // Words in the action's text choose the branch. A new action without one of these words
        // would end in the last branch and spend 5 diamonds.
        if (action.Contains("video"))
        {
            AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
            Frame();
            if (action.Contains("breaks")) Tap(OpenAdvert!.Object.GetInChildren<Button>()!);
            Until(() => OpenAdvert == null);
        }
        else if (action.Contains("shop"))
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot(DiamondShopWindow.Definition);
            // Far longer than the 10 seconds that were left, yet 10 must be left after the shop is
            // closed.
            Advance(40);
            Opened<Game.IAPShopWindowController>().CloseWindow();
        }
        else if (action == "travels") InterstitialDisplayManager.Postpone();
        else Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, action.Contains("gets") ? 5 : -5));
        // These frames use up a little of the countdown, so the assertion accepts up to one second
        // less than expected.
        Frame(4);
        Assert.InRange(Interstitials.Countdown, expectedSeconds - 1, expectedSeconds);
    }

    /// <summary>
    /// If the pop-up did not cover this strip, the blurred copy of the screen behind the pop-up would show the banner a second time.
    /// </summary>
    [Fact]
    public void The_level_up_pop_up_also_covers_the_strip_that_is_reserved_for_the_advert_banner()
    {
        // Without a reserved strip, the comparison of sizes would prove nothing about covering it.
        Assert.True(BannerReservedSpace.Reserved > 0);
        var popUp = SceneObject.FindFirst<LevelUpPopUp>()!.Object;
        Assert.Equal(popUp.GetComponentInParent<MainScreenController>()!.GetInChildren<Canvas>()!.Object.Size, popUp.Size);
    }

    /// <summary>
    /// Brings up the banner by discovering car 2 and then opening and closing a window. It returns
    /// as soon as the banner exists, so the window may still be closing.
    /// </summary>
    void ShowBanner()
    {
        Assert.False(HasBanner);
        Discover(2);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindows.Confirmation, new ConfirmationWindowSetup())!;
        window.WindowController.CloseWindow();
        Until(() => HasBanner);
    }

    /// <summary>The shop hides the banner. A question in front of the shop makes the banner visible again.</summary>
    [Theory]
    [InlineData("+shop -shop", "0 1")]
    [InlineData("+question -question", "1 1")]
    [InlineData("+shop +question -question -shop", "0 1 0 1")]
    [InlineData("+shop +question -shop -question", "0 1 1 1")]
    [InlineData("+question +shop -question -shop", "1 0 0 1")]
    public void The_advert_banner_is_visible_only_if_the_topmost_open_window_allows_the_banner(string steps, string visibility)
    {
        ShowBanner();
        // Windows are kept by name because they are not always closed in reverse order. In "+shop
        // +question -shop -question" the shop hides the banner (0), the question shows it (1),
        // closing the shop beneath changes nothing (1), and the main screen keeps it (1).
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
        Assert.Equal(visibility, TakeLog());
    }

    [Fact]
    public void An_advert_banner_that_was_hidden_in_the_current_view_appears_again_when_the_next_window_opens()
    {
        ShowBanner();
        Advance(1); // the confirmation window closes in this time
        SceneObject.FindFirst<BannerDisplayManager>()!.DisallowBannerInCurrentView();
        Advance(1);
        Assert.False(HasBanner);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindows.Confirmation, new ConfirmationWindowSetup());
        Until(() => HasBanner);
    }

    [Fact]
    public void An_advert_banner_appears_at_the_requested_edge_with_the_requested_height()
    {
        ShowBanner();
        Assert.Equal(Area.At(0, 0, Screen.Width, BannerReservedSpace.Reserved), Strip());
        Assert.True(AGame.Service<IAds>()!.ShowBannerIfReady(BannerPosition.Top, BannerSize.Large));
        // The banner at the bottom edge starts at height 0, so a greater value shows that the one
        // at the top has replaced it.
        Until(() => Strip().Bottom > 0);
        Assert.Equal(Area.At(0, Screen.Height - 180, Screen.Width, 180), Strip());
        Assert.Single(SceneObject.FindAll<AdvertBanner>());

        static Area Strip() => AreaOf(SceneObject.FindFirst<AdvertBanner>()!.Strip);
    }

    [Fact]
    public void SingleAdsManager_loads_and_shows_a_requested_banner()
    {
        var network = new SceneObject("network") { new MediationBannerAds() }.Add(new MediationAdverts { AppID = "test" });
        var ads = new SingleAdsManager { Adverts = network };
        Scenes.Active.Add(new SceneObject("ads") { ads });
        Assert.True(ads.ShowBannerIfReady(BannerPosition.Top));
        Until(() => HasBanner);
    }

    [Fact]
    public void The_offer_wall_becomes_available_even_if_the_server_is_started_while_the_game_is_already_running()
    {
        Serve("offers", """[{"id": "planes", "credits": 4}]""");
        // The server is closed before the restart, so the new run begins without any answer from
        // it.
        _server.Dispose();
        Restart();
        Start();
        Advance(1);
        Assert.False(OfferWall.IsAvailable);
        // The port must stay the same, because the game's settings still contain the old address.
        using var server = Open(new Uri(_server.Address).Port);
        Advance(11);
        Assert.True(OfferWall.IsAvailable);
        // The second request comes while the wall is already open and must not open another one.
        for (int i = 0; i < 2; i++) AGame.Service<IAds>()!.ShowOfferWallIfReady("shop");
        Assert.Single(SceneObject.FindAll<OfferWallScreen>());
    }

    /// <returns>The HTTP status of the server's answer.</returns>
    int Visit(string page)
    {
        // GetAsync returns an answer such as 500 instead of throwing, so tests can assert error
        // statuses too.
        using var browser = new HttpClient();
        return (int)browser.GetAsync(_server.Address + page).Result.StatusCode;
    }

    [Fact]
    public void A_completed_offer_of_the_offer_wall_is_paid_once_even_if_the_game_is_killed_after_the_payment()
    {
        Serve("offers", """[{"id": "planes", "cre"""); // a file that is only half written
        Assert.Equal(500, Visit("offers"));
        Serve("offers", """[{"id": "planes", "credits": 4}]""");
        double before = Diamonds;
        Assert.Equal(200, Visit($"done/planes?player={ConsentManager.PlayerNumber}"));
        _server.Dispose();
        using var server = Open(new Uri(_server.Address).Port); // the restarted server still knows that the offer was completed
        AGame.Service<IAds>()!.GetOfferWallCurrencyUpdate();
        Until(() => Diamonds > before);
        Assert.Equal(4, Diamonds - before);
        // The game is killed only after the payment has arrived. If the payment were not
        // remembered, the next run would pay again and the difference would be 8.
        Restart(killed: true);
        Start();
        Advance(2);
        Assert.Equal(4, Diamonds - before);
    }

    [Fact]
    public void An_interstitial_advert_that_the_server_could_not_deliver_is_requested_again_later()
    {
        // The restart discards the advert that the running game may already have loaded, so the
        // new run has to ask for one and fails.
        File.Delete(Path.Combine(Folder, "server", "adverts", "interstitial.json"));
        Restart();
        Start();
        Advance(20);
        Serve("adverts/interstitial", Advert);
        // No time has passed since the file returned, so the game cannot know of it yet; it must
        // ask again by itself within the next 30 seconds.
        Assert.False(AdvertNetwork.IsInterstitialAvailable);
        Advance(30);
        Assert.True(AdvertNetwork.IsInterstitialAvailable);
    }

    /// <summary>
    /// A report is written as credits/total. "5/20 3/23" pays 5 + 3 = 8, but a repeated "5/20" pays
    /// once because the total has not grown. "30/20" pays no more than its total, 20. An unreadable
    /// amount must not use up the total, so "many/20 5/20" still pays 5. 16777217 is the first
    /// whole number that a float cannot hold, so a total kept as a float would lose that credit.
    /// </summary>
    [Theory]
    [InlineData("5/20", 5)]
    [InlineData("5/20 3/23", 8)]
    [InlineData("5/20 5/20", 5)]
    [InlineData("30/20", 20)]
    [InlineData("0/16777216 1/16777217", 1)]
    [InlineData("many/20 5/20", 5)]
    [InlineData("5/20 0/7", 5)]
    public void Credits_of_the_offer_wall_are_paid_once_even_if_reports_are_repeated_or_invalid(string reports, int diamonds)
    {
        // Waits for the game's own first entry, which could otherwise arrive after the history was
        // cleared.
        Until(static () => Currency.Instance!.OfferWallHistory.Count > 0);
        Currency.Instance!.OfferWallHistory.Clear(); // as if the offer wall had never reported any credits
        double before = Diamonds;
        foreach (string report in reports.Split(' ')) Report(report);
        Assert.Equal(diamonds, Diamonds - before);
    }

    /// <summary>
    /// Hands the sums to the offer wall's callback as unparsed text, without asking the server, so
    /// invalid numbers can be tested too. The two frames let the payment reach the balance before
    /// the caller reads it.
    /// </summary>
    void Report(string sums)
    {
        SceneObject.FindFirst<MediationOfferWallAds>()!.OnCredits(
            new Dictionary<string, string> { ["credits"] = sums.Split('/')[0], ["totalCredits"] = sums.Split('/')[1] });
        Frame(2);
    }

    /// <summary>The player gets a new ID for each server, so the total of the credits starts from 0 again.</summary>
    [Fact]
    public void After_a_change_of_server_the_offer_wall_pays_credits_although_their_total_starts_again_from_0()
    {
        // The total of 30 is higher than the 4 that the next server reports. If totals were
        // compared across servers, those 4 credits would look already paid.
        Report("30/30");
        double before = Diamonds;
        using var another = Open();
        Restart();
        StartWithConsent(another);
        Until(static () => GameMode.CurrentIfReady != null);
        Report("4/4");
        Assert.Equal(4, Diamonds - before);
    }
}
