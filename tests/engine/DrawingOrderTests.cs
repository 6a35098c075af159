/*
 * Checks in which order canvases and their images are drawn and hit by the pointer, and how
 * clipping, groups, cameras and captures affect this. The tests build trees with Square, Letter
 * and Nest. Drawn then runs a frame and reads the letters back from the vertices in Canvas.Frame,
 * while Hit asks DrawingOrder for the graphics at a point. Tests that use both call Drawn first,
 * so that a frame has run since the last change.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>The colour of each image in these tests stands for a letter, so that strings can show the drawing order.</summary>
public class DrawingOrderTests : GameTest
{
    const float Side = 100;

    static SceneObject Square(params ReadOnlySpan<Component> components)
    {
        var sceneObject = new SceneObject("place", Rect.Centre(Side, Side));
        foreach (var component in components) sceneObject.Add(component);
        return sceneObject;
    }

    static SceneObject Letter(char letter, params ReadOnlySpan<Component> components)
    {
        var sceneObject = Square(components);
        // The character code becomes the lowest byte of the colour, which is blue: 'a' is 97.
        // Drawn and Hit read that channel back.
        sceneObject.Add(new Image { Color = Color.FromRgb(letter) });
        return sceneObject;
    }

    /// <summary>
    /// Returns the parent, so that calls can be nested to write down a whole tree. Siblings on one
    /// canvas are drawn in the order given here.
    /// </summary>
    static SceneObject Nest(SceneObject parent, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children) parent.Add(child);
        return parent;
    }

    /// <summary>Runs a frame and returns the drawn images from back to front, each as the letter that its colour stands for.</summary>
    string Drawn()
    {
        Frame();
        string drawn = "";
        // Each image has four corners of the same colour, so every fourth vertex stands for one
        // image.
        for (int i = 0; i < Canvas.Frame.Vertices.Length; i += 4) drawn += (char)Canvas.Frame.Vertices[i].Color.B;
        return drawn;
    }

    /// <summary>
    /// Returns the images at this position from front to back, each as the letter that is encoded in its colour. The position is relative
    /// to the middle of the screen.
    /// </summary>
    static string Hit(float x = 0, float y = 0)
    {
        var found = new List<Graphic>();
        // FindAt counts from the corner of the screen: on a screen of 720 x 1280, the position (0,
        // 0) becomes (360, 640).
        DrawingOrder.OfScreen.FindAt(new Vector2(x, y) + Screen.Size / 2, found);
        return string.Concat(found.Select(graphic => (char)((Rgba)graphic.Color).B));
    }

    [Fact]
    public void Canvases_are_drawn_by_layer_then_order_then_tree_position_and_clicked_in_reverse_order()
    {
        Scenes.Active.Add(Nest(Letter('e', new Canvas { SortingLayer = 1 }),
            Nest(Letter('f', new Canvas()), Letter('g')),
            Letter('i', new Canvas { SortingOrder = 3 }), // without a SortingLayer of its own, this canvas is in layer 1 like its parent canvas
            Letter('h')));
        // These canvases have no layer of their own above them, so they come before layer 1: a
        // with order -1, b with 0, then c and its child d with 2. In layer 1, i comes last because
        // of its order 3, although h follows it in the tree.
        Scenes.Active.Add(Nest(Letter('c', new Canvas { SortingOrder = 2 }), Letter('d'), Letter('a', new Canvas { SortingOrder = -1 })));
        Scenes.Active.Add(Letter('b', new Canvas()));
        Scenes.Active.Add(Letter('?')); // not drawn, since it is not inside a canvas

        Assert.Equal("abcdefghi", Drawn());
        Assert.Equal("ihgfedcba", Hit());
        Assert.Equal("ecb", Hit(x: 51)); // the images e, c and b are on outermost canvases, which fill the screen; the other images end at x = 50
        // The screen is 720 wide, so it ends 360 from the middle.
        Assert.Equal("", Hit(x: 361));
    }

    [Fact]
    public void The_drawing_order_is_updated_when_an_object_is_moved_in_the_tree_or_a_canvas_gets_another_sorting_order()
    {
        SceneObject a = Letter('a'), b = Letter('b'), c = Letter('c');
        var root = Nest(Square(new Canvas().Assign(out var canvas)), a, b, c);
        Scenes.Active.Add(root);
        var other = Square(new Canvas { SortingOrder = 1 });
        Scenes.Active.Add(other);

        var seen = new List<string> { Drawn() };
        // Applies one change and records the order after it. The changes add up, so each expected
        // string depends on all steps before it.
        void See(Action change)
        {
            change();
            seen.Add(Drawn());
        }
        // An index beyond the last child moves the object to the end: "abc" becomes "bca".
        See(() => a.Index = 9);
        See(() => b.SetParent(other));
        See(() => canvas.SortingOrder = 2);
        See(() => c.Active = false);
        See(() => Nest(b, Letter('d')));
        See(a.Destroy);
        See(() => other.Add(new CanvasGroup { Alpha = 0 }));
        See(() => c.Active = true);
        See(() => canvas.Enabled = false);
        Assert.Equal(["abc", "bca", "cab", "bca", "ba", "bda", "bd", "", "c", ""], seen);
    }

    [Fact]
    public void A_canvas_group_sets_the_opacity_and_clickability_of_its_children_and_a_clip_area_crops_its_children()
    {
        // The two groups differ: a is invisible but still hit, whereas b is drawn but lets the
        // pointer through, even with another group nested in between.
        CanvasGroup unseen = new() { Alpha = 0 }, open = new() { BlocksPointer = false };
        var clipped = Square(new ClipArea());
        // Turned by 90 degrees, the area of 20 x 60 covers x from -30 to 30 and y from -10 to 10.
        clipped.LocalAngles = new(0, 0, 90);
        clipped.SizeDelta = new(20, 60);
        var inner = Square(new ClipArea(), new CanvasGroup { Alpha = 0.5f });
        inner.AnchoredPosition = new(0, 45, 0); // moves to the left, since its parent is rotated
        Scenes.Active.Add(Nest(Square(new Canvas(), new CanvasGroup { Alpha = 0.5f }),
            Nest(Square(unseen), Letter('a')),
            Nest(Square(open), Nest(Square(new CanvasGroup()), Letter('b'))),
            Nest(clipped, Nest(inner, Letter('c'))),
            Nest(Square(new ClipArea { Enabled = false }, new CanvasGroup { Enabled = false, Alpha = 0 }), Letter('d'))));

        Assert.Equal("bcd", Drawn());
        // The opacities of nested groups multiply: b has 0.5, which is 128, and c has 0.5 * 0.5,
        // which is 64. The disabled group does not affect d.
        Assert.Equal([128, 64, 128], new[] { 0, 4, 8 }.Select(i => (int)Canvas.Frame.Vertices[i].Color.A));
        // The clip of c is where both areas overlap. The inner one is 100 wide around x = -45, so
        // it ends at 5, while the outer one begins at -30. That is why c is hit at -20 but not at
        // -40.
        var clip = Canvas.Frame.Commands[1].Clip;
        Assert.Equal((-30, -10, 5, 10), (MathF.Round(clip.Left), MathF.Round(clip.Bottom), MathF.Round(clip.Right), MathF.Round(clip.Top)));
        Assert.Equal("dca", Hit(x: -20));
        Assert.Equal("da", Hit(x: -40));
    }

    [Fact]
    public void An_object_that_is_scaled_to_zero_width_is_not_drawn_and_catches_no_clicks()
    {
        var flat = Nest(Square(), Nest(Square(new ClipArea()), Letter('a')), Letter('b'));
        flat.LocalScale = new(0, 1, 1);
        var canvas = Nest(Square(new Canvas()), flat, Letter('c'));
        Scenes.Active.Add(canvas);
        Assert.Equal("c", Drawn());
        Assert.Equal("c", Hit());
        // Depth does not matter for flat images, so a zero here hides nothing.
        flat.LocalScale = new(1, 1, 0);
        Assert.Equal("abc", Drawn());

        canvas.LocalScale = Vector3.Zero;
        Assert.Equal("", Drawn());
        // The size of an outermost canvas is the screen's divided by its scale, which must not
        // yield infinity or NaN for a scale of zero.
        Assert.True(float.IsFinite(canvas.Size.X));
    }

    sealed class Broken : Graphic
    {
        protected internal override void OnFrame() => Color = Color.Faded(0.9f);
        protected override void Build(Mesh mesh, Area area)
        {
            // Part of the mesh exists before the exception, so the test also shows that a
            // half-built graphic leaves nothing in the frame.
            mesh.Add(Texture.White, Material.Sprite);
            throw new InvalidOperationException("no such look");
        }
    }

    [Fact]
    public void A_graphic_that_fails_to_draw_is_left_out_while_the_others_are_drawn()
    {
        var broken = new Broken();
        Scenes.Active.Add(Nest(Square(new Canvas()), Letter('a'), Square(broken), Letter('b')));
        Assert.Equal("ab", Drawn());
        ExpectFault("[Broken] drawing: InvalidOperationException: no such look");
        broken.Enabled = false;
        Assert.Equal("ab", Drawn());
    }

    [Fact]
    public void The_outermost_canvas_fills_the_screen_wherever_its_parent_is()
    {
        // A margin of 10 on each side makes it 20 smaller than the canvas: 720 x 1280 becomes 700
        // x 1260.
        var inner = new SceneObject("inner", Rect.Fill(10)) { new Canvas().Assign(out var innerCanvas) };
        var outer = new SceneObject("outer") { new Canvas(), inner };
        var parent = new SceneObject("parent", Rect.Centre(10, 20, 300, 400)) { outer };
        Scenes.Active.Add(parent);
        Assert.Equal((new Vector2(720, 1280), new Vector3(0, 0, 100)), (outer.Size, outer.Position));
        Assert.Equal(new Vector2(700, 1260), inner.Size);

        Screen.Size = new(960, 1280);
        Assert.Equal(new Vector2(940, 1260), inner.Size);
        // At half the scale, the canvas doubles its size to 1920 x 2560 and so still fills the
        // screen.
        outer.LocalScale = new(0.5f, 0.5f, 1);
        Assert.Equal((new Vector2(1920, 2560), 0.5f), (outer.Size, innerCanvas.ScaleFactor));
    }

    [Fact]
    public void A_frame_in_which_no_object_on_a_canvas_changes_allocates_no_memory()
    {
        var canvas = Square(new Canvas());
        for (int i = 0; i < 50; i++) Nest(canvas, Nest(Square(new CanvasGroup(), new ClipArea()), Letter('a')));
        Scenes.Active.Add(canvas);
        // Runs some frames first, so that what is allocated for new objects is not measured.
        Frame(3);
        Assert.Equal(0, Garbage.Of(100, _ => Run.Step()));
    }

    [Fact]
    public void A_screen_capture_shows_changes_that_are_not_drawn_yet_and_can_leave_out_objects_on_chosen_layers()
    {
        var hidden = Nest(Square(new Canvas()), Letter('b', new Canvas { SortingOrder = 5 }), Letter('c'));
        // Set on the root only, yet a capture without layer 3 leaves out its children b and c as
        // well.
        hidden.Layer = 3;
        var late = Letter('a');
        Scenes.Active.Add(Nest(Square(new Canvas()), late));
        Scenes.Active.Add(hidden);
        // No frame runs before the capture, which has to pick up the new colour by itself.
        late.GetInChildren<Image>()!.Color = Color.FromRgb('d');
        Assert.Equal("dcb", Captured(Canvas.AllLayers));
        Assert.Equal("d", Captured(~(1 << 3)));

        static string Captured(int layers)
        {
            Canvas.Capture(new RenderTarget(8, 8), layers);
            var corners = RenderTarget.Recording.Value.Vertices;
            string drawn = "";
            for (int i = 0; i < corners.Length; i += 4) drawn += (char)corners[i].Color.B;
            return drawn;
        }
    }

    [Fact]
    public void A_camera_shows_its_canvases_in_its_viewport_and_the_pointer_hits_them_there()
    {
        // The viewport is the lower right quarter of the screen, whose middle is (540, 320), or
        // (180, -320) from the screen's middle. The view of 720 x 1280 shrinks to 360 x 640 there,
        // so everything appears at half its size.
        var camera = new Camera { Position = new(1000, 0), Size = new(720, 1280), Viewport = new(0.5f, 0, 1, 0.5f) };
        var seen = Letter('b');
        seen.LocalPosition = new(1000, 0, 0);
        var own = Nest(Square(new Canvas { WorldCamera = camera }), seen, Letter('c', new Canvas { SortingOrder = 1 }));
        own.Layer = 2;
        Scenes.Active.Add(Nest(Square(new Canvas()), Letter('a')));
        Scenes.Active.Add(own);

        Assert.Equal("abc", Drawn()); // the frame contains c, too, but the renderer will cut it off, because c is outside of the camera's view
        // Vertex 4 is the first corner of the second image, b. Its side of 100 shrinks to 50, so
        // the corner lies 25 left of and below (180, -320).
        Assert.Equal(new(155, -345), Canvas.Frame.Vertices[4].Position);
        Assert.Equal(("b", "a", ""), (Hit(180, -320), Hit(), Hit(180, 320)));
        Assert.Equal(new(540, 320, 7), camera.WorldToScreen(new(1000, 0, 7)));
        Assert.Equal(new(1000, 0, 7), camera.ScreenToWorld(new(540, 320, 7)));
        Assert.Equal(new(0.5f, 0.5f, 7), camera.WorldToViewport(new(1000, 0, 7)));

        // Clears the bit of layer 2, on which the camera's own canvas lies, so only a remains.
        camera.Layers = ~(1 << 2);
        Assert.Equal(("a", ""), (Drawn(), Hit(180, -320)));
        camera.Layers = Canvas.AllLayers;
        camera.Viewport = new(1, 0, 0.9999f, 1); // an empty viewport, as at the end of a transition in which the old screen moves out of the window
        Assert.Equal(("a", ""), (Drawn(), Hit(359, 0)));
        camera.Enabled = false;
        camera.Viewport = new(0, 0, 1, 1);
        Assert.Equal("a", Drawn());
    }

    [Fact]
    public void A_destroyed_window_inside_the_game_is_no_longer_drawn_and_does_not_stay_in_memory()
    {
        Scenes.Active.Add(Nest(Square(new Canvas()), Letter('a')));
        var gone = ShowWindowForAFrame();
        // Draws once more without the window before the collection, so that the test covers what
        // the drawing order still holds after a frame.
        Assert.Equal("a", Drawn());
        GC.Collect();
        Assert.False(gone.IsAlive);

        // If this were inlined, the local variable could keep the window alive in the caller, and
        // the collection would not free it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShowWindowForAFrame()
        {
            var window = Nest(Square(new Canvas()), Letter('b'), Letter('c'));
            Scenes.Active.Add(window);
            Assert.Equal("abc", Drawn());
            window.DestroyNow();
            return new(window);
        }
    }
}
