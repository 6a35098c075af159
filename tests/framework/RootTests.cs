/*
 * Checks the game root, which registers and updates services, runs callbacks at the end of a frame
 * and goes together with singletons and promises. Make adds an Ads component to the scene, which
 * registers itself as IAds, while other tests register one by hand. A test then advances frames
 * and compares the update counters, or the order of the words in the log. The DuringUpdate hook
 * lets a test change the registrations while the root is going through them.
 */
namespace Tests;

public class RootTests : GameTest
{
    interface IAds;

    sealed class Ads : AServiceManager<IAds>, IAds, IUpdateHandler
    {
        public Action? DuringUpdate;
        public int Frames;

        /// <summary>
        /// Counts before it calls the hook, so an update that throws is counted too.
        /// </summary>
        void IUpdateHandler.Update()
        {
            Frames++;
            DuringUpdate?.Invoke();
        }
    }

    Ads Make()
    {
        var ads = new Ads();
        Scenes.Active.Add(new SceneObject("ads") { ads });
        return ads;
    }

    [Fact]
    public void WhenService_calls_back_as_soon_as_the_service_exists_and_services_are_found_only_by_their_registered_type()
    {
        var early = AGame.WhenService<IAds>();
        Assert.Same(early, AGame.WhenService<IAds>());
        early.Then(_ => Log.Add("early"));
        var ads = Make();
        Assert.Equal("early", TakeLog());
        Assert.Same(ads, AGame.Service<IAds>());
        // The service was registered as IAds, and its class is not a key of its own.
        Assert.Null(AGame.Service<Ads>());
        AGame.WhenService<IAds>().Then(_ => Log.Add("late"));
        Assert.Equal("late", TakeLog());
    }

    [Fact]
    public void A_replaced_service_is_still_updated_until_it_is_destroyed()
    {
        var (first, second) = (Make(), Make());
        Frame();
        // Returns false because the second service has taken the place of the first, which must
        // stay registered.
        Assert.False(AGame.UnregisterService<IAds>(first));
        first.Object.Destroy();
        Frame(2);
        // The first service was updated once before Destroy and not again in the two later frames.
        Assert.Equal((1, 3), (first.Frames, second.Frames));
        Assert.Same(second, AGame.Service<IAds>());
    }

    [Fact]
    public void A_service_that_fails_or_unregisters_during_its_update_does_not_stop_other_services()
    {
        var (first, second) = (Make(), new Ads { RegInGlobalManager = false });
        // The type argument is inferred as Ads, so this service has another key than the two
        // registered as IAds and does not replace them.
        AGame.RegisterService(second);
        var third = Make();
        first.DuringUpdate = () => throw new InvalidOperationException("broken");
        second.DuringUpdate = () => AGame.UnregisterService(second);
        third.DuringUpdate = () =>
        {
            AGame.UnregisterService<IAds>(third);
            AGame.RegisterService<IAds>(third); // a service that registers itself again during its update is still updated only once per frame
        };
        Frame();
        Assert.Equal((1, 1, 1), (first.Frames, second.Frames, third.Frames));
        Frame();
        // The second service stays at 1 because it has unregistered. The first fails in both
        // frames and is still updated.
        Assert.Equal((2, 1, 2), (first.Frames, second.Frames, third.Frames));
        ExpectFault("broken");
    }

    [Fact]
    public void A_service_that_unregisters_in_Update_and_is_registered_again_by_another_service_gets_a_second_Update_in_the_same_frame()
    {
        var (first, second) = (Make(), new Ads { RegInGlobalManager = false });
        AGame.RegisterService(second);
        first.DuringUpdate = () => AGame.UnregisterService<IAds>(first);
        // By now the first service has been updated and has left the list. Registering puts it in
        // again behind the service being updated, so the same frame reaches it a second time.
        second.DuringUpdate = () => AGame.RegisterService<IAds>(first);
        Frame();
        Assert.Equal((2, 1), (first.Frames, second.Frames));
    }

    [Fact]
    public void Signals_and_callbacks_requested_twice_for_the_end_of_a_frame_run_once()
    {
        var signal = new Signal();
        signal.AddListener(() => Log.Add("signal"));
        void Callback() => Log.Add("callback");
        signal.DispatchOnEOF();
        signal.DispatchOnEOF();
        AGame.AddEOFCallback(Callback);
        AGame.AddEOFCallback(Callback);
        // With a linked object the same callback counts as another request, which explains the
        // second "callback" in the log.
        AGame.AddEOFCallback(Callback, linkedObject: this);
        AGame.AddEOFCallback(() => signal.DispatchOnEOF());
        Frame();
        Assert.Equal("signal callback callback", TakeLog());
        Frame(2);
        // The last callback requested the signal while the frame was ending, so it runs in the
        // next frame. It does not return in the frame after that, because a request is used up
        // when it runs.
        Assert.Equal("signal", TakeLog());
    }

