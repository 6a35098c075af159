/*
 * Puts a section of special offers and a section of diamonds into one scrolling list, and gives an
 * IAPShopWindowController the list, the tab, the robot and its speech bubble. The helpers build
 * the parts and return, often through out parameters, the components that others must fill or
 * switch. Pack and FreeDiamonds both start from Card and add their own buttons. Buying, claiming
 * and the amounts are left to the components attached here. Later children are drawn over earlier
 * ones, so the order in the initializers matters.
 */
using System.Globalization;

namespace Content;

/// <summary>The shop that sells diamonds and gives a few for free. In the main game, special offers are at the top of its list.</summary>
public static class DiamondShopWindow
{
    /// <summary>The visible part of the shop's scrolling list, in the 720 × 1280 layout.</summary>
    const float Left = 38, Top = 222, Width = 644, Height = 734;

    /// <summary>
    /// Relative to a card, which is 294 wide: 77 + 140 + 77 = 294, so the picture is centred. Sold
    /// and free diamonds share it and therefore line up.
    /// </summary>
    static Rect PictureRect => Rect.FromTopLeft(77, 17, 140, 140);

    public static readonly Template<IAPShopWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(636, 168, 72, 74));
        close.Object.Add(new CloseWindowButton());
        SceneObject special = OfferTemplates.ShopSection(Left, Top, Height), diamonds = Diamonds();
        // Leaves room for two sections, each as high as the view: 2 × 734 = 1468. The controller's
        // Sections must name these same two objects, since they are what the list scrolls to.
        var content = new SceneObject("Sections", Rect.Top(2 * Height)) { special, diamonds };
        var scroll = new ScrollView { Content = content };
        var tutor = Tutor(out var speech);
        var tab = Tab(out var inFront);
        // TutorHiddenX is the full width of Foot, so the robot at -644 lies outside Foot's
        // ClipArea and can't be seen; change both together. Foot starts at 900 but View ends at
        // 222 + 734 = 956, and Foot comes later, so the robot can cover the lowest 56 units of the
        // list.
        var window = SharedWindow.Build(
            new IAPShopWindowController
            {
                SendScreenViewEvent = true,
                Scroller = scroll,
                ScrollSpeed = 3000,
                Sections =
                [
                    new(IAPShopTabType.Offers, special, "diamonds.hint.offers"),
                    new(IAPShopTabType.Diamonds, diamonds, ModeTerms.ForCurrentMode("diamonds.hint")),
                ],
                OffersTab = tab,
                OffersTabInFront = inFront,
                TutorTextBubble = speech,
                Tutor = tutor,
                TutorHiddenX = -Width,
                TutorSlideDuration = 0.6f,
                TutorStaysFor = 3600,
                CurrenciesInOverlay = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare],
                ActionOnBeingOccluded = WindowOccludedAction.None, // keeps this window active below others, so that it receives the store's answer
            },
            Rect.FromTopLeft(17, 183, 686, 1026),
            new SceneObject("View", Rect.FromTopLeft(Left, Top, Width, Height)) { new ClipArea(), new PointerArea(), content, scroll },
            new SceneObject("Foot", Rect.FromTopLeft(Left, 900, Width, 272)) { new ClipArea(), tutor },
            OfferWall(),
            Ui.Sign(Rect.FromTopLeft(193.8f, 132, 332.5f, 104), TextStyles.BigButton, "diamonds"),
            close.Object,
            tab.Object,
            StoreTemplates.Note(1215.2f));
        // Has to follow Build, which gives the tab its parent and siblings; before that there is
        // no order to change.
        tab.Object.Index = 0; // drawn first, so that the window's frame covers the lower edge of the tab
        return window;
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.IAPShop,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// The toggle and its activator sit on the outer object, while the toggle switches the inner
    /// one. If they were on the inner object, hiding the offers would also switch off the component
    /// that has to show them again.
    /// </summary>
    static SceneObject OfferWall()
    {
        var offers = FreeOffers();
        var sceneObject = new SceneObject("Offers", Rect.Fill()) { offers, new OpenOfferWallButton { Button = offers, LocationID = "diamondShop" } };
        var toggle = new ToggleState
        {
            OnStateValuePresets = [new SceneObjectActivePreset(sceneObject, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(sceneObject, false)],
        };
        return new("OfferWall", Rect.Fill()) { sceneObject, toggle, new OfferWallActivator { OfferWallActiveToggle = toggle } };
    }

    /// <summary>
    /// The label is nested in the contents beside the diamond, so it is passed to the button
    /// separately as well.
    /// </summary>
    static Button FreeOffers()
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Diamond", Rect.FromTopLeft(27, 11, 44, 44), Sprites.Diamond),
            Ui.Line("Label", 81, 43, 190, new(29), "offers.open").Assign(out var label),
        };
        return Ui.Button("FreeOffers", Rect.FromTopLeft(355, 1091, 290, 70), Buttons.Extra.Small, contents, label);
    }

    static SceneObject Diamonds()
    {
        // Two columns and two rows of cards, each 294 × 328. The columns leave 23 at both sides
        // (327 + 294 = 621 of 644) and 10 between them; the lower row ends at 375 + 328 = 703 of
        // 734.
        const float left = 23, right = 327, upper = 33, lower = 375;
        // Compares diamonds per unit of price. If the chest gave 1000 for 10 and the bag 400 for
        // 5, this would be 100 / 80 - 1 = 0.25, shown as "+25%". Neither price nor the bag's
        // diamonds may be zero, because the division would throw.
        decimal more = Products.Chest.Diamonds / Products.Chest.Price / (Products.Bag.Diamonds / Products.Bag.Price) - 1;
        var percent = new TextStyle(24);
        var star = new SceneObject("More", Rect.FromTopLeft(left + 206.1f, lower - 21.9f, 97.8f, 97.8f))
        {
            Ui.Decoration("Star", Rect.Fill(), Sprites.Burst),
            Ui.Text("Percent", Ui.OnBaseline(percent, 48.9f, 57.9f), percent).Assign(out var text),
        }.SetAngle(-8);
        // The plus sign is fixed text, so the chest has to be the better bargain. Math.Round takes
        // halves to the even number: 12.5 becomes 12.
        text.Text = string.Create(CultureInfo.InvariantCulture, $"+{Math.Round(100 * more)}%");
        // The star follows the chest's card, whose upper right corner it overlaps, so that it is
        // drawn on top. It ends at 229.1 + 97.8 = 326.9, just before the right column.
        return new("Diamonds", Rect.Top(Height))
        {
            Pack(left, upper, Products.Few),
            Pack(right, upper, Products.Bag),
            Pack(left, lower, Products.Chest, Sprites.GoldCard),
            star,
            FreeDiamonds(right, lower),
        };
    }

    /// <summary>
    /// Creates a card that is sold for money. Price and amount stay unset here;
    /// CurrencyPurchaseButton gets both labels along with the product's ID, which must be the one
    /// that belongs to the picture. Without a card sprite, the ordinary one is used.
    /// </summary>
    static SceneObject Pack(float x, float y, Products.Bundle bundle, Sprite? card = null)
    {
        var buy = Ui.Button("Buy", Rect.FromTopLeft(25, 223, 244, 88), Buttons.Yes, TextStyles.Income, out var price);
        var pack = Card(x, y, card ?? Sprites.OfferCard, Ui.Decoration("Picture", PictureRect, bundle.Picture).Object, out var amount);
        pack.Add(buy);
        pack.Add(new CurrencyPurchaseButton { Button = buy, PriceText = price, DisplayAmount = amount, ProductID = bundle.ID });
        return pack;
    }

    /// <summary>
    /// Creates the card of the free diamonds. One timer serves both the countdown on the button and
    /// ShopFreeGems, so the two can't disagree about the time left.
    /// </summary>
    static SceneObject FreeDiamonds(float x, float y)
    {
        var rect = Rect.FromTopLeft(25, 223, 244, 88);
        var timer = new TimerControllerInWindow { Timer = { TimerID = ShopFreeGems.TimerID } };
        // Both buttons fill the same rectangle, so they are meant to be seen one at a time.
        // ShopFreeGems receives both, "later" as its FakeClaimButton.
        Button claim = Ui.Button("Claim", rect, Buttons.Video, TextStyles.Income, "free", Sprites.Video, 44),
            later = Ui.Button("Later", rect, Buttons.Video, TextStyles.Income, out var left, Sprites.Clock, 44);
        // Changes the face alone; nothing here disables the button itself.
        later.Get<ButtonFace>()!.SeemsLocked = true;
        later.Object.Add(new TimerDisplay { TimeText = left, TimerController = timer });
        // The stones come from the picture, and the component that turns them is attached to it.
        // Add returns that component, which is how ShopFreeGems gets hold of it below.
        var picture = Solids.Diamonds(PictureRect, out var stones);
        var turning = picture.Object.Add(new TurningStones { Stones = stones });
        var pack = Card(x, y, Sprites.OfferCard, picture.Object, out var amount);
        pack.Add(claim);
        pack.Add(later);
        pack.Add(timer);
        pack.Add(new ShopFreeGems
        {
            AmountDisplay = amount,
            TimerController = timer,
            ClaimButton = claim,
            FakeClaimButton = later,
            Stones = turning,
            MultiplyReward = new() { HintTerm = "quests.more", VideoLocationID = "freeGems" },
        });
        return pack;
    }

    /// <summary>
    /// Builds what all packs have in common and leaves the space below the amount, whose baseline
    /// is at 204, for a button at 223. The caller receives an unfilled amount and must pass it to
    /// the component that knows the number.
    /// </summary>
    static SceneObject Card(float x, float y, Sprite ground, SceneObject picture, out CurrencyDisplay amount)
    {
        var style = new TextStyle(46) { LowerColor = Colors.DiamondGlow };
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(27, 5, 240, 200), Sprites.Glow);
        glow.Color = Colors.White.Faded(0.6f);
        var card = new SceneObject("Pack", Rect.FromTopLeft(x, y, 294, 328))
        {
            Ui.Decoration("Card", Rect.Fill(), ground),
            glow,
            picture,
            Ui.Text("Amount", Ui.OnBaseline(style, 147, 204), style).Assign(out var text),
        };
        amount = text.Object.Add(new CurrencyDisplay { TextField = text });
        return card;
    }

    /// <summary>Creates the robot, and a speech bubble in which it explains the visible section of the shop.</summary>
    static SceneObject Tutor(out Localize speech)
    {
        const float scale = 0.62f;
        var letters = new TextStyle(26) { Wraps = true }.OnCream;
        var bubble = Robot.Bubble(Rect.FromTopLeft(211, 65, 402, 120), 21, out _);
        bubble.Add(Ui.Text("Text", Rect.Fill(20, 4, 20, 12), letters, "").Assign(out var text));
        // The controller gets the Localize rather than the label, because each section brings a
        // term for its hint. The text must therefore have such a component.
        speech = text.Get<Localize>()!;
        return new("Tutor", Rect.Fill()) { bubble, new Robot(RobotPose.Pointing, -8, 34, scale).Object };
    }

    /// <summary>Creates the tab that leads to the special offers. Its lower part is hidden by the window's frame.</summary>
    /// <param name="inFront">Changes the appearance of the tab. Must be on while the special offers are selected.</param>
    static Button Tab(out ToggleState inFront)
    {
        var (button, style) = (new Button(), new TextStyle(27));
        SceneObject idle = Face("Idle", Sprites.IdleTab, style with { Color = Colors.IdleTab }), chosen = Face("Chosen", Sprites.ActiveTab, style.OnCream);
        // Each state sets both faces, in opposite ways. If one were left out, switching could show
        // both captions at once or none.
        inFront = new()
        {
            OnStateValuePresets = [new SceneObjectActivePreset(idle, false), new SceneObjectActivePreset(chosen, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(idle, true), new SceneObjectActivePreset(chosen, false)],
        };
        // The object needs no variable, since callers reach it through the button's Object. It
        // ends at 127 + 72 = 199, and the window's frame starts at 183, so 16 units are covered.
        _ = new SceneObject("OffersTab", Rect.FromTopLeft(39, 127, 148, 72)) { button, inFront, idle, chosen };
        return button;

        static SceneObject Face(string name, Sprite sprite, TextStyle style) => new(name, Rect.Fill())
        {
            Ui.Picture("Face", Rect.Fill(), sprite),
            Ui.Text("Caption", Ui.OnBaseline(style, 74, 43), style, "diamonds.offers"),
        };
    }
}
