namespace Tests;

/// <summary>Compares a confirmation window, and the blurred game behind it, with the artist's image.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class WindowPictureTests : GameTest
{
    /// <summary>
    /// The highest allowed colour difference between a part of the window and the artist's image of it, on a scale from 0 to 255. A
    /// difference of 10 is normal, because the lower edges of tinted buttons are a little darker in the game.
    /// </summary>
    const float Limit = 12;

    readonly WindowManager _windows;

    public WindowPictureTests() : base(GameStart.Assembly)
    {
        OnScreen.Require();
        SceneObject bottom = Layer("bottom"), main = Layer("main"), top = Layer("top");
        bottom.Add(new TextureImage { Texture = new PictureTexture(Likeness.TargetFile("main-screen"), Sampling.Smooth) });
        _windows = new() { BottomUI = bottom, MainUI = main, TopUI = top, WindowDefinitions = [] };
        Scenes.Active.Add(new SceneObject("windows", Rect.Fill()) { bottom, main, top, _windows });

        static SceneObject Layer(string name) => new(name, Rect.Fill()) { new Canvas(), new UiRaycaster() };
    }

    /// <summary>
    /// The test does not compare the whole window with the artist's image: the car and its price, for example, are left out. So are the
    /// ends of the title sign, because the sign is a little wider in the game, so that longer questions fit.
    /// </summary>
    [Fact]
    public void The_window_that_asks_before_a_sale_looks_like_the_artists_picture()
    {
        using var window = new GameWindow(720, 1280);
        Frame();
        _windows.OpenWindowOnRoot(ConfirmationWindows.Confirmation, new UnitSaleSetup
        {
            TitleTerm = "confirm.sell",
            MainTextTerm = "confirm.sell.text",
            NoTerm = "confirm.sell.no",
            YesTerm = "confirm.sell.yes",
            UnitSprite = Sprite.Empty,
            UnitLevel = 14,
            Amount = default,
        });
        Frame(20);
        Bitmap seen = window.Draw(Run), drawn = Likeness.Target("confirmation-window");
        foreach (var (left, top, width, height) in new[] { (50, 330, 64, 112), (186, 330, 348, 98), (606, 330, 64, 112), (50, 778, 620, 172) })
        {
            var (difference, at) = Likeness.Compare(seen.Crop(left, top, width, height), drawn.Crop(left, top, width, height));
            Assert.True(difference < Limit, $"It differs by {difference:0.0} at {at} from {left}, {top}.");
        }
    }

    [Fact]
    public void The_blurred_game_behind_a_window_looks_like_the_artists_picture()
    {
        using var window = new GameWindow(720, 1280);
        Frame();
        _windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave);
        Frame(20);
        Bitmap seen = window.Draw(Run), drawn = Likeness.Target("confirmation-window");
        long difference = 0, count = 0;
        for (int i = 0; i < seen.Pixels.Length; i++)
        {
            int y = i / 4 / seen.Width;
            if (i % 4 == 3 || y is > 330 and < 990) continue; // skips the alpha values, and the rows that contain the confirmation window
            difference += Math.Abs(seen.Pixels[i] - drawn.Pixels[i]);
            count++;
        }
        Assert.InRange((double)difference / count, 0, 2);
    }
}