    [Fact]
    public void An_end_of_frame_callback_that_removes_itself_while_it_runs_does_not_stop_the_other_callbacks()
    {
        Signal first = new(), second = new();
        // Each removal here concerns an entry that is running or has already run, so it must
        // return false. If it returned true, Say would log "too late" instead of the word.
        first.AddListener(() => Say("first", AGame.RemoveEOFSignal(first)));
        second.AddListener(() => Say("second", AGame.RemoveEOFSignal(first)));
        first.DispatchOnEOF();
        second.DispatchOnEOF();
        AGame.AddEOFCallback(Third);
        AGame.AddEOFCallback(() => Say("fourth", AGame.RemoveEOFCallback(Third)));
        AGame.AddEOFCallback(() => Log.Add("fifth"));
        Frame(2);
        Assert.Equal("first second third fourth fifth", TakeLog());

        void Third() => Say("third", AGame.RemoveEOFCallback(Third));

        void Say(string word, bool isRemoved) => Log.Add(isRemoved ? "too late" : word);
    }

    [Fact]
    public void After_the_game_root_is_destroyed_no_service_can_be_registered_or_found()
    {
        Make();
        // From here on the calls must neither throw nor have an effect: registering null is
        // ignored, the promise stays unfulfilled and Make adds a component that is not registered.
        AGame.Instance!.Object.DestroyNow();
        Assert.Null(AGame.Instance);
        Assert.Null(AGame.Service<IAds>());
        AGame.RegisterService<IAds>(null!);
        AGame.WhenService<IAds>().Then(_ => Log.Add("never"));
        Make();
        Assert.Equal("", TakeLog());
    }

    sealed class Hints : Singleton<Hints>;

    [Fact]
    public void A_new_singleton_replaces_the_old_one_and_a_destroyed_singleton_is_recreated_only_after_DestroyTemporarily()
    {
        // Reading Instance does not create anything, whereas GetInstance does.
        Assert.Null(Hints.Instance);
        var made = Singleton.GetInstance<Hints>()!;
        Assert.Equal("(singleton) Hints", made.Object.Name);
        var placed = new Hints();
        Scenes.Active.Add(new SceneObject("from a scene") { placed });
        Frame();
        Assert.Same(placed, Singleton.GetInstance<Hints>());

        placed.DestroyTemporarily();
        Frame();
        var last = Singleton.GetInstance<Hints>()!;
        Assert.NotSame(placed, last);
        last.Object.Destroy();
        Frame();
        // An ordinary Destroy is final for this run, so GetInstance gives null instead of making a
        // new object.
        Assert.Null(Singleton.GetInstance<Hints>());
    }

    [Fact]
    public void An_inactive_singleton_is_found_and_stays_the_instance_when_it_is_activated()
    {
        var asleep = new Hints();
        Scenes.Active.Add(new SceneObject("screen") { new SceneObject("hints", active: false) { asleep } });
        Assert.Same(asleep, Singleton.GetInstance<Hints>());
        // The singleton has left "screen" and has no parent any more, so it does not depend on
        // that object.
        Assert.Null(asleep.Object.Parent);
        asleep.Object.Active = true;
        Frame();
        Assert.Same(asleep, Hints.Instance);
    }

    [Fact]
    public void Callbacks_of_a_promise_run_by_priority_and_then_in_the_order_in_which_they_were_added()
    {
        var ready = new CallbackPromise();
        void Say(string word, int priority) => ready.OnFulfilled(() => Log.Add(word), priority);
        Say("last", 500);
        Say("first", -1000);
        Say("second", 0);
        Say("third", 0);
        // Adds a callback while the callbacks are running. Its priority of -1000 puts it before
        // "last" with 500, but behind "second" and "third", which have already run.
        ready.OnFulfilled(() => Say("joined", -1000), 0);
        ready.DispatchCallbacks();
        // The promise is fulfilled by now, so this callback runs at once whatever its priority.
        Say("after", 0);
        Assert.Equal("first second third joined last after", TakeLog());
    }
}
