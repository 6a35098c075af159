/*
 * Offer builds the complete display of a special offer from an OfferLayout and a function that
 * creates the picture of the unit; Large and Small call it with different values for both.
 * ShopSection puts the small display beside a notice for the time without an offer and leaves the
 * choice to ShopSpecialOfferDisplay. Entry and Place build the two buttons that lead to the offer.
 * The methods only create objects and connect them; amounts, prices and times are filled in by the
 * attached components.
 */
using System.Numerics;

namespace Content;

/// <summary>Creates the objects that show special offers: in a window, in the diamond shop, on the board and on the main screen.</summary>
public static class OfferTemplates
{
    /// <summary>
    /// The positions and sizes of the parts of a special offer, in units of the 720 × 1280 layout. An offer is larger in its own window
    /// than in the shop.
    /// </summary>
    sealed record OfferLayout
    {
        public required Rect Stage { get; init; }
        public required Rect Shadow { get; init; }
        public required Rect Unit { get; init; }
        /// <summary>
        /// The upper edge of the pill with the level. The baseline of the number lies 28 below it,
        /// for example at 637 + 28 = 665 in the window.
        /// </summary>
        public required float LevelY { get; init; }
        public required Rect Star { get; init; }
        public required float StarTextSize { get; init; }
        /// <summary>
        /// The area of the three reward cards. Its height is also the side of each square card, so
        /// the width must be three heights plus two gaps: 3 × 178 + 2 × 10 = 554 in the window and
        /// 3 × 135.8 + 2 × 7.1 = 421.6 in the shop.
        /// </summary>
        public required Rect Cards { get; init; }
        public required float Gap { get; init; }
        public required float Picture { get; init; }
        /// <summary>
        /// The centre and the baseline of the text, relative to the card and not to the screen. X
        /// is half the side of a card, 178 / 2 = 89 in the window, and has to change with the
        /// height of Cards.
        /// </summary>
        public required Vector2 CardText { get; init; }
        public required float CardTextSize { get; init; }
        /// <summary>
        /// The centre and the baseline of the old price. Line is the stroke through it and is
        /// placed separately, so the two must be moved together.
        /// </summary>
        public required Vector2 OldPrice { get; init; }
        public required float OldPriceTextSize { get; init; }
        public required Rect Line { get; init; }
        public required Rect Buy { get; init; }
        public required float BuyTextSize { get; init; }
    }

    /// <summary>
    /// The shop's stage, unit and cards have about 0.76 times the size in the window, for example
    /// 366.2 / 481.8. The letters and the buy button shrink less, for example 42 / 50 = 0.84, so
    /// the values cannot be replaced by a single scale.
    /// </summary>
    static readonly OfferLayout
        InWindow = new()
        {
            Stage = Rect.FromTopLeft(119.1f, 499.1f, 481.8f, 157.6f),
            Shadow = Rect.FromTopLeft(181.3f, 561.4f, 357.3f, 41.1f),
            Unit = Rect.FromTopLeft(146.7f, 275.3f, 426.7f, 426.7f),
            LevelY = 637,
            Star = Rect.FromTopLeft(70.7f, 286.7f, 138.6f, 138.6f),
            StarTextSize = 36,
            Cards = Rect.FromTopLeft(83, 689, 554, 178),
            Gap = 10,
            Picture = 90,
            CardText = new(89, 149),
            CardTextSize = 34,
            OldPrice = new(214, 958),
            OldPriceTextSize = 34,
            Line = Rect.FromTopLeft(150, 944, 128, 5),
            Buy = Rect.FromTopLeft(294, 892, 332, 116),
            BuyTextSize = 50,
        },
        InShop = new()
        {
            Stage = Rect.FromTopLeft(176.9f, 430.1f, 366.2f, 119.8f),
            Shadow = Rect.FromTopLeft(224.2f, 477.5f, 271.6f, 31.3f),
            Unit = Rect.FromTopLeft(197.9f, 260.1f, 324.3f, 324.3f),
            LevelY = 528.8f,
            Star = Rect.FromTopLeft(134.7f, 267.8f, 110.1f, 110.1f),
            StarTextSize = 30,
            Cards = Rect.FromTopLeft(149.2f, 575.7f, 421.6f, 135.8f),
            Gap = 7.1f,
            Picture = 72,
            CardText = new(67.9f, 113.5f),
            CardTextSize = 26,
            OldPrice = new(244.5f, 783.4f),
            OldPriceTextSize = 28,
            Line = Rect.FromTopLeft(197.4f, 772.8f, 100, 4),
            Buy = Rect.FromTopLeft(305.4f, 725.8f, 255.2f, 98),
            BuyTextSize = 42,
        };

