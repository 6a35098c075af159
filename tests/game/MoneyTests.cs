/*
 * Checks that the balance on display, Wallet.GetDisplayValue, takes in flying money only when it
 * lands, and that counters, flights and windows cover each other in the right order. A test either
 * calls Begin, which builds the window layers, the currency bar and the fly-in effects and then
 * starts a mode, or calls Play and adds its own components. It changes the wallet or the windows,
 * lets time pass and compares amounts, alpha values or parents. Flying coins under TopUI are above
 * the windows, those under BottomUI below them.
 */
using System.Globalization;
using System.Numerics;

namespace Tests;

/// <summary>
/// Tests the currency counters and the money that flies to them. In these tests, each gain of the currency <see cref="Tokens"/> flies to
/// its counter as a single coin.
/// </summary>
public class MoneyTests : ModeTest
{
    const CurrencyID Tokens = CurrencyID.Coins02;

    sealed class RewardWindow : WindowControllerExtended;

    /// <summary>
    /// Holds flights back from the start and asks the bar for the main currency of the mode. A test
    /// that wants coins to fly while it is open has to switch SuspendCurrencyFlyIns off.
    /// </summary>
    static readonly WindowDefinition Reward = new()
    {
        ID = "reward",
        Template = new Template<RewardWindow>(() => new SceneObject("Reward", Rect.Fill())
            .Add(new RewardWindow { SuspendCurrencyFlyIns = true, CurrenciesInOverlay = [GameModeCurrencyID.Primary] })),
    };

    /// <summary>
    /// Requests no counter, so the coins belong to the counter on the main screen, which lies under
    /// the window.
    /// </summary>
    static readonly WindowDefinition Summary = new()
    {
        ID = "summary",
        Template = new Template<RewardWindow>(() => new SceneObject("Summary", Rect.Fill()).Add(new RewardWindow())),
    };

    public MoneyTests() : base(WithTokens) { }

    /// <summary>
    /// Called by the base constructor while it creates the wallet, so it must not depend on
    /// instance state. The game's own entry for Tokens is filtered out first, so that the ID occurs
    /// only once.
    /// </summary>
    static CurrencyDefinitions WithTokens() => new()
    {
        List =
        [
            .. Currencies.All.Value.List.Where(currency => currency.ID != Tokens),
            new()
            {
                ID = Tokens,
                DefaultValue = 1000,
                DisplayInBar = true,
                FlyInType = CurrencyFlyInType.Single,
                CurrencySkin = Currencies.Coins,
            },
        ],
    };

    /// <summary>
    /// The given money becomes the primary currency of the mode, which is what
    /// GameModeCurrencyID.Primary stands for in later requests. The returned bar has no requests
    /// from the test yet.
    /// </summary>
    CurrencyOverlay Begin(CurrencyID money = CurrencyID.Coins)
    {
        SceneObject bottom = new("bottom"), main = new("main"), top = new("top") { new Canvas() };
        var bar = MoneyTemplates.Bar();
        top.Add(bar);
        Scenes.Active.Add(new SceneObject("windows")
        {
            bottom,
            main,
            top,
            new WindowManager { TopUI = top, MainUI = main, BottomUI = bottom, WindowDefinitions = [Reward, Summary] },
            new WindowExtensions { CurrencyOverlay = bar },
        });
        Scenes.Active.Add(MoneyTemplates.FlyIns());
        Play(Skins.Cars, money);
        Frame();
        return bar;
    }

    /// <summary>
    /// The steps: "+10" adds coins that fly to the counter, "+10!" adds coins that do not fly, "-5" spends coins, and "2s" waits two
    /// seconds. The counter is read after each step.
    /// </summary>
    [Theory]
    [InlineData("+10 0.3s 2s", "1000 1000 1010")]
    [InlineData("+80 0.5s 2s", "1000 1020 1080")]
    [InlineData("+10! -5 2s", "1010 1005 1005")]
    [InlineData("+10 -30 +7! 2s", "1000 970 977 987")]
    [InlineData("+500 -1200 2s", "1000 0 300")]
    [InlineData("+10 +20 2s +5 2s", "1000 1000 1030 1030 1035")]
    public void A_currency_counter_includes_flying_coins_only_when_they_have_arrived(string steps, string shown)
    {
        Begin();
        // Select is lazy, but Join takes the results in order, so each step runs once and after
        // the one before it. In "+10 -30 +7! 2s" the display is the balance without the flying 10:
        // 1000, 970, 977, and 987 after landing. In "+500 -1200 2s" the balance is 300 with 500 in
        // flight, and the display stops at 0 instead of showing -200.
        Assert.Equal(shown, string.Join(" ", steps.Split(' ').Select(Do)));
        Assert.Equal(Wallet.GetCurrency(CurrencyID.Coins), Wallet.GetDisplayValue(CurrencyID.Coins));
    }

