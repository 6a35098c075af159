using Content.Looks;
using Engine;
using Framework.View.Windows;
using Game.Model.Hud;
using Game.Windows.Features;

namespace Content.Windows;

/// <summary>Shows what the player has won, before it flies to its counter.</summary>
public static class ClaimCurrencyWindow
{
    public static readonly Template<ClaimCurrencyWindowController> Window = new(() =>
    {
        var amount = Ui.Text("Amount", Ui.OnFoot(Texts.BigAmount, 360, 724), Texts.BigAmount);
        var icon = Ui.Still("Money", Rect.Drawn(250, 428, 220, 220), Sprites.CoinChest);
        var close = Ui.Button("Close", Rect.Drawn(210, 754, 300, 106), Buttons.Yes, Texts.MainButton, "claim.close");
        close.Object.Add(new CloseWindowButton());
        var light = new SceneObject("Light", Rect.Fill())
        {
            Ui.Rays(Rect.Drawn(140, 318, 440, 440)).Named(out var rays),
            Ui.Still("Glow", Rect.Drawn(170, 348, 380, 380), Sprites.Glow).Named(out var glow),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.35f), Colors.Coins.Faded(0.5f));
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        var controller = new ClaimCurrencyWindowController
        {
            ShowBanner = true,
            AmountDisplay = amount.Object.Add(new CurrencyDisplay { TextField = amount }),
            CurrencyIconDisplay = icon.Object.Add(new CurrencyIconDisplay { CurrencyImage = icon }),
        };
        return SharedWindow.Build(controller, Rect.Drawn(100, 360, 520, 560),
            light, Ui.Sign(Rect.Drawn(190, 311, 340, 100.5f), Texts.Sign, "claim.title"), icon.Object, amount.Object, close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = "ClaimCurrency",
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });
}
