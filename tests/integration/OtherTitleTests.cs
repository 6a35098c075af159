namespace Tests;

/// <summary>Other titles of the house, as the project's own server has them.</summary>
public sealed class OtherTitleTests : ServedGameTest
{
    const string Title = "shark-reef", Days = "\"cross_promo_ad_cooldown_in_seconds\": 0";

    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
    static CrossPromotionCooldownRecordEntry Record => SaveData.AppData.GetCrossPromoCooldownRecordEntry(Title);

    string Programs => Directory.CreateDirectory(Path.Combine(Folder, "applications")).FullName;

    void Begin(string values)
    {
        var server = Open();
        CopyData(Path.Combine(Folder, "server"));
        WriteRemoteValues($"{{{values}}}");
        Agree(server);
        StartAgain();
    }

    void StartAgain(bool killed = false)
    {
        Restart(killed);
        AppPackageInfoFinder.Folders = [Programs];
        Start();
        Discover(3);
    }

    void Install() => File.WriteAllText(Path.Combine(Programs, Title + ".desktop"), "");

    /// <summary>Once it is there: its pictures come from the server.</summary>
    Button Named(string name)
    {
        Button? found = null;
        Until(() => (found = SceneObject.FindAll<Button>().FirstOrDefault(button => button.Object.Name == name)) != null, wanted: name);
        return found!;
    }

    [Fact]
    public void Who_lacks_coins_is_offered_a_title_and_gets_his_reward_once_when_it_is_installed()
    {
        var pages = new List<string>();
        Begin($"{Days}, \"popup_delay_seconds\": 5, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        WebPage.Opened += pages.Add;
        Advance(6);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        double before = Diamonds;
        Buy();
        Advance(3);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Opened<InjectedCrossPromoWindowController>();
        Tap(Named("Get"));
        Opened<InfoMessageWindowController>();
        Assert.Contains("pages/shark-reef.html?referrer=utm_medium%3DWindowAd%26utm_source%3Dmain_Window_CP_lowFunds", Assert.Single(pages));
        StartAgain(killed: true);
        Assert.Equal((before, true), (Diamonds, Record.IsRewardPending));

        Install();
        Until(() => AdvertNetwork.IsVideoAvailable);
        AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
        ComeBack();
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows); // it would lie beneath the video
        Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Frame();
        StartAgain(killed: true); // record and wallet were written together
        Assert.Equal((before + 10, false, true), (Diamonds, Record.IsRewardPending, Record.AppIsAlreadyRewarded));
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Theory]
    [InlineData("holds something")]
    [InlineData("looks at the shop")]
    public void Who_has_found_something_else_to_do_is_offered_a_title_after_his_next_attempt(string deed)
    {
        Begin($"{Days}, \"popup_delay_seconds\": 5, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        Advance(6);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        Buy();
        Advance(3);
        if (deed.Contains("shop")) UnitorGame.WindowMgr!.OpenWindowOnRoot(DiamondShopWindow.Definition);
        else Pointer.Feed(new(5, 700), isDown: true);
        Advance(2);
        Assert.Null(SceneObject.FindFirst<InjectedCrossPromoWindowController>());
        Pointer.Feed(new(5, 700), isDown: false);
        if (deed.Contains("shop")) Opened<Game.IAPShopWindowController>().CloseWindow();
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        Buy();
        Opened<InjectedCrossPromoWindowController>().CloseWindow();
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.InRange(AGame.Service<InterstitialDisplayManager>()!.Cooldown.GetSecondsRemaining()!.Value, 40, 45); // no advert at once
    }

    /// <summary>As who has looked at something else.</summary>
    void ComeBack()
    {
        Run.SetFocus(false);
        Run.SetFocus(true);
    }

    [Fact]
    public void Two_rewards_that_wait_for_an_advert_come_one_after_the_other()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        double before = Diamonds;
        AppPackageInfoFinder.Folders = []; // what cannot be found out counts as installed
        foreach (var title in AGame.Service<CrossPromotionManager>()!.CrossPromotionResourcePackages.Take(2))
            SaveData.AppData.FlagCrossPromoEntryAsRewardPending(title.AppPackage, "", "", "", "", "", title.Reward);
        Until(() => AdvertNetwork.IsVideoAvailable);
        AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
        ComeBack();
        ComeBack();
        for (int paid = 1; paid <= 2; paid++)
        {
            Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
            Until(() => Diamonds == before + 10 * paid);
        }
        Advance(5);
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Theory]
    [InlineData("nowhere", 10)] // it cannot be found out
    [InlineData("there", 10)]
    [InlineData("missing", 0)]
    [InlineData("there", 0, "")] // ten of nothing
    public void What_a_title_pays_depends_on_whether_it_is_there(string place, int diamonds, string currency = "\"RewardCurrencyType\": \"Diamonds\",")
    {
        string order = $"\"cross_promo_order\": [{{\"ID\": \"sharks\", {currency} \"RewardCurrencyAmount\": 10}}]";
        Begin($"{Days}, {order}, \"cross_promo_vid_config\": {{\"Enabled\": false}}");
        var title = Named("OtherTitle");
        if (place == "nowhere") AppPackageInfoFinder.Folders = [];
        double before = Diamonds;
        Tap(title);
        Opened<InjectedCrossPromoWindowController>();
        if (place == "there") Install();
        Tap(Named("Get"));
        Advance(1);
        Assert.Equal(currency != "", Record.IsRewardPending || Record.AppIsAlreadyRewarded);
        if (place == "there" && currency != "") Tap(Opened<ClaimCrossPromoWindowController>().GetInChildren<Button>()!);
        Advance(1);
        Assert.Equal((diamonds, place == "missing" ? 1 : 0), (Diamonds - before, UnitorGame.WindowMgr!.OpenedWindows.Count));
    }