    /// <summary>
    /// Returns the display of a special offer in its own window. The unit is built from its parts, because a finished picture would look
    /// less sharp in a large game window.
    /// </summary>
    public static SpecialOfferDisplay Large() => Offer(InWindow, unit =>
    {
        // The view is built on a square of 256 units and then scaled to the width of the unit's
        // area, 426.7 / 256 ≈ 1.67. The spawned parts can thus keep their own coordinates whatever
        // size the layout gives.
        const float canvas = 256;
        var sceneObject = new SceneObject("View", Rect.Centre(canvas, canvas));
        sceneObject.SetScale(InWindow.Unit.Size.X / canvas);
        unit.Add(sceneObject);
        return new SpecialOfferUnitDisplay_UnitViewTemplate { TemplateSpawnParent = sceneObject };
    });

    /// <summary>
    /// Returns the display for the shop. Here the unit is one finished picture that fills the
    /// unit's area, and its sprite stays empty until the component sets it.
    /// </summary>
    static SpecialOfferDisplay Small() => Offer(InShop, unit =>
    {
        var image = Ui.Decoration("Picture", Rect.Fill(), Sprite.Empty);
        unit.Add(image);
        return new SpecialOfferUnitDisplay_FrontSprite { UnitImage = image };
    });

    /// <summary>
    /// Builds the display in the given layout. The function unitDisplay receives the empty object
    /// for the unit, puts its visible parts into it and returns the component that controls them.
    /// It must not attach that component itself, because this method does so.
    /// </summary>
    static SpecialOfferDisplay Offer(OfferLayout layout, Func<SceneObject, ASpecialOfferUnitDisplay> unitDisplay)
    {
        var unit = new SceneObject("Unit", layout.Unit);
        var view = unitDisplay(unit);
        // The switcher gets an object of its own in the same rectangle as the unit. Both it and
        // the ordinary view are passed to the rewards display.
        var ownDisplay = new TemplateSwitcher();
        unit.Add(view);
        TextStyle percent = new(layout.StarTextSize), old = new TextStyle(layout.OldPriceTextSize) { Color = Colors.TooDear };
        var star = new SceneObject("Discount", layout.Star)
        {
            Ui.Decoration("Star", Rect.Fill(), Sprites.Burst),
            Ui.Text("Percent", Rect.Centre(0, 0), percent).Assign(out var discount),
        }.SetAngle(8);
        // The amounts on the first two cards are handed to the rewards display. The third card has
        // a fixed term instead of an amount, so its label is discarded.
        SceneObject diamonds = Card(layout, Sprites.DiamondBag, out var diamondsAmount), boxes = Card(layout, Sprites.Box("golden-box"), out var boxesAmount),
            adverts = Card(layout, Sprites.NoAdverts, out _, "offer.adverts");
        var buy = Ui.Button("Buy", layout.Buy, Buttons.Yes, new(layout.BuyTextSize), out var price);
        var oldPrice = new SceneObject("OldPrice", Rect.Fill())
        {
            Ui.Text("Price", Ui.OnBaseline(old, layout.OldPrice.X, layout.OldPrice.Y), old).Assign(out var original),
            Ui.Plain("Line", layout.Line, Colors.CrossedOut).Object.SetAngle(6),
        };
        // The old price starts hidden, so an offer does not show an empty, crossed-out price. The
        // purchase button component holds the object and its label.
        oldPrice.Active = false;
        // The label on the button is passed twice, as the ordinary price and as the discounted
        // one, so both are written to the same place.
        var purchase = new SpecialOfferPurchaseButton
        {
            Button = buy,
            PriceText = price,
            DiscountedPriceDisplay = price,
            OriginalPrice = oldPrice,
            OriginalPriceDisplay = original,
        };
        // Centred at 360, the middle of the 720 units of the layout, like the pill behind it:
        // 331.7 + 56.5 / 2 ≈ 360.
        var level = Ui.Text("Number", Ui.OnBaseline(TextStyles.UnitLevel, 360, layout.LevelY + 28), TextStyles.UnitLevel);
        var rewards = new SpecialOfferRewardsDisplay
        {
            DiamondsReward = diamonds,
            DiamondsAmount = diamondsAmount,
            GoldenBoxesReward = boxes,
            GoldenBoxesAmount = boxesAmount,
            AdAwayReward = adverts,
            UnitDisplay = view,
            UnitDisplaySwitcher = ownDisplay,
            UnitLevel = level,
        };
        return new SceneObject("Offer", Rect.Fill())
        {
            Ui.Decoration("Stage", layout.Stage, Sprites.Stage),
            Ui.Decoration("Shadow", layout.Shadow, Sprites.UnitShadow),
            unit,
            new SceneObject("OwnDisplay", layout.Unit) { ownDisplay },
            Ui.Decoration("Level", Rect.FromTopLeft(331.7f, layout.LevelY, 56.5f, 38), Sprites.LevelPillNew),
            level,
            star,
            new SceneObject("Cards", layout.Cards) { Ui.CentredRow(layout.Gap), diamonds, boxes, adverts },
            oldPrice,
            buy,
            purchase,
            rewards,
        }.Add(new SpecialOfferDisplay { RewardsDisplay = rewards, PurchaseButton = purchase, DiscountPercentageDisplay = discount });
    }

