/*
 * Builds the turbo window, in which a gauge shows the remaining time and three buttons offer more
 * of it. The parts are created first, because the same instances go both to the controller, which
 * fills and switches them, and into the scene tree. The video and diamond buttons reach the
 * controller wrapped in components of their own, the free one as a bare button.
 */
namespace Content;

/// <summary>Shows how much turbo time is left, and offers more for a video or diamonds, and once for free.</summary>
public static class SpeedUpWindow
{
    public static readonly Template<SpeedUpWindowController> Window = new(() =>
    {
        // The diamond button and the free button both get this rectangle, so they cover each other
        // exactly. Showing both at once would hide one of them.
        var below = Rect.FromTopLeft(184, 922, 352, 102);
        var close = Ui.CloseButton(Rect.FromTopLeft(626, 168, 72, 74));
        // The label comes out as a variable because its text is not fixed here: the controller
        // receives it as SecPerActivationDisplay.
        var video = Ui.Button("Video", Rect.FromTopLeft(68, 794, 584, 120), Buttons.Video, TextStyles.Sign, out var seconds, Sprites.Video, 66);
        var diamonds = Ui.Button("Diamonds", below, Buttons.Diamonds, TextStyles.MainButton, out var cost, Sprites.Diamond, 50);
        var free = Ui.Button("Free", below, Buttons.Yes, TextStyles.MainButton, "turbo.free");
        // The quiet colour is applied after OnCream, so that it has the last word on the colour of
        // the hint.
        TextStyle text = new TextStyle(28).OnCream, hint = new TextStyle(26) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        var gauge = new TemplateSwitcher();
        return SharedWindow.Build(
            new SpeedUpWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                FeatureID = FeatureIDs.SpeedUp,
                CloseButton = close,
                VideoButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "turbo" }),
                PurchaseWithDiamondsButton =
                    diamonds.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = diamonds, DiamondCostText = cost }),
                FreeButton = free,
                SecPerActivationDisplay = seconds,
                SpeedUpDisplaySwitcher = gauge,
                TankIsFullTerm = "turbo.full",
            },
            Rect.FromTopLeft(27, 183, 666, 906),
            Ui.Sign(Rect.FromTopLeft(204, 132, 312, 104), TextStyles.BigButton, "turbo"),
            close.Object,
            new SceneObject("Gauge", Rect.Fill()) { gauge },
            Ui.Text("Text", Ui.OnBaseline(text, 360, 722), text, "turbo.text").Object,
            Ui.Text("Hint", Ui.OnBaseline(hint, 360, 760), hint, "turbo.nitro").Object,
            video.Object,
            diamonds.Object,
            free.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.SpeedUp,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });
}