    [Theory]
    [InlineData("shark-reef.png", "\"cross_promo_vid_config\": {\"Enabled\": false}")]
    [InlineData("shark-reef-screen.webp", "\"cross_promo_vid_config\": {\"Enabled\": false}")]
    [InlineData("shark-reef-clip.webp", "\"cross_promo_vid_config\": {\"IdleTriggerCooldownSeconds\": 2, \"IdleTriggerDelayOnTapSeconds\": 1}")]
    public void A_title_without_its_picture_leaves_its_turn_to_the_next(string picture, string config)
    {
        Begin(config);
        File.Delete(Path.Combine(Folder, "server", "pictures", picture));
        StartAgain();
        Advance(15);
        Assert.Contains(SceneObject.FindAll<Button>(), static button => button.Object.Name is "OtherTitle" or "Board");
        Assert.Equal(1, Math.Max(SaveData.AppData.CrossPromoButtonPackageIndex, SaveData.AppData.CrossPromoVidPackageIndex));
    }

    [Fact]
    public void Pictures_that_did_not_come_at_the_start_are_asked_for_again()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        string pictures = Path.Combine(Folder, "server", "pictures");
        Directory.Move(pictures, pictures + "-away");
        StartAgain();
        Advance(5);
        Directory.Move(pictures + "-away", pictures);
        Until(() => AGame.Service<CrossPromotionManager>()!.IsPreloadedCrossPromoReady, seconds: 30);
    }

    [Fact]
    public void The_window_never_waits_for_a_picture_that_is_missing()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        File.Delete(Path.Combine(Folder, "server", "pictures", "shark-reef-screen.webp"));
        StartAgain();
        var titles = AGame.Service<CrossPromotionManager>()!;
        Until(() => titles.IsPreloadedCrossPromoReady);
        Assert.Equal("air-show", titles.GetPreloadedCrossPromotionPackage()!.AppPackage);
        var sharks = titles.GetCrossPromotionPackage(Title)!;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(
            WindowID.InjectedCrossPromo, new InjectedCrossPromoContext(sharks, "", ShouldApplyCooldown: false, AllowCountdown: false));
        var window = Opened<InjectedCrossPromoWindowController>();
        Until(() => !window.LoadingScreen.Active);
    }

    [Fact]
    public void The_button_shows_each_title_for_a_minute_with_a_pause_between_them()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        for (int second = 0; second < 400; second++)
        {
            Advance(1);
            bool isThere = SceneObject.FindAll<Button>().Any(static button => button.Object.Name == "OtherTitle");
            string state = isThere ? SaveData.AppData.CrossPromoButtonPackageIndex.ToString(System.Globalization.CultureInfo.InvariantCulture) : "-";
            if (Log.Count == 0 || Log[^1] != state) Log.Add(state);
        }
        Assert.Equal("0 - 1 - 2", TakeLog());
    }

    [Fact]
    public void The_back_key_leaves_a_title_and_the_offer_wall()
    {
        Begin("\"cross_promo_vid_config\": {\"Enabled\": false}");
        Tap(Named("OtherTitle"));
        Opened<InjectedCrossPromoWindowController>();
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        OfferWall.Show();
        Frame();
        Press(Key.Escape);
        Assert.Null(SceneObject.FindFirst<OfferWallScreen>());
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
    }

    [Fact]
    public void A_car_that_is_dropped_on_the_billboard_drives_off()
    {
        Begin("\"cross_promo_vid_config\": {\"IdleTriggerCooldownSeconds\": 2, \"IdleTriggerDelayOnTapSeconds\": 1}");
        Buy();
        var view = SceneObject.FindAll<CrossPromoVidView>().First();
        Until(() => view.Button.IsActiveAndEnabled);
        Advance(8);
        var car = Slots.First(slot => slot.Content.OrNull() is Game.SlotUnitController { IsEarning: false });
        var board = MiddleOf(view.Button.Object);
        Drag(MiddleOf(car.Object), () => board);
        Advance(1);
        Assert.Equal(1, Mode.EarningArea.GetNumberOfUnitsOnRoad());
    }

    [Fact]
    public void An_event_recommends_its_whole_game_at_the_fifth_unit_and_keeps_a_button_for_it()
    {
        Begin("");
        Change(GameModes.Event);
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = 5;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelWindowClosed(5, Mode.Definition));
        UnitorGame.EventAggregator.Register<EventCrossPromoResult>(e => Log.Add($"{e.IsCancel}"));
        Opened<DownloadEventFullGameVersionWindowController>();
        Press(Key.Escape);
        Press(Key.Escape);
        Assert.Equal("True", TakeLog());
        Until(() => SceneObject.FindAll<Button>().Any(static button => button.Object.Name == "WholeGame"));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Change(GameModes.Main);
        Assert.DoesNotContain(SceneObject.FindAll<Button>(), static button => button.Object.Name == "WholeGame");
    }
}
