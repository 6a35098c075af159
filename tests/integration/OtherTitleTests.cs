/*
 * Drives the running game through the offers, rewards and buttons that promote other games. A test
 * calls Begin first: it copies the server data and the remote values into place, starts the game
 * with consent and then restarts it through StartAgain. From then on the game is steered by taps,
 * keys and simulated time, and the outcome is read from the open windows, the diamonds and the
 * saved record of the promoted game. An installed game is imitated by a file in Programs, the
 * folder that StartAgain gives to AppPackageInfoFinder.
 */
namespace Tests;

/// <summary>Tests how other games are promoted, with the data of the project's own server.</summary>
public sealed class OtherTitleTests : ServedGameTest
{
    /// <summary>
    /// Title serves as the key of the saved record and as the name of the installed program.
    /// NoCooldown is a piece of JSON without outer braces, so that it can be joined with other
    /// settings by commas; Begin adds the braces.
    /// </summary>
    const string Title = "shark-reef", NoCooldown = "\"cross_promo_ad_cooldown_in_seconds\": 0";

    /// <summary>
    /// The record is looked up at each access, so after a restart it comes from the save that was
    /// loaded and not from the earlier session.
    /// </summary>
    static CrossPromotionCooldownRecordEntry Record => SaveData.AppData.GetCrossPromoCooldownRecordEntry(Title);

    /// <summary>
    /// CreateDirectory does nothing if the folder exists, so this can be read repeatedly without
    /// losing the files that Install has written.
    /// </summary>
    string Programs => Directory.CreateDirectory(Path.Combine(Folder, "applications")).FullName;

    void Begin(string values)
    {
        var server = Open();
        CopyData(Path.Combine(Folder, "server"));
        // The doubled braces are literal ones: the argument "a": 0 becomes {"a": 0}, and an empty
        // argument becomes {}.
        WriteRemoteValues($"{{{values}}}");
        StartWithConsent(server);
        StartAgain();
    }

    void StartAgain(bool killed = false)
    {
        Restart(killed);
        // The folders are set between Restart and Start, so they are in place before the new
        // session can look for installed games.
        AppPackageInfoFinder.Folders = [Programs];
        Start();
        Discover(3);
    }

    /// <summary>
    /// The file is empty, so only its name can tell the game that the promoted game is installed.
    /// </summary>
    void Install() => File.WriteAllText(Path.Combine(Programs, Title + ".desktop"), "");

    /// <summary>Waits until the button exists, because some buttons appear only after their images have been downloaded.</summary>
    Button WaitForButton(string name)
    {
        Button? found = null;
        // The condition stores its last search result in found, so when Until returns, found holds
        // the button that ended the wait.
        Until(() => (found = SceneObject.FindAll<Button>().FirstOrDefault(button => button.Object.Name == name)) != null, wanted: name);
        return found!;
    }

