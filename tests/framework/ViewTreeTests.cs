/*
 * Checks when views are shown and hidden, and how parent views link, show and notify their
 * children. Leaf and Branch write their hook calls to the shared log, and the tests compare its
 * text after each step, so the order of calls is checked too. Their WhenShown callbacks change the
 * view tree while it is being shown, which is where children could easily be skipped or shown
 * twice. Events travel the other way, from a view up through its parents.
 */
namespace Tests;

public class ViewTreeTests : GameTest
{
    /// <summary>
    /// A view without children that logs its name with + when shown and - when hidden.
    /// </summary>
    sealed class Leaf(List<string> log, string name = "view") : AViewBehaviour
    {
        public Action? WhenShown;

        protected override void OnShow()
        {
            log.Add(name + "+");
            // Runs after the entry is logged, so entries caused by the callback come after this
            // view's own.
            WhenShown?.Invoke();
        }

        protected override void OnHide() => log.Add(name + "-");
    }

    sealed class Branch(List<string> log) : ParentViewBehaviour
    {
        /// <summary>
        /// Decides whether an event ends at this parent or goes on to the next one above.
        /// </summary>
        public bool Stops;
        public Action? WhenShown;

        protected override void OnShow()
        {
            log.Add("parent+");
            WhenShown?.Invoke();
        }

        protected override void OnHide() => log.Add("parent-");

        protected override void HandleGameEvent(string eventID, out bool stopPropagation, object? param)
        {
            log.Add(eventID);
            stopPropagation = Stops;
        }
    }

    /// <summary>
    /// Each letter in <paramref name="changes"/> changes one thing: the parent shows (p) or hides (h) the view, the view's object is
    /// activated (o) or deactivated (x), and <c>ForceHide</c> is turned on (f) or off (u). In <paramref name="hooks"/>, view+ stands for a
    /// call of <c>OnShow</c>, and view- for a call of <c>OnHide</c>.
    /// </summary>
    [Theory]
    [InlineData("p", "view+")]
    [InlineData("pp", "view+")]
    [InlineData("h", "view-")]
    [InlineData("xpo", "view- view+")]
    [InlineData("xp", "view-")]
    [InlineData("pxo", "view+ view- view+")]
    [InlineData("pfu", "view+ view- view+")]
    [InlineData("pfhu", "view+ view-")]
    [InlineData("fpxu", "view-")]
    [InlineData("fpxuo", "view- view+")]
    public void A_view_is_visible_only_while_its_parent_shows_it_and_its_object_is_active_and_ForceHide_is_off(string changes, string hooks)
    {
        var view = new Leaf(Log);
        var sceneObject = Scenes.Active.Add(new SceneObject("view") { view });
        // A new view counts as neither shown nor hidden, so a first h or x still calls OnHide.
        // After that a hook runs only when the combined visibility changes: in "pfhu", h finds the
        // view hidden already, and u cannot show it because the parent no longer does.
        foreach (char change in changes)
        {
            if (change == 'p') view.OnShowView();
            else if (change == 'h') view.OnHideView();
            else if (change is 'o' or 'x') sceneObject.Active = change == 'o';
            else view.ForceHide = change == 'f';
        }
        Assert.Equal(hooks, TakeLog());
        view.IsViewVisible = false;
    }

    [Fact]
    public void A_parent_view_shows_its_children_before_itself_and_unlinks_destroyed_ones()
    {
        var (parent, first, second) = (new Branch(Log), new Leaf(Log, "first"), new Leaf(Log, "second"));
        var sceneObject = Scenes.Active.Add(new SceneObject("parent") { parent, new SceneObject("a") { first }, new SceneObject("b") { second } });
        // Being in the scene is not enough: nothing is shown until the parent view is.
        Assert.Equal("", TakeLog());
        first.WhenShown = () => sceneObject.Add(new SceneObject("late") { new Leaf(Log, "late") });
        parent.OnShowView();
        // A child added during the pass is still shown in that pass, and before the parent.
        Assert.Equal("first+ second+ late+ parent+", TakeLog());

        second.Destroy();
        // The destruction takes effect with the frame, and the view is hidden and unlinked then.
        Frame();
        Assert.Equal("second-", TakeLog());
        Assert.False(parent.IsViewBehaviorLinked(second));
        Assert.DoesNotContain(second, parent.ChildEventBehaviors);
        parent.OnHideView();
        Assert.Equal("first- late- parent-", TakeLog());

        // The first child now removes itself from the list while the parent goes through it. The
        // child after it, late, must not be skipped.
        first.WhenShown = first.UnlinkFromParentBehaviour;
        parent.OnShowView();
        Assert.Equal("first+ late+ parent+", TakeLog());
    }

    [Fact]
    public void A_view_that_a_parent_view_creates_in_its_own_OnShow_is_shown_at_once()
    {
        var parent = new Branch(Log);
        var sceneObject = Scenes.Active.Add(new SceneObject("parent") { parent, new SceneObject("view") { new Leaf(Log) } });
        parent.WhenShown = () => sceneObject.Add(new SceneObject("late") { new Leaf(Log, "late") });
        parent.OnShowView();
        // The children have already been shown when the parent's own OnShow runs, so the new view
        // cannot rely on that pass and is shown when it is added.
        Assert.Equal("view+ parent+ late+", TakeLog());
    }

