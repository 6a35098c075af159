/*
 * Runs GameLoader on small scenes to check its progress reports, its failures and its handling of
 * remote values after failed starts. Scene builds a scene whose Slow component takes a chosen
 * number of frames to load. Load puts a loader into the active scene, steps 60 frames and returns
 * the progress values it reported, while failed scenes go to Log.
 */
using System.Collections;

namespace Tests;

public class LoaderTests : GameTest
{
    /// <summary>
    /// The frame count also selects special cases: 0 throws at the first step, and int.MaxValue
    /// never finishes within a test.
    /// </summary>
    sealed class Slow(int frames) : Component, IHasLoadingRoutine
    {
        float _progress;

        public IEnumerator LoadingRoutine()
        {
            for (int i = 1; i <= frames; i++)
            {
                yield return null;
                _progress = (float)i / frames;
            }
            if (frames == 0) throw new IOException("no saves");
        }

        public float GetLoadingProgress() => _progress;
    }

    /// <summary>
    /// A count of 1 marks a plain scene, whose loading routine is not run at all.
    /// </summary>
    static SceneSetup Scene(string name, int frames) =>
        new(new SceneTemplate(name, () => [new SceneObject(name) { new Slow(frames) }])) { RunLoadingRoutines = frames != 1 };

    List<float> Load(params SceneSetup[] scenes) =>
        Load(new GameLoader { SceneLoadListObject = new SceneLoadList { ScenesToLoad = scenes } });

    List<float> Load(GameLoader loader)
    {
        var seen = new List<float>();
        // The listeners are attached before the loader joins the scene, so that no early report is
        // lost.
        loader.SignalOnProgressChanged.AddListener(seen.Add);
        loader.SignalOnFailed.AddListener(scene => Log.Add("failed " + scene));
        Scenes.Active.Add(new SceneObject("loader") { loader });
        for (int i = 0; i < 60; i++)
        {
            // Frame only advances game time; the sleep gives other threads real time to work.
            Thread.Sleep(1);
            Frame();
        }
        return seen;
    }

    [Fact]
    public void The_loading_progress_rises_with_each_loaded_scene_and_also_step_by_step_during_the_loading_routine_of_a_scene()
    {
        // The slow scene reports 1/2 and then 1, which moves the total from 0.5 over 0.583 to
        // 0.667. Distinct drops repeated reports.
        Assert.Equal([0.333f, 0.5f, 0.583f, 0.667f, 1], Load(Scene("plain", 1), Scene("slow", 2)).Select(p => MathF.Round(p, 3)).Distinct());
    }

    [Fact]
    public void A_minimised_game_finishes_loading_before_it_pauses()
    {
        // Its routine would throw if it ran, so this also shows that a disabled scene is skipped.
        var unused = Scene("unused", 0) with { Disabled = true };
        Scenes.Active.Add(new SceneObject("loader") { new GameLoader { LegacySceneLoadList = [unused, Scene("slow", 2)] } });
        Frame();
        for (int i = 0; i < 60 && !Run.IsPaused; i++)
        {
            Thread.Sleep(1);
            Run.Step(0.1f, minimised: true);
        }
        // The line about loading must come directly before the last one, which reports the pause.
        Assert.Matches(@"loaded in[^\n]*\n[^\n]*paused$", string.Join('\n', GameLog.LastLines));
    }

    [Fact]
    public void The_game_does_not_start_if_its_saves_cannot_be_loaded()
    {
        Assert.DoesNotContain(1, Load(Scene("Data", 0)));
        Assert.Equal("failed Data", TakeLog());
        ExpectFault("no saves");
    }

    /// <summary>After failed starts, the loader skips the remote values, which may be the cause.</summary>
    /// <param name="starts">The starts in their order: "vain" for a failed one, "good" for a successful one, and "|" where a new day
    /// begins.</param>
    /// <param name="values">Whether the game ran "with" or "without" remote values at each start.</param>
    [Theory]
    [InlineData("vain vain vain good good", "with with without without with")]
    [InlineData("vain vain good good | vain good good | good good", "with with without without with without without with with")]
    public void After_two_failed_starts_in_a_row_the_game_starts_without_remote_values(string starts, string values)
    {
        // In the first row, two failures make the third start skip the values; it fails as well,
        // the next start still skips them, and the one after has them back. In the second row,
        // skipping outlasts a good start until the day changes, and on the new day a single
        // failure is enough to skip again.
        foreach (string start in starts.Split(' '))
        {
            if (start == "|")
            {
                Time.Move(86400);
                continue;
            }
            Load(new GameLoader { LegacySceneLoadList = [Scene("slow", start == "vain" ? int.MaxValue : 2)] });
            Frame(2, seconds: 10);
            Log.Add(RemoteConfigFetcher.IsSkipped ? "without" : "with");
            Restart(killed: true);
        }
        Assert.Equal(values, TakeLog());
    }

    /// <summary>
    /// Fails either while initialising or, after a normal initialisation, while opening the first
    /// screen.
    /// </summary>
    sealed class Broken(bool opensScreen) : GameLoader
    {
        protected override IEnumerator InitializeGame() => opensScreen ? base.InitializeGame() : Fail();
        protected override IEnumerator OpenFirstScreen() => Fail();

        static IEnumerator Fail()
        {
            // Delays the exception to a later step of the routine, so it is not thrown right at
            // the start.
            yield return null;
            throw new InvalidOperationException("no game");
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_game_loader_reports_a_failure_while_initialising_the_game_or_opening_the_first_screen(bool opensScreen)
    {
        // With no scenes to load, the failure can only come from the loader's own steps.
        Load(new Broken(opensScreen) { SceneLoadListObject = new SceneLoadList { ScenesToLoad = [] } });
        Assert.Equal("failed Kept", TakeLog());
        ExpectFault("no game");
    }
}