    [Fact]
    public void A_player_without_coins_is_offered_a_promoted_game_and_rewarded_once_for_its_installation()
    {
        var pages = new List<string>();
        Begin($"{NoCooldown}, \"popup_delay_seconds\": 5, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        WebPage.Opened += pages.Add;
        Advance(6);
        // Without coins the purchase in Buy fails, and this failure is what leads to the offer.
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        double before = Diamonds;
        Buy();
        Advance(3);
        // Three seconds after the failed purchase there is still no window; Opened then waits for
        // the offer.
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Opened<InjectedCrossPromoWindowController>();
        Tap(WaitForButton("Get"));
        Opened<InfoMessageWindowController>();
        // Assert.Single also proves that one tap opened one page. Decoded, the referrer reads
        // utm_medium=WindowAd&utm_source=main_Window_CP_lowFunds.
        Assert.Contains("pages/shark-reef.html?referrer=utm_medium%3DWindowAd%26utm_source%3Dmain_Window_CP_lowFunds", Assert.Single(pages));
        StartAgain(killed: true);
        // The promise must have reached the save before the kill, while no diamonds have been paid
        // because the promoted game is not installed yet.
        Assert.Equal((before, true), (Diamonds, Record.IsRewardPending));

        Install();
        // The video is started before the focus returns, so that the reward becomes due while the
        // screen is covered.
        Until(() => AdvertNetwork.IsVideoAvailable);
        AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
        ComeBack();
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows); // no window opens while a video covers the screen
        Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Frame();
        StartAgain(killed: true); // even after a crash, the reward is neither lost nor paid a second time
        // Ten diamonds have been added, and the record has moved from pending to already rewarded.
        // The five seconds that follow give a second claim window the chance to appear.
        Assert.Equal((before + 10, false, true), (Diamonds, Record.IsRewardPending, Record.AppIsAlreadyRewarded));
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Theory]
    [InlineData("holds something")]
    [InlineData("looks at the shop")]
    public void While_the_shop_is_open_or_the_mouse_button_is_pressed_no_promoted_game_is_offered(string action)
    {
        Begin($"{NoCooldown}, \"popup_delay_seconds\": 5, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        Advance(6);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        Buy();
        Advance(3);
        // The obstacle begins three seconds after the failed purchase, a moment at which the test
        // above finds no open window yet.
        if (action.Contains("shop")) UnitorGame.WindowMgr!.OpenWindowOnRoot(DiamondShopWindow.Definition);
        else Pointer.Feed(new(5, 700), isDown: true);
        Advance(2);
        // The search is for the offer alone, because in one of the two cases the shop is itself an
        // open window.
        Assert.Null(SceneObject.FindFirst<InjectedCrossPromoWindowController>());
        Pointer.Feed(new(5, 700), isDown: false);
        if (action.Contains("shop")) Opened<Game.IAPShopWindowController>().CloseWindow();
        // With the obstacle gone, five quiet seconds show that the offer was dropped and not just
        // postponed. Only another failed purchase brings a new one.
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Buy();
        Opened<InjectedCrossPromoWindowController>().CloseWindow();
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        // no advert may appear right after the promotion of a game
        Assert.InRange(AGame.Service<InterstitialDisplayManager>()!.Cooldown.GetSecondsRemaining()!.Value, 40, 45);
    }

    /// <summary>Simulates that the player returns from another program.</summary>
    void ComeBack()
    {
        // The focus has to be lost first, otherwise regaining it would be no change for the game
        // to react to.
        Run.SetFocus(false);
        Run.SetFocus(true);
    }

    [Fact]
    public void Two_rewards_for_promoted_games_that_become_due_during_an_advert_are_claimed_one_after_the_other()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        double before = Diamonds;
        AppPackageInfoFinder.Folders = []; // without folders, the game cannot check whether promoted games are installed, and pays their rewards anyway
        // The promises are written straight into the save, which spares the test two trips through
        // the offer window and the web page.
        foreach (var title in AGame.Service<CrossPromotionManager>()!.CrossPromotionResourcePackages.Take(2))
            SaveData.AppData.FlagCrossPromoEntryAsRewardPending(title.AppPackage, "", "", "", "", "", title.Reward);
        Until(() => AdvertNetwork.IsVideoAvailable);
        AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
        ComeBack();
        // The player returns twice during the same advert, yet no reward may be queued twice: the
        // loop claims two, and after five more seconds no window may be left.
        ComeBack();
        for (int paid = 1; paid <= 2; paid++)
        {
            Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
            // The total must be before + 10 after the first claim and before + 20 after the
            // second. Waiting for it keeps the second tap from hitting the first window again.
            Until(() => Diamonds == before + 10 * paid);
        }
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Fact]
    public void A_rewarded_video_is_shown_if_the_rewards_of_all_promoted_games_are_already_promised()
    {
        Begin("\"cross_promo_cooldown_num_ads\": 0, \"cross_promo_vid_config\": {\"Enabled\": false}");
        var promotions = AGame.Service<CrossPromotionManager>()!;
        // Both a promotion and a video must be ready, so that the promised rewards decide which
        // one is shown and not the lack of the other.
        Until(() => promotions.IsPreloadedCrossPromoReady && AdvertNetwork.IsVideoAvailable);
        foreach (var title in promotions.CrossPromotionResourcePackages)
            SaveData.AppData.FlagCrossPromoEntryAsRewardPending(title.AppPackage, "", "", "", "", "", title.Reward);
        // The return value only says that something was shown; the search for AdvertScreen below
        // proves that it was the video.
        Assert.True(AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop"));
        Frame();
        Assert.NotNull(SceneObject.FindFirst<AdvertScreen>());
    }

    [Theory]
    [InlineData("nowhere", 10)] // there is no folder in which to look for the promoted game, so its reward is paid without a check
    [InlineData("there", 10)]
    [InlineData("missing", 0)]
    [InlineData("there", 0, "")] // no diamonds for the installed game, because the remote value names no currency for the reward
    public void A_promoted_game_is_rewarded_if_it_is_installed_or_if_the_installation_cannot_be_checked(
        string state, int diamonds, string currency = "\"RewardCurrencyType\": \"Diamonds\",")
    {
        // With an empty currency the entry simply lacks the key RewardCurrencyType, while the
        // amount of 10 stays.
        string order = $"\"cross_promo_order\": [{{\"ID\": \"sharks\", {currency} \"RewardCurrencyAmount\": 10}}]";
        Begin($"{NoCooldown}, {order}, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        var title = WaitForButton("OtherTitle");
        // An empty list differs from an empty folder: in the case "missing" the game can look into
        // Programs and finds nothing there.
        if (state == "nowhere") AppPackageInfoFinder.Folders = [];
        double before = Diamonds;
        Tap(title);
        Opened<InjectedCrossPromoWindowController>();
        if (state == "there") Install();
        Tap(WaitForButton("Get"));
        Advance(1);
        // Either flag will do, because within the second that has passed the reward may already
        // have been paid.
        Assert.Equal(currency != "", Record.IsRewardPending || Record.AppIsAlreadyRewarded);
        // Only an installed game with a valid reward has a claim window to tap; in the case
        // "nowhere" the diamonds arrive without this tap.
        if (state == "there" && currency != "") Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
        Advance(1);
        // In the case "missing" one window stays open after the tap on Get; in the other cases
        // none may remain.
        Assert.Equal((diamonds, state == "missing" ? 1 : 0), (Diamonds - before, UnitorGame.WindowMgr!.OpenedWindows.Count));
    }

    [Theory]
    [InlineData("shark-reef.png", "\"cross_promo_vid_config\": {\"Enabled\": false}")]
    [InlineData("shark-reef-screen.webp", "\"cross_promo_vid_config\": {\"Enabled\": false}")]
    [InlineData("shark-reef-clip.webp", "\"cross_promo_vid_config\": {\"IdleTriggerCooldownSeconds\": 2, \"IdleTriggerDelayOnTapSeconds\": 1}")]
    public void A_promoted_game_whose_image_or_video_is_missing_is_skipped(string picture, string config)
    {
        Begin(config);
        // The picture is removed from the served folder before the restart, so that the new
        // session meets the gap.
        File.Delete(Path.Combine(Folder, "server", "pictures", picture));
        StartAgain();
        Advance(15);
        Assert.Contains(SceneObject.FindAll<Button>(), static button => button.Object.Name is "OtherTitle" or "Board");
        // Index 1 means that the package at index 0 was passed over. The settings decide whether
        // the button or the billboard advances, so the larger of the two indexes is checked.
        Assert.Equal(1, Math.Max(SaveData.AppData.CrossPromoButtonPackageIndex, SaveData.AppData.CrossPromoVidPackageIndex));
    }

    [Fact]
    public void Images_of_promoted_games_that_failed_to_load_are_requested_again()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        string pictures = Path.Combine(Folder, "server", "pictures");
        // The folder is renamed instead of deleted, so that the same images can be put back after
        // five seconds of failed requests.
        Directory.Move(pictures, pictures + "-away");
        StartAgain();
        Advance(5);
        Directory.Move(pictures + "-away", pictures);
        Until(() => AGame.Service<CrossPromotionManager>()!.IsPreloadedCrossPromoReady, seconds: 30);
    }

    [Fact]
    public void The_window_of_a_promoted_game_hides_its_loading_screen_even_if_an_image_is_missing()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        File.Delete(Path.Combine(Folder, "server", "pictures", "shark-reef-screen.webp"));
        StartAgain();
        var promotions = AGame.Service<CrossPromotionManager>()!;
        Until(() => promotions.IsPreloadedCrossPromoReady);
        Assert.Equal("air-show", promotions.GetPreloadedCrossPromotionPackage()!.AppPackage);
        var sharks = promotions.GetCrossPromotionPackage(Title)!;
        // The window is opened directly, because with its image missing the game itself has
        // preloaded air-show instead of shark-reef.
        UnitorGame.WindowMgr!.OpenWindowOnRoot(
            WindowID.InjectedCrossPromo, new InjectedCrossPromoContext(sharks, "", ShouldApplyCooldown: false, AllowCountdown: false));
        var window = Opened<InjectedCrossPromoWindowController>();
        Until(() => !window.LoadingScreen.Active);
    }

