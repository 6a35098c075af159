/*
 * Follows purchases from the player's request through the store's answer to the reward, the
 * confirmation to the store and the saved game. Open starts the game, replaces the toy store with
 * a ScriptedStore and returns its log; the tests then play the store's part by calling its
 * Listener. Some tests add their own entries to the same log, so that its order shows how store
 * calls, rewards and button changes follow each other. Restarts with killed: true show what
 * survives a crash. The last test leaves the toy store in place and answers its confirmation
 * window instead.
 */
namespace Tests;

/// <summary>
/// Tests purchases from <see cref="ToyStore"/>, which takes no real money, and from a store whose answers the test controls.
/// </summary>
public class StoreTests : WholeGameTest
{
    /// <summary>
    /// Looked up at each use, because Open and every restart replace the purchasing objects, and a
    /// kept reference would point to old ones.
    /// </summary>
    static IPurchasingManager Store => AGame.Service<IPurchasingManager>()!;

    /// <summary>A store that answers only when the test calls its <see cref="Listener"/>.</summary>
    sealed class ScriptedStore : Component, IStore
    {
        /// <summary>
        /// Null until the game calls Open on this store, so tests have to let a frame pass after
        /// adding it.
        /// </summary>
        public IStoreListener? Listener;
        public readonly List<string> Log = [];

        public string? Note => null;
        public void Open(IReadOnlyList<CatalogueEntry> catalogue, IStoreListener listener) => Listener = listener;
        /// <summary>
        /// "tulips" plays a product unknown to the store. Any other ID exists and costs 1 €.
        /// </summary>
        public Product? GetProduct(string productID) => productID == "tulips" ? null : new(productID, new("", "", "1 €"), 1, "EUR");
        /// <summary>
        /// Only notes the request; the purchase stays pending until the test sends an answer.
        /// </summary>
        public void Buy(string productID) => Log.Add("asked");
        public void Confirm(string purchaseNumber) => Log.Add("confirmed " + purchaseNumber);
        public void RestoreTransactions() => Log.Add("restores");
    }

    /// <param name="bought">The ID of the product that the player tries to buy, such as "diamonds_50"; empty if the player buys
    /// nothing.</param>
    /// <param name="answers">The store's answers, such as "1 diamonds_50" for a completed purchase with the number 1, or "diamonds_50
    /// Cancelled" for a failed purchase.</param>
    [Theory]
    [InlineData(false, "diamonds_50", "", "Not available")]
    [InlineData(true, "tulips", "", "N/A")]
    [InlineData(true, "diamonds_50", "1 diamonds_50", "1 €, asked, rests, +50, bought diamonds_50, ready, confirmed 1")]
    [InlineData(true, "diamonds_50", "diamonds_50 Cancelled", "1 €, asked, rests, Cancelled diamonds_50, ready")]
    [InlineData(true, "diamonds_50", "1 diamonds_50 1 diamonds_50", "1 €, asked, rests, +50, bought diamonds_50, ready, confirmed 1, confirmed 1")]
    [InlineData(true, "diamonds_50", "7 diamonds_300", "1 €, asked, rests, +300, bought diamonds_300, confirmed 7")]
    [InlineData(true, "diamonds_50", "7 tulips", "1 €, asked, rests, bought tulips")]
    [InlineData(true, "", "7 diamonds_1000", "+1000, bought diamonds_1000, confirmed 7")]
    public void Each_purchase_that_the_store_reports_is_rewarded_once_and_then_confirmed(bool opens, string bought, string answers, string expectedLog)
    {
        // This is the store's own log, so the entries added below are interleaved with "asked" and
        // "confirmed".
        var (store, log) = Open(opens);
        var button = new Button();
        var price = new Label();
        var buy = new CurrencyPurchaseButton { Button = button, PriceText = price, DisplayAmount = new(), ProductID = bought };
        UnitorGame.WindowMgr!.TopUI.Add(new SceneObject("buy") { button, price, buy });
        Frame();
        if (bought != "") log.Add(price.Text);
        bool wasReady = button.Interactable;
        Assert.Equal(opens, wasReady);
        Store.OnStateChange.AddListener(() =>
        {
            // The state event can fire without a change to this button, so the last state is
            // remembered and only real changes are logged.
            if (button.Interactable != wasReady) log.Add(button.Interactable ? "ready" : "rests");
            wasReady = button.Interactable;
        });
        Store.OnPurchaseResult.AddListener((id, done, reason) => log.Add((done ? "bought " : reason + " ") + id));
        Currency.Instance!.SignalOnCurrencyChange.AddListener((_, _, change, _) => log.Add($"+{change}"));

        // The first request succeeds only if a price was shown, so it fails for a closed store, an
        // unknown product and an empty ID. The second has to fail in every case, even after a
        // successful first one, because a purchase is then pending.
        Assert.Equal(log.Contains("1 €"), Store.InitiatePurchase(bought));
        Assert.False(Store.InitiatePurchase(bought));
        string[] words = answers.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < words.Length; i += 2)
        {
            // The second word of each pair decides. "diamonds_50 Cancelled" parses as a reason, so
            // the first word is the product; in "1 diamonds_50" it does not, so the first word is
            // the purchase number.
            if (Enum.TryParse(words[i + 1], out PurchaseFailureReason reason)) store.Listener!.OnPurchaseFailed(words[i], reason);
            else store.Listener!.OnPurchaseComplete(new(words[i], words[i + 1]));
            // The frame lets the game save and confirm before the next answer. A repeated number 1
            // is then confirmed again without a second +50, while "7 tulips" is reported as bought
            // but neither rewarded nor confirmed.
            Frame();
        }
        Assert.Equal(expectedLog, string.Join(", ", log));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_buy_button_is_disabled_until_the_store_is_ready_and_can_stay_enabled_during_a_purchase(bool isDisabledDuringPurchase)
    {
        var (store, _) = Open(opens: false);
        var button = new Button();
        var buy = new IAPPurchaseButton { Button = button, ProductID = "diamonds_50", UninteractiveWhenPurchasing = isDisabledDuringPurchase };
        UnitorGame.WindowMgr!.TopUI.Add(new SceneObject("buy") { button, buy });
        Frame();
        Assert.False(button.Interactable);
        // The button reacts within this call, without a frame in between.
        store.Listener!.OnInitialized();
        Assert.True(button.Interactable);
        Assert.True(Store.InitiatePurchase("diamonds_50"));
        Assert.Equal(!isDisabledDuringPurchase, button.Interactable);
    }

