/*
 * Puts the window together from a slowly turning light, a sign, the game's icon and title, and two
 * buttons. Build leaves the icon and the title empty and passes them to the controller along with
 * both buttons, so they stay blank until they are filled from outside Build.
 */
namespace Content;

/// <summary>Offers the full game on which the current event is based.</summary>
public static class WholeGameWindow
{
    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.DownloadEventFullGameVersion,
        Template = new Template<DownloadEventFullGameVersionWindowController>(Build),
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    static DownloadEventFullGameVersionWindowController Build()
    {
        var letters = new TextStyle(42).OnCream;
        // Rays, glow and the icon below share the centre (360, 538): 125 + 470 / 2 = 150 + 420 / 2
        // = 250 + 220 / 2 = 360, and 303 + 235 = 338 + 200 = 428 + 110 = 538. Move them together.
        var light = new SceneObject("Light", Rect.Fill())
        {
            Ui.Decoration("Rays", Rect.FromTopLeft(125, 303, 470, 470), Sprites.Rays).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(150, 338, 420, 400), Sprites.Glow).Assign(out var glow),
        };
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.4f), Colors.PrizeLight);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        Button close = Ui.CloseButton(Rect.FromTopLeft(574, 316, 72, 74)),
            get = Ui.Button("Get", Rect.FromTopLeft(164, 770, 392, 120), Buttons.Yes, new(46), "titles.get", Sprites.Download, 62);
        Label name = Ui.Text("Name", Ui.OnBaseline(letters, 360, 724, 480), letters);
        var icon = Ui.Decoration("World", Rect.FromTopLeft(250, 428, 220, 220), Sprite.Empty);
        return SharedWindow.Build(
            new DownloadEventFullGameVersionWindowController { DownloadButton = get, CloseButton = close, GameTitleDisplay = name, GameIcon = icon },
            Rect.FromTopLeft(73, 333, 574, 626),
            light, Ui.Sign(Rect.FromTopLeft(147.1f, 282, 425.7f, 104), new(41), "titles.whole"), close.Object, icon.Object, name.Object, get.Object);
    }
}