    [Fact]
    public void The_promotion_button_shows_one_promoted_game_after_another_and_is_hidden_for_a_while_after_each_game()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        for (int second = 0; second < 400; second++)
        {
            Advance(1);
            bool isVisible = SceneObject.FindAll<Button>().Any(static button => button.Object.Name == "OtherTitle");
            string state = isVisible ? SaveData.AppData.CrossPromoButtonPackageIndex.ToString(System.Globalization.CultureInfo.InvariantCulture) : "-";
            // The state is sampled once a second but logged only when it changes. "0 - 1 - 2" thus
            // means: game 0, hidden, game 1, hidden, game 2.
            if (Log.Count == 0 || Log[^1] != state) Log.Add(state);
        }
        Assert.Equal("0 - 1 - 2", TakeLog());
    }

    [Fact]
    public void The_back_key_closes_the_window_of_a_promoted_game_and_the_offer_wall()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        Tap(WaitForButton("OtherTitle"));
        Opened<InjectedCrossPromoWindowController>();
        Press(Key.Escape);
        // The first window must be gone before the offer wall opens, so that the second press of
        // Escape can only be meant for the wall.
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        OfferWall.Show();
        Frame();
        Press(Key.Escape);
        Until(() => SceneObject.FindFirst<OfferWallScreen>() == null);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Fact]
    public void A_car_that_is_dropped_on_the_billboard_with_a_promoted_game_starts_driving_on_the_road()
    {
        Begin("\"cross_promo_vid_config\": {\"IdleTriggerCooldownSeconds\": 2, \"IdleTriggerDelayOnTapSeconds\": 1}");
        Buy();
        var view = SceneObject.FindAll<CrossPromoVidView>().First();
        Until(() => view.Button.IsActiveAndEnabled);
        Advance(8);
        // The car is taken from those that are not earning, so it still stands in its slot and is
        // not on the road yet.
        var car = Slots.First(slot => slot.Content.OrNull() is Game.SlotUnitController { IsEarning: false });
        // The target is measured once before the drag, so the car is dropped at this spot whatever
        // the billboard does meanwhile.
        var board = MiddleOf(view.Button.Object);
        Drag(MiddleOf(car.Object), () => board);
        Advance(1);
        Assert.Equal(1, Mode.EarningArea.GetNumberOfUnitsOnRoad());
    }

    [Fact]
    public void After_the_fifth_unit_of_an_event_a_window_and_a_button_promote_the_full_game_on_which_the_event_is_based()
    {
        Begin("");
        Change(GameModes.Event);
        // The save is changed to level 5 before the event about that level is triggered, so that
        // both agree.
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = 5;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelWindowClosed(5, Mode.Definition));
        UnitorGame.EventAggregator.Register<EventCrossPromoResult>(e => Log.Add($"{e.IsCancel}"));
        Opened<DownloadEventFullGameVersionWindowController>();
        Press(Key.Escape);
        // The second press reaches a window that is already closing, and the log must still hold a
        // single result.
        Press(Key.Escape);
        Assert.Equal("True", TakeLog());
        Until(() => SceneObject.FindAll<Button>().Any(static button => button.Object.Name == "WholeGame"));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Change(GameModes.Main);
        Assert.DoesNotContain(SceneObject.FindAll<Button>(), static button => button.Object.Name == "WholeGame");
    }
}
