/*
 * Draws screens with the engine and holds the result against pictures by the artist. Tests build a
 * screen, bring it into a fixed state and pass it to AssertLike, which fails once Compare reports
 * a difference of Limit or more. Another test turns this round: it damages a screen slightly and
 * expects Compare to exceed Limit, which shows that the limit is strict enough. The remaining
 * tests check the reading back of pixels from screenshots and textures, and the poses of the
 * robot.
 */
using System.Numerics;

namespace Tests;

/// <summary>Compares what the engine draws with the artist's pictures.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class PictureTests : GameTest
{
    /// <summary>
    /// The highest allowed colour difference between a screen and the artist's image of it, on a scale from 0 to 255. Letters and edges
    /// that are smoothed differently cause up to 5. A border that is two pixels too wide causes 14, and a label that is moved by two pixels
    /// at least 22.
    /// </summary>
    public const float Limit = 8;

    /// <summary>
    /// xUnit creates a new instance of the class for each test, so this call comes before each one.
    /// </summary>
    public PictureTests() => OnScreen.Require();

    [Theory, InlineData("loading-screen"), InlineData("button-widths")]
    public void A_screen_built_from_the_artists_layout_looks_like_the_artists_picture(string name) => AssertLike(name, DrawnScreen.Build(name));

    [Fact]
    public void The_loading_screen_looks_like_the_artists_picture()
    {
        var screen = LoaderScene.Loader.Build().Last();
        var loader = screen.Get<GameLoader>()!;
        // Both are switched off before the screen enters the scene, so that the frame below can't
        // replace the hint or the progress that the test sets by hand.
        loader.Enabled = screen.GetInChildren<LoadingHintDisplay>()!.Enabled = false;
        Scenes.Active.Add(screen);
        Frame();
        // The artist's image of the loading screen, with which the test compares the screen, contains this hint.
        Find<Label>(screen, label => label.Object.Name == "Hint").Text = "Two equal cars make a better one.";
        // The disabled loader doesn't report progress itself, so the test sends the value at which
        // the screen has to match the picture.
        loader.SignalOnProgressChanged.Dispatch(0.62f);
        AssertLike("loading-screen", screen);
    }

    [Fact]
    public void A_smaller_screenshot_keeps_the_proportions_and_colours_of_the_screen()
    {
        // The window has an eighth of the width and height of the 720 by 1280 area that the two
        // rectangles fill.
        using var window = new GameWindow(90, 160);
        Color above = Color.FromRgb(0xFF0000), below = Color.FromRgb(0x0000FF);
        Scenes.Active.Add(new SceneObject("canvas")
        {
            new Canvas(),
            new SceneObject("above", Rect.FromTopLeft(0, 0, 720, 640)) { new Image { Color = above } },
            new SceneObject("below", Rect.FromTopLeft(0, 640, 720, 640)) { new Image { Color = below } },
        });
        // Only the width is given. The height must follow from the window: 18 * 160 / 90 = 32.
        var sprite = ScreenshotHelper.TakeScreenshot(18, blurRadius: 1, blurIterations: 1);
        using var texture = sprite.Texture;
        using var target = new RenderTarget(18, 32);
        target.Draw(new SceneObject("picture", Rect.Centre(18, 32)) { new Image { Sprite = sprite } });
        var pixels = target.Read();
        // The first and last pixels lie in opposite corners, far from the line where the blur
        // mixes red and blue, so they must have kept the pure colours.
        Assert.Equal((new(18, 32), (Rgba)above, (Rgba)below), (sprite.Size, pixels[0], pixels[^1]));
    }

    [Fact]
    public void The_pixels_of_a_texture_can_be_read_back_from_the_graphics_card()
    {
        using var window = new GameWindow(90, 160);
        // Red rises by 40 from pixel to pixel (0, 40, up to 200), and width and height differ, so
        // swapped rows, columns or colour channels would change the result.
        var drawn = new Bitmap(2, 3, [.. Enumerable.Range(0, 6).SelectMany(static i => new byte[] { (byte)(40 * i), 0, 200, 255 })]);
        string file = Path.Combine(Directory.CreateDirectory(Folder).FullName, "drawn.png");
        drawn.Save(file);
        using var texture = new PictureTexture(file, Sampling.Smooth);
        var read = texture.ToReadable();
        Assert.Equal((2, 3), (read.Width, read.Height));
        Assert.Equal(drawn.Pixels, read.Pixels);
    }

    [Fact]
    public void Buttons_of_different_widths_look_like_the_artists_picture()
    {
        // Empties the elements named "yes" but keeps the rest of the artist's layout. The buttons
        // that the engine builds then take their place.
        var screen = DrawnScreen.Build("button-widths", element => element.Name == "yes" ? element with { Children = [] } : element);
        Add("Wide", Rect.FromTopLeft(34, 60, 652, 106), size: 42);
        Add("OK", Rect.FromTopLeft(34, 622, 102, 92), size: 30);
        AssertLike("button-widths", screen);

        void Add(string text, Rect rect, float size)
        {
            var button = Ui.Button(text, rect, Buttons.Yes, new TextStyle(size));
            // Sets the letters on the label itself, so that the picture doesn't depend on what
            // Ui.Button makes of its first argument.
            button.GetInChildren<Label>()!.Text = text;
            screen.Add(button);
        }
    }

    [Fact]
    public void The_image_comparison_of_the_tests_detects_a_button_border_widened_by_two_pixels_and_a_text_shifted_by_two_pixels()
    {
        var screen = DrawnScreen.Build("button-widths");
        var face = Find<Image>(screen, image => image.Sprite == Sprite.Of("buttons/button-no"));
        var stretched = face.Object.Add(new StretchedBorder());
        Assert.True(Compare("button-widths", screen).Difference > Limit);

        // Takes back the first change and rebuilds the mesh without it, so that the shifted text
        // has to exceed the limit alone.
        stretched.Enabled = false;
        face.Rebuild();
        Find<Label>(screen, label => label.Text == "12").Object.AnchoredPosition += new Vector3(2, 0, 0);
        Assert.True(Compare("button-widths", screen).Difference > Limit);
    }

    /// <summary>Makes the left border of a button two pixels too wide. The comparison with the artist's image must notice this.</summary>
    sealed class StretchedBorder : Component, IMeshModifier
    {
        public void ModifyMesh(Span<MeshVertex> mesh)
        {
            // The x position at which the left border of the sprite ends. With a left edge of -50
            // and a border of 20, it is -30, and the corners there move to -28.
            float border = Object.Area.Left + Get<Image>()!.Sprite!.Border.Left;
            // Goes through the corners by reference, because changes to copies would not reach the
            // mesh. The tolerance of 0.01 allows for rounding.
            foreach (ref var corner in mesh)
                if (MathF.Abs(corner.Position.X - border) < 0.01f) corner.Position.X += 2;
        }
    }

    /// <summary>The robot's limbs hang on joints, which must lead to the same positions as in the artist's drawings.</summary>
    [Fact]
    public void The_poses_of_the_robot_look_like_the_artists_drawings()
    {
        var stage = new SceneObject("Stage", Rect.Centre(720, 1280)) { new Canvas() };
        Scenes.Active.Add(stage);
        using var window = new GameWindow(720, 1280);
        foreach (var (name, pose) in new[]
        {
            ("tutor-idle", RobotPose.Idle), ("tutor-hello", RobotPose.Hello), ("tutor-pointing", RobotPose.Pointing),
            ("tutor-thumbs-up", RobotPose.ThumbsUp), ("tutor-surprised", RobotPose.Surprised),
        })
        {
            var robot = new Robot(pose, 0, 0, 1).Object;
            stage.Add(robot);
            Frame();
            var seen = window.Draw(Run);
            // The robot must be gone before the drawing is shown, or it would appear in the second
            // picture too. For the same reason the drawing is destroyed before the next pose.
            robot.Destroy();
            var drawing = DrawnScreen.Build(name);
            Scenes.Active.Add(drawing);
            Frame();
            // Both pictures come from the same window, so edges are smoothed alike and the
            // difference comes from the positions of the limbs.
            var (difference, at) = Likeness.Compare(seen, window.Draw(Run));
            drawing.Destroy();
            Assert.True(difference < Limit, $"{name} differs by {difference:0.0} at {at}.");
        }
    }

    /// <summary>
    /// Returns the first match in the screen and its children. Without a match the result is null
    /// despite the return type, and the calling test fails when it uses it.
    /// </summary>
    static T Find<T>(SceneObject screen, Predicate<T> which) where T : Component
    {
        var all = new List<T>();
        screen.GetComponentsWithChildren(all);
        return all.Find(which)!;
    }

    void AssertLike(string name, SceneObject screen)
    {
        var (difference, at) = Compare(name, screen);
        Assert.True(difference < Limit, $"{name} differs by {difference:0.0} at {at}.");
    }

    (float Difference, Vector2 At) Compare(string name, SceneObject screen)
    {
        // A test may have added the screen already, or may compare it twice, and it must not be
        // added again.
        if (screen.Scene == null) Scenes.Active.Add(screen);
        using var window = new GameWindow(720, 1280);
        return Likeness.Compare(window.Draw(Run), Likeness.Target(name));
    }
}
