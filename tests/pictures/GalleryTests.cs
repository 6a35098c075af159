namespace Tests;

/// <summary>Checks all exhibits of the developers' gallery, including exhibits that are added later.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public sealed class GalleryTests : WholeGameTest
{
    const float FrameSeconds = 1 / 60f;

    public GalleryTests() => OnScreen.Require();

    static GalleryController Gallery => SceneObject.FindFirst<GalleryController>()!;

    [Fact]
    public void Each_exhibit_of_the_developers_gallery_matches_a_saved_screenshot_and_draws_only_in_its_area_and_leaks_no_memory()
    {
        using var window = new GameWindow(360, 640);
        Start();
        UnitorGame.ScreenMgr!.ChangeScreen(GalleryController.ID);
        Until(() => UnitorGame.ScreenMgr is { NextScreenName: null, ActiveSceneController: GalleryController { HasFocus: true } });
        var empty = new Exhibit { Number = 1, Title = "", Template = new(() => new("Nothing")) };
        Show(empty);
        var frame = window.Draw(Run);
        int objects = CountObjects();
        var faults = new List<string>();
        foreach (var exhibit in Assets.All<Exhibit>().OrderBy(exhibit => exhibit.Number))
        {
            Show(exhibit);
            var first = window.Draw(Run);
            if (Outside(first) is var outside && !outside.AsSpan().SequenceEqual(Outside(frame))) Complain("draws outside of its frame");
            Compare(first);
            long bytes = Garbage.Of(120, _ => Frame(seconds: FrameSeconds));
            // Measures the allocated memory again, because another part of the running game may have allocated some.
            if (bytes > 0) bytes = Garbage.Of(120, _ => Frame(seconds: FrameSeconds));
            if (bytes > 0) Complain($"leaves {bytes} bytes in two seconds");
            if (exhibit.Moves && window.Draw(Run).Pixels.AsSpan().SequenceEqual(first.Pixels)) Complain("stands still");
            Show(empty);
            if (CountObjects() != objects) Complain($"leaves {CountObjects() - objects} objects");
            // The first display of a gallery page can load textures that the game also uses and keeps. So the pixels on the graphics card
            // are counted only now.
            long pixels = Texture.PixelsOnCard;
            Show(exhibit);
            window.Draw(Run);
            Show(empty);
            if (Texture.PixelsOnCard > pixels) Complain($"leaves {Texture.PixelsOnCard - pixels} pixels on the card");

            void Complain(string what) => faults.Add($"{exhibit.Number} {what}");

            void Compare(Bitmap seen)
            {
                const float limit = 3;
                string name = Path.Combine("pictures", "gallery", $"{exhibit.Number}.png"), known = Path.Combine(AppContext.BaseDirectory, name);
                var small = seen.Crop(20, 80, 320, 440);
                float difference = !File.Exists(known) ? float.PositiveInfinity
                    : (float)small.Pixels.Zip(Bitmap.Load(known).Pixels, (a, b) => Math.Abs(a - b)).Average();
                if (difference <= limit) return;
                string now = Path.Combine(Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "gallery")).FullName, $"{exhibit.Number}.png");
                small.Save(now);
                Complain($"differs by {difference:0.0} from tests/{name}; if {now} is right, put it there");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// Shows an exhibit of the developers' gallery for a second. Its random numbers are the same in every run of the test.
    /// </summary>
    void Show(Exhibit exhibit)
    {
        using var random = Chance.WithSeed(exhibit.Number);
        Gallery.Show(exhibit);
        Frame(60, FrameSeconds);
    }

    static int CountObjects() => Scenes.Opened.Sum(scene => scene.Roots.Sum(Count));

    static int Count(SceneObject sceneObject) => 1 + Enumerable.Range(0, sceneObject.ChildCount).Sum(i => Count(sceneObject.Child(i)));

    /// <summary>
    /// Returns the pixels to the left, to the right and below the area in which the developers' gallery shows an exhibit.
    /// </summary>
    static byte[] Outside(Bitmap picture) =>
        [.. picture.Crop(0, 80, 18, 440).Pixels, .. picture.Crop(342, 80, 18, 440).Pixels, .. picture.Crop(0, 522, 360, 118).Pixels];
}