    double Do(string step)
    {
        double number = double.Parse(step.TrimEnd('s', '!'), CultureInfo.InvariantCulture);
        // Waiting is tested first, because "2s" is also a positive number and would otherwise be
        // added as coins.
        if (step.EndsWith('s')) Advance(number);
        else if (number < 0) Wallet.SpendCurrency(new(CurrencyID.Coins, -number));
        else Wallet.AddCurrency(new(CurrencyID.Coins, number), step.EndsWith('!') ? Currency.NoFlyIn : new Vector3(0, -200, 0));
        return Wallet.GetDisplayValue(CurrencyID.Coins);
    }

    [Fact]
    public void A_hidden_currency_counter_appears_while_the_coins_of_several_rewards_fly_in_one_after_another()
    {
        var bar = Begin(Tokens);
        // Requesting the counter and withdrawing it again makes the test begin with a counter that
        // has faded out.
        bar.SetWindowCurrencies([GameModeCurrencyID.Primary]);
        bar.SetWindowCurrencies([]);
        Advance(2);
        // The amounts 1, 10 and 100 make each sum different, so the display tells which coins have
        // landed: 1001 after 0.9 seconds, 1011 after 1.4 and 1111 after 1.9.
        Wallet.AddCurrency(new(Tokens, 1));
        Wallet.AddCurrency(new(Tokens, 10));
        Wallet.AddCurrency(new(Tokens, 100));
        foreach (int shown in (int[])[1001, 1011, 1111])
        {
            Advance(shown == 1001 ? 0.9 : 0.5);
            Assert.Equal(shown, Wallet.GetDisplayValue(Tokens));
        }
        Assert.Equal(1, bar.GetInChildren<CanvasGroup>()!.Alpha);
        Advance(5);
        Assert.Equal(0, bar.GetInChildren<CanvasGroup>()!.Alpha);
        Assert.Empty(SceneObject.FindAll<CurrencyFlyInAnimator>());
    }

    [Fact]
    public void The_diamond_counter_is_hidden_unless_a_window_requests_that_counter_or_diamonds_arrive()
    {
        var bar = Begin();
        // Two currencies are requested but one counter appears: the rare currency is diamonds, and
        // the mode was started without a special one.
        bar.SetWindowCurrencies([GameModeCurrencyID.Rare, GameModeCurrencyID.Special]);
        Advance(1);
        var counter = bar.GetInChildren<CanvasGroup>()!;
        Assert.Equal((1, 1), (counter.Alpha, SceneObject.FindAll<CurrencyOverlayItem>().Count()));
        bar.SetWindowCurrencies([]);
        Advance(1);
        Assert.Equal(0, counter.Alpha);
        // No window asks for the counter now, so the gain itself must bring it back. It shows 25,
        // the 20 from the start plus 5, and then fades again.
        Wallet.AddCurrency(new(CurrencyID.Diamonds, 5));
        Advance(1.8);
        Assert.Equal((1, 25), (counter.Alpha, Wallet.GetDisplayValue(CurrencyID.Diamonds)));
        Advance(1.5);
        Assert.Equal(0, counter.Alpha);
    }

    [Fact]
    public void A_reward_window_can_delay_flying_coins_and_hides_the_currency_counters_that_it_does_not_request()
    {
        var bar = Begin();
        bar.SetWindowCurrencies([GameModeCurrencyID.Rare]);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot("reward")!;
        Wallet.AddCurrency(new(CurrencyID.Coins, 10));
        Advance(5);
        Assert.Equal(1000, Wallet.GetDisplayValue(CurrencyID.Coins));
        // The diamond counter requested earlier still has an active object, but its alpha is 0
        // while the window asks for the primary currency.
        Assert.Equal("Coins 1, Diamonds 0", Counters());
        ((RewardWindow)window.WindowController).SuspendCurrencyFlyIns = false;
        Advance(2);
        Assert.Equal(1010, Wallet.GetDisplayValue(CurrencyID.Coins));
    }

