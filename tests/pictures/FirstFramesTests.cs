namespace Tests;

/// <summary>Watches every frame of real starts, with files read by other threads.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class FirstFramesTests : IDisposable
{
    const int Starts = 4, Columns = 18, Rows = 32, Field = 20;

    /// <summary>The loading bar grows, and the diamonds come in from above: so many fields may differ from the picture at rest.</summary>
    const int MovingFields = 40;

    readonly string _folder = Directory.CreateTempSubdirectory("unitor-starts").FullName;

    public FirstFramesTests() => OnScreen.Require();

    public void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void The_loading_picture_melts_into_the_island_with_nothing_half_built_in_between()
    {
        for (int start = 0; start < Starts; start++)
        {
            string folder = Path.Combine(_folder, $"{start / 2}"); // each player comes twice
            string services = Directory.CreateDirectory(Path.Combine(folder, "services")).FullName;
            File.WriteAllText(Path.Combine(services, "remote-config.json"), """{"disable_tutorials": true}"""); // a robot would roll in
            using var run = new Run(new() { DataFolder = folder, Content = [GameStart.Assembly] });
            GameStart.Begin();
            using var window = new GameWindow(Columns * Field, Rows * Field);
            var frames = Watch(window, run);
            Assert.True(Differences(frames[0], frames[^1]) > Columns * Rows / 2);
            var shares = frames.ConvertAll(frame => ShareOf(frames[^1], frames[0], frame));
            for (int i = 0; i < frames.Count; i++)
                Assert.InRange(Differences(frames[i], Mix(frames[0], frames[^1], shares[i])), 0, MovingFields);
            Assert.InRange(shares.Count(fraction => fraction is > 0.03f and < 0.97f), 12, 18); // 0.3 s, which begin slowly
        }
    }

    /// <summary>The monitor decides how large it is, and the window hears of it late.</summary>
    [Fact]
    public void The_first_picture_fills_the_window()
    {
        using var run = new Run(new() { DataFolder = _folder });
        using var window = new GameWindow();
        var first = window.Draw(run);
        for (int i = 0; i < 20; i++)
        {
            Thread.Sleep(5);
            WindowInput.Poll(new Fit(first.Width, first.Height, first.Height));
        }
        var later = window.Draw(run);
        Assert.Equal((later.Width, later.Height), (first.Width, first.Height));
    }

    /// <summary>From the loading picture to a moment after it has gone.</summary>
    static List<float[]> Watch(GameWindow window, Run run)
    {
        var frames = new List<float[]>();
        for (int after = 0; after < 30;)
        {
            var picture = window.Draw(run);
            bool isLoading = SceneObject.FindFirst<GameLoader>() != null;
            if (isLoading || frames.Count > 0) frames.Add(Fields(picture));
            if (!isLoading && frames.Count > 0) after++;
        }
        return frames;
    }

    /// <summary>The mean colour of each.</summary>
    static float[] Fields(Bitmap picture)
    {
        const float fraction = 1f / (Field * Field);
        var means = new float[Columns * Rows * 3];
        for (int y = 0; y < Rows * Field; y++)
            for (int x = 0; x < Columns * Field; x++)
                for (int channel = 0; channel < 3; channel++)
                    means[(y / Field * Columns + x / Field) * 3 + channel] += fraction * picture.Pixels[(y * picture.Width + x) * 4 + channel];
        return means;
    }

    /// <summary>How much a frame has of the one picture, the rest being the other.</summary>
    static float ShareOf(float[] picture, float[] other, float[] frame)
    {
        double along = 0, length = 0;
        for (int i = 0; i < frame.Length; i++)
        {
            along += (frame[i] - other[i]) * (picture[i] - other[i]);
            length += (picture[i] - other[i]) * (picture[i] - other[i]);
        }
        return (float)Math.Clamp(along / length, 0, 1);
    }

    static float[] Mix(float[] first, float[] last, float fraction) => [.. first.Zip(last, (a, b) => float.Lerp(a, b, fraction))];

    /// <summary>How many fields have clearly another colour.</summary>
    static int Differences(float[] a, float[] b)
    {
        const float clearly = 24;
        int count = 0;
        for (int i = 0; i < a.Length; i += 3)
            if (Math.Abs(a[i] - b[i]) + Math.Abs(a[i + 1] - b[i + 1]) + Math.Abs(a[i + 2] - b[i + 2]) > clearly) count++;
        return count;
    }
}
