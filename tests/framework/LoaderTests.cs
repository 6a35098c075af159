using System.Collections;
using Engine;
using Framework.Core.Boot;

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

    List<float> Load(params SceneSetup[] scenes)
    {
        var loader = new GameLoader { SceneLoadListObject = new SceneLoadList { ScenesToLoad = scenes } };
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
    public void Without_its_saves_the_game_does_not_go_on()
    {
        Assert.DoesNotContain(1, Load(Scene("Data", 0)));
        Assert.Equal("failed Data", Take());
        ExpectFault("no saves");
    }
}
