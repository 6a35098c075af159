/*
 * Checks noise, sprite sheets, gradients, particles and other small visual effects by their
 * numbers instead of by pictures. Show puts an effect next to an image on a new object in the
 * active scene, and Frame then advances the time, often by a quarter of a second so that each
 * frame is one step of the animation. Tests without Show build their own object or need no scene,
 * such as those for the noise, which compare many samples with a permitted range.
 */
namespace Tests;

public class SpriteEffectTests : GameTest
{
    /// <summary>
    /// Pass an image if the test needs to read it afterwards; otherwise the effect gets a new one
    /// that only it can reach.
    /// </summary>
    static T Show<T>(T effect, Image? image = null) where T : Component
    {
        Scenes.Active.Add(new SceneObject("effect", Rect.Centre(10, 20)) { image ?? new Image(), effect });
        return effect;
    }

    /// <summary>Noise is calculated in cells. A mistake could make the noise jump where two cells meet.</summary>
    [Fact]
    public void Procedural_noise_reaches_high_and_low_values_and_changes_smoothly()
    {
        var noise = new Noise();
        // The samples follow a slanted line in tiny steps, through many cells and through both
        // negative and positive coordinates.
        float[] heights = [.. Enumerable.Range(0, 40_000).Select(i => noise.Evaluate(i * 0.0017f - 30, 9 - i * 0.0011f, i * 0.0007f))];
        Assert.InRange(heights.Min(), -1.01f, -0.7f);
        Assert.InRange(heights.Max(), 0.7f, 1.01f);
        // The upper limit catches a jump between two neighbouring samples, and the lower one
        // catches noise that hardly changes.
        Assert.InRange(heights.Zip(heights.Skip(1), static (a, b) => MathF.Abs(a - b)).Max(), 0.005f, 0.015f);
        Assert.Equal(0, noise.Evaluate(0, 0, 0));
    }

    [Fact]
    public void Seeds_whose_bytes_have_the_same_XOR_give_the_same_procedural_noise()
    {
        float Of(int seed) => new Noise(seed).Evaluate(0.3f, 0.5f, 0.2f);
        // 1 and 256 have their only set bit in different bytes, so the XOR of the bytes is 1 for
        // both. For 1234 it is not 0, so that seed differs from 0.
        Assert.Equal(Of(1), Of(256));
        Assert.NotEqual(Of(0), Of(1234));
    }

    /// <summary>
    /// MinValue is subtracted from the sum of the layers: three simple layers with 0.5 give 1.25,
    /// which fits 1 + 0.5 + 0.25 - 0.5.
    /// </summary>
    [Theory]
    [InlineData(false, 1, 0, 1)]
    [InlineData(false, 3, 0.5, 1.25)]
    [InlineData(true, 1, 0, 1)]
    [InlineData(true, 3, 0, 1.56)]
    public void Filtered_procedural_noise_uses_almost_the_whole_range_from_0_to_its_maximum(bool isRidged, int layers, float minValue, float maximum)
    {
        var filter = new NoiseLayer
        {
            NoiseSettings = isRidged
                ? new RigidNoiseSettings { NumLayers = layers, MinValue = minValue }
                : new SimpleNoiseSettings { NumLayers = layers, MinValue = minValue },
        }.GetNoiseFilter()!;
        Assert.Equal(maximum, filter.MaxPossibleValue, 4);
        // Samples a grid of 100 by 100 points; the integer division gives the row.
        float[] heights = [.. Enumerable.Range(0, 10_000).Select(i => filter.Evaluate(new(i % 100 * 0.17f, i / 100 * 0.13f, 0.4f)))];
        Assert.InRange(heights.Min(), 0, 0.03f);
        Assert.InRange(heights.Max(), 0.85f * maximum, maximum);
    }

