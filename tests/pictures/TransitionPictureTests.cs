namespace Tests;

/// <summary>
/// Two screens for tests. Each consists of four coloured rectangles, and a letter stands for each colour. From the upper left to the lower
/// right, the old screen is "abcd" and the new one "efgh".
/// </summary>
public static class ColouredScreens
{
    public static readonly SceneTemplate Old = Screen("Old", 0), New = Screen("New", 4);

    /// <summary>Returns the letter that stands for a colour, from a for black to h for white.</summary>
    public static string Letter(byte red, byte green, byte blue) => ((char)('a' + red / 128 * 4 + green / 128 * 2 + blue / 128)).ToString();

    static SceneTemplate Screen(string name, int first) => new(name, () =>
    {
        var camera = new Camera();
        var canvas = new Canvas { WorldCamera = camera, SortingOrder = -first }; // the old screen covers the new one
        var cutout = new CameraCutout { Camera = camera };
        var root = new SceneObject("screen") { canvas, new UiRaycaster() };
        for (int i = 0; i < 4; i++)
        {
            int letter = first + i, color = (letter & 4) / 4 * 0xFF0000 + (letter & 2) / 2 * 0xFF00 + (letter & 1) * 0xFF;
            var field = new Rect(new(i % 2 / 2f, 0.5f - i / 2 / 2f), new(i % 2 / 2f + 0.5f, 1 - i / 2 / 2f), Anchor.Centre, default, default);
            root.Add(new SceneObject("field", field) { new Image { Color = Color.FromRgb((uint)color) } });
        }
        return
        [
            new SceneObject(name)
            {
                new BaseScreenController(),
                new ViewUniversalBehaviour { BehavioursToDisable = [canvas] },
                cutout,
                new CameraSwipeTransitionController { Cutout = cutout, RootCanvas = canvas },
            },
            root,
        ];
    });
}

[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class TransitionPictureTests
{
    const int Width = 180, Height = 320;

    /// <summary>An easing function that jumps from 0 to 0.5 and then to 1.</summary>
    static float InThreeSteps(float t) => t < 0.3f ? 0 : t < 0.7f ? 0.5f : 1;

    static float InTwoSteps(float t) => t < 0.5f ? 0 : 1;

    public TransitionPictureTests() => OnScreen.Require();

    [Theory]
    [InlineData(SwipeDirection.Left, "abcd bedg efgh")]
    [InlineData(SwipeDirection.Right, "abcd fahc efgh")]
    [InlineData(SwipeDirection.Down, "abcd ghab efgh")]
    [InlineData(SwipeDirection.Up, "abcd cdef efgh")]
    public void In_a_swipe_transition_the_new_game_screen_pushes_the_old_one_out_in_the_chosen_direction(SwipeDirection direction, string expected)
    {
        Assert.Equal(expected, RecordFrames(() => new SwipeTransition { Direction = direction, Ease = InThreeSteps }));
        Assert.Equal(expected, RecordFrames(() => new ScreenshotSwipeTransition { Direction = direction, Ease = InThreeSteps }));
    }

    [Fact]
    public void ScreenshotFadeOut_fades_directly_into_the_new_game_screen_but_FadeOutTransition_fades_through_black()
    {
        Assert.Equal("abcd efgh", RecordFrames(() => new ScreenshotFadeOut { ShowingEase = InTwoSteps }));
        Assert.Equal("abcd aaaa efgh", RecordFrames(() => new FadeOutTransition { HidingEase = InTwoSteps, ShowingEase = InTwoSteps }));
    }

    /// <summary>
    /// Changes from the old game screen to the new one. Returns four letters for each frame: the colours of its four quarters. Equal frames
    /// in a row are listed once.
    /// </summary>
    static string RecordFrames(Func<AScreenTransition> transition)
    {
        string folder = Directory.CreateTempSubdirectory("unitor-screens").FullName;
        using var run = new Run(new() { DataFolder = folder, Content = [typeof(ColouredScreens).Assembly] });
        using var window = new GameWindow(Width, Height);
        var bottom = new SceneObject("bottom") { new Canvas { SortingLayer = 1 } };
        var windows = new WindowManager { TopUI = new("top"), MainUI = new("main"), BottomUI = bottom, WindowDefinitions = [] };
        var screens = new ScreenManager { WindowManager = windows };
        var transitions = new TransitionManager { TransitionPresets = [new() { FromScreen = "Old", ToScreen = "New", Transition = transition }] };
        Scenes.Active.Add(new SceneObject("managers") { windows, windows.TopUI, windows.MainUI, bottom, screens, transitions });

        Change("Old");
        var seen = Change("New");
        Assert.Equal(0, bottom.ChildCount);
        Directory.Delete(folder, recursive: true);
        return string.Join(' ', seen);

        List<string> Change(string name)
        {
            List<string> pictures = [];
            Assert.True(screens.ChangeScreen(name));
            for (int after = 0; after < 3; after += screens.NextScreenName == null ? 1 : 0)
            {
                string picture = Describe(window.Draw(run));
                if (pictures.LastOrDefault() != picture) pictures.Add(picture);
            }
            return pictures;
        }
    }

    static string Describe(Bitmap picture)
    {
        string fields = "";
        for (int i = 0; i < 4; i++)
        {
            int x = picture.Width * (1 + i % 2 * 2) / 4, y = picture.Height * (1 + i / 2 * 2) / 4;
            var pixel = picture.Pixels.AsSpan((y * picture.Width + x) * 4, 3);
            fields += ColouredScreens.Letter(pixel[0], pixel[1], pixel[2]);
        }
        return fields;
    }
}
