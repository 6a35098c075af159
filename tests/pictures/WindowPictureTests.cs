namespace Tests;

/// <summary>Windows over a picture of the game.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class WindowPictureTests : GameTest
{
    /// <summary>The tinted faces of the buttons are a little darker at their feet than drawn, which makes 10.</summary>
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

    /// <summary>All but the car and its price, and the ends of the sign: it is a little wider than drawn, for longer questions.</summary>
    [Fact]
    public void A_question_looks_as_it_was_drawn()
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
            var (difference, at) = Likeness.Worst(seen.Cut(left, top, width, height), drawn.Cut(left, top, width, height));
            Assert.True(difference < Limit, $"It differs by {difference:0.0} at {at} from {left}, {top}.");
        }
    }

    [Fact]
    public void The_game_lies_out_of_focus_behind_a_window()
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
            if (i % 4 == 3 || y is > 330 and < 990) continue; // the window itself
            difference += Math.Abs(seen.Pixels[i] - drawn.Pixels[i]);
            count++;
        }
        Assert.InRange((double)difference / count, 0, 2);
    }
}