    [Theory]
    [InlineData(true, false, "0 1 2 0 1")]
    [InlineData(false, false, "0 1 2 2 2")]
    [InlineData(false, true, "0 1 2 -1 -1")]
    public void A_sprite_sheet_that_does_not_loop_stops_at_its_last_frame_or_disappears_if_EndFrameDisable_is_set(bool loop, bool vanishes, string expected)
    {
        // The three sprites look alike, but they are separate objects, so IndexOf can tell which
        // frame is shown. It gives -1 when the image shows none of them.
        Sprite[] frames = [.. Enumerable.Range(0, 3).Select(static _ => new Sprite(Texture.White, default, new(1, 1)))];
        var image = new Image();
        var sheet = Show(new SpriteSheet { Frames = frames, Fps = 4, Loop = loop, EndFrameDisable = vanishes }, image);
        var seen = new List<int>();
        // At 4 frames per second, 0.25 seconds are exactly one sprite. The image is read before
        // the time advances, so the first entry is the start frame.
        for (int i = 0; i < 5; i++, Frame(1, 0.25f)) seen.Add(Array.IndexOf(frames, image.Sprite));
        Assert.Equal(expected, string.Join(' ', seen));
        // Activating the object again restarts the sheet, even if it had stopped or disappeared.
        sheet.Object.Active = false;
        sheet.Object.Active = true;
        Assert.Same(frames[0], image.Sprite);
    }

    [Fact]
    public void TextureHelper_returns_the_area_of_a_sprite_in_its_texture()
    {
        Sprite part = new(Texture.White, new(0.25f, 0.125f, 0.5f, 0), new(64, 32));
        // The result has the form x, y, width, height, although the sprite is given by two
        // corners: 0.5 - 0.25 = 0.25 wide and 0.125 - 0 = 0.125 high, with the smaller y as the
        // origin.
        Assert.Equal((true, new(0.25f, 0, 0.25f, 0.125f)), (TextureHelper.IsSubTexture(part), TextureHelper.GetUVInAtlas(part)));
        Assert.False(TextureHelper.IsSubTexture(Sprite.White) || TextureHelper.IsSubTexture(new Image()));
    }

    [Fact]
    public void Sprite_effects_without_sprites_or_an_image_cause_no_errors()
    {
        // There is no image on this object and one sheet has to pick a random frame from an empty
        // list. Nothing is asserted; the test passes if adding the object and two frames cause no
        // error.
        Scenes.Active.Add(new SceneObject("nothing")
        {
            new SpriteSheet { Frames = [], StartFrame = -1, Loop = false }, new SpriteSheet { Frames = [Sprite.Empty] }, new FireSpriteSheet(),
            new AlphaMaskBasic { Mask = Sprite.White }, new ClipRotation(), new InfiniteMove(),
        });
        Frame(2);
    }

    [Fact]
    public void A_sprite_sheet_with_the_StartFrame_minus_1_starts_at_a_random_frame()
    {
        Sprite[] frames = [.. Enumerable.Range(0, 3).Select(static _ => new Sprite(Texture.White, default, new(1, 1)))];
        var image = new Image();
        var sheet = Show(new SpriteSheet { Frames = frames, StartFrame = -1 }, image);
        var seen = new HashSet<Sprite?>();
        // Enabling the sheet picks a new frame each time. If all three are equally likely, the
        // chance that one is missing after 30 picks is about 1 in 60,000.
        for (int i = 0; i < 30; i++)
        {
            seen.Add(image.Sprite);
            sheet.Enabled = false;
            sheet.Enabled = true;
        }
        Assert.Equal(3, seen.Count);
    }

    /// <summary>
    /// Each frame moves by 1.6 * 0.25 = 0.4. After 0.8 the next step would pass the end at 1, so
    /// the offset returns to 0 exactly and the excess is dropped. With a negative speed the end is
    /// the lower number. Equal ends mean no limit.
    /// </summary>
    [Theory]
    [InlineData(1.6f, 1, 0, "0.4 0.8 0 0.4")]
    [InlineData(-1.6f, 0, 1, "1 0.6 0.2 1")]
    [InlineData(1.6f, 0, 0, "0.4 0.8 1.2 1.6")]
    public void InfiniteMove_moves_a_sprite_and_starts_again_at_the_end_of_its_zone(float speed, float end, float start, string expected)
    {
        var move = Show(new InfiniteMove { OffsetXSpeed = speed, ZoneX = new(end, start) });
        var seen = new List<float>();
        for (int i = 0; i < 4; i++)
        {
            Frame(1, 0.25f);
            // Rounding removes the small errors of repeated float additions, which would spoil the
            // comparison as text.
            seen.Add(MathF.Round(move.OffsetX, 3));
        }
        Assert.Equal(expected, string.Join(' ', seen));
    }

