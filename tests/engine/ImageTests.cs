/*
 * Tests how an image turns its sprite, kind and fill into a mesh, and how modifiers, materials and
 * render targets affect what is drawn. Show puts an image on a canvas, and Describe condenses its
 * mesh into a string that is compared with a calculated one. Other tests run Frame and read the
 * vertices from Canvas.Frame, or call RenderTarget.Draw and read them from RenderTarget.Recording.
 * Positions grow upwards, whereas the texture coordinate v grows downwards, so the bottom row of a
 * whole texture has v = 1.
 */
using System.Globalization;
using System.Numerics;

namespace Tests;

public class ImageTests : GameTest
{
    /// <summary>A sprite whose right half is empty, so that only its left half is stored.</summary>
    static readonly Sprite Half = new(Texture.White, new(0, 1, 1, 0), new(40, 40)) { Trim = new(0, 0, 20, 40) };
    /// <summary>
    /// The border of 10 on each side is a quarter of the sprite, so the slices meet at the texture
    /// coordinates 0.25 and 0.75.
    /// </summary>
    static readonly Sprite Framed = new(Texture.White, new(0, 1, 1, 0), new(40, 40)) { Border = new(10, 10, 10, 10) };
    /// <summary>
    /// Covers only u from 0.2 to 0.6 and v from 0.8 at the bottom to 0.4 at the top, so that
    /// coordinates within the sprite differ from those within the texture.
    /// </summary>
    static readonly Sprite InAtlas = new(Texture.White, new(0.2f, 0.8f, 0.6f, 0.4f), new(40, 40));

