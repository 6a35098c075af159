/*
 * Checks how scenes are loaded, opened, kept and unloaded. Load only starts the work and returns a
 * SceneLoad, and the scene opens or fails in a later frame, so the tests run Frame before they
 * look at the result. The objects carry a HookLogger, whose entries in the shared log show which
 * of them came to life or were destroyed. TakeLog is also called just to drop entries from the
 * setup.
 */
using System.Collections;

namespace Tests;

public class SceneTests : GameTest
{
    sealed class HookLogger(List<string> log) : Component
    {
        protected internal override void OnCreated() => log.Add(Name + ".created");
        protected internal override void OnEnabled() => log.Add(Name + ".enabled");
        protected internal override void OnDestroyed() => log.Add(Name + ".destroyed");

        /// <summary>
        /// Resumes after a failed load as well, so a waiting routine does not hang. A scene of null
        /// tells the two outcomes apart.
        /// </summary>
        public IEnumerator WaitFor(SceneLoad load)
        {
            yield return load;
            log.Add($"{load.Name} has {(load.Scene == null ? "failed" : "opened")}");
        }
    }

    public SceneTests() : base(new RunOptions { IsInteractive = true }) { }

    SceneObject CreateLogged(string name) => new(name) { new HookLogger(Log) };

    /// <summary>
    /// The function makes new objects for each load, so two copies of the scene share none.
    /// </summary>
    SceneTemplate Town => new("Town", () => [CreateLogged("a"), CreateLogged("b")]);

    [Fact]
    public void A_scene_reports_its_loading_progress_and_opens_once_all_resources_are_loaded()
    {
        // Lets the test decide when each resource is finished.
        var (big, small) = (new TaskCompletionSource(), new TaskCompletionSource());
        var town = new SceneTemplate("Town", () => [CreateLogged("a"), CreateLogged("b")])
        {
            Resources = () =>
            [
                new("big", 300, () => big.Task),
                new("there already", 500, () => Task.CompletedTask),
                new("small", 100, () => small.Task),
            ],
        };
        var load = Scenes.Load(town);
        Frame();
        Assert.Equal((0, "big, small"), (load.Progress, load.WaitsFor));

        big.SetResult();
        Frame();
        // The resource that was there already does not count, in spite of its size of 500: 300 /
        // (300 + 100) = 0.75.
        Assert.Equal((0.75f, "small", false), (load.Progress, load.WaitsFor, load.IsDone));

        small.SetResult();
        Frame();
        // All objects are created before the first one is enabled, so a hook for enabling can rely
        // on the others.
        Assert.Equal("a.created b.created a.enabled b.enabled", TakeLog());
        Assert.Equal((1, null), (load.Progress, Run.MissingFile));
    }

    [Fact]
    public async Task Files_of_a_scene_are_read_with_the_chosen_thread_priority_and_other_files_with_the_normal_one()
    {
        Task<ThreadPriority>? reading = null;
        Scenes.LoadPriority = ThreadPriority.BelowNormal;
        Scenes.Load(new SceneTemplate("Town", () => []) { Resources = () => [new("big", 1, () => reading = Read())] });
        // No frame runs before this line, so Load itself must have started the reading. The second
        // Read is called outside a load and gets the normal priority.
        Assert.Equal((ThreadPriority.BelowNormal, ThreadPriority.Normal), (await reading!, await Read()));

        static Task<ThreadPriority> Read() => Resource.Read(static () => Thread.CurrentThread.Priority);
    }

    /// <summary>The scene must stay closed, since parts of it would be invisible.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_scene_with_unreadable_resources_does_not_open_and_the_first_of_these_resources_is_reported(bool waits)
    {
        var load = Scenes.Load(new SceneTemplate("Town", () => [CreateLogged("a")])
        {
            WaitsForResources = waits,
            Resources = () => [new("sound", 1, () => Task.CompletedTask), Resource.Unreadable("letters.ttf"), Resource.Unreadable("pages.json")],
        });
        Frame();
        Assert.True(load is { IsDone: true, Scene: null });
        // Two files are unreadable, but just the first in the order of the list is named.
        Assert.Equal("letters.ttf", Run.MissingFile);
        ExpectFault("letters.ttf is missing or damaged.");
    }

    [Fact]
    public void A_scene_that_fails_to_load_leaves_no_objects_behind_and_the_next_scene_can_be_opened()
    {
        // Fails after one object has been made, so there is something that the loader has to clear
        // away.
        IEnumerable<SceneObject> Half()
        {
            yield return CreateLogged("half");
            throw new InvalidOperationException("no second half");
        }

        var waiting = new HookLogger(Log);
        Scenes.Active.Add(new SceneObject("waiting") { waiting });
        // Drops the entries of the waiting object, so that the check below would reveal any hook
        // called on "half".
        TakeLog();
        int opened = Scenes.Opened.Count;
        var load = Scenes.Load(new SceneTemplate("Half", Half));
        waiting.StartRoutine(waiting.WaitFor(load));
        Frame(2);
        Assert.True(load is { IsDone: true, Scene: null });
        Assert.Equal((opened, "Half has failed"), (Scenes.Opened.Count, TakeLog()));
        ExpectFault("no second half");

        load = Scenes.Load(Town);
        Frame();
        Assert.Equal(2, load.Scene!.Roots.Count);
    }

    [Fact]
    public void Two_copies_of_a_scene_are_unloaded_separately_and_objects_kept_across_scenes_survive()
    {
        var (first, second) = (Scenes.Load(Town), Scenes.Load(Town));
        // Both loads are still pending here, so the second cannot simply take over the scene of
        // the first.
        Assert.False(first.IsDone);
        Frame();
        Assert.NotSame(first.Scene, second.Scene);
        TakeLog();

        // The scene to be unloaded is made the active one, to check below that another open scene
        // takes its place.
        Scenes.Active = first.Scene!;
        Scenes.KeepAcrossScenes(first.Scene!.Roots[0]);
        Scenes.Unload(first.Scene);
        Frame();
        // Object "a" was moved out of the scene before the unloading, so only "b" goes with it.
        Assert.Equal("b.destroyed", TakeLog());
        Assert.Equal((false, true), (first.Scene.IsOpen, Scenes.Active.IsOpen));

        Scenes.Load(new SceneTemplate("Empty", () => []), replaces: true);
        Frame();
        // These are the objects of the second copy. The "a" kept from the first copy lives on in
        // the scene "Kept", which is not replaced.
        Assert.Equal("a.destroyed b.destroyed", TakeLog());
        Assert.Equal(["Kept", "Empty"], Scenes.Opened.Select(scene => scene.Name));
        Assert.Equal("Empty", Scenes.Active.Name);
    }
}
