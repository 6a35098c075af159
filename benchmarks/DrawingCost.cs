/*
 * Times about the same number of small rectangles in two ways: as sliced images that go through
 * the canvas and the renderer, and as single DrawTexturePro calls. Show creates the window first,
 * because loading textures needs its graphics context, and builds the scene and the textures once
 * for all rounds. The two ways then take turns, and the lowest median of 15 rounds counts for
 * each.
 */
using Raylib_cs;
using Image = Engine.Image;

namespace Benchmarks;

/// <summary>Compares how fast about 5,000 rectangles are drawn by sliced images and by single calls of the graphics library.</summary>
static class DrawingCost
{
    public const string Name = "drawing";

    const int Quads = 5000, QuadsPerPanel = 9, QuadsPerTexture = 60, Frames = 200, Turns = 15;

    /// <returns>False if the computer has no screen.</returns>
    public static bool ShowInChildProcess() => ChildProcess.Run(Name, ChildProcess.NoDrawing);

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        using var run = new Run();
        var screen = new SceneObject("screen", Rect.Fill()) { new Canvas() };
        string[] panels = ["panels/card", "panels/row", "buttons/button-yes", "bars/bar-track"];
        // 5000 / 9 gives 555 panels, which are 4,995 quads at nine per panel.
        for (int i = 0; i < Quads / QuadsPerPanel; i++)
        {
            // The sprite changes after seven panels: 0 to 6 use the first, 7 to 13 the second, and
            // 28 starts over.
            var image = new Image { Sprite = Sprite.Of(panels[i / 7 % panels.Length]), Kind = ImageKind.Sliced };
            screen.Add(new SceneObject("panel", Rect.Centre(90, 110, i % 40 * 10, i / 40 * 10)) { image });
        }
        Scenes.Active.Add(screen);
        run.Step();

        var renderer = new Renderer();
        var fit = new Fit(720, 1280);
        var white = Raylib.GenImageColor(64, 64, Raylib_cs.Color.White);
        Texture2D[] textures = [.. Enumerable.Range(0, 8).Select(_ => Raylib.LoadTextureFromImage(white))];

        // Only the fastest measurement of each kind is reported, because other programs can slow down the others.
        double library = double.PositiveInfinity, own = double.PositiveInfinity;
        for (int turn = 0; turn < Turns; turn++)
        {
            library = Math.Min(library, Cost.OfFrames(Frames, quantile: 0.5, () => DrawOneByOne(textures)).Milliseconds);
            own = Math.Min(own, Cost.OfFrames(Frames, quantile: 0.5, Draw).Milliseconds);
        }
        Report.Title("Drawing, as a share of the library's own calls");
        Report.Line("5,000 quads one by one", library, library);
        Report.Line("5,000 quads in sliced images", own, library, limit: 0.35);

        void Draw()
        {
            // Recording is part of the measured work, so the result covers preparing the frame as
            // well as drawing it.
            Canvas.Record();
            renderer.Draw(Canvas.Frame, fit);
        }
    }

    static void DrawOneByOne(Texture2D[] textures)
    {
        for (int i = 0; i < Quads; i++)
        {
            // Quads 0 to 59 share a texture, 60 to 119 use the next one, and 480 returns to the
            // first.
            var texture = textures[i / QuadsPerTexture % textures.Length];
            Raylib.DrawTexturePro(texture, new(0, 0, 64, 64), new(i % 700, i % 1260, 10, 10), default, 0, Raylib_cs.Color.White);
        }
        // Without this, quads still waiting in the batch would not be sent within the measured
        // time.
        Rlgl.DrawRenderBatchActive();
    }
}
