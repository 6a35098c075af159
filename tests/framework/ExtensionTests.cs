/*
 * Tests helpers that search, arrange, delay, animate and emit on scene objects, and a few that
 * work on plain text and exceptions. The scene tests build a small tree, put it into the active
 * scene through AddToScene, and let time pass with Frame. A frame lasts 0.1 seconds unless a test
 * passes another length, so a tween of one second is halfway after five frames. Callbacks write to
 * Log, and TakeLog returns and clears what they wrote.
 */
using System.Numerics;

namespace Tests;

public class ExtensionTests : GameTest
{
    static SceneObject AddToScene(SceneObject root) => Scenes.Active.Add(root);

    /// <summary>
    /// A path must begin at a root object, so "Panel/Button" finds nothing. A leading slash is
    /// optional, backslashes work as separators, and each part has to match: one missing or surplus
    /// part gives null rather than the nearest object. Panel is inactive, which must not hide it or
    /// its children.
    /// </summary>
    [Theory]
    [InlineData("/Root/Panel/Button", "Button")]
    [InlineData("Root\\Panel", "Panel")]
    [InlineData("Root/Panel/Missing", null)]
    [InlineData("Root/Panel/Button/Extra", null)]
    [InlineData("Panel/Button", null)]
    [InlineData("", null)]
    public void Inactive_objects_can_be_found_by_their_path(string path, string? expected)
    {
        AddToScene(new("Root") { new SceneObject("Panel", active: false) { new SceneObject("Other"), new SceneObject("Button") } });
        Assert.Equal(expected, SceneObjectExtensions.FindIncludingInactiveInAnyOpenedScene(path)?.Name);
    }

    [Fact]
    public void Extension_methods_search_and_sort_an_object_tree_and_set_its_layer()
    {
        var root = AddToScene(new("Root")
        {
            new SceneObject("c") { new Image(), new SceneObject("below") { new Image() } },
            new SceneObject("a", active: false) { new SceneObject("deep") { new Image() } },
            new SceneObject("b"),
        });
        // The search goes no deeper once an object has the component: "c" counts, its child
        // "below" does not. It does pass through the inactive "a", which has no Image itself, and
        // finds "deep".
        Assert.Equal("c deep", string.Join(" ", root.GetTopComponentsInChildren<Image>().Select(image => image.Object.Name)));
        root.SortChildren((x, y) => string.CompareOrdinal(x.Name, y.Name));
        Assert.Equal("a b c", string.Join(" ", Enumerable.Range(0, 3).Select(i => root.Child(i).Name)));
        root.SetLayer(3, includeChildren: true);
        // The callback also runs on the root itself. The inactive "a" is skipped together with its
        // child "deep", although "deep" is not switched off itself.
        root.RunOnChildrenRecursive(sceneObject => Log.Add($"{sceneObject.Name}{sceneObject.Layer}"), includeInactive: false);
        Assert.Equal("Root3 b3 c3 below3", TakeLog());

        // After sorting, child 2 is "c", which already has an Image. Asking for a Graphic returns
        // that same Image, so a component of a derived class counts as present and no second one
        // is added.
        var image = root.Child(2).GetOrAddComponent<Image, Graphic>();
        Assert.Same(image, root.Child(2).GetOrAddComponent(typeof(Graphic)));
        root.GetOrAddComponent<CanvasGroup>(out bool isNew);
        root.GetOrAddComponent<CanvasGroup>(out bool isNewer);
        Assert.Equal((true, false), (isNew, isNewer));
    }

    [Fact]
    public void Objects_are_found_by_their_tags_and_names()
    {
        var deep = new SceneObject("deep") { new Image() };
        var root = AddToScene(new("Root")
        {
            new SceneObject("c") { Tag = "car" },
            new SceneObject("off", active: false) { new Image() },
            new SceneObject("a") { deep },
        });
        (root.Tag, deep.Tag) = ("car", "car");
        // The search covers nested objects as well as roots; here the root comes after its
        // descendants.
        Assert.Equal("c deep Root", string.Join(" ", SceneObjectExtensions.FindSceneObjectsOfTag("car").Select(sceneObject => sceneObject.Name)));
        // The root has the tag "car" too, but the result is its child "c". An empty tag and an
        // unused one both give null.
        Assert.Equal(("c", null, null), (root.FindChildByTag("car")?.Name, root.FindChildByTag("")?.Name, root.FindChildByTag("bus")?.Name));
        // "deep" has no children, yet the second count is 2: the search covers the whole tree that
        // the object belongs to, including the Image of "off" in another branch.
        Assert.Equal((1, 2), (deep.GetComponentsInHierarchy<Image>().Count, deep.GetComponentsInHierarchy<Image>(includeInactive: true).Count));
        Assert.Same(deep.Get<Image>(), root.GetComponentInChildrenByName<Image>("deep"));
        // "off" does have an Image, but the search by name passes over inactive objects.
        Assert.Null(root.GetComponentInChildrenByName<Image>("off"));
    }

