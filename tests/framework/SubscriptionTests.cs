namespace Tests;

public class SubscriptionTests : GameTest
{
    sealed record Rang : IEvent;

    /// <summary>A view that subscribes to different signals when it is created, enabled and shown.</summary>
    sealed class Listener(List<string> log) : AViewBehaviour
    {
        public readonly Signal WhileCreated = new(), WhileEnabled = new(), WhileShown = new(), Later = new();

        public bool Fails { get; set; }

        /// <summary>Whether <see cref="OnShow"/> hides the view again before it subscribes to <see cref="WhileShown"/>.</summary>
        public bool HidesAtOnce { get; set; }

        public void SubscribeLater() => Subscribe(Later, () => log.Add("later"));

        protected override void OnCreated()
        {
            base.OnCreated();
            OnShowView();
            Subscribe(WhileCreated, () => log.Add("created"));
            Subscribe(Event.Of<Rang>(), _ => log.Add("rang"));
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            Subscribe(WhileEnabled, () => log.Add("enabled"));
        }

        protected override void OnShow()
        {
            if (HidesAtOnce) ForceHide = true;
            Subscribe(WhileShown, () => log.Add("shown"));
        }

        protected override void OnHide() => Fail();

        protected override void OnDisabled()
        {
            base.OnDisabled();
            Fail();
        }

        protected override void OnDestroyed()
        {
            base.OnDestroyed();
            Fail();
        }

        void Fail()
        {
            if (Fails) throw new InvalidOperationException("It does not want to end.");
        }
    }

    [Fact]
    public void A_view_that_hides_itself_in_OnShow_does_not_keep_the_subscriptions_made_there()
    {
        var listener = new Listener(Log) { HidesAtOnce = true };
        Scenes.Active.Add(new SceneObject("listener") { listener });
        listener.WhileShown.Dispatch();
        Assert.Equal("", TakeLog());
    }

    readonly EventAggregator _bus = new();

    public SubscriptionTests() => AGame.RegisterService(_bus);

    /// <param name="changes">The steps, one letter for each: h hides the view, d disables it, o enables it, x destroys it, l lets it
    /// subscribe to <see cref="Listener.Later"/>, and r ends the subscriptions with <see cref="Engine.Until.Released"/>.</param>
    /// <param name="received">The signals and events that the view still receives after all changes.</param>
    [Theory]
    [InlineData("", "created rang enabled shown")]
    [InlineData("l", "created rang enabled shown later")]
    [InlineData("lh", "created rang enabled later")]
    [InlineData("hl", "created rang enabled later")]
    [InlineData("hld", "created rang later")]
    [InlineData("lr", "created rang enabled shown")]
    [InlineData("d", "created rang shown")]
    [InlineData("hdo", "created rang enabled")]
    [InlineData("x", "")]
    public void Subscriptions_from_OnShow_and_OnEnabled_end_when_the_view_is_hidden_or_disabled_and_later_ones_when_it_is_released_or_destroyed(string changes, string received)
    {
        foreach (bool fails in (bool[])[false, true])
        {
            var listener = new Listener(Log) { Fails = fails };
            var sceneObject = Scenes.Active.Add(new SceneObject("listener") { listener });
            foreach (char change in changes)
            {
                if (change == 'h') Try(() => listener.OnHideView());
                else if (change is 'o' or 'd') listener.Enabled = change == 'o';
                else if (change == 'l') listener.SubscribeLater();
                else if (change == 'r') listener.EndSubscriptions(Engine.Until.Released);
                else sceneObject.DestroyNow();
            }
            listener.WhileCreated.Dispatch();
            _bus.Trigger(new Rang());
            listener.WhileEnabled.Dispatch();
            listener.WhileShown.Dispatch();
            listener.Later.Dispatch();
            Assert.Equal(received, TakeLog());
            sceneObject.DestroyNow();
            Assert.Equal(0, _bus.GetNumberOfHandlers());
        }
        Run.Faults.Clear();

        static void Try(Action action)
        {
            try
            {
                action();
            }
            catch (InvalidOperationException)
            {
                // the listener throws on purpose
            }
        }
    }
}