    /// <summary>
    /// Returns a square card with a picture and a text. Without a term, the text is left for the
    /// caller to fill in through the out parameter. The rectangle is left at its default because
    /// the centred row places the card, and MinSize gives it its side.
    /// </summary>
    static SceneObject Card(OfferLayout layout, Sprite sprite, out Label text, string? term = null)
    {
        // Centres the picture across the card and leaves a twelfth of the side above it. In the
        // window, that is x = (178 - 90) / 2 = 44 and y = 178 / 12 ≈ 14.8.
        float side = layout.Cards.Size.Y, x = (side - layout.Picture) / 2, y = side / 12;
        var style = new TextStyle(layout.CardTextSize);
        return new("Reward", default)
        {
            new LayoutElement { MinSize = new(side) },
            Ui.Decoration("Card", Rect.Fill(), Sprites.RewardCard),
            Ui.Decoration("Picture", Rect.FromTopLeft(x, y, layout.Picture, layout.Picture), sprite),
            Ui.Text("Text", Ui.OnBaseline(style, layout.CardText.X, layout.CardText.Y), style, term).Assign(out text),
        };
    }

    /// <summary>Returns the display of the time that is left to buy the special offer.</summary>
    public static SceneObject TimeLeft(Rect rect, Rect clock, float x, float y, float letters)
    {
        // The clock's rectangle and the point x, y are relative to the pill, so the whole display
        // can be moved by changing only rect.
        var style = new TextStyle(letters);
        return new("TimeLeft", rect)
        {
            Ui.Decoration("Pill", Rect.Fill(), Sprites.MessagePill),
            Ui.Decoration("Clock", clock, Sprites.Clock),
            Ui.Text("Time", Ui.OnBaseline(style, x, y), style).Assign(out var time),
            new SpecialOfferTimerDisplay { TimeText = time, DisplayFormat = TimerDisplayFormat.Digital },
        };
    }