    [Fact]
    public void A_window_that_opens_covers_the_coins_that_are_already_flying()
    {
        Begin();
        UnitorGame.WindowMgr!.TopUI.LocalScale = new(0.8f); // as if the remote value "ui_scale" were 0.8
        Wallet.AddCurrency(new(CurrencyID.Coins, 10));
        Advance(0.1);
        var coins = SceneObject.FindFirst<ParticleCurrencyFlyInController>()!.Object;
        Assert.Same(UnitorGame.WindowMgr.TopUI, coins.Parent);
        UnitorGame.WindowMgr.OpenWindowOnRoot("reward");
        // The flying coins change to the lower layer at once. The test scales only TopUI, so the
        // world scale of 0.8 has to be carried over, or the coins would jump in size.
        Assert.Same(UnitorGame.WindowMgr.BottomUI, coins.Parent);
        Assert.Equal(0.8f, coins.WorldScale.X, 0.001f);
        // This window suspends flights, but coins that were already in the air must still land.
        Advance(2);
        Assert.Equal(1010, Wallet.GetDisplayValue(CurrencyID.Coins));
    }

    /// <summary>The amount on the main screen is below the windows, but the currency bar is above them.</summary>
    [Theory, InlineData("summary", false), InlineData("reward", true)]
    public void Coins_fly_above_an_open_window_only_if_the_window_shows_their_counter(string id, bool above)
    {
        Begin();
        var window = (RewardWindow)UnitorGame.WindowMgr!.OpenWindowOnRoot(id)!.WindowController;
        window.SuspendCurrencyFlyIns = false;
        Advance(1);
        Wallet.AddCurrency(new(CurrencyID.Coins, 10));
        Advance(0.1);
        var coins = SceneObject.FindFirst<ParticleCurrencyFlyInController>()!.Object;
        Assert.Same(above ? UnitorGame.WindowMgr.TopUI : UnitorGame.WindowMgr.BottomUI, coins.Parent);
        Advance(2);
        Assert.Equal(1010, Wallet.GetDisplayValue(CurrencyID.Coins));
    }

    /// <summary>
    /// Coins are won while diamonds are flying, so they have to wait. The steps before the flight of the coins: "reward" and "summary" open
    /// these windows, "-reward" and "-summary" close them, and "coins" is the moment at which the coins are won.
    /// </summary>
    [Theory]
    [InlineData("coins reward", false)]
    [InlineData("reward coins", true)]
    [InlineData("coins reward -reward", true)]
    [InlineData("reward coins -reward reward", false)]
    [InlineData("reward coins summary -summary", true)]
    [InlineData("reward summary coins -summary", true)]
    public void A_window_covers_waiting_coins_only_if_it_was_opened_after_they_were_won(string steps, bool above)
    {
        Begin();
        var windows = UnitorGame.WindowMgr!;
        Wallet.AddCurrency(new(CurrencyID.Diamonds, 1));
        Advance(0.1);
        // Kept to tell this flight from that of the coins, because both may exist when the coins
        // are looked up.
        var diamonds = SceneObject.FindFirst<ParticleCurrencyFlyInController>();
        // In "reward coins -reward reward" the window is opened again after the win, so it counts
        // as a later one and covers the coins. In "reward coins summary -summary" the later window
        // is gone, and the older reward window, which shows the coin counter, stays below them.
        foreach (string step in steps.Split(' '))
        {
            if (step == "coins") Wallet.AddCurrency(new(CurrencyID.Coins, 10));
            else if (step[0] == '-') windows.CloseWindowImmediately(step[1..]);
            else ((RewardWindow)windows.OpenWindowOnRoot(step)!.WindowController).SuspendCurrencyFlyIns = false;
            Advance(0.1);
        }
        Advance(1);
        var coins = SceneObject.FindAll<ParticleCurrencyFlyInController>().Single(flyIn => flyIn != diamonds).Object;
        Assert.Same(above ? windows.TopUI : windows.BottomUI, coins.Parent);
        Advance(2);
        Assert.Equal(1010, Wallet.GetDisplayValue(CurrencyID.Coins));
    }

    [Fact]
    public void A_currency_counter_shakes_and_changes_colour_for_a_moment_if_the_player_has_too_little_money()
    {
        var bar = Begin();
        bar.SetWindowCurrencies([GameModeCurrencyID.Rare]);
        Advance(1);
        var counter = SceneObject.FindFirst<DynamicCurrencyOverlayItem>()!;
        var icon = counter.CurrencyController.CurrencyImage!;
        var (color, position) = (icon.Color, icon.Object.Position);
        counter.AnimateNotEnoughCurrency();
        Advance(0.3);
        // This call comes while the first animation may still be running. If it took the current
        // colour and position as the ones to return to, the icon would stay changed at the end.
        counter.AnimateNotEnoughCurrency();
        Advance(0.3);
        Assert.NotEqual((color, position), (icon.Color, icon.Object.Position));
        Advance(5);
        Assert.Equal(color, icon.Color);
        Assert.Equal(0, Vector3.Distance(position, icon.Object.Position), 0.01f);
    }

