using System.Collections;

namespace Tests;

public class LoaderTests : GameTest
{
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

    static SceneSetup Scene(string name, int frames) =>
        new(new SceneTemplate(name, () => [new SceneObject(name) { new Slow(frames) }])) { RunLoadingRoutines = frames != 1 };

    List<float> Load(params SceneSetup[] scenes) =>
        Load(new GameLoader { SceneLoadListObject = new SceneLoadList { ScenesToLoad = scenes } });

    List<float> Load(GameLoader loader)
    {
        var seen = new List<float>();
        loader.SignalOnProgressChanged.AddListener(seen.Add);
        loader.SignalOnFailed.AddListener(scene => Log.Add("failed " + scene));
        Scenes.Active.Add(new SceneObject("loader") { loader });
        for (int i = 0; i < 60; i++)
        {
            Thread.Sleep(1);
            Frame();
        }
        return seen;
    }

    [Fact]
    public void The_bar_rises_by_the_weights_of_the_scenes_and_by_what_they_load()
    {
        Assert.Equal([0.333f, 0.5f, 0.583f, 0.667f, 1], Load(Scene("plain", 1), Scene("slow", 2)).Select(p => MathF.Round(p, 3)).Distinct());
    }

    [Fact]
    public void A_minimised_game_goes_on_loading_and_pauses_then()
    {
        var unused = Scene("unused", 0) with { Disabled = true };
        Scenes.Active.Add(new SceneObject("loader") { new GameLoader { LegacySceneLoadList = [unused, Scene("slow", 2)] } });
        Frame();
        for (int i = 0; i < 60 && !Run.IsPaused; i++)
        {
            Thread.Sleep(1);
            Run.Step(0.1f, minimised: true);
        }
        Assert.Matches(@"loaded in[^\n]*\n[^\n]*paused$", string.Join('\n', GameLog.LastLines));
    }

    [Fact]
    public void Without_its_saves_the_game_does_not_go_on()
    {
        Assert.DoesNotContain(1, Load(Scene("Data", 0)));
        Assert.Equal("failed Data", TakeLog());
        ExpectFault("no saves");
    }

    /// <summary>Something in the remote values or in the saves may stand in the way.</summary>
    /// <param name="starts">Which of them are in vain, and where another day begins.</param>
    /// <param name="values">Which of them do with remote values, and which without.</param>
    [Theory]
    [InlineData("vain vain vain good good", "with with without without with")]
    [InlineData("vain vain good good | vain good good | good good", "with with without without with without without with with")]
    public void After_starts_in_vain_the_next_leaves_more_out(string starts, string values)
    {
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

    sealed class Broken(bool opensScreen) : GameLoader
    {
        protected override IEnumerator InitializeGame() => opensScreen ? base.InitializeGame() : Fail();
        protected override IEnumerator OpenFirstScreen() => Fail();

        static IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("no game");
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_game_that_fails_to_start_says_so(bool opensScreen)
    {
        Load(new Broken(opensScreen) { SceneLoadListObject = new SceneLoadList { ScenesToLoad = [] } });
        Assert.Equal("failed Kept", TakeLog());
        ExpectFault("no game");
    }
}
