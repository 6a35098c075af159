/*
 * Checks when coroutines start, resume and end. Steps is the common routine: it logs its id with a
 * number after each wait, so the log shows which routines ran in which frame and in what order.
 * The routines belong to a probe on an object in the active scene, and the tests disable,
 * deactivate or destroy that host. Faults inside a routine are not thrown to the test but
 * collected, and are checked with ExpectFault.
 */
using System.Collections;

namespace Tests;

public class RoutineTests : GameTest
{
    /// <summary>
    /// Has a list of its own, so that its hook calls do not mix with the steps in Log.
    /// </summary>
    readonly Probe _host;

    public RoutineTests() => _host = Scenes.Active.Add(new SceneObject("host") { new Probe("host", []) }).Get<Probe>()!;

    /// <summary>
    /// Logs "a0" at the start and "a1" after the first wait. A single null wait has to be passed as
    /// [null], since a bare null would become the array itself.
    /// </summary>
    IEnumerator Steps(string id, params object?[] waits)
    {
        Log.Add(id + 0);
        for (int i = 0; i < waits.Length; i++)
        {
            yield return waits[i];
            Log.Add(id + (i + 1));
        }
    }

    sealed class Frames(int count) : Wait
    {
        /// <summary>
        /// Counts down with each query, so Frames(1) answers true once and then false.
        /// </summary>
        public override bool KeepWaiting => count-- > 0;
    }

    [Fact]
    public void Coroutines_run_at_once_to_their_first_wait_and_are_resumed_in_the_order_in_which_they_were_started()
    {
        _host.StartRoutine(Steps("a", null, new Frames(1), Steps("n"), null));
        var b = _host.StartRoutine(Steps("b", null, null));
        _host.StartRoutine(Steps("c", b));
        Assert.Equal("a0 b0 c0", TakeLog());
        Frame();
        Assert.Equal("a1 b1", TakeLog());
        Frame();
        // The nested routine has no waits, so n0 and a3 follow a2 at once. b ends in this frame,
        // and c, which waits for it and comes later in the order, goes on in the same frame.
        Assert.Equal("a2 n0 a3 b2 c1", TakeLog());
        Frame();
        Assert.Equal("a4", TakeLog());
    }

    [Fact]
    public void A_coroutine_that_is_started_during_a_frame_is_resumed_in_the_next_frame()
    {
        Run.Post(() => _host.StartRoutine(Steps("a", [null]))); // starts the routine during the frame, as a click does
        Frame();
        Assert.Equal("a0", TakeLog());
        Frame();
        Assert.Equal("a1", TakeLog());
    }

    [Fact]
    public void A_coroutine_that_waits_for_the_end_of_the_frame_is_resumed_once_per_frame()
    {
        _host.StartRoutine(Steps("e", Wait.EndOfFrame, Wait.EndOfFrame));
        Frame();
        // The second wait begins at the end of this frame and therefore lasts until the end of the
        // next one.
        Assert.Equal("e0 e1", TakeLog());
        Frame();
        Assert.Equal("e2", TakeLog());
    }

    [Fact]
    public void At_time_scale_0_coroutines_that_wait_for_game_time_stay_paused_but_those_that_wait_for_real_time_are_resumed()
    {
        _host.StartRoutine(Steps("s", Wait.Seconds(0.2)));
        _host.StartRoutine(Steps("r", Wait.RealSeconds(0.2)));
        // Set after both routines have started, so a wait already under way must also follow the
        // change of scale.
        Run.Clock.Scale = 0;
        Frame(3);
        Assert.Equal("s0 r0 r1", TakeLog());
        Run.Clock.Scale = 1;
        Frame();
        // The time at scale 0 has not counted, so one frame is not yet enough for the 0.2 seconds.
        Assert.Equal("", TakeLog());
        Frame(2);
        Assert.Equal("s1", TakeLog());
    }

    [Fact]
    public void Coroutines_end_when_their_object_is_deactivated_but_not_when_their_component_is_disabled()
    {
        _host.StartRoutine(Steps("a", null, null, null));
        _host.Enabled = false;
        Frame();
        _host.Object.Active = false;
        _host.Object.Active = true;
        Frame(2);
        // a1 comes from the frame with the disabled component. Activating the object again does
        // not bring the routine back.
        Assert.Equal("a0 a1", TakeLog());

        _host.StartRoutine(Steps("b", [null]));
        _host.Object.Destroy();
        Frame();
        Assert.Equal("b0", TakeLog());
    }

    [Fact]
    public void Starting_a_coroutine_on_an_inactive_object_is_an_error_and_does_not_run_the_coroutine()
    {
        _host.Object.Active = false;
        // The caller gets a finished routine instead of an exception, and the error is reported as
        // a fault.
        Assert.True(_host.StartRoutine(Steps("a")).IsDone);
        Assert.Equal("", TakeLog());
        ExpectFault("host [Probe] routine: InvalidOperationException: An inactive object");
    }

    [Fact]
    public void An_exception_in_a_coroutine_does_not_end_other_coroutines()
    {
        _host.StartRoutine(Bad());
        _host.StartRoutine(Steps("b", null, null));
        Frame(2);
        // The faulty routine comes first in the order, so b1 shows that the rest of the frame
        // still runs.
        Assert.Equal("b0 b1 b2", TakeLog());
        ExpectFault("bad");

        static IEnumerator Bad()
        {
            yield return null;
            throw new InvalidOperationException("bad");
        }
    }

    [Fact]
    public void The_finally_block_of_a_stopped_coroutine_can_throw_an_exception_or_start_another_coroutine()
    {
        // Needed as a second host, because no routine can be started on the object that is being
        // destroyed.
        var other = Scenes.Active.Add(new SceneObject("other") { new Probe("other", []) }).Get<Probe>()!;
        _host.StartRoutine(Ending(() => throw new InvalidOperationException("bad")));
        _host.StartRoutine(Ending(() => other.StartRoutine(Steps("a", [null]))));
        _host.StartRoutine(Ending(() => Log.Add("b")));
        _host.Object.Destroy();
        Frame();
        Assert.Equal("a0 b", TakeLog());
        ExpectFault("bad");

        static IEnumerator Ending(Action cleanUp)
        {
            try
            {
                // Never fulfilled, so the finally block can be reached only by stopping the
                // routine.
                yield return Wait.Until(static () => false);
            }
            finally
            {
                cleanUp();
            }
        }
    }
}
