namespace Tests;

/// <summary>Tests the frames that the game draws while it starts. As in the real program, other threads read the files.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class FirstFramesTests : IDisposable
{
    const int Starts = 4, Columns = 18, Rows = 32, Field = 20;

    /// <summary>
    /// The number of square areas in a frame that may have unexpected colours, because the loading bar grows or the diamond counter slides
    /// in.
    /// </summary>
    const int MovingFields = 40;

    readonly string _folder = Directory.CreateTempSubdirectory("unitor-starts").FullName;

    public FirstFramesTests() => OnScreen.Require();

    public void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void The_loading_screen_fades_into_the_complete_island_without_unfinished_frames()
    {
        for (int start = 0; start < Starts; start++)
        {
            string folder = Path.Combine(_folder, $"{start / 2}"); // two starts share a folder, so the second one continues the game of the first
            string services = Directory.CreateDirectory(Path.Combine(folder, "services")).FullName;
            // Disables the tutorials, because the first one shows a robot in the frames that this test compares.
            File.WriteAllText(Path.Combine(services, "remote-config.json"), """{"disable_tutorials": true}""");
            using var run = new Run(new() { DataFolder = folder, Content = [GameStart.Assembly] });
            GameStart.Begin();
            using var window = new GameWindow(Columns * Field, Rows * Field);
            var frames = RecordFrames(window, run);
            Assert.True(CountDifferences(frames[0], frames[^1]) > Columns * Rows / 2);
            var fractions = frames.ConvertAll(frame => GetFraction(frames[^1], frames[0], frame));
            for (int i = 0; i < frames.Count; i++)
                Assert.InRange(CountDifferences(frames[i], Mix(frames[0], frames[^1], fractions[i])), 0, MovingFields);
            // The fade takes 18 frames, but the first ones hardly differ from the loading screen.
            Assert.InRange(fractions.Count(fraction => fraction is > 0.03f and < 0.97f), 12, 18);
        }
    }

    /// <summary>A window without a given size adapts to the monitor, and only learns a moment later how large it has become.</summary>
    [Fact]
    public void The_first_frame_that_the_game_draws_already_has_the_final_size_of_the_application_window()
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

    /// <summary>Returns the colours of all frames, from the loading screen until 30 frames after it has disappeared.</summary>
    static List<float[]> RecordFrames(GameWindow window, Run run)
    {
        var frames = new List<float[]>();
        for (int after = 0; after < 30;)
        {
            var picture = window.Draw(run);
            bool isLoading = SceneObject.FindFirst<GameLoader>() != null;
            if (isLoading || frames.Count > 0) frames.Add(GetFieldColors(picture));
            if (!isLoading && frames.Count > 0) after++;
        }
        return frames;
    }

    /// <summary>Divides a picture into squares, and returns the mean red, green and blue of each square.</summary>
    static float[] GetFieldColors(Bitmap picture)
    {
        const float fraction = 1f / (Field * Field);
        var means = new float[Columns * Rows * 3];
        for (int y = 0; y < Rows * Field; y++)
            for (int x = 0; x < Columns * Field; x++)
                for (int channel = 0; channel < 3; channel++)
                    means[(y / Field * Columns + x / Field) * 3 + channel] += fraction * picture.Pixels[(y * picture.Width + x) * 4 + channel];
        return means;
    }

    /// <summary>
    /// Returns the fraction of <paramref name="picture"/>, from 0 to 1, in a frame that mixes this picture with another one.
    /// </summary>
    static float GetFraction(float[] picture, float[] other, float[] frame)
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

    /// <summary>Compares two pictures that are divided into a grid of squares. Returns how many squares differ clearly in colour.</summary>
    static int CountDifferences(float[] a, float[] b)
    {
        const float clearly = 24;
        int count = 0;
        for (int i = 0; i < a.Length; i += 3)
            if (Math.Abs(a[i] - b[i]) + Math.Abs(a[i + 1] - b[i + 1]) + Math.Abs(a[i + 2] - b[i + 2]) > clearly) count++;
        return count;
    }
}
