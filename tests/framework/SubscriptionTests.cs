namespace Tests;

public class SubscriptionTests : GameTest
{
    sealed record Rang : IEvent;

    /// <summary>Listens in every hook that begins something, each time to another signal.</summary>
    sealed class Listener(List<string> log) : AViewBehaviour
    {
        public readonly Signal WhileCreated = new(), WhileEnabled = new(), WhileShown = new(), Later = new();

        public bool Fails { get; set; }

        /// <summary>In its own hook, before it listens.</summary>
        public bool HidesAtOnce { get; set; }

        public void HearLater() => Subscribe(Later, () => log.Add("later"));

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
    public void A_view_that_hides_itself_when_it_is_shown_does_not_go_on_listening()
    {
        var listener = new Listener(Log) { HidesAtOnce = true };
        Scenes.Active.Add(new SceneObject("listener") { listener });
        listener.WhileShown.Dispatch();
        Assert.Equal("", TakeLog());
    }

    readonly EventAggregator _bus = new();

    public SubscriptionTests() => AGame.RegisterService(_bus);

    /// <summary>h hides, o and d switch the component on and off, l listens later, x destroys.</summary>
    [Theory]
    [InlineData("", "created rang enabled shown")]
    [InlineData("l", "created rang enabled shown later")]
    [InlineData("lh", "created rang enabled")]
    [InlineData("hl", "created rang enabled later")]
    [InlineData("hld", "created rang")]
    [InlineData("d", "created rang shown")]
    [InlineData("hdo", "created rang enabled")]
    [InlineData("x", "")]
    public void What_is_heard_ends_with_what_had_begun(string changes, string heard)
    {
        foreach (bool fails in (bool[])[false, true])
        {
            var listener = new Listener(Log) { Fails = fails };
            var sceneObject = Scenes.Active.Add(new SceneObject("listener") { listener });
            foreach (char change in changes)
            {
                if (change == 'h') Try(() => listener.OnHideView());
                else if (change is 'o' or 'd') listener.Enabled = change == 'o';
                else if (change == 'l') listener.HearLater();
                else sceneObject.DestroyNow();
            }
            listener.WhileCreated.Dispatch();
            _bus.Trigger(new Rang());
            listener.WhileEnabled.Dispatch();
            listener.WhileShown.Dispatch();
            listener.Later.Dispatch();
            Assert.Equal(heard, TakeLog());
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
                // as wanted
            }
        }
    }
}
