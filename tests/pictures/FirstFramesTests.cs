using Content;
using Engine;
using Framework.Core.Boot;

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
    public void The_island_follows_the_loading_picture_with_nothing_half_built_in_between()
    {
        for (int start = 0; start < Starts; start++)
        {
            string folder = Path.Combine(_folder, $"{start / 2}"); // each player comes twice
            using var run = new Run(new() { DataFolder = folder, Content = [GameStart.Assembly] });
            GameStart.Begin();
            using var window = new GameWindow(Columns * Field, Rows * Field);
            var frames = Watch(window, run);
            Assert.True(Differences(frames[0], frames[^1]) > Columns * Rows / 2);
            Assert.All(frames, frame => Assert.InRange(Math.Min(Differences(frame, frames[0]), Differences(frame, frames[^1])), 0, MovingFields));
        }
    }

    /// <summary>From the loading picture to a moment after it has gone.</summary>
    static List<float[]> Watch(GameWindow window, Run run)
    {
        var frames = new List<float[]>();
        for (int after = 0; after < 30;)
        {
            var picture = window.Draw(run);
            bool isLoading = SceneObject.First<GameLoader>() != null;
            if (isLoading || frames.Count > 0) frames.Add(Fields(picture));
            if (!isLoading && frames.Count > 0) after++;
        }
        return frames;
    }

    /// <summary>The mean colour of each.</summary>
    static float[] Fields(Picture picture)
    {
        const float share = 1f / (Field * Field);
        var means = new float[Columns * Rows * 3];
        for (int y = 0; y < Rows * Field; y++)
            for (int x = 0; x < Columns * Field; x++)
                for (int channel = 0; channel < 3; channel++)
                    means[(y / Field * Columns + x / Field) * 3 + channel] += share * picture.Pixels[(y * picture.Width + x) * 4 + channel];
        return means;
    }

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
