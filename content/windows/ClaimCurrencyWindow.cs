/*
 * Builds two windows for received rewards from one layout: the general one for money, and one that
 * also names another game. Both hand their measures to Build together with a function that creates
 * their controller. Build makes the picture, amount, light and close button, wraps picture and
 * amount in display components, and calls the function with these. The displays therefore exist
 * before the controller does.
 */
namespace Content;

/// <summary>Shows how much money the player has received. The code that opens the window adds the money to the wallet.</summary>
public static class ClaimCurrencyWindow
{
    public static readonly Template<ClaimCurrencyWindowController> Window = new(() =>
        Build(Rect.FromTopLeft(100, 360, 520, 560), 311, Rect.FromTopLeft(250, 428, 220, 220), Amount(TextStyles.BigAmount, 724),
            Rect.FromTopLeft(210, 754, 300, 106),
            static (amount, icon) => new ClaimCurrencyWindowController { ShowBanner = true, AmountDisplay = amount, CurrencyIconDisplay = icon }));

    /// <summary>Creates the window that shows the reward for getting another game, and the name of that game.</summary>
    public static ClaimCrossPromoWindowController ForTitle()
    {
        var letters = new TextStyle(34).OnCream;
        // The label is used twice: the controller writes the game's name into it, and Build places
        // it in the window as an additional part. The width of 460 keeps a long name inside the
        // frame of 534.
        var name = Ui.Text("Title", Ui.OnBaseline(letters, 360, 668, 460), letters);
        return Build(Rect.FromTopLeft(93, 343, 534, 616), 292, Rect.FromTopLeft(260, 426, 200, 200),
            Amount(TextStyles.BigAmount with { LowerColor = Colors.DiamondGlow }, 752), Rect.FromTopLeft(204, 784, 312, 116),
            (amount, icon) => new ClaimCrossPromoWindowController { AppNameDisplay = name, AmountDisplay = amount, CurrencyIconDisplay = icon },
            name.Object);
    }

    /// <summary>
    /// Has no text yet. Build attaches a CurrencyDisplay that writes the number.
    /// </summary>
    static Label Amount(TextStyle digits, float y) => Ui.Text("Amount", Ui.OnBaseline(digits, 360, y), digits);

    /// <summary>
    /// The type parameter lets callers keep their own controller class, so ForTitle can return it
    /// without a cast. The parts in "more" come after the common ones.
    /// </summary>
    static T Build<T>(Rect frame, float signY, Rect picture, Label amount, Rect button, Func<CurrencyDisplay, CurrencyIconDisplay, T> controller,
        params ReadOnlySpan<SceneObject> more) where T : BaseWindowController
    {
        // The chest is what the picture shows at first. CurrencyIconDisplay holds the same image
        // and can replace it with that of another currency.
        var icon = Ui.Decoration("Money", picture, Sprites.CoinChest);
        var close = Ui.Button("Close", button, Buttons.Yes, new(46), "claim.close");
        close.Object.Add(new CloseWindowButton());
        // The light has fixed positions for both windows. Its rays are centred at (360, 540), and
        // the pictures at 538 and 526, so a picture that is moved much further would leave its
        // light.
        var light = new SceneObject("Light", Rect.Fill())
        {
            Ui.Rays(Rect.FromTopLeft(140, 320, 440, 440)).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(160, 350, 400, 380), Sprites.Glow).Assign(out var glow),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.4f), Colors.PrizeLight);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        var window = controller(
            amount.Object.Add(new CurrencyDisplay { TextField = amount }), icon.Object.Add(new CurrencyIconDisplay { CurrencyImage = icon }));
        var sign = Ui.Sign(Rect.FromTopLeft(194, signY, 332, 104), new(48), "claim.title");
        // The light is first in the list so that it lies behind the sign, the picture and the
        // amount.
        return SharedWindow.Build(window, frame, [light, sign, icon.Object, amount.Object, close.Object, .. more]);
    }

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.ClaimCurrency,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });
}