    /// <summary>Returns the button on the main screen that opens the special offer.</summary>
    public static SceneObject Entry()
    {
        var style = new TextStyle(20);
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Icon", Rect.FromTopLeft(12.2f, 7, 49.6f, 49.6f), Sprites.Discount),
            Ui.Text("Time", Ui.OnBaseline(style, 37, 69.5f), style).Assign(out var time),
        };
        // The contents are laid out for a side of 74: the time is centred at 37. A change of the
        // size has to be carried over to them by hand.
        var button = Ui.Button("SpecialOffer", Rect.FromTopLeft(532, 84, 74, 74), Buttons.Yes.Square, contents);
        button.Object.Add(new SpecialOfferTimerDisplay { TimeText = time, DisplayFormat = TimerDisplayFormat.Digital });
        button.Object.Add(Motion.Spring(button.Object));
        // SpecialOfferButton is attached to the surrounding object and not to the button it
        // controls, so it lies outside the button and its spring.
        return new("SpecialOfferEntry", Rect.Fill()) { button, new SpecialOfferButton { OfferButton = button } };
    }

    /// <summary>Returns a button that opens the special offer. The button is shown in the last cell of the game board.</summary>
    public static SceneObject Place()
    {
        // MaxSlots is the number of cells that remain for others: 12 cells less 1 construction
        // site less 1 for the offer itself makes 10. If the board changes its size, maxCells has
        // to follow.
        const int maxCells = 12, constructionSites = 1;
        var letters = new TextStyle(22);
        // Both are created ahead of their objects because SpecialOfferSlot needs them too. The
        // group goes on the outermost object and so covers the whole cell, while the button goes
        // on the picture.
        var (group, button) = (new CanvasGroup(), new Button());
        var image = Ui.Picture("Offer", Rect.Centre(158, 163, 0, -2.5f), Sprites.OfferSlot);
        image.Object.Add(button);
        image.Object.Add(Ui.Decoration("Chest", Rect.FromTopLeft(32, 19, 94, 94), Sprites.DiamondChest));
        image.Object.Add(new SceneObject("Discount", Rect.FromTopLeft(-8, -7, 89, 54))
        {
            Ui.Decoration("Plate", Rect.Fill(), Sprites.DiscountPlate),
            Ui.Text("Percent", Rect.Centre(0, 0, 0, 2), letters).Assign(out var percent),
        }.SetAngle(9));
        image.Object.Add(Ui.Decoration("Pill", Rect.FromTopLeft(30, 118, 98, 38), Sprites.AmountPill));
        image.Object.Add(Ui.Text("Time", Ui.OnBaseline(letters, 79, 144), letters).Assign(out var time));
        image.Object.Add(new SpecialOfferTimerDisplay { TimeText = time, DisplayFormat = TimerDisplayFormat.Digital });
        return new("OfferPlace")
        {
            group,
            new SceneObject("Content", Rect.Centre(172, 172)) { image },
            new SpecialOfferSlot { CanvasGroup = group, OfferButton = button, PercentageText = percent, MaxSlots = maxCells - constructionSites - 1 },
        };
    }

    /// <summary>Returns the section of the diamond shop with the special offer, or with the time until the next one.</summary>
    /// <param name="x">The left edge of the shop's list in the 720 × 1280 layout; <paramref name="y"/> is its top.</param>
    public static SceneObject ShopSection(float x, float y, float height)
    {
        // All positions below, except those inside a part, are measured from the corner of the
        // whole screen; the object "Screen" at the end converts them.
        TextStyle title = TextStyles.Row.OnCream, quiet = TextStyles.Explanation;
        var offer = Small();
        var restore = Ui.SmallButton("Restore", Rect.FromTopLeft(599, 867, 66, 66), Buttons.Neutral, Sprites.Refresh, 36);
        restore.Object.Add(new RestorePurchasesButton { Button = restore });
        var countdown = Ui.Text("Next", Ui.OnBaseline(quiet, 300, 128), quiet, "offer.next");
        // TermParameters is attached first, since the argument is evaluated before the outer Add.
        // With it, the time can be inserted into the translated sentence "offer.next" instead of
        // replacing the whole text.
        var next = countdown.Object.Add(new TimerDisplay { TimeText = countdown, Parameters = countdown.Object.Add(new TermParameters()) });
        var none = new SceneObject("NoOffer", Rect.FromTopLeft(120, 489, 480, 200))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Icon", Rect.FromTopLeft(30, 45, 110, 110), Sprites.Discount),
            Ui.Text("Title", Ui.OnBaseline(title, 300, 90), title, "offer.none"),
            countdown,
        };
        // The offer and its remaining time share one parent, so ShopSpecialOfferDisplay can show
        // or hide them together. The pill with the time lies across the lower edge of the card,
        // which is at 255 + 625.2 = 880.2.
        var active = new SceneObject("Standing", Rect.Fill())
        {
            Ui.Decoration("Card", Rect.FromTopLeft(123.4f, 255, 473.2f, 625.2f), Sprites.GoldCard),
            offer,
            TimeLeft(Rect.FromTopLeft(255.1f, 855.1f, 209.7f, 55.7f), Rect.FromTopLeft(14.9f, 8.9f, 36, 36), 126.9f, 36.9f, 26),
        };
        // "Screen" is moved back by x and y, so that its children can use screen coordinates
        // inside the list. With x = 40 and y = 200, for example, the restore button at 599, 867
        // lies at 559, 667 in the section. That button stands beside the two alternatives and so
        // does not depend on whether there is an offer.
        return new("Offers", Rect.Top(height))
        {
            new SceneObject("Screen", Rect.FromTopLeft(-x, -y, 720, 1280)) { active, none, restore },
            new ShopSpecialOfferDisplay
            {
                ActiveOfferObject = active,
                InactiveOfferObject = none,
                CooldownObject = countdown.Object,
                CooldownTimerDisplay = next,
                SpecialOfferDisplay = offer,
            },
        };
    }
}