    [Fact]
    public void AlignHelper_arranges_child_objects_in_rows_and_centres_the_first_row()
    {
        // Two items per row, 10 apart, make a first row 10 wide, which centring starts at x = -5.
        // Later rows start at the same x, so the single fifth item stands at -5 and is not centred
        // on its own.
        var (still, align) = (new SceneObject("still"), new AlignHelper { ItemsWidth = 2, SpaceWidth = 10, SpaceHeight = -10, CenterX = true });
        var root = AddToScene(new("Root") { still });
        for (int i = 0; i < 5; i++) root.Add(new SceneObject("child"));
        // Set before the component joins the tree, because joining already arranges the children:
        // the first positions are checked without a call to RefreshPosition.
        align.IgnoreListTransforms = [still];
        root.Add(align);
        Assert.Equal("-5,0 5,0 -5,-10 5,-10 -5,-20", Positions());
        (align.StartX, align.StartY) = (5, 3);
        // The start values are added to the centred layout: x = -5 + 5 = 0 for the first column
        // and y = 3, -7, -17 for the rows.
        align.RefreshPosition();
        Assert.Equal("0,3 10,3 0,-7 10,-7 0,-17", Positions());

        // Skips "still", the first child, which the helper ignores.
        string Positions() => string.Join(' ', root.GetChildren().Skip(1).Select(child => $"{child.LocalPosition.X},{child.LocalPosition.Y}"));
    }

    /// <summary>
    /// Only the first run of digits counts, and both methods stop at a decimal point, so "2.5"
    /// gives 2. 3000000000 does not fit into an int, for which ExtractNumber returns 0, while the
    /// float version still returns 3e9. A text without digits gives 0.
    /// </summary>
    [Theory]
    [InlineData("level 12 of 30", 12, 12)]
    [InlineData("no digits", 0, 0)]
    [InlineData("2.5", 2, 2)]
    [InlineData("3000000000", 0, 3e9f)]
    public void The_first_number_in_a_text_is_extracted(string text, int whole, float number) =>
        Assert.Equal((whole, number), (text.ExtractNumber(), text.ExtractDecimalNumber()));

    [Fact]
    public void Delayed_actions_run_on_time_unless_their_object_is_deactivated()
    {
        var owner = new Image();
        AddToScene(new("Owner") { owner });
        bool isDue = false;
        // A delay of 0 frames runs the action inside the call, before any frame passes.
        owner.InvokeInFrames(() => Log.Add("now"), 0);
        Assert.Equal("now", TakeLog());
        // Due in the third frame, but the object is deactivated after the second, so "third" must
        // never be logged.
        owner.InvokeInFrames(() => Log.Add("third"), 3);
        owner.InvokeNextFrame(() => Log.Add("next"));
        owner.InvokeOnEndOfFrame(() => Log.Add("end"));
        owner.InvokeWhen(() => isDue, () => Log.Add("due"));
        Frame();
        Assert.Equal("next end", TakeLog());
        isDue = true;
        Frame();
        Assert.Equal("due", TakeLog());
        owner.Object.Active = false;
        Frame(3);
        Assert.Equal("", TakeLog());
        // A missing action is reported at once by the call itself, not later when it would be due.
        Assert.Throws<ArgumentNullException>(() => owner.InvokeNextFrame(null!));
    }

    [Fact]
    public void Objects_reach_a_moving_target_both_on_a_straight_line_and_on_a_parabola()
    {
        var (straight, bowed, goal) = (AddToScene(new("straight")), AddToScene(new("bowed")), AddToScene(new("goal")));
        straight.Position = bowed.Position = goal.Position - new Vector3(100, 0, 0);
        var start = straight.Position;
        straight.TweenMove(goal, new Vector3(0, 10, 0), 1).WithEase(Eases.Linear);
        bowed.TweenMoveParabola(goal, Vector3.Zero, Vector3.UnitZ, 20, 1).WithEase(Eases.Linear);
        Frame(5);
        // After five of ten frames the object is halfway along x and at the peak of its bow. The
        // bow of 20 points towards negative y, at right angles to both the direction of travel and
        // the given z axis.
        Assert.Equal(start.X + 50, bowed.Position.X, 0.01);
        Assert.Equal(start.Y - 20, bowed.Position.Y, 0.01);
        // The goal moves in mid-flight. Both tweens must end at its new position, the straight one
        // with its offset of 10 added.
        goal.Position += new Vector3(70, 30, 0);
        Frame(6);
        Assert.Equal(goal.Position + new Vector3(0, 10, 0), straight.Position);
        Assert.Equal(goal.Position, bowed.Position);
    }