    (ScriptedStore Store, List<string> Log) Open(bool opens)
    {
        Start();
        // The toy store has to be gone, which takes a frame, before the scripted one is built in
        // its place.
        SceneObject.FindFirst<ToyStore>()!.Object.Destroy();
        Frame();
        var store = new ScriptedStore();
        Scenes.Active.Add(Purchasing.Build(store));
        Frame();
        // Without this call the store stays unavailable, until the test calls OnInitialized
        // itself.
        if (opens) store.Listener!.OnInitialized();
        return (store, store.Log);
    }

    /// <summary>
    /// Throws unless exactly one button has this text, so an ambiguous label fails the test instead
    /// of pressing the wrong button.
    /// </summary>
    static Button ButtonWith(string text) => SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == text);

    [Fact]
    public void A_purchase_is_rewarded_once_and_confirmed_only_after_the_reward_is_saved()
    {
        var (store, log) = Open(opens: true);
        double before = Diamonds;
        store.Listener!.OnPurchaseComplete(new("1", "diamonds_50"));
        Assert.Equal(before + 50, Diamonds);
        // The game is killed before a frame has passed, so the 50 diamonds are neither saved nor
        // confirmed, and the store may deliver the purchase again.
        Restart(killed: true);
        Assert.Empty(log);

        (store, log) = Open(opens: true);
        Assert.Equal(before, Diamonds);
        // The same number is rewarded this time, because the crash also lost the record of the
        // first delivery.
        store.Listener!.OnPurchaseComplete(new("1", "diamonds_50"));
        Frame();
        Restart(killed: true);
        Assert.Equal(["confirmed 1"], log);

        (store, log) = Open(opens: true);
        // Now the reward is in the save, so a third delivery adds nothing but is still confirmed,
        // which leaves 50 diamonds in total.
        store.Listener!.OnPurchaseComplete(new("1", "diamonds_50"));
        Frame();
        Assert.Equal((before + 50, "confirmed 1"), (Diamonds, string.Join(", ", log)));
    }

    /// <param name="killedAfter">The seconds between the player's answer in the confirmation window and a crash of the game; -1 for no
    /// crash.</param>
    [Theory]
    [InlineData("diamonds_50", "Buy", -1, 3.01, 50)]
    [InlineData("diamonds_50", "Buy", 0.2, 3.01, 50)]
    [InlineData("diamonds_50", "Buy", 0.9, 3.01, 50)]
    [InlineData("diamonds_50", "No", -1, 5, 0)]
    [InlineData("diamonds_50", "", -1, 5, 0)]
    [InlineData("diamonds_300", null, -1, 5, 0)]
    public void Buying_diamonds_with_toy_money_instead_of_real_money_needs_a_confirmation_and_succeeds_even_if_the_game_crashes(
        string product, string? answer, double killedAfter, double money, int diamonds)
    {
        Start();
        Until(() => Store.Initialized);
        Assert.Equal("Toy money: $5.00", Store.Note);
        double before = Diamonds;
        Assert.True(Store.InitiatePurchase(product));
        // A null answer means that no question is expected: the request is accepted, but money and
        // diamonds stay as they were.
        if (answer != null)
        {
            Opened<ConfirmationWindowController>();
            Assert.Equal("$1.99 of your $5.00",
                SceneObject.FindFirst<QuestionDetails<ToyPaymentSetup>>()!.Object.GetInChildren<TermParameters>()!.Get<Label>()!.Text);
            // An empty answer closes the window with Escape, which has to count as a refusal, like
            // "No".
            if (answer == "") Press(Key.Escape);
            else Tap(ButtonWith(answer));
        }
        // Without a crash, two seconds are enough for the purchase to end. Otherwise the game is
        // killed 0.2 or 0.9 seconds after the answer, and the purchase has to be complete after
        // the restart.
        Advance(killedAfter < 0 ? 2 : killedAfter);
        if (killedAfter > 0)
        {
            Restart(killed: true);
            Start();
            Until(() => Store.Initialized);
            Advance(2);
        }
        // A purchase leaves $5.00 - $1.99 = $3.01, with or without a crash, so it is neither lost
        // nor paid twice.
        Assert.Equal((FormattableString.Invariant($"Toy money: ${money:0.00}"), before + diamonds), (Store.Note, Diamonds));
        Assert.Null(Store.CurrentPurchaseID);
        // The window that presents the reward is expected without a crash (-1 is below 0.8) and
        // after the early crash. After the crash at 0.9 seconds the diamonds are there, but no
        // window appears.
        Assert.Equal(diamonds > 0 && killedAfter < 0.8, SceneObject.FindFirst<ClaimCurrencyWindowController>() is { IsVisible: true });
    }
}