    /// <summary>
    /// The constant differs from any wallet balance in the test, so an amount of 7 shows that the
    /// override was used, even after a gain.
    /// </summary>
    sealed class FixedCounter : CurrencyController
    {
        public override void UpdateValue() => SetCurrency(7);
    }

    [Fact]
    public void A_counter_that_determines_its_own_amount_still_shows_the_currency_of_the_current_game_mode()
    {
        Play(Skins.Cars);
        var counter = new FixedCounter { CurrencyID = GameModeCurrencyID.Primary };
        Screen.Add(new SceneObject("counter") { counter });
        Assert.Equal((CurrencyID.Coins, 7), (counter.CurrentCurrencyID, counter.Amount));
        Play(Mine.GemsLook, Tokens);
        Wallet.AddCurrency(new(Tokens, 5), Currency.NoFlyIn);
        Assert.Equal((Tokens, 7), (counter.CurrentCurrencyID, counter.Amount));
    }

    [Fact]
    public void A_counter_that_does_not_update_itself_follows_gains_and_game_modes_only_on_request()
    {
        Play(Skins.Cars);
        var counter = new CurrencyController { CurrencyID = GameModeCurrencyID.Primary, AutoUpdate = false };
        Screen.Add(new SceneObject("counter") { counter });
        Wallet.AddCurrency(new(CurrencyID.Coins, 5), Currency.NoFlyIn);
        Assert.Equal(0, counter.Amount);
        counter.UpdateValue();
        Assert.Equal(1005, counter.Amount);
        Play(Mine.GemsLook, Tokens);
        Wallet.AddCurrency(new(Tokens, 6), Currency.NoFlyIn);
        // Being enabled is another moment at which a counter could refresh itself. With AutoUpdate
        // off it must keep showing 1005 coins, although the mode now uses tokens.
        counter.Object.Active = false;
        counter.Object.Active = true;
        Assert.Equal((CurrencyID.Coins, 1005), (counter.CurrentCurrencyID, counter.Amount));
        counter.UpdateValue();
        Assert.Equal((Tokens, 1006), (counter.CurrentCurrencyID, counter.Amount));
        Play(Skins.Cars);
        // Switching AutoUpdate on must refresh the counter immediately, without a call of
        // UpdateValue.
        counter.AutoUpdate = true;
        Assert.Equal((CurrencyID.Coins, 1005), (counter.CurrentCurrencyID, counter.Amount));
    }

    [Theory, InlineData(true, 8), InlineData(false, 0)]
    public void The_display_of_money_in_a_window_emits_particles_for_a_gain_only_if_it_has_an_animator(bool isAnimated, int emitted)
    {
        Play(Skins.Cars);
        var (counter, sparks) = (new CurrencyController(), new Particles());
        var animator = isAnimated ? new Animator(WindowPrimaryCurrencyItem.Gained, WindowPrimaryCurrencyItem.Spent) : null;
        var item = new WindowPrimaryCurrencyItem { CurrencyController = counter, Animator = animator, Particles = sparks };
        Screen.Add(new SceneObject("purse") { counter, sparks, item });
        // A loss, passed as a negative gain, must emit nothing with or without an animator.
        Wallet.AddCurrency(new(CurrencyID.Coins, -5), Currency.NoFlyIn);
        Assert.Equal(0, sparks.Count);
        Wallet.AddCurrency(new(CurrencyID.Coins, 5), Currency.NoFlyIn);
        Assert.Equal(emitted, sparks.Count);
    }

    [Fact]
    public void Swapped_colours_apply_to_an_amount_with_one_icon_but_not_to_an_amount_with_several_icons()
    {
        Play(Skins.Cars);
        var skin = Currencies.Coins.Value;
        Label one = new(), several = new();
        // Setting the currency ID is what applies the colours, so neither display has to be in a
        // scene.
        new CurrencyDisplay { TextField = one, UpdateTextColor = true, SwapColors = true }.CurrentCurrencyID = CurrencyID.Coins;
        new CurrencyDisplayMultiSprite { TextField = several, UpdateTextColor = true, SwapColors = true, CurrencyImages = [] }
            .CurrentCurrencyID = CurrencyID.Coins;
        Assert.Equal((skin.BackgroundColor, skin.TextColor), (one.Color, several.Color));
    }

