/*
 * Builds the window that compares the bought unit with a better one. Car creates both cards from
 * the same layout and returns the display that the controller fills; the card itself comes back
 * through an out parameter and is placed in the window. The two buttons for a video and diamonds
 * are wrapped in components that the controller listens to or shows prices with.
 */
namespace Content;

/// <summary>Offers a better unit instead of the one that the player has just bought, for a video or diamonds.</summary>
public static class BetterCarWindow
{
    public static readonly Template<FreeUpgradeWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(616, 278, 72, 74));
        var video = Ui.Button("Video", Rect.FromTopLeft(94, 730, 532, 116), Buttons.Video, TextStyles.Offer, "better.take", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.FromTopLeft(184, 852, 352, 102), Buttons.Diamonds, TextStyles.MainButton, out var cost, Sprites.Diamond, 50);
        var hint = TextStyles.Explanation;
        // The arguments are evaluated from left to right. The two Car calls in the controller's
        // initializer assign the cards that are passed further down, so the controller has to stay
        // ahead of them.
        return SharedWindow.Build(
            new FreeUpgradeWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                OpensUnderClicks = true,
                Current = Car(197, isNew: false, out var current),
                Next = Car(519, isNew: true, out var next),
                VideoRewardButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "freeUpgrade" }),
                DiamondRewardButton = diamonds.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = diamonds, DiamondCostText = cost }),
                CloseButton = close,
            },
            Rect.FromTopLeft(37, 293, 646, 726),
            Ui.Sign(Rect.FromTopLeft(154, 242, 412, 104), TextStyles.BigButton, "better.title"),
            close.Object,
            current,
            next,
            Ui.Decoration("Arrow", Rect.FromTopLeft(321, 441, 68, 68), Sprites.Arrow).Object,
            Ui.Text("Text", Ui.OnBaseline(hint, 360, 694), hint, "better.text").Object,
            video.Object,
            diamonds.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.FreeUpgrade, Template = Window });

    /// <summary>
    /// The card fills the window and places its parts around the given horizontal centre. For 197
    /// the sky reaches from 79 to 315, and for 519 the frame starts at 391, which leaves room for
    /// the arrow from 321 to 389. The unit's picture starts empty, and level and name have no text
    /// until the returned display gets a unit.
    /// </summary>
    static UnitNameDisplay Car(float middle, bool isNew, out SceneObject card)
    {
        var name = new TextStyle(28).OnCream;
        // Created before the card because it is needed twice: as a part of the level pill and
        // below, where it is switched off for the old unit.
        var pill = Ui.Decoration("New", default, Sprites.LevelPillNew);
        card = new SceneObject("Car", Rect.Fill())
        {
            Ui.Decoration("Sky", Rect.FromTopLeft(middle - 118, 379, 236, 192), Sprites.SkyPicture),
            Ui.Decoration("Glow", Rect.FromTopLeft(middle - 110, 384, 220, 180), Sprites.Glow).Assign(out var glow),
            Ui.Decoration("Shadow", Rect.FromTopLeft(middle - 91.1f, 527.5f, 182.2f, 21), Sprites.UnitShadow),
            Ui.Decoration("Unit", Rect.FromTopLeft(middle - 108.8f, 381.6f, 217.6f, 217.6f), Sprite.Empty).Assign(out var unit),
            Ui.Decoration("Frame", Rect.FromTopLeft(middle - 128, 369, 256, 212), Sprites.GoldFrame).Assign(out var frame),
            Ui.LevelPill(Rect.FromTopLeft(middle - 28.2f, isNew ? 559 : 551, 56.5f, 38), out var level, pill),
            Ui.Text("Name", Ui.OnBaseline(name, middle, 630), name).Assign(out var text),
        };
        glow.Color = Colors.White.Faded(0.9f);
        // The frame comes after the unit in the card, so a filled middle would cover the picture.
        frame.FillsMiddle = false;
        // These three parts mark the better unit. Both cards contain them, and the old unit's card
        // has them disabled. The pill also sits 8 lower on the new card, as the frame ends at 581
        // and the sky at 571.
        pill.Enabled = glow.Enabled = frame.Enabled = isNew;
        return card.Add(new UnitNameDisplay { UnitImages = [unit], LevelText = level, NameText = text });
    }
}