    [Theory]
    [InlineData(false, "view+ view- parent-")]
    [InlineData(true, "view+ view- parent- view+ parent+")]
    public void A_parent_view_that_is_hidden_while_being_shown_stays_hidden_unless_shown_again(bool isShownAgain, string hooks)
    {
        var (parent, view) = (new Branch(Log), new Leaf(Log));
        Scenes.Active.Add(new SceneObject("parent") { parent, new SceneObject("view") { view } });
        view.WhenShown = () =>
        {
            // Cleared first, because turning ForceHide off shows this view again and would
            // otherwise run the callback once more.
            view.WhenShown = null;
            // Hides the parent in the middle of its showing. The interrupted call must not log
            // "parent+" afterwards, or a second time if the parent has been shown again.
            parent.ForceHide = true;
            if (isShownAgain) parent.ForceHide = false;
        };
        parent.OnShowView();
        Assert.Equal(hooks, TakeLog());
        parent.IsViewVisible = view.IsViewVisible = false;
    }

    [Fact]
    public void A_parent_view_that_shows_its_children_over_several_frames_shows_each_child_only_once()
    {
        // The views are on objects outside the parent's own, so they are linked by hand. This
        // parent logs nothing itself.
        var parent = new BaseParentViewBehaviour();
        var views = "abcdef".Select(name => new Leaf(Log, name.ToString())).ToArray();
        Scenes.Active.Add(new SceneObject("parent") { parent });
        foreach (var view in views[..5]) Scenes.Active.Add(new SceneObject("view") { view });
        foreach (var view in views[..5]) parent.LinkViewBehavior(view);
        // Allows two views in a frame, and no further ones once 0.01 seconds have been used in it.
        var token = new DelayToken(2, maxFrameTime: 0.01f);
        // Time that passes before the first slice does not count against it: two views are still
        // shown.
        Time.Move(1);
        Assert.Equal("a+ b+", Slice());
        // Removes a view that was shown and one that still waits, which shifts the positions of
        // the rest. The parent must neither skip d nor show b again.
        parent.UnlinkViewBehavior(views[0]);
        parent.UnlinkViewBehavior(views[2]);
        Scenes.Active.Add(new SceneObject("view") { views[5] });
        parent.LinkViewBehavior(views[5]);
        // Still the same frame, whose allowance of two views is used up.
        Assert.Equal("", Slice());

        // Showing d takes 0.02 seconds, more than a frame may use, so e has to wait although only
        // one view has been shown.
        views[3].WhenShown = () => Time.Move(0.02);
        Frame();
        Assert.Equal("d+", Slice());
        views[3].Object.DestroyNow();
        Assert.Equal("d-", TakeLog());
        Frame();
        // The view f was linked during the process and is shown before completion is reported.
        Assert.Equal("e+ f+", Slice(ends: true));
        Assert.Equal((false, true), (views[0].IsLinked, views[5].IsLinked));

        // Runs one step of showing, checks whether it reports completion, and returns what was
        // logged since the log was last taken.
        string Slice(bool ends = false)
        {
            parent.OnShowView(null, token, out bool completed);
            Assert.Equal(ends, completed);
            return TakeLog();
        }
    }

    [Fact]
    public void A_view_moved_to_another_parent_object_is_linked_to_the_new_parent_view_only_with_RelinkOnParentChange()
    {
        var (from, to) = (new Branch(Log), new Branch(Log));
        var (stays, follows) = (new Leaf(Log), new Leaf(Log) { RelinkOnParentChange = true });
        Scenes.Active.Add(new SceneObject("from") { from, new SceneObject("a") { stays }, new SceneObject("b") { follows } });
        var sceneObject = Scenes.Active.Add(new SceneObject("to") { to });
        stays.Object.SetParent(sceneObject);
        follows.Object.SetParent(sceneObject);
        // Without RelinkOnParentChange, a view stays linked to its old parent view even though its
        // object has moved.
        Assert.True(from.IsViewBehaviorLinked(stays) && !from.IsViewBehaviorLinked(follows) && to.IsViewBehaviorLinked(follows));
    }

    [Fact]
    public void An_event_is_passed_up_the_view_hierarchy_until_a_parent_stops_it()
    {
        var (root, middle, view) = (new Branch(Log), new Branch(Log), new Leaf(Log));
        Scenes.Active.Add(new SceneObject("root") { root, new SceneObject("middle") { middle, new SceneObject("view") { view } } });
        view.SendGameEvent("heard");
        // Both parents log the event, while the sending leaf logs none.
        Assert.Equal("heard heard", TakeLog());
        middle.Stops = true;
        view.SendGameEvent("stopped");
        // The sender is left out, so middle neither logs this event nor stops it, although Stops
        // is on. It reaches root directly.
        middle.SendGameEvent("above", skipSelfHandle: true);
        Assert.Equal("stopped above", TakeLog());
    }
}
