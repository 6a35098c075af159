namespace Content;

/// <summary>A better car in the place of the one that was just bought.</summary>
public static class BetterCarWindow
{
    public static readonly Template<FreeUpgradeWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(616, 278, 72, 74));
        var video = Ui.Button("Video", Rect.Drawn(94, 730, 532, 116), Buttons.Video, Texts.Offer, "better.take", Sprites.Video, 62);
        var diamonds = Ui.Button("Diamonds", Rect.Drawn(184, 852, 352, 102), Buttons.Diamonds, Texts.MainButton, out var cost, Sprites.Diamond, 50);
        var hint = Texts.Explanation;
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
            Rect.Drawn(37, 293, 646, 726),
            Ui.Sign(Rect.Drawn(154, 242, 412, 104), Texts.BigButton, "better.title"),
            close.Object,
            current,
            next,
            Ui.Still("Arrow", Rect.Drawn(321, 441, 68, 68), Sprites.Arrow).Object,
            Ui.Text("Text", Ui.OnFoot(hint, 360, 694), hint, "better.text").Object,
            video.Object,
            diamonds.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.FreeUpgrade, Template = Window });

    static UnitNameDisplay Car(float middle, bool isNew, out SceneObject card)
    {
        var name = new TextStyle(28).OnCream;
        var pill = Ui.Still("New", default, Sprites.LevelPillNew);
        card = new SceneObject("Car", Rect.Fill())
        {
            Ui.Still("Sky", Rect.Drawn(middle - 118, 379, 236, 192), Sprites.SkyPicture),
            Ui.Still("Glow", Rect.Drawn(middle - 110, 384, 220, 180), Sprites.Glow).Named(out var glow),
            Ui.Still("Shadow", Rect.Drawn(middle - 91.1f, 527.5f, 182.2f, 21), Sprites.UnitShadow),
            Ui.Still("Unit", Rect.Drawn(middle - 108.8f, 381.6f, 217.6f, 217.6f), Sprite.Empty).Named(out var unit),
            Ui.Still("Frame", Rect.Drawn(middle - 128, 369, 256, 212), Sprites.GoldFrame).Named(out var frame),
            Ui.LevelPill(Rect.Drawn(middle - 28.2f, isNew ? 559 : 551, 56.5f, 38), out var level, pill),
            Ui.Text("Name", Ui.OnFoot(name, middle, 630), name).Named(out var text),
        };
        glow.Color = Colors.White.Faded(0.9f);
        frame.FillsMiddle = false;
        pill.Enabled = glow.Enabled = frame.Enabled = isNew;
        return card.Add(new UnitNameDisplay { UnitImages = [unit], LevelText = level, NameText = text });
    }
}