    /// <summary>
    /// The sprite is square. It keeps its proportions in an image area that is twice as high as it is wide. The colours are compared
    /// counterclockwise from the lower left corner.
    /// </summary>
    [Fact]
    public void A_gradient_covers_only_the_visible_sprite_even_if_the_image_area_is_larger_than_the_sprite()
    {
        var gradient = new SmoothGradient
        {
            Color = new(1, 0.5f, 1),
            Sprite = new Sprite(Texture.White, new(0, 1, 1, 0), new(1, 1)),
            PreserveAspect = true,
            TopLeftColor = new(0, 0, 0, 0),
            TopRightColor = new(255, 0, 0, 255),
            BottomLeftColor = new(255, 255, 255, 255),
            BottomRightColor = new(0, 0, 255, 51),
        };
        // The gradient is itself the image here; the PointerArea merely fills the place of the
        // effect.
        Show(new PointerArea(), gradient);
        // The corner colours are multiplied by the image colour, so white becomes (255, 128, 255).
        // If the gradient covered the whole area, the sprite's corners would have mixed colours.
        Assert.Equal([new(255, 128, 255, 255), new(0, 0, 255, 51), new(255, 0, 0, 255), new(0, 0, 0, 0)],
            gradient.Mesh.Vertices.ToArray().Select(static corner => corner.Color));
    }

    [Fact]
    public void StarAnimation_shows_its_stars_one_after_another_and_enlarges_a_star_that_twinkles()
    {
        var sky = new SceneObject("sky");
        DynamicMaterial[] stars = [new(), new(), new(), new()];
        foreach (var star in stars) sky.Add(new SceneObject("star") { new Image(), star });
        sky.Add(new StarAnimation { Sprites = stars });
        Scenes.Active.Add(sky);
        var seen = new List<int>();
        // Counts before each frame, so the index in the list is the number of frames that have
        // passed. None is visible at first, and one more appears every 6 frames.
        for (int i = 0; i < 25; i++, Frame()) seen.Add(stars.Count(static star => star.Object.Active));
        Assert.Equal([0, 6, 12, 18, 24], Enumerable.Range(0, 5).Select(count => seen.IndexOf(count)));
        Frame(16);
        // After 41 frames in total, only the first star is enlarged; the others keep their normal
        // size.
        Assert.Equal([1.25f, 1, 1, 1], stars.Select(static star => MathF.Round(star.Object.LocalScale.X, 2)));
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(false, true, true)]
    public void ParticleSystemAdvanced_tints_its_sprite_if_it_is_colorized_or_additive(bool colorize, bool add, bool isTinted)
    {
        var sparks = new Particles { StartColor = Color.Black };
        Scenes.Active.Add(new SceneObject("sparks")
        {
            sparks,
            new ParticleSystemAdvanced { Texture = Sprite.White, Colorize = colorize, BlendModeAdd = add },
        });
        sparks.Emit(1);
        // The start colour is black and the sprite white, so the vertex colour shows directly
        // whether the tint was applied.
        Assert.Equal<Rgba>(isTinted ? Color.Black : Color.White, sparks.Mesh.Vertices[0].Color);
    }

    [Fact]
    public void A_particle_sea_with_a_resolution_of_1_shows_one_sprite()
    {
        var sea = new ParticleSea { Sprite = Sprite.White, ColorGradient = new(Color.White), SeaResolution = 1, Size = (10, 20) };
        Scenes.Active.Add(new SceneObject("sea") { sea });
        // Four vertices are exactly one sprite, centred on the object.
        Assert.Equal([-10, 10, 10, -10], sea.Mesh.Vertices.ToArray().Select(corner => corner.Position.X));
    }

    [Fact]
    public void ParticleSystemAutoDestroy_destroys_its_object_after_the_last_particle()
    {
        // Equal limits give all particles the same life, so the moment at which the last one ends
        // is not random.
        var burst = new Particles { Life = (0.5f, 0.5f) };
        var sceneObject = new SceneObject("burst") { burst, new ParticleSystemAutoDestroy() };
        Scenes.Active.Add(sceneObject);
        burst.Emit(3);
        Frame(4);
        Assert.True(sceneObject != null);
        Frame(4);
        // The variable still refers to the object; comparing a destroyed SceneObject with null
        // gives true, which a check of the reference alone would not notice.
        Assert.True(sceneObject == null);
    }
}