    static Image Show(Image image, float width = 100, float height = 60)
    {
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), new SceneObject("image", Rect.Centre(width, height)) { image } });
        return image;
    }

    /// <summary>
    /// Describes a mesh as "quads | columns | rows": the number of quads, then the position and the texture coordinate of each column and
    /// row of vertices. An example is "1 | -50:0 50:1 | -30:1 30:0".
    /// </summary>
    static string Describe(Mesh mesh)
    {
        var corners = mesh.Vertices.ToArray();
        // Vertices in the same column or row collapse into one entry, and the entries are sorted
        // by position, then by texture coordinate. Adding 0 turns a negative zero, which rounding
        // can produce, into a plain 0, because it would otherwise be printed as "-0".
        string Lines(Func<Vertex, (float, float)> line) => string.Join(' ', corners.Select(line)
            .Select(at => (At: MathF.Round(at.Item1, 1), Uv: MathF.Round(at.Item2, 2))).Distinct().Order()
            .Select(at => string.Create(CultureInfo.InvariantCulture, $"{at.At + 0}:{at.Uv + 0}")));
        return $"{corners.Length / 4} | {Lines(c => (c.Position.X, c.Uv.X))} | {Lines(c => (c.Position.Y, c.Uv.Y))}";
    }

    [Fact]
    public void Decoding_a_small_animation_with_many_frames_allocates_at_most_80_megabytes()
    {
        byte[] clip = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "data", "pictures", "shark-reef-clip.webp"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.NotNull(AnimatedTexture.Decode(clip, 2000, 2000, corner: 0));
        // Only allocations of the current thread are counted. The lower bound of 1 MiB makes the
        // test fail if the decoder allocates its memory on another thread, where the upper bound
        // would check nothing.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 1 << 20, 80 << 20);
    }

    /// <summary>
    /// The image is 100 by 60, so its edges lie at -50 and 50, -30 and 30. Half stores 20 of 40
    /// units and thus ends at x = 0. With PreserveAspect, the square sprite first shrinks to 60 by
    /// 60. Tiling repeats the sprite 100 / 40 = 2.5 times. A Fill of 0.75 would end at x = 25,
    /// which is beyond the stored half, so nothing is cut off. For a part of InAtlas, MinU = 0.25
    /// becomes 0.2 + 0.25 * 0.4 = 0.3.
    /// </summary>
    public static TheoryData<string, Image, string> Kinds => new()
    {
        { "no sprite", new Image(), "1 | -50:0 50:1 | -30:1 30:0" },
        { "trimmed", new Image { Sprite = Half }, "1 | -50:0 0:1 | -30:1 30:0" },
        { "aspect", new Image { Sprite = Half, PreserveAspect = true }, "1 | -30:0 0:1 | -30:1 30:0" },
        { "sliced", new Image { Sprite = Framed, Kind = ImageKind.Sliced }, "9 | -50:0 -40:0.25 40:0.75 50:1 | -30:1 -20:0.75 20:0.25 30:0" },
        {
            "hollow", new Image { Sprite = Framed, Kind = ImageKind.Sliced, FillsMiddle = false },
            "8 | -50:0 -40:0.25 40:0.75 50:1 | -30:1 -20:0.75 20:0.25 30:0"
        },
        { "tiled", new Image { Sprite = Framed, Kind = ImageKind.Tiled }, "1 | -50:0 50:2.5 | -30:1 30:-0.5" },
        { "filled from the right", new Image { Kind = ImageKind.Filled, From = Side.Right, Fill = 0.25f }, "1 | 25:0.75 50:1 | -30:1 30:0" },
        { "filled from the top", new Image { Kind = ImageKind.Filled, From = Side.Top, Fill = 0.5f }, "1 | -50:0 50:1 | 0:0.5 30:0" },
        { "filled beyond its trimmed part", new Image { Sprite = Half, Kind = ImageKind.Filled, Fill = 0.75f }, "1 | -50:0 0:1 | -30:1 30:0" },
        { "a quarter from the top", new Image { Kind = ImageKind.Radial, From = Side.Top, Fill = 0.25f }, "2 | 0:0.5 50:1 | 0:0.5 30:0" },
        { "back from the bottom", new Image { Kind = ImageKind.Radial, From = Side.Bottom, Clockwise = false, Fill = 0.25f }, "2 | 0:0.5 50:1 | -30:1 0:0.5" },
        {
            "half of two sectors", new Image { Kind = ImageKind.Radial, From = Side.Top, Start = 90, Sectors = 2, Fill = 0.5f },
            "4 | -50:0 0:0.5 50:1 | -30:1 0:0.5 30:0"
        },
        { "a part", new ImageWithOverriddenUvs { Sprite = InAtlas, MinU = 0.25f, MaxU = 0.75f, MinV = 0.5f }, "1 | -50:0.3 50:0.5 | -30:0.6 30:0.4" },
        {
            "half of a part", new ImageWithOverriddenUvs { Sprite = InAtlas, MinU = 0.5f, Kind = ImageKind.Filled, Fill = 0.5f },
            "1 | -50:0.4 0:0.5 | -30:0.8 30:0.4"
        },
        { "empty", new Image { Kind = ImageKind.Radial, Fill = 0 }, "0 |  | " },
    };

    /// <summary>
    /// The images are created when the test runs and not while tests are being discovered. Both
    /// strings begin with the name, so that a failure tells which case it belongs to.
    /// </summary>
    [Theory]
    [MemberData(nameof(Kinds), DisableDiscoveryEnumeration = true)]
    public void An_image_stretches_or_slices_or_tiles_or_partly_shows_its_sprite_depending_on_the_chosen_ImageKind(string name, Image image, string expected)
    {
        Assert.Equal(name + ": " + expected, name + ": " + Describe(Show(image).Mesh));
    }

    /// <summary>
    /// Two borders of 10 need 20 units, but the image is 10 wide, so they are halved to 5. The same
    /// factor applies to the height, where there is enough room: the rows meet at -25 and 25
    /// instead of -20 and 20. Two columns and three rows make 6 quads.
    /// </summary>
    [Theory]
    [InlineData(10, 60, "6 | -5:0 0:0.25 0:0.75 5:1 | -30:1 -25:0.75 25:0.25 30:0")] // the middle column of the sliced image has no width and is left out
    [InlineData(0, 60, "0 |  | ")]
    public void The_borders_of_a_sliced_image_shrink_equally_if_the_image_is_too_narrow(float width, float height, string expected)
    {
        var image = Show(new Image { Sprite = Framed, Kind = ImageKind.Sliced }, width, height);
        Assert.Equal(expected, Describe(image.Mesh));
        // The native size is that of the sprite, 40 by 40, whatever size the image had before.
        image.SetNativeSize();
        Assert.Equal(new Vector2(40, 40), image.Object.Size);
    }

    sealed class FadedImage : Image
    {
        protected override void Build(Mesh mesh, Area area)
        {
            // The base class must fill the mesh first, because the loop below only changes
            // vertices that exist already.
            base.Build(mesh, area);
            // The loop variable is a reference, so the colour is written into the mesh and not
            // into a copy of the vertex.
            foreach (ref var corner in mesh.Vertices) corner.Color = corner.Color.Faded(0.5f);
        }
    }

    sealed class LoggedModifier(List<string> log, string name, float shift) : Component, IMeshModifier
    {
        public void ModifyMesh(Span<MeshVertex> mesh)
        {
            // Logs the first vertex before changing it, which shows what the image or the previous
            // modifier has left there. Uv1.W holds the shift of that previous modifier.
            log.Add(FormattableString.Invariant($"{name}:{mesh[0].Color.A:0.0}:{mesh[0].Uv2.X}:{mesh[0].Uv1.W}"));
            foreach (ref var corner in mesh)
            {
                corner.Position.X += shift;
                (corner.Uv1, corner.Uv2, corner.Uv3) = (new(shift), new(0.5f, 0.8f, 0, 0), new(0, 0.25f, 0, 0));
            }
        }
    }

    [Fact]
    public void Mesh_modifiers_are_called_in_order_and_only_when_the_mesh_is_rebuilt()
    {
        var image = Show(new FadedImage { IsAdditive = true });
        image.Object.Add(new LoggedModifier(Log, "a", 10));
        image.Object.Add(new LoggedModifier(Log, "off", 0) { Enabled = false });
        image.Object.Add(new LoggedModifier(Log, "b", 5));
        Frame(3);
        // Three frames cause only one call of each enabled modifier. The first one sees the faded
        // colour and empty channels, the second one sees the 0.5 and the 10 that the first has
        // written.
        Assert.Equal("a:0.5:0:0 b:0.5:0.5:10", TakeLog());
        var corner = Canvas.Frame.Vertices[0];
        // Both shifts add up: -50 + 10 + 5 = -35. The effect takes X and Y from Uv2 and Z from the
        // second number of Uv3.
        Assert.Equal((-35, 0.5f, 0.8f, 0.25f, true),
            (corner.Position.X, MathF.Round(corner.Effect.X, 2), corner.Effect.Y, MathF.Round(corner.Effect.Z, 2), corner.Effect.IsAdditive));

        image.Fill = 1; // the same value as before, so the mesh is not rebuilt
        Frame();
        Assert.Equal("", TakeLog());
        image.Rebuild();
        Frame();
        // The log is the same as the first time, so a rebuild starts from a new mesh and the
        // shifts do not accumulate.
        Assert.Equal("a:0.5:0:0 b:0.5:0.5:10", TakeLog());
    }

    [Fact]
    public void A_copied_material_has_its_own_values_and_setting_a_value_that_a_material_lacks_has_no_effect()
    {
        var material = Material.PaintReveal();
        (material["_BlendParam"], material["_Other"]) = (0.5f, 1);
        var copy = material.Copy();
        material["_BlendParam"] = 0.7f;
        // The copy keeps 0.5 because it was made before the change to 0.7. Reading the missing
        // value gives 0 and does not fail.
        Assert.Equal((0.5f, 0, 0.7f), (copy["_BlendParam"], copy["_Other"], material["_BlendParam"]));
        Assert.NotEqual(material, copy);
        Material.Colorize["_BlendParam"] = 1; // must be ignored, because this shared material has no such value
        Assert.Equal(0, Material.Colorize["_BlendParam"]);
    }

    [Fact]
    public void The_texture_of_the_spray_paint_effect_is_stretched_over_the_whole_unit_instead_of_each_part()
    {
        var image = new Image { Material = Material.PaintReveal() };
        var part = new SceneObject("part", Rect.At(Anchor.TopRight, 0, 0, 50, 100)) { image };
        var unit = new SceneObject("unit", Rect.Centre(200, 200, 30, 40)) { new PaintArea(), part };
        unit.LocalScale = new(0.5f, 2, 1);
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), unit });
        Frame();
        var corners = Canvas.Frame.Vertices;
        // The part is 50 by 100 in the top right corner of a unit of 200 by 200. It thus begins at
        // 150 / 200 = 0.75 and 100 / 200 = 0.5 and ends at 1. Neither the position nor the scale
        // of the unit changes that.
        Assert.Equal((new Vector2(0.75f, 0.5f), new Vector2(1, 1)), (corners[0].MapPosition, corners[2].MapPosition));
    }

    [Fact]
    public void Drawing_an_object_into_a_texture_ignores_the_parents_and_the_rotation_of_the_object()
    {
        var thing = new SceneObject("thing", Rect.Centre(40, 20, 300, 200)) { new Image { Color = Color.Black } };
        thing.Add(new SceneObject("badge", Rect.At(Anchor.TopRight, 0, 0, 10, 10)) { new Canvas { SortingOrder = -1 }, new Image() });
        thing.LocalAngles = new(0, 0, 90);
        thing.LocalScale = new(2, 3, 1);
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), new CanvasGroup { Alpha = 0 }, new Image(), thing });

        var target = new RenderTarget(64, 32);
        target.Draw(thing);
        var frame = RenderTarget.Recording.Value;
        // The view is the object's own rectangle of 40 by 20 around its centre, without its
        // position, rotation or scale.
        Assert.Equal(new Area(-20, -10, 20, 10), frame.View);
        // Vertex 0 belongs to the black image and vertex 4 to the white badge, which comes second
        // in spite of its lower SortingOrder. Both are opaque, although the group above them has
        // an Alpha of 0.
        Assert.Equal([(-20, -10, 0, 255), (10, 0, 255, 255)], new[] { 0, 4 }.Select(i =>
            (MathF.Round(frame.Vertices[i].Position.X), MathF.Round(frame.Vertices[i].Position.Y), frame.Vertices[i].Color.R, frame.Vertices[i].Color.A)));

        // without a window, the texture has the right size, but stays transparent
        Assert.Equal(new Vector2(64, 32), target.Sprite.Size);
        Assert.All(target.Read(), pixel => Assert.Equal(default, pixel));
    }
}
