using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Each picture is a plain square, and its colour is the letter that it shows up with.</summary>
public class DrawingOrderTests : GameTest
{
    const float Side = 100;

    static SceneObject Place(params ReadOnlySpan<Component> components)
    {
        var sceneObject = new SceneObject("place", Rect.Centre(Side, Side));
        foreach (var component in components) sceneObject.Add(component);
        return sceneObject;
    }

    static SceneObject Show(char letter, params ReadOnlySpan<Component> components)
    {
        var sceneObject = Place(components);
        sceneObject.Add(new Image { Color = Color.FromRgb(letter) });
        return sceneObject;
    }

    static SceneObject Under(SceneObject parent, params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children) parent.Add(child);
        return parent;
    }

    /// <summary>What the next frame shows, from back to front.</summary>
    string Drawn()
    {
        Frame();
        string drawn = "";
        for (int i = 0; i < Canvas.Frame.Vertices.Length; i += 4) drawn += (char)Canvas.Frame.Vertices[i].Color.B;
        return drawn;
    }

    /// <summary>What catches the pointer there, from front to back. Counted from the middle of the screen.</summary>
    static string Hit(float x = 0, float y = 0)
    {
        var found = new List<Graphic>();
        DrawingOrder.OfScreen.FindAt(new Vector2(x, y) + Screen.Size / 2, found);
        return string.Concat(found.Select(graphic => (char)((Rgba)graphic.Color).B));
    }

    [Fact]
    public void Canvases_are_drawn_by_layer_then_order_then_place_and_hit_the_other_way_round()
    {
        Scenes.Active.Add(Under(Show('e', new Canvas { SortingLayer = 1 }),
            Under(Show('f', new Canvas()), Show('g')),
            Show('i', new Canvas { SortingOrder = 3 }), // keeps the layer of the canvas round it
            Show('h')));
        Scenes.Active.Add(Under(Show('c', new Canvas { SortingOrder = 2 }), Show('d'), Show('a', new Canvas { SortingOrder = -1 })));
        Scenes.Active.Add(Show('b', new Canvas()));
        Scenes.Active.Add(Show('?')); // without a canvas

        Assert.Equal("abcdefghi", Drawn());
        Assert.Equal("ihgfedcba", Hit());
        Assert.Equal("ecb", Hit(x: 51)); // the outermost fill the screen
        Assert.Equal("", Hit(x: 361));
    }

    [Fact]
    public void The_order_follows_every_change_of_the_tree()
    {
        SceneObject a = Show('a'), b = Show('b'), c = Show('c');
        var root = Under(Place(new Canvas().Assign(out var canvas)), a, b, c);
        Scenes.Active.Add(root);
        var other = Place(new Canvas { SortingOrder = 1 });
        Scenes.Active.Add(other);

        var seen = new List<string> { Drawn() };
        void See(Action change)
        {
            change();
            seen.Add(Drawn());
        }
        See(() => a.Index = 9);
        See(() => b.SetParent(other));
        See(() => canvas.SortingOrder = 2);
        See(() => c.Active = false);
        See(() => Under(b, Show('d')));
        See(a.Destroy);
        See(() => other.Add(new CanvasGroup { Alpha = 0 }));
        See(() => c.Active = true);
        See(() => canvas.Enabled = false);
        Assert.Equal(["abc", "bca", "cab", "bca", "ba", "bda", "bd", "", "c", ""], seen);
    }

    [Fact]
    public void Groups_fade_and_open_what_lies_below_and_clip_areas_cut_it()
    {
        CanvasGroup unseen = new() { Alpha = 0 }, open = new() { BlocksPointer = false };
        var clipped = Place(new ClipArea());
        clipped.LocalAngles = new(0, 0, 90);
        clipped.SizeDelta = new(20, 60);
        var inner = Place(new ClipArea(), new CanvasGroup { Alpha = 0.5f });
        inner.AnchoredPosition = new(0, 45, 0); // to the left, since all of it is turned
        Scenes.Active.Add(Under(Place(new Canvas(), new CanvasGroup { Alpha = 0.5f }),
            Under(Place(unseen), Show('a')),
            Under(Place(open), Under(Place(new CanvasGroup()), Show('b'))),
            Under(clipped, Under(inner, Show('c'))),
            Under(Place(new ClipArea { Enabled = false }, new CanvasGroup { Enabled = false, Alpha = 0 }), Show('d'))));

        Assert.Equal("bcd", Drawn());
        Assert.Equal([128, 64, 128], new[] { 0, 4, 8 }.Select(i => (int)Canvas.Frame.Vertices[i].Color.A));
        var clip = Canvas.Frame.Commands[1].Clip;
        Assert.Equal((-30, -10, 5, 10), (MathF.Round(clip.Left), MathF.Round(clip.Bottom), MathF.Round(clip.Right), MathF.Round(clip.Top)));
        Assert.Equal("dca", Hit(x: -20));
        Assert.Equal("da", Hit(x: -40));
    }

    [Fact]
    public void A_place_without_width_draws_and_catches_nothing()
    {
        var flat = Under(Place(), Under(Place(new ClipArea()), Show('a')), Show('b'));
        flat.LocalScale = new(0, 1, 1);
        var canvas = Under(Place(new Canvas()), flat, Show('c'));
        Scenes.Active.Add(canvas);
        Assert.Equal("c", Drawn());
        Assert.Equal("c", Hit());
        flat.LocalScale = new(1, 1, 0);
        Assert.Equal("abc", Drawn());

        canvas.LocalScale = Vector3.Zero;
        Assert.Equal("", Drawn());
        Assert.True(float.IsFinite(canvas.Size.X));
    }

    sealed class Broken : Graphic
    {
        protected internal override void OnFrame() => Color = Color.Faded(0.9f);
        protected override void Build(Mesh mesh, Area area)
        {
            mesh.Add(Texture.White, Material.Sprite);
            throw new InvalidOperationException("no such look");
        }
    }

    [Fact]
    public void A_graphic_that_fails_is_left_out_alone()
    {
        var broken = new Broken();
        Scenes.Active.Add(Under(Place(new Canvas()), Show('a'), Place(broken), Show('b')));
        Assert.Equal("ab", Drawn());
        ExpectFault("[Broken] drawing: InvalidOperationException: no such look");
        broken.Enabled = false;
        Assert.Equal("ab", Drawn());
    }

    [Fact]
    public void The_outermost_canvas_fills_the_screen_wherever_it_stands()
    {
        var inner = new SceneObject("inner", Rect.Fill(10)) { new Canvas().Assign(out var innerCanvas) };
        var outer = new SceneObject("outer") { new Canvas(), inner };
        var parent = new SceneObject("parent", Rect.Centre(10, 20, 300, 400)) { outer };
        Scenes.Active.Add(parent);
        Assert.Equal((new Vector2(720, 1280), new Vector3(0, 0, 100)), (outer.Size, outer.Position));
        Assert.Equal(new Vector2(700, 1260), inner.Size);

        Screen.Size = new(960, 1280);
        Assert.Equal(new Vector2(940, 1260), inner.Size);
        outer.LocalScale = new(0.5f, 0.5f, 1);
        Assert.Equal((new Vector2(1920, 2560), 0.5f), (outer.Size, innerCanvas.ScaleFactor));
    }

    [Fact]
    public void A_frame_without_changes_makes_no_garbage()
    {
        var canvas = Place(new Canvas());
        for (int i = 0; i < 50; i++) Under(canvas, Under(Place(new CanvasGroup(), new ClipArea()), Show('a')));
        Scenes.Active.Add(canvas);
        Frame(3);
        Assert.Equal(0, Garbage.Of(100, _ => Run.Step()));
    }

    [Fact]
    public void A_picture_of_the_screen_shows_this_moment_and_leaves_layers_out()
    {
        var hidden = Under(Place(new Canvas()), Show('b', new Canvas { SortingOrder = 5 }), Show('c'));
        hidden.Layer = 3;
        var late = Show('a');
        Scenes.Active.Add(Under(Place(new Canvas()), late));
        Scenes.Active.Add(hidden);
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
    public void A_camera_shows_its_canvases_in_its_part_of_the_screen_and_the_pointer_meets_them_there()
    {
        var camera = new Camera { Position = new(1000, 0), Size = new(720, 1280), Viewport = new(0.5f, 0, 1, 0.5f) };
        var seen = Show('b');
        seen.LocalPosition = new(1000, 0, 0);
        var own = Under(Place(new Canvas { WorldCamera = camera }), seen, Show('c', new Canvas { SortingOrder = 1 }));
        own.Layer = 2;
        Scenes.Active.Add(Under(Place(new Canvas()), Show('a')));
        Scenes.Active.Add(own);

        Assert.Equal("abc", Drawn()); // the last one lies outside, and is cut off
        Assert.Equal(new(155, -345), Canvas.Frame.Vertices[4].Position);
        Assert.Equal(("b", "a", ""), (Hit(180, -320), Hit(), Hit(180, 320)));
        Assert.Equal(new(540, 320, 7), camera.WorldToScreen(new(1000, 0, 7)));
        Assert.Equal(new(1000, 0, 7), camera.ScreenToWorld(new(540, 320, 7)));
        Assert.Equal(new(0.5f, 0.5f, 7), camera.WorldToViewport(new(1000, 0, 7)));

        camera.Layers = ~(1 << 2);
        Assert.Equal(("a", ""), (Drawn(), Hit(180, -320)));
        (camera.Layers, camera.Viewport) = (Canvas.AllLayers, new(1, 0, 0.9999f, 1)); // as at the end of a swipe
        Assert.Equal(("a", ""), (Drawn(), Hit(359, 0)));
        (camera.Enabled, camera.Viewport) = (false, new(0, 0, 1, 1));
        Assert.Equal("a", Drawn());
    }

    [Fact]
    public void What_is_destroyed_is_forgotten()
    {
        Scenes.Active.Add(Under(Place(new Canvas()), Show('a')));
        var gone = ShowForAFrame();
        Assert.Equal("a", Drawn());
        GC.Collect();
        Assert.False(gone.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShowForAFrame()
        {
            var window = Under(Place(new Canvas()), Show('b'), Show('c'));
            Scenes.Active.Add(window);
            Assert.Equal("abc", Drawn());
            window.DestroyNow();
            return new(window);
        }
    }
}