    [Fact]
    public void Swinging_animations_of_one_object_add_up_and_end_at_its_original_position()
    {
        var (both, first, second) = (AddToScene(new("both")), AddToScene(new("first")), AddToScene(new("second")));
        foreach (var sceneObject in (SceneObject[])[both, first]) sceneObject.TweenBlendablePunchLocalPosition(new(30, 0, 0), 1);
        foreach (var sceneObject in (SceneObject[])[both, second]) sceneObject.TweenBlendablePunchLocalPosition(new(0, 50, 0), 0.7f, vibrato: 3);
        var rest = new SceneObject("rest").LocalPosition;
        Frame(3, 0.05f);
        Assert.NotEqual(rest, first.LocalPosition);
        // Both offsets include the resting position, so it is subtracted once: first + second -
        // rest is where the object with both animations must be.
        Assert.Equal(0, Vector3.Distance(first.LocalPosition + second.LocalPosition - rest, both.LocalPosition), 0.001);
        Frame(12);
        Assert.Equal(0, Vector3.Distance(rest, both.LocalPosition), 0.001);
    }

    [Fact]
    public void A_canvas_group_ignores_clicks_as_soon_as_it_starts_to_fade_out()
    {
        var group = new CanvasGroup();
        AddToScene(new("group") { group });
        group.TweenVisible(visible: false, 1).After(0.15f);
        // At 0.1 seconds the delay of 0.15 is still running, so the group stays interactable. Two
        // frames later the fade has begun.
        Frame();
        Assert.True(group.Interactable);
        Frame(2);
        Assert.False(group.Interactable);
        // Also has to end the fade that is still running; otherwise alpha would keep falling
        // during the next five frames.
        group.SetVisible(true);
        Frame(5);
        Assert.Equal((1, true, true), (group.Alpha, group.Interactable, group.BlocksPointer));
        group.SetVisible(visible: false, 1);
        // Clicks are switched off within the call, while the group is still fully opaque.
        Assert.Equal((1, false, false), (group.Alpha, group.Interactable, group.BlocksPointer));
        Frame(11);
        Assert.Equal(0, group.Alpha);
    }

    /// <summary>
    /// The first particle appears as soon as the routine starts, even for a count of 0. Over one
    /// second, the start and ten frames give eleven samples for counts from 1 to 10, so one count
    /// has to repeat: 6. With 0 seconds, the other nine arrive together.
    /// </summary>
    [Theory]
    [InlineData(10, 1, "1 2 3 4 5 6 6 7 8 9 10")]
    [InlineData(10, 0, "1 10")]
    [InlineData(0, 1, "1")]
    public void Particles_are_emitted_evenly_over_the_given_time(int count, float seconds, string expected)
    {
        // With a long life and a rate of 0, no particle expires or is emitted on its own, so the
        // count reflects the routine alone.
        var particles = new Particles { Life = (100, 100), Rate = 0 };
        AddToScene(new("particles") { particles });
        particles.StartRoutine(particles.EmitParticlesOverTime(count, seconds));
        var seen = new List<int> { particles.Count };
        for (int i = 0; i < 10; i++)
        {
            Frame();
            // The evenly timed case records every frame, so that repeats show up; the others
            // record only changes.
            if (seconds == 1 && count > 0 || particles.Count != seen[^1]) seen.Add(particles.Count);
        }
        Assert.Equal(expected, string.Join(" ", seen));
    }

    /// <summary>
    /// Each capital letter starts a new word, so an abbreviation is split too: "HPBar" becomes "H P
    /// Bar".
    /// </summary>
    [Theory]
    [InlineData("maxLevelCount", "Max Level Count")]
    [InlineData("hp_bar", "Hp Bar")]
    [InlineData("HPBar", "H P Bar")]
    public void An_identifier_is_converted_to_separate_capitalised_words(string identifier, string expected) =>
        Assert.Equal(expected, identifier.ToReadableName());

    [Fact]
    public void An_exception_and_its_inner_exceptions_are_listed_from_outer_to_inner()
    {
        var error = new InvalidOperationException("outer", new IOException("middle", new IOException("inner")));
        Assert.Equal("outer middle inner", string.Join(" ", error.InnerExceptionsAndSelf().Select(one => one.Message)));
    }
}