    [Fact]
    public void The_currency_bar_has_only_requested_counters_and_a_coin_flying_to_a_removed_counter_is_added_to_the_displayed_balance()
    {
        Play(Skins.Cars, Tokens);
        var row = new SceneObject("row");
        var bar = new CurrencyOverlay
        {
            CurrencyItemTemplate = PlainCounter,
            CurrencyFlyInTemplate = PlainCoin,
            ItemParentTransform = row,
        };
        Screen.Add(new SceneObject("bar") { row, bar });
        Frame();
        // One currency is requested twice and the special one is missing in this mode, so four
        // requests give two counters, in the order of the requests.
        bar.SetWindowCurrencies([GameModeCurrencyID.Rare, GameModeCurrencyID.Rare, GameModeCurrencyID.Special, GameModeCurrencyID.Primary]);
        Assert.Equal([CurrencyID.Diamonds, Tokens], Shown());
        Wallet.AddCurrency(new(Tokens, 5));
        Frame();
        Assert.Equal(1000, Wallet.GetDisplayValue(Tokens));
        bar.SetWindowCurrencies([GameModeCurrencyID.Rare]); // removes the counter to which the coin is flying
        // The flight has lost its target, but its 5 tokens must still reach the displayed balance
        // instead of staying missing.
        Frame();
        Assert.Equal(1005, Wallet.GetDisplayValue(Tokens));
        Assert.Equal([CurrencyID.Diamonds], Shown());

        static IEnumerable<CurrencyID> Shown() =>
            SceneObject.FindAll<CurrencyOverlayItem>().Select(item => item.CurrencyController.CurrentCurrencyID);
    }

    [Fact]
    public void Amounts_that_rise_from_the_same_position_shortly_after_one_another_never_cover_each_other_and_disappear()
    {
        Play(Skins.Cars);
        for (int i = 0; i < 30; i++)
        {
            // An amount appears at frames 0, 6, 12, 18 and 24, a tenth of a second apart. The
            // frame number serves as the amount, so sorting by Amount puts the oldest text first.
            if (i % 6 == 0) CurrencyAddDisplay.Spawn(new(CurrencyID.Coins, i), Screen, default);
            Frame(1, 1 / 60f);
            var texts = SceneObject.FindAll<CurrencyAddDisplay>().OrderBy(amount => amount.Amount).Select(amount => amount.TextField!).ToList();
            Assert.Equal(i / 6 + 1, texts.Count);
            // Neighbours are compared: the older text must be higher than the younger one by more
            // than its own text size.
            Assert.All(texts.Zip(texts.Skip(1)), pair => Assert.True(pair.First.Object.Position.Y - pair.Second.Object.Position.Y > pair.First.Size));
        }
        Advance(1);
        Assert.Empty(SceneObject.FindAll<CurrencyAddDisplay>());
    }

    [Fact]
    public void An_amount_that_disappears_with_its_parent_does_not_appear_again_with_it()
    {
        Play(Skins.Cars);
        var parent = new SceneObject("parent");
        Screen.Add(parent);
        CurrencyAddDisplay.Spawn(new(CurrencyID.Coins, 1), parent, default);
        Frame();
        Assert.Single(SceneObject.FindAll<CurrencyAddDisplay>());
        parent.Active = false;
        // If the amount had only become inactive together with its parent, this would bring it
        // back in the middle of its rise.
        parent.Active = true;
        Assert.Empty(SceneObject.FindAll<CurrencyAddDisplay>());
    }

    static readonly Template<CurrencyFlyInAnimator> PlainCoin =
        new(() => new SceneObject("coin").Add(new CurrencyFlyInAnimator { AmountDisplay = new CurrencyDisplay() }));

    /// <summary>
    /// The factory creates all components anew, so counters of different currencies share no icon,
    /// animator or particles.
    /// </summary>
    static readonly Template<CurrencyOverlayItem> PlainCounter = new(() =>
    {
        var (icon, animator) = (new Image(), new Animator("Flash", "Spent").With(new State("Rest", new Clip(0))));
        var counter = new CurrencyController { CurrencyImage = icon };
        var sparks = new Particles();
        var sceneObject = new SceneObject("counter") { counter, animator, sparks, new SceneObject("icon") { icon } };
        return sceneObject.Add(new CurrencyOverlayItem
        {
            CurrencyController = counter,
            Animator = animator,
            Particles = sparks,
            HaloTemplate = new Template(() => new SceneObject("halo")),
            HalosParent = sceneObject,
        });
    });

    /// <summary>
    /// Counters that have faded out are listed too, because an alpha of 0 does not make an object
    /// inactive.
    /// </summary>
    static string Counters() => string.Join(", ", SceneObject.FindAll<CurrencyOverlayItem>()
        .Select(item => $"{item.CurrencyController.CurrentCurrencyID} {item.Get<CanvasGroup>()!.Alpha}"));
}
